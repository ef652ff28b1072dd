/** The bosses from another world, their levels and awards, and what the hunt shop sells. */
import type { Rows } from '../../area.ts';
import { npcRow } from '../battle/foes.ts';
import { rows as heroRows } from '../hero/rows.ts';

/** Each looks like a hero gone wrong, and comes for a day. */
const BOSSES = [105, 205, 302, 406, 506, 304].map((heroId, i) => {
  const { name, image, imageAction } = heroRows.heroConfig!.find(({ id }) => id === heroId)!;
  return { id: i + 1, heroId, image, imageAction, name: `异界·${name}` };
});
export const BOSS_COUNT = BOSSES.length;
/**
 * Eight levels of three hours fill the day exactly. Changing this shifts the timetable of the hunt
 * as well as the rows.
 */
export const TOP_LEVEL = 8;

/**
 * Leaves 100 numbers to each boss, so ids stay distinct while levels are below 100. Boss 3 at
 * level 5 is 305.
 */
const npcIdOf = (bossId: number, lv: number): number => bossId * 100 + lv;
/**
 * All levels of one boss stand together in rising order. `nextId` depends on this, as it simply
 * points to the following row.
 */
const levels = BOSSES.flatMap((boss) => Array.from({ length: TOP_LEVEL }, (_, i) => ({ ...boss, lv: i + 1 })));

/** The hit points of the first level. In three hours, all servers together take most of them. */
const HEALTH = 60_000_000;
/**
 * Level 3 has 180 million. The hunt and the fighter's row both use this, so they start from the
 * same full health.
 */
export const healthOf = (lv: number): number => HEALTH * lv;

/**
 * First rank, last rank and amount. The bands join without gaps up to 100, and lower ranks get
 * nothing. Rank 7 falls in the fourth band and earns 150 of two currencies and 150000 of the
 * third.
 */
const BANDS = [
  [1, 1, 300],
  [2, 2, 240],
  [3, 3, 200],
  [4, 10, 150],
  [11, 20, 100],
  [21, 50, 60],
  [51, 100, 30],
] as const;

/**
 * A row's position becomes its id, which players' shops keep in their stock. Add new goods at the
 * end, or stocked slots would turn into other goods.
 */
const GOODS: readonly (readonly [award: string, cost: string])[] = [
  ['2:5:20', '10:1:40'],
  ['3:5:2', '10:1:60'],
  ['32:5:1', '10:1:80'],
  ['103:5:10', '10:1:50'],
  ['104:5:3', '10:1:90'],
  ['122:5:10', '10:1:60'],
  ['123:5:5', '10:1:70'],
  ['2601:5:40', '10:1:40'],
  ['2602:5:5', '10:1:60'],
  ['1603:5:1', '10:1:120'],
  ['90001:5:3', '1:1:90'],
  ['90003:5:10', '1:1:60'],
  ['2:1:50000', '10:1:20'],
  ['211:5:1', '10:1:30'],
];

const settings = {
  cross_boss_num: 3,
  cross_boss_skip_day: 10,
  cross_store_refresh_max: 2,
  /** In minutes. */
  cross_store_refresh_time: 480,
  cross_store_cost: '1:1:50',
  cross_store_cost_prop: '211:5:1',
  cross_store_type_num: 8,
};

/**
 * In the fighter rows `hp` follows the spread of `npcRow` and so replaces any value from there.
 * The last level of a boss has `nextId` -1, which keeps the chain from running into the next boss.
 */
export const rows: Rows = {
  crossBossConfig: BOSSES.map(({ id, name, image, imageAction }) => ({
    id,
    name,
    rank: id,
    image: `image/HeroBigImg/${image}`,
    action: `image/HeroBigAction/${imageAction}`,
  })),
  crossBossLvConfig: levels.map(({ id: bossId, lv }, i) => ({
    id: i + 1,
    bossId,
    lv,
    npc: `${npcIdOf(bossId, lv)}:5`,
    award: `10:1:${20 + 5 * lv}#2:1:${10_000 * lv}`,
    awardAtk: '0',
    nextId: lv < TOP_LEVEL ? i + 2 : -1,
  })),
  crossBossNpcConfig: levels.map(({ id, heroId, name, lv }) => ({
    ...npcRow(npcIdOf(id, lv), heroId, { lv: 60 + 5 * lv, strength: 1 + 0.2 * lv, isBoss: true, name }),
    hp: healthOf(lv),
  })),
  crossBossRankConfig: BOSSES.flatMap(({ id: bossId }) =>
    BANDS.map(([min, max, num], i) => ({
      id: bossId * 100 + i,
      bossId,
      min,
      max,
      award: `1:1:${num}#10:1:${num}#2:1:${1000 * num}`,
    })),
  ),
  crossBossStoreConfig: GOODS.map(([award, cost], i) => ({ id: i + 1, award, cost, type: 1, probability: 100 })),
  gainWayConfig: [
    { id: 1101, text: '异界首领', icon: 'image/gainWay/hunt.png', skipId: 1101, systemOpenId: 11, showAward: '0' },
  ],
  gameConfig: Object.entries(settings).map(([name, value]) => ({ name, value: String(value) })),
  tipsConfig: [{ id: 247, text: '开服第{0}天起可跳过异界首领的战斗' }],
};

export const pictures = { 'image/gainWay/hunt.png': { sign: 'spiked-dragon-head:red' } };
