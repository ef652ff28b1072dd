/** The shura battlefield's chapters, what their stars ask for, and all that stars open. */
import { joined, type Rows } from '../../area.ts';
import { ingots } from '../adventure/curve.ts';
import { npcTeam } from '../battle/foes.ts';
import { copper, pills, stones } from '../hero/prices.ts';
import { limitKind, waresOf } from '../shop/counter.ts';

/**
 * Builds the config tables of the battlefield from a few short lists. Levels are numbered through
 * all chapters, and each one gets its foes, its award and three star conditions by formula from
 * that number. The conditions refer to the task list by position, so the order of the tasks is
 * part of the data. Chests, server goals, quick fights and shop wares are then scaled to the
 * number of stars that can be won.
 */
const LEVELS = 10;
/**
 * The position gives the chapter's number. `lv` is both the level that unlocks the chapter and the
 * level of its first foes.
 */
const CHAPTERS = [
  { name: '血河渡', lv: 44, boss: '血河夜叉' },
  { name: '白骨原', lv: 60, boss: '白骨将军' },
  { name: '焚天城', lv: 78, boss: '焚天修罗' },
];
/**
 * Three stars for each of 30 levels, 90 in all. It sets the length of the quick-fight table.
 */
const MOST_STARS = 3 * LEVELS * CHAPTERS.length;

/** Ours: the types of star tasks that a line-up can't meet by itself. */
export const taskKind = { win: 1, rounds: 8, allStand: 9 } as const;

const RACES = ['天庭', '幽冥', '蓬莱', '人间', '洪荒'];
const CLASSES = ['坦克', '输出', '辅助', '治疗', '刺客'];
type Task = readonly [type: number, numbers: string, words: string];
/**
 * Races count from 1, hence the `- 1` for the name. `raceTask(3, 2)` gives type 2 with "3:2", the
 * race first and the number of heroes second.
 */
const raceTask = (race: number, num: number): Task => [2, `${race}:${num}`, `上阵至少${num}名${RACES[race - 1]}英雄`];
const classTask = (kind: number, num: number): Task => [
  4,
  `${kind}:${num}`,
  `上阵至少${num}名${CLASSES[kind - 1]}英雄`,
];
/**
 * Place 0 is the plain win, 1 to 3 concern the course of the fight, and from 4 on the line-up.
 * `tasksOf` relies on these ranges. Inserting or moving an entry shifts the condition ids, and
 * stars that players have saved would then mean something else.
 */
const tasks: readonly Task[] = [
  [taskKind.win, '0', '取得胜利'],
  [taskKind.rounds, '12', '12回合内取得胜利'],
  [taskKind.rounds, '8', '8回合内取得胜利'],
  [taskKind.allStand, '0', '没有英雄阵亡'],
  ...[1, 2, 3, 4, 5].map((race) => raceTask(race, 1)),
  ...[1, 2, 3, 4, 5].map((race) => raceTask(race, 2)),
  ...[1, 2, 3, 4, 5].map((kind) => classTask(kind, 1)),
  [5, '4:0', '不上阵治疗英雄'],
  [3, '1:1', '最多上阵1名天庭英雄'],
  [5, '2:2', '最多上阵2名输出英雄'],
  [6, '1:4:1', '上阵至少1名天庭治疗英雄'],
];
/**
 * Added to a task's place to get its condition id, both in a level's list and in the task table.
 * Level 1 picks places 0, 2 and 11, which gives "101#103#112".
 */
const FIRST_TASK = 101;
/** The tasks for a level's three stars: to win, to win in a certain way, and to win with certain heroes. */
const tasksOf = (level: number): string =>
  [0, 1 + (level % 3), 4 + ((level * 7) % (tasks.length - 4))].map((place) => FIRST_TASK + place).join('#');

const levels = CHAPTERS.flatMap(({ lv, boss }, i) =>
  Array.from({ length: LEVELS }, (_, place) => {
    // The count runs on through the chapters: the first level of chapter 2 is 1 * 10 + 0 + 1 = 11.
    const level = i * LEVELS + place + 1;
    const isBoss = place === LEVELS - 1;
    // Ten ids are set aside for each level, more than the five foes of the largest team. Strength
    // grows with the running number, from 0.75 at level 1 to 2.2 at level 30, while `lv` starts
    // anew from each chapter's own value.
    const foes = npcTeam({
      firstId: level * 10,
      lv: lv + Math.floor(1.5 * place),
      strength: 0.7 + 0.05 * level,
      size: level < 4 ? 3 : 5,
      ...(isBoss && { boss }),
    });
    // `nextLevel` is 0 after level 30, which shura.ts reads as finished. The last level of a
    // chapter pays 60 ingots instead of 10; level 10 also gives 21000 copper.
    const row = {
      id: level,
      chapter: i + 1,
      level,
      nextLevel: level < LEVELS * CHAPTERS.length ? level + 1 : 0,
      isBossLevel: Number(isBoss),
      showNpc: foes.npc.split(':')[0]!,
      npc: foes.npc,
      award: joined([ingots(isBoss ? 60 : 10), copper(6000 + 1500 * level), `2603:5:${5 + level}`]),
      starAward: tasksOf(level),
    };
    return { row, foes: foes.rows };
  }),
);

const GOALS = [10, 20, 30, 40, 50, 60, 70, 80, 90];

/**
 * Stars needed for the ware at the same place in the list below, so both lists must have the same
 * length.
 */
const NEEDS = [5, 15, 25, 35, 45, 60, 80];
export const wares = waresOf(
  ['2603:5:50', '1:1:80', limitKind.ever, 5],
  ['1603:5:2', '1:1:260', limitKind.ever, 3],
  ['103:5:10', '1:1:90', limitKind.ever, 3],
  ['122:5:20', '1:1:120', limitKind.ever, 3],
  ['90001:5:5', '1:1:140', limitKind.ever, 3],
  ['104:5:10', '1:1:180', limitKind.ever, 2],
  ['90003:5:50', '1:1:360', limitKind.ever, 1],
).map((ware, i) => ({ ...ware, conditionNum: NEEDS[i]! }));

const settings = { shura_star_unlock: 20, shura_fast_num: 3 };

/**
 * Chest ids run through the chapters in threes: the 20-star chest of chapter 2 has id 5 and points
 * to 6, and the last of each chapter points to -1. Quick fights need one row for every star total,
 * as they are looked up by the exact number; their second item alternates between stones and
 * pills.
 */
export const rows: Rows = {
  shuraChapterConfig: CHAPTERS.map(({ name, lv }, i) => ({
    id: i + 1,
    chapter: i + 1,
    nextChapter: i + 1 < CHAPTERS.length ? i + 2 : -1,
    name,
    chapterUnlockLv: lv,
  })),
  shuraLevelConfig: levels.map(({ row }) => row),
  shuraNpcConfig: levels.flatMap(({ foes }) => foes),
  shuraStarTaskConfig: tasks.map(([type, conditionNum, conditionType], i) => ({
    id: i + 1,
    conditionId: FIRST_TASK + i,
    type,
    conditionType,
    conditionNum,
  })),
  shuraAwardConfig: CHAPTERS.flatMap((_, i) =>
    [10, 20, 30].map((chapterStar, place) => ({
      id: 3 * i + place + 1,
      chapter: i + 1,
      chapterStar,
      award: joined([ingots(30 * (place + 1)), `2603:5:${20 * (i + place + 1)}`, `1603:5:${place + 1}`]),
      nextId: place < 2 ? 3 * i + place + 2 : -1,
    })),
  ),
  shuraFullAwardConfig: GOALS.map((starNum, i) => ({
    id: i + 1,
    starNum,
    fullServiceAward: joined([ingots(20 + 10 * i), `2603:5:${10 + 5 * i}`]),
  })),
  shuraFastFightConfig: Array.from({ length: MOST_STARS }, (_, i) => ({
    id: i + 1,
    starNum: i + 1,
    award: joined([
      copper(5000 + 500 * i),
      i % 2 ? pills(10 + i) : stones(2 + Math.floor(i / 4)),
      `2603:5:${3 + Math.floor(i / 5)}`,
    ]),
  })),
  shuraStoreConfig: wares.map(({ conditionNum: needStarNum, num: limitationNum, ...ware }) => ({
    ...ware,
    needStarNum,
    limitationNum,
  })),
  gainWayConfig: [
    { id: 1102, text: '修罗战场', icon: 'image/gainWay/shura.png', skipId: 1102, systemOpenId: 49, showAward: '0' },
  ],
  gameConfig: Object.entries(settings).map(([name, value]) => ({ name, value: String(value) })),
};

export const pictures = { 'image/gainWay/shura.png': { sign: 'flaming-trident:fire' } };
