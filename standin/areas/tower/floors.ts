/** The floors of the six towers with their guards and awards. `test/road/` climbs the main one. */
import { CAMP_TOWERS, MAIN_TOWER, NIGHTMARE_TOWER, rankAwardTypeOf } from '../../../src/game/tower/towers.ts';
import { joined, type Rows } from '../../area.ts';
import { ingots } from '../adventure/curve.ts';
import { type Band, npcTeam, powerOfNpcs } from '../battle/foes.ts';
import { copper, pills, stones } from '../hero/prices.ts';
import { rows as heroRows } from '../hero/rows.ts';

export const MAIN_FLOORS = 60;
/** The floors of every other tower. A camp tower has one more row, which only marks its end. */
export const SIDE_FLOORS = 5;

const upTo = (count: number): number[] => Array.from({ length: count }, (_, i) => i + 1);

/**
 * Main floors keep their bare number and the others start at type times 100, so floor 3 of tower 2
 * is 203.
 */
export const floorId = (type: number, number: number): number => (type === MAIN_TOWER ? 0 : type * 100) + number;

type Guards = ReturnType<typeof npcTeam>;
/**
 * Each floor has ten guard ids, five for each team: floor 203 starts at 2030, and a second team
 * would start at 2035. A team of more than five would run into the ids of the next.
 */
const guardsOf = (id: number, band: Omit<Band, 'firstId'>, team = 0): Guards =>
  npcTeam({ firstId: id * 10 + team * 5, ...band });

/** The skeleton that stands on a floor: its boss, or else one of its guards. */
function actionOf({ rows }: Guards, number: number): string {
  // Without a boss the floor's number picks the guard in turn, so floor 4 with three guards shows
  // the second.
  const { heroId } = rows.find(({ isBoss }) => isBoss) ?? rows[number % rows.length]!;
  return heroRows.heroConfig!.find(({ id }) => id === heroId)!.action!;
}

/**
 * Builds the config row together with its guards, so that both come from the same teams. `worth`
 * scales copper and pills, while every fifth floor gives 20 ingots instead of 5: main floor 10
 * pays 20 ingots, 5000 copper and 20 pills. The last of `count` floors gets -1 as its next. The
 * fields for a second team exist only if there is one.
 */
function floor(type: number, number: number, count: number, [first, second]: [Guards, Guards?], worth: number) {
  const id = floorId(type, number);
  const row = {
    id,
    type,
    pliesNumId: number,
    nextId: number < count ? id + 1 : -1,
    npc: first.npc,
    action: actionOf(first, number),
    power: powerOfNpcs(first.rows),
    ...(second && { npc2: second.npc, action2: actionOf(second, number) }),
    awardShoutong: joined([ingots(number % 5 ? 5 : 20), copper(2000 + 300 * worth), pills(10 + worth)]),
    awardMopUp: joined([copper(1500 + 200 * worth), pills(6 + Math.floor(worth / 2))]),
  };
  return { row, npcs: [...first.rows, ...(second?.rows ?? [])] };
}

/** The main tower. It opens after checkpoint 10, with weaker enemies. Every ten floors take ten more checkpoints. */
const main = upTo(MAIN_FLOORS).map((number) => {
  const isBoss = number % 10 === 0;
  // The level follows the gentler line up to floor 7 and the steeper one from floor 8: floor 4 has
  // level 8, floor 10 has 15. The strength grows by 0.03 a floor up to floor 17 and by 0.01 after
  // that. A boss floor takes three quarters of it, so floor 10 has 0.6 rather than 0.8.
  const guards = guardsOf(number, {
    size: number <= 4 ? 3 : number <= 9 ? 4 : 5,
    lv: Math.round(Math.max(4 + number * 0.9, number * 1.8 - 3)),
    strength: Math.min(0.5 + number * 0.03, 0.85 + number * 0.01) * (isBoss ? 0.75 : 1),
    ...(isBoss && { boss: '镇塔天将' }),
  });
  const { row, npcs } = floor(MAIN_TOWER, number, MAIN_FLOORS, [guards], number);
  // Floors 1 to 10 ask for no checkpoint, 11 to 20 ask for 15, and 51 to 60 ask for 55.
  const checkpointId = number > 10 ? Math.floor((number - 1) / 10) * 10 + 5 : 0;
  return { row: { ...row, checkpointId, directVictory: number % 10 === 4 ? 1 : 0 }, npcs };
});

/**
 * The sixth row gives floor 5 a real next floor. With -1 there, the challenge handler would take
 * floor 5 for the end and refuse it. The end row itself has no award for winning.
 */
const camp = CAMP_TOWERS.flatMap((type) =>
  upTo(SIDE_FLOORS + 1).map((number) => {
    const guards = guardsOf(floorId(type, number), { size: 3, lv: 6 + 6 * number, strength: 0.7 });
    const { row, npcs } = floor(type, number, SIDE_FLOORS + 1, [guards], 10 + 4 * number);
    return { row: number > SIDE_FLOORS ? { ...row, awardShoutong: '' } : row, npcs };
  }),
);

/**
 * Two teams of the same level and strength guard each floor, and the last argument of `guardsOf`
 * keeps their ids apart. There is no end row here, so floor 5 itself has -1 as its next.
 */
const nightmare = upTo(SIDE_FLOORS).map((number) => {
  const id = floorId(NIGHTMARE_TOWER, number);
  const band = { lv: 15 + 7 * number, strength: 0.7 };
  return floor(NIGHTMARE_TOWER, number, SIDE_FLOORS, [guardsOf(id, band), guardsOf(id, band, 1)], 20 + 6 * number);
});

/**
 * Grows with the place of the goal in its list, not with the floor: the second goal gives 40
 * ingots, 9 stones and 10000 copper, whichever floor it asks for.
 */
const goalAward = (step: number): string => joined([ingots(20 + 10 * step), stones(5 + 2 * step), copper(5000 * step)]);
/**
 * Ids are the type times 100 plus the place, so a new goal put in the middle of a list shifts the
 * ids of those after it.
 */
const goalsOf = (type: number, floors: readonly number[]) =>
  floors.map((pliesNum, i) => ({ id: type * 100 + i + 1, type, pliesNum, award: goalAward(i + 1) }));

/**
 * Numbers may stand here as they are, since the rows below turn every value into text. The camp
 * entry is split by the challenge check in the form type:wins, joined with "#".
 */
const settings = {
  mop_up_num: 2,
  mop_up_num_buy: 3,
  mop_up_num_cost: [10, 20, 30].map(ingots).join(','),
  auto_fight_bable: 3,
  sub_tower_openness: 15,
  camp_daily_challenge: '2:3#3:3#4:3#5:3',
  wind_tower: '1:5:7',
  rock_tower: '2:5:7',
  water_tower: '3:6:7',
  dimming_tower: '4:6:7',
  nightmare_tower_openness: 20,
  nightmare_tower_up_num: 1,
  nightmare_tower_up_num_buy: 2,
  nightmare_up_num_buy: [20, 40].map(ingots).join(','),
};

/**
 * The guards of the nightmare tower go into a table of their own, apart from those of the main and
 * camp towers. The end rows of the camp towers are included, as the challenge check needs to find
 * them.
 */
export const rows: Rows = {
  babelConfig: [...main, ...camp, ...nightmare].map(({ row }) => row),
  babelNpcConfig: [...main, ...camp].flatMap(({ npcs }) => npcs),
  babelNightNpcConfig: nightmare.flatMap(({ npcs }) => npcs),
  babelClearConfig: [
    ...goalsOf(MAIN_TOWER, [3, 5, 10, 15, 20, 25, 30, 40, 50, 60]),
    ...[...CAMP_TOWERS, NIGHTMARE_TOWER].flatMap((type) => goalsOf(type, [1, 3, 5])),
  ].map((row) => ({ ...row, reveal: 1 })),
  babelRankConfig: CAMP_TOWERS.flatMap((type) => goalsOf(rankAwardTypeOf(type), [2, 4, 5])),
  gameConfig: Object.entries(settings).map(([name, value]) => ({ name, value: String(value) })),
};
