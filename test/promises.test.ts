/** What the stand-in's design tables promise to players has to be true. */
import { expect, test } from 'vitest';
import { itemType } from '../src/game/bag/items/itemType.ts';
import { propCategory } from '../src/game/bag/items/propCategory.ts';
import { ORDER } from '../src/game/guild/citywar/settings.ts';
import type { TableName } from '../src/schema/types.ts';
import { rowsOf } from '../standin/area.ts';
import { propIds } from '../standin/areas/bag/rows.ts';
import { TICKET } from '../standin/areas/startemple/rows.ts';
import { loadAreas } from '../standin/server/load.ts';
import { allTables, setting } from '../standin/server/tables.ts';

const { counter, material, badge, featured, ...usedInTheBag } = propCategory;
/** The names of columns and settings with awards, and with prices. A name that matches both has a price. */
const [AWARDS, PRICES] = [/award|reward|gift|show|resolve/i, /cos[te]|price|consume|exchange|_prop$/i];

/** Every text and number of all tables, or of some, with its column or the name of its setting. */
function* cells(wanted?: readonly string[]): Generator<[name: string, value: unknown]> {
  for (const [table, rows] of Object.entries(allTables())) {
    if (wanted && !wanted.includes(table)) continue;
    for (const row of rows as readonly Record<string, unknown>[]) {
      if (table === 'gameConfig') yield [String(row.name), row.value];
      else yield* Object.entries(row);
    }
  }
}

const thingOf = (id: number | string, type: number | string = itemType.prop): string => `${id}:${type}`;

/** The things that the tables give to players, and those that they take. */
function listed() {
  const [given, asked] = [new Set<string>(), new Set([Number.parseInt(ORDER, 10), TICKET].map((id) => thingOf(id)))];
  for (const [name, value] of cells()) {
    const isAward = AWARDS.test(name) && !PRICES.test(name);
    for (const [, id, type] of String(value).matchAll(/(?:^|#)(\d+):(\d+):\d+/g))
      (isAward ? given : asked).add(thingOf(id!, type));
    // Some columns only list the ids of props that raise a level.
    if (/props?(Id)?$/.test(name)) for (const id of String(value).split('#')) asked.add(thingOf(id));
  }
  return { given, asked };
}

test('whatever players can get or start with serves for something', async () => {
  await loadAreas();
  const { given, asked } = listed();
  const idle = rowsOf('propsConfig').filter(
    ({ id, type }) =>
      (given.has(thingOf(id)) || propIds.includes(id)) &&
      !asked.has(thingOf(id)) &&
      !Object.values<number>(usedInTheBag).includes(type),
  );
  expect(idle.map(({ name }) => name)).toEqual([]);
});

test('whatever names a source can be got', async () => {
  await loadAreas();
  const { given } = listed();
  const isLost = (source: string, thing: string): boolean => source !== '0' && !given.has(thing);
  const props = rowsOf('propsConfig').filter(({ id, source }) => isLost(source, thingOf(id)));
  // Players begin with the first, make the second and buy the third. The last is for refining, which is hidden.
  expect(props.map(({ name }) => name)).toEqual(['新手福袋', '藏宝图', '军令', '星露']);
  const currencies = rowsOf('currencyConfig').filter((it) => isLost(it.source, thingOf(it.currencyId, it.type)));
  // Dice and tickets are bought, spices are made, and the last comes with victories.
  expect(currencies.map(({ name }) => name)).toEqual(['普通骰子', '如意骰子', '寻味签', '百味香料', '王座经验']);
});

test('a floor of the star temple shows what it may give', async () => {
  await loadAreas();
  const mayGive = (groups: string): string[] =>
    rowsOf('crossBossAwardConfig')
      .filter(({ type }) => groups.split('#').includes(String(type)))
      .map(({ award }) => award);
  const wrong = rowsOf('zwsdCheckpointConfig').filter(
    ({ showAward, award }) => !showAward.split('#').every((it) => mayGive(award).includes(it)),
  );
  expect(wrong).toEqual([]);
});

test('every currency buys something', async () => {
  await loadAreas();
  const prices = [...cells()].flatMap(([name, value]) => (PRICES.test(name) ? `#${value}` : [])).join('');
  const idle = rowsOf('currencyConfig').filter(
    ({ type, currencyId }) => type === itemType.currency && !prices.includes(`#${currencyId}:${type}:`),
  );
  expect(idle.map(({ name }) => name)).toEqual([]);
});

const isWonFrom = (tables: readonly TableName[], thing: string): boolean =>
  [...cells(tables)].some(([column, value]) => AWARDS.test(column) && `#${value}`.includes(`#${thing}:`));

/** Settings with the awards that a mode shows as its own, and the tables from which it pays awards. */
const gains: Record<string, readonly TableName[]> = {
  secret_show: ['secretConfig'],
  daycopy_show: ['everydayConfig'],
  dunjia_show: ['qimenConfig'],
  heroes_tried_show: ['heroTrialsConfig'],
  yinyuan_show: ['yinyuanConfig'],
  shura_show: ['shuraLevelConfig', 'shuraAwardConfig'],
  cross_boss_show: ['crossBossLvConfig', 'crossBossRankConfig'],
  xiangong_show: ['palaceLatticeConfig', 'palaceTurntableConfig'],
  yujie_show: ['infernalLevelConfig'],
  race_boss_show: ['raceAwardConfig'],
  zwsd_show_award: ['zwsdCheckpointConfig', 'zwsdFirstConfig'],
  zhaixing_award_show: ['zhaixingWarConfig', 'zhaixingRankConfig'],
  zhengba_show: ['zhengbaRankConfig'],
  thronepeak_show: ['thronepeakRankConfig'],
  association_boss_show: ['associationBossConfig'],
};
/** The ways to sources of things, by id, and the tables from which each source pays. */
const places: Record<string, readonly TableName[]> = {
  2: ['checkpointConfig'],
  3: ['babelConfig'],
  4: ['secretConfig'],
  5: ['propStoreConfig'],
  8: ['storeMysticalConfig'],
  10: ['associationStoreConfig', 'associationAffairConfig', 'associationBossTaskConfig'],
};

test('what a mode shows as its gain can be won there, and the way to a thing leads to it', async () => {
  await loadAreas();
  const shown = Object.entries(gains).flatMap(([name, tables]) =>
    elementsIn(setting(name)).map(({ thing }) => ({ name, thing, tables })),
  );
  const sought = (['propsConfig', 'equipConfig'] as const).flatMap((table) =>
    rowsOf(table).flatMap(({ id, name, source }) => {
      const thing = thingOf(id, table === 'equipConfig' ? itemType.equip : itemType.prop);
      return source.split('#').flatMap((way) => (places[way] ? { name, thing, tables: places[way] } : []));
    }),
  );
  const lies = [...shown, ...sought].filter(({ tables, thing }) => !isWonFrom(tables, thing));
  expect(lies.map(({ name, thing }) => `${name} ${thing}`)).toEqual([]);
});

/** What a copper coin and a yuan are worth, in ingots. */
const COPPER = 0.0003;
const YUAN = 10;
const elementsIn = (award: string) =>
  award.split('#').map((element) => {
    const [id, type, num = 0] = element.split(':').map(Number);
    return { thing: `${id}:${type}`, num };
  });

test('what is marked down costs so much less than in the mall', async () => {
  await loadAreas();
  const worth = new Map([
    ['1:1', 1],
    ['2:1', COPPER],
  ]);
  const inIngots = (award: string) =>
    elementsIn(award).reduce((sum, { thing, num }) => sum + num * (worth.get(thing) ?? Number.NaN), 0);
  for (const { award, cost, discount } of rowsOf('propStoreConfig')) {
    const [{ thing, num }] = elementsIn(award) as [{ thing: string; num: number }];
    if (!worth.has(thing)) worth.set(thing, (inIngots(cost) * 10) / (discount || 10) / num);
  }
  const dear = Object.entries(allTables()).flatMap(([table, rows]) =>
    (rows as readonly Record<string, string | number>[]).flatMap((row) => {
      const tenths = Number(row.discount ?? row.rebate ?? 1000 / Number(row.discounts));
      const money = Number(row.topUpId ?? row.topUp ?? 0);
      const price = money > 0 ? YUAN * money : inIngots(String(row.price ?? row.cost));
      const isDear = tenths > 0 && price > (inIngots(String(row.award)) * (tenths + 0.5)) / 10;
      return isDear ? `${table} ${row.id}` : [];
    }),
  );
  expect(dear).toEqual([]);
});
