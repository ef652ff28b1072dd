/** What the tables of the stand-in promise. Those of a real server are its own affair. */
import { expect, test } from 'vitest';
import { itemType } from '../src/game/bag/items/itemType.ts';
import { propCategory } from '../src/game/bag/items/propCategory.ts';
import { ORDER } from '../src/game/guild/citywar/settings.ts';
import { rowsOf } from '../standin/area.ts';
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

test('whatever players can get serves for something', async () => {
  await loadAreas();
  const [given, asked] = [new Set<number>(), new Set([Number.parseInt(ORDER, 10), TICKET])];
  for (const [name, value] of cells()) {
    const isAward = AWARDS.test(name) && !PRICES.test(name);
    for (const [, id, type] of String(value).matchAll(/(?:^|#)(\d+):(\d+):\d+/g)) {
      if (Number(type) === itemType.prop) (isAward ? given : asked).add(Number(id));
    }
    // Some only list the ids of what raises a level.
    if (/props?(Id)?$/.test(name)) for (const id of String(value).split('#')) asked.add(Number(id));
  }
  const idle = rowsOf('propsConfig').filter(
    ({ id, type }) => given.has(id) && !asked.has(id) && !Object.values<number>(usedInTheBag).includes(type),
  );
  expect(idle.map(({ name }) => name)).toEqual([]);
});
