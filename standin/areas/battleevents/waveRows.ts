/** The wave event's waves, the days' conditions and all awards. */
import { joined, type Pictures, type Rows } from '../../area.ts';
import { ingots } from '../adventure/curve.ts';
import { npcTeam } from '../battle/foes.ts';
import { copper, pills } from '../hero/prices.ts';

/**
 * Written into each table below that carries a `version` column, so one change here moves them all
 * together.
 */
const version = 1;
export const WAVES = 30;
/**
 * Waves 10, 20 and 30 bring the boss.
 */
const BOSS_EVERY = 10;
/**
 * Id of the talent row at the end of the tables. The same constant goes into
 * `activity_xjmz_backer_buff`, from which a run reads it, so setting and row can't drift apart.
 */
const BUFF = 9750;

/**
 * Wave 10, for example, has foes of level 90 and strength 1.6, size 4 and the boss. Its row is
 * 110, its map is map1.jpg, and its foes' ids start at 7100. `firstId` steps by ten, which is the
 * room a wave has for the ids of its foes.
 */
const waves = Array.from({ length: WAVES }, (_, i) => {
  const lv = i + 1;
  const foes = npcTeam({
    firstId: 7000 + lv * 10,
    lv: 30 + 6 * lv,
    strength: 0.4 + 0.12 * lv,
    size: lv < 4 ? 2 : lv < 8 ? 3 : lv < 12 ? 4 : 5,
    ...(lv % BOSS_EVERY === 0 && { boss: '迷踪魔君' }),
  });
  // The id of the next row, 100 + (lv + 1), and -1 after the last wave.
  const nextId = lv < WAVES ? 101 + lv : -1;
  return { row: { id: 100 + lv, lv, npc: foes.npc, nextId, map: `map${1 + (lv % 5)}.jpg`, version }, foes: foes.rows };
});

/** What a day asks of the line-up, as "race:heroes" pairs, by the first day on which it holds. */
const conditions = {
  1: '1:2',
  2: '2:2',
  3: '3:2',
  4: '3:2#1:1',
  5: '1:2#2:1',
  6: '4:1#2:2',
  7: '1:3',
  9: '2:3',
  11: '3:2#2:2',
  13: '1:2#3:2',
};

/**
 * Wins needed, then the award. The ids come from the position, and claimed awards are kept by id,
 * so a row put in the middle would shift what earlier claims mean.
 */
const awards = [
  [5, '1:1:50#2:1:10000'],
  [15, '1:1:80#121:5:20'],
  [30, '1:1:100#123:5:3'],
  [50, '1:1:150#31:5:2'],
  [80, '1:1:200#123:5:5'],
  [120, '1:1:300#32:5:1'],
  [180, '1:1:400#90001:5:5'],
  [260, '1:1:600#90001:5:10'],
] as const;
/**
 * First rank, last rank (both included) and ingots. The bands leave no gap up to 50; below that
 * there is no row.
 */
const ranks = [
  [1, 1, 1000],
  [2, 2, 700],
  [3, 3, 500],
  [4, 10, 300],
  [11, 20, 200],
  [21, 50, 100],
] as const;

const settings = {
  activity_xjmz_day_award: joined([ingots(50), copper(20_000), pills(60)]),
  activity_xjmz_backers: 3,
  activity_xjmz_backing_limit: 3,
  activity_xjmz_backer_cost: ingots(60),
  activity_xjmz_backer_award: joined([ingots(80), '123:5:2']),
  activity_xjmz_backer_buff: BUFF,
};

/**
 * The day rows come out in ascending order, because an object lists its integer keys that way. The
 * check of the line-up looks for the last fitting row and needs this order.
 */
export const rows: Rows = {
  activityXjmzLevelConfig: waves.map(({ row }) => row),
  activityXjmzNpcConfig: waves.flatMap(({ foes }) => foes),
  activityXjmzDayConfig: Object.entries(conditions).map(([day, condition], i) => ({
    id: i + 1,
    day: Number(day),
    condition,
    version,
  })),
  activityXjmzAwardConfig: awards.map(([num, award], i) => ({ id: i + 1, num, award, version })),
  activityXjmzRankConfig: ranks.map(([min, max, num], i) => ({ id: i + 1, min, max, award: ingots(num), version })),
  talentConfig: [
    {
      id: BUFF,
      name: '助阵',
      intro: '全体英雄攻击与防御提高15%',
      icon: 'image/SkillIcon/waveBuff1.png',
      type: 1,
      array: '0',
      classes: '0',
      skillId: '0',
      atkPercent: 15,
      defPercent: 15,
    },
  ],
  gameConfig: Object.entries(settings).map(([name, value]) => ({ name, value: String(value) })),
  tipsConfig: [{ id: 312, text: '已发出求助' }],
};

export const pictures: Pictures = {
  'image/SkillIcon/waveBuff1.png': { sign: 'three-friends:jade' },
  'XianJieMiZong/XianJieMiZong_14.png': { sign: 'world:blue' },
  'XianJieMiZong/XianJieMiZong_7.png': { sign: 'vertical-banner:red' },
  'XianJieMiZong/XianJieMiZong_9.png': { sign: 'fairy:gold' },
};
