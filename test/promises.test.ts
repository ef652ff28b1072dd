/** What the tables of the stand-in promise. Those of a real server are its own affair. */
import { expect, test } from 'vitest';
import { itemType } from '../src/game/bag/items/itemType.ts';
import { propCategory } from '../src/game/bag/items/propCategory.ts';
import { ORDER } from '../src/game/guild/citywar/settings.ts';
import { rowsOf } from '../standin/area.ts';
import { propIds } from '../standin/areas/bag/rows.ts';
import { TICKET } from '../standin/areas/startemple/rows.ts';
import { loadAreas } from '../standin/server/load.ts';
import { allTables } from '../standin/server/tables.ts';

const { counter, material, badge, featured, ...usedInTheBag } = propCategory;
/** Columns and settings that say what players get, unless they say what it costs. */
const [AWARDS, PRICES] = [/award|reward|gift|show|resolve/i, /cost|price|consume|exchange|_prop$/i];

/** Every text and number of the tables, with its column or the name of its setting. */
function* cells(): Generator<[name: string, value: unknown]> {
  for (const [table, rows] of Object.entries(allTables())) {
    for (const row of rows as readonly Record<string, unknown>[]) {
      if (table === 'gameConfig') yield [String(row.name), row.value];
      else yield* Object.entries(row);
    }
  }
}

/** Ids of props: which the tables give, and which they ask for. */
function listed() {
  const [given, asked] = [new Set<number>(), new Set([Number.parseInt(ORDER, 10), TICKET])];
  for (const [name, value] of cells()) {
    const isAward = AWARDS.test(name) && !PRICES.test(name);
    for (const [, id, type] of String(value).matchAll(/(?:^|#)(\d+):(\d+):\d+/g)) {
      if (Number(type) === itemType.prop) (isAward ? given : asked).add(Number(id));
    }
    // Some only list the ids of what raises a level.
    if (/props?(Id)?$/.test(name)) for (const id of String(value).split('#')) asked.add(Number(id));
  }
  return { given, asked };
}

test('whatever players can get or start with serves for something', async () => {
  await loadAreas();
  const { given, asked } = listed();
  const idle = rowsOf('propsConfig').filter(
    ({ id, type }) =>
      (given.has(id) || propIds.includes(id)) && !asked.has(id) && !Object.values<number>(usedInTheBag).includes(type),
  );
  expect(idle.map(({ name }) => name)).toEqual([]);
});

test('whatever names a source can be got', async () => {
  await loadAreas();
  const { given } = listed();
  const lost = rowsOf('propsConfig').filter(({ id, source }) => source !== '0' && !given.has(id));
  // The first is there from the beginning, maps are made, orders are bought, and refining is hidden.
  expect(lost.map(({ name }) => name)).toEqual(['新手福袋', '藏宝图', '军令', '星露']);
});

/** In ingots. */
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
