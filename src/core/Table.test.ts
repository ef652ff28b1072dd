/*
 * Checks the path of the game's tables from a packed archive to the answers that lookups give.
 * Some tests push bytes through `Table.OnLoadZipOver`, while the others hand plain rows to
 * `Table.setConfig` and skip the unpacking. Either way the rows land in state shared by the whole
 * module, as does the switch `deploy.isDebugTable`, so both are reset after each test. Warnings on
 * the console count as results here: a spy swallows them, and some tests compare how many came or
 * what they said.
 */
import { zipSync } from 'fflate';
import { afterEach, beforeEach, expect, type MockInstance, test, vi } from 'vitest';
import { makeArchive } from '../../standin/server/archive.ts';
import { writeTables } from '../../tools/schema/server.ts';
import { deploy } from './deploy.ts';
import { fromTables } from './fromTables.ts';
import { getInstance } from './registry.ts';
import { Table } from './Table.ts';
import { skinInfo } from './tableFixes.ts';
import './GameConfigControl.ts';

let warned: MockInstance;
beforeEach(() => {
  warned = vi.spyOn(console, 'warn').mockImplementation(() => {});
});
afterEach(() => {
  warned.mockRestore();
  deploy.isDebugTable = false;
  Table.setConfig({});
});

/**
 * `slice` copies the bytes into a buffer of exactly their length. The `buffer` of a view could be
 * larger than the archive and bring foreign bytes along.
 */
const archiveOf = (entries: Record<string, Uint8Array>): ArrayBuffer => zipSync(entries).slice().buffer;

test('the archive of the stand-in answers', async () => {
  expect(await Table.OnLoadZipOver((await makeArchive()).slice().buffer)).toBe('ready');
  expect(Table.get('tipsConfig', 206)?.text).toBe('名字只能使用汉字、字母和数字');
});

test('large tables arrive whole and in order', async () => {
  const ids = Array.from({ length: 60_000 }, (_, index) => index + 1);
  const tables = {
    gainGoldConfig: ids.map((id) => ({ id })),
    tipsConfig: ids.map((id) => ({ id, text: `第${id}条提示，内容很长很长很长` })),
  };
  const bytes = writeTables(tables);
  // Guards the test itself: with a small payload, the checks below would say nothing about large
  // tables.
  expect(bytes.length).toBeGreaterThan(3e6);
  expect(await Table.OnLoadZipOver(archiveOf({ protoConfig: bytes }))).toBe('ready');
  expect(Table.getAll('gainGoldConfig').map(({ id }) => id)).toEqual(ids);
  expect(Table.getAll('tipsConfig').map(({ id }) => id)).toEqual(ids);
});

/**
 * The cases below that need table data damage this one, so each differs from a readable archive in
 * a single respect. Where only the entry is cut or filled with rubbish, the ZIP around it is
 * intact, and the fault can show only when the tables are decoded.
 */
const sound = { protoConfig: writeTables({ tipsConfig: [{ id: 1, text: '提示' }] }) };
test.each([
  ['empty', new ArrayBuffer(0)],
  ['no ZIP', new TextEncoder().encode('<html>not found</html>'.repeat(9)).buffer],
  ['cut short', archiveOf(sound).slice(0, 60)],
  ['without the entry', archiveOf({ other: sound.protoConfig })],
  ['with an empty entry', archiveOf({ protoConfig: new Uint8Array() })],
  ['with an entry cut short', archiveOf({ protoConfig: sound.protoConfig.slice(0, -2) })],
  ['with rubbish in the entry', archiveOf({ protoConfig: new Uint8Array(99).fill(255) })],
])('a broken archive is reported: %s', async (_, zip) => {
  // A broken archive must give a result, not a rejected promise.
  expect(await Table.OnLoadZipOver(zip)).toBe('broken');
  expect(warned).toHaveBeenCalledOnce();
});

test('rows are found by id, by one column, by several', () => {
  Table.setConfig({
    skillConfig: [
      { id: 1, skillId: 7, lv: 1, name: '火' },
      { id: 2, skillId: 7, lv: 2, name: '火' },
      { id: 3, skillId: 8, lv: 2, name: '水' },
    ],
  });
  const found = (rows: readonly { id: number }[]) => rows.map(({ id }) => id);
  expect(Table.get('skillConfig', '2')).toMatchObject({ lv: 2 });
  expect(Table.find('skillConfig', 'name', '水')?.id).toBe(3);
  // The text '7' matches the number 7 here, as '2' does for `get` above.
  expect(Table.findByObj('skillConfig', { skillId: '7', lv: 2 })?.id).toBe(2);
  expect(found(Table.findArrByObj('skillConfig', { lv: 2 }))).toEqual([2, 3]);
  // The rows keep the table's order, not that of the wanted values: 8 is asked for first, yet row
  // 3 comes last.
  expect(found(Table.findArr('skillConfig', 'skillId', [8, 7]))).toEqual([1, 2, 3]);
  // An empty condition fits every row, so a single lookup gives the first one.
  expect(Table.findByObj('skillConfig', {})?.id).toBe(1);
  expect(Table.findArrByObj('skillConfig', {})).toHaveLength(3);
});

test('twins and ids as texts: fixed-up tables answer as a map, the others in their order', () => {
  const rows = [{ id: 5, name: 'first' }, { id: 3 }, { id: 5, name: 'later' }];
  Table.setConfig({
    heroSkinConfig: rows,
    tipsConfig: [{ id: 5, text: 'first' }, { id: 3 }, { id: 5, text: 'later' }],
  });
  // Of two rows with id 5, the later one wins in the fixed-up table, and the first one in the
  // other.
  expect(Table.get('heroSkinConfig', 5)?.name).toBe('later');
  expect(Table.get('tipsConfig', 5)?.text).toBe('first');
  expect(Table.find('heroSkinConfig', 'id', '3' as never)?.id).toBe(3);
  // Without the map, the id is compared strictly, so the text '3' misses the number 3.
  expect(Table.find('tipsConfig', 'id', '3' as never)).toBeNull();
  // One row per id: the twin of 5 is gone, and 9 is skipped without leaving a gap. The plain table
  // below gives both twins, in its own order.
  expect(Table.findArr('heroSkinConfig', 'id', [3, 9, 5]).map(({ id }) => id)).toEqual([3, 5]);
  expect(Table.findArr('tipsConfig', 'id', [3, 9, 5]).map(({ id }) => id)).toEqual([5, 3, 5]);
});

test('what is missing is empty and written down, unless it may be missing', () => {
  expect([Table.get('heroConfig', 0), Table.getAll('heroConfig'), Table.findArrByObj('heroConfig', {})]).toEqual([
    null,
    [],
    [],
  ]);
  // Must stand before the lookups of 77, which do warn. Id 0, a whole table and an empty condition
  // may find nothing in silence.
  expect(warned).not.toHaveBeenCalled();
  expect([Table.get('heroConfig', 77), Table.findsByObj('heroConfig', { race: 77 })]).toEqual([null, []]);
  expect(warned.mock.calls.flat()).toEqual([
    'table.get 数据不存在[heroConfig][77]',
    'table.get 数据不存在[heroConfig]{"race":77}',
  ]);
});

test('with the tables switched off, nothing is found', () => {
  Table.setConfig({ gameConfig: [{ id: 1, name: 'chat_interval', value: '5' }] });
  const settings = getInstance('GameConfigControl');
  expect([settings.getVal('chat_interval'), settings.getValToNum('chat_interval'), settings.getValToNum('no')]).toEqual(
    ['5', 5, 0],
  );
  // The same setting was read a moment ago, so this also shows that no earlier answer outlives the
  // switch. `has` still knows the table.
  deploy.isDebugTable = true;
  expect([settings.getVal('chat_interval'), Table.getAll('gameConfig'), Table.has('gameConfig')]).toEqual([
    '',
    [],
    true,
  ]);
});

test('names of files become paths', () => {
  Table.setConfig({
    heroConfig: [
      { id: 1, circleIcon: 'a.png', icon: 'b.png', action: 'c.sk' },
      { id: 2, circleIcon: 'image/a.png', icon: 'b.png' },
    ],
    heroTrialsConfig: [
      { id: 1, image: 'a.sk' },
      { id: 2, image: 'a.png' },
    ],
    skillBuffConfig: [
      { id: 1, type: 43, changeAction: 'dusk' },
      { id: 2, type: 43, changeAction: 'dusk.jpg' },
      { id: 3, type: 13, changeAction: '1001' },
      { id: 4, type: 44, changeAction: '0' },
      { id: 5, type: 1, changeAction: 'fox' },
    ],
    skinSkillConfig: [{ id: 1, skinId: 9, changeAction: '0', changeBuffAndSummonAction: 'a:b#c:d' }],
  });
  // In the second row `circleIcon` is a path already, and then `icon` stays as it is, too.
  expect(Table.getAll('heroConfig')).toMatchObject([
    { circleIcon: 'image/HeroHead/a.png', icon: 'image/HeroHead/b.png', action: 'image/HeroAction/c.sk' },
    { circleIcon: 'image/a.png', icon: 'b.png' },
  ]);
  expect(Table.getAll('heroTrialsConfig').map(({ image }) => image)).toEqual([
    'image/HeroBigAction/a.sk',
    'image/HeroBigImg/a.png',
  ]);
  // Type and ending decide together: for type 43, 'dusk' becomes an .sk effect, but 'dusk.jpg' a
  // fight background. The numeric texts of types 13 and 44 are left alone.
  expect(Table.getAll('skillBuffConfig').map(({ changeAction }) => changeAction)).toEqual([
    'image/SkillEffect/dusk.sk',
    'image/FightBg/dusk.jpg',
    '1001',
    '0',
    'image/HeroAction/fox.sk',
  ]);
  // The key is `skinId` 9, not the row's id 1. '#' parts the pairs and ':' the two names in each.
  expect(skinInfo.get(9)).toEqual([
    ['image/HeroAction/a.sk', 'image/HeroAction/b.sk'],
    ['image/HeroAction/c.sk', 'image/HeroAction/d.sk'],
  ]);
});

test('what follows from the tables is worked out once, and anew for other tables', () => {
  const ask = vi.fn((id: number) => Table.get('tipsConfig', id)?.text ?? '');
  const textOf = fromTables(ask);
  Table.setConfig({ tipsConfig: [{ id: 1, text: '旧' }] });
  expect([textOf(1), textOf(1), textOf(2), textOf(2)]).toEqual(['旧', '旧', '', '']);
  // Four calls, but two ids: the empty text for the missing id 2 is remembered as well.
  expect(ask).toHaveBeenCalledTimes(2);
  Table.setConfig({ tipsConfig: [{ id: 1, text: '新' }] });
  expect(textOf(1)).toBe('新');
});
