/** The veteran after some years: 300 heroes and 1,000 things. */
import type { TableName } from '../../src/schema/types.ts';
import { grant, itemType, type Player } from '../../standin/area.ts';
import { findHero, heroesOf, newHero } from '../../standin/areas/hero/roster.ts';
import { held } from '../../standin/server/items.ts';
import { loadAreas } from '../../standin/server/load.ts';
import type { SetUp } from '../../standin/server/setUp.ts';
import { allTables, rowsOf, setTables } from '../../standin/server/tables.ts';

const HEROES = 300;
const THINGS = 1000;
/** From a hero's id to that of his next double. The six heroes of a race are numbered from 1. */
const STEP = 10;

/** The tables that have rows for each hero, with the column that names him. */
const heroColumns = {
  heroConfig: 'id',
  heroDebrisConfig: 'id',
  heroProgressConfig: 'heroId',
  heroStarConfig: 'heroId',
  heroLvConfig: 'heroId',
  handbookConfig: 'heroId',
  reviewDataConfig: 'heroId',
  likeHeroAwardConfig: 'heroId',
} as const satisfies { [Name in TableName]?: string };

/** Nobody has a hero twice, so each hero gets doubles in the tables, with new ids but the same skills and pictures. */
function addDoubles(): void {
  const times = Math.ceil(HEROES / rowsOf('heroConfig').length);
  const tables = Object.entries(heroColumns).map(([name, column]) => {
    const rows: readonly { id: number; heroId?: number }[] = rowsOf(name as TableName);
    const lastId = Math.max(...rows.map(({ id }) => id));
    const doubles = (nth: number) =>
      rows.map((row) => ({ ...row, id: row.id + nth * lastId, [column]: row[column]! + nth * STEP }));
    return [name, Array.from({ length: times }, (_, nth) => doubles(nth)).flat()];
  });
  setTables({ ...allTables(), ...Object.fromEntries(tables) });
}

function addHeroes(player: Player): void {
  const lacking = rowsOf('heroConfig').filter(({ id }) => !findHero(player, id));
  for (const [i, { id }] of lacking.slice(0, HEROES - heroesOf(player).length).entries()) {
    heroesOf(player).push(newHero(id, 1 + (i % 20)));
    grant(player, `${id}:${itemType.heroShard}:${1 + (i % 30)}`);
  }
}

/** Things of which each takes a cell of the bag, in the shares in which they pile up. */
const pieces = [
  ...Array.from({ length: 7 }, () => ['equipConfig', itemType.equip] as const),
  ['artifactConfig', itemType.relic],
  ['soulConfig', itemType.soul],
  ['childrenEquipConfig', itemType.childEquip],
] as const;

/** Adds a stack of every prop, and as many pieces as `THINGS` leaves room for. */
function addThings(player: Player): void {
  const props = rowsOf('propsConfig');
  for (const { id } of props) if (!held(player, id, itemType.prop)) grant(player, `${id}:${itemType.prop}:5`);
  for (let i = 0; i < THINGS - props.length; i++) {
    const [table, type] = pieces[i % pieces.length]!;
    const rows = rowsOf(table);
    grant(player, `${rows[(i + Math.floor(i / pieces.length)) % rows.length]!.id}:${type}:1`);
  }
}

export async function fullPlayer(): Promise<SetUp> {
  await loadAreas();
  addDoubles();
  return {
    prepare(player) {
      addHeroes(player);
      addThings(player);
    },
  };
}
