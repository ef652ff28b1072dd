/** Six chapters of ten checkpoints: fights, a quiz, a chest, and a boss at the end. */
import type { Rows } from '../../area.ts';
import { npcTeam } from '../battle/foes.ts';
import { awardOf, chapterOf, foesOf, IN_CHAPTER, incomeOf, isBoss, LAST, levelFor, placeOf } from './curve.ts';

/**
 * Builds the tables of the adventure from short lists: checkpoints, maps, questions and the
 * enemies met there. Each checkpoint's kind follows from its place in the chapter, and only fights
 * get a team from `npcTeam`. Ids link the tables, so the teams are made first and the checkpoints
 * then refer to them.
 */
export const [FIGHT, QUIZ, CHEST] = [1, 2, 3];

/** `quiz` and `chest` are places in the chapter, `mood` is the light of its grounds, `cells` its way over the map. */
const chapters = [
  { name: '青竹林', boss: '竹海妖王', quiz: 7, chest: 9, mood: 4, cells: [17, 10, 2, 3, 12, 20, 21, 14, 7, 16] },
  { name: '落霞坡', boss: '落霞山魁', quiz: 3, chest: 7, mood: 1, cells: [1, 10, 18, 19, 12, 5, 6, 14, 23, 16] },
  { name: '流云渡', boss: '渡口蛟将', quiz: 6, chest: 3, mood: 0, cells: [9, 2, 11, 19, 20, 13, 5, 6, 15, 24] },
  { name: '寒潭洞', boss: '寒潭老祖', quiz: 4, chest: 8, mood: 2, cells: [17, 18, 11, 3, 4, 13, 22, 15, 7, 8] },
  { name: '望仙台', boss: '镇台天将', quiz: 4, chest: 5, mood: 3, cells: [1, 2, 11, 20, 12, 5, 14, 22, 23, 16] },
  { name: '碧游山', boss: '碧游山主', quiz: 2, chest: 6, mood: 4, cells: [17, 9, 2, 11, 20, 21, 13, 6, 15, 8] },
] as const;

/** With the number of the right answer. */
const questions = [
  ['英雄升到等级上限之后，要怎样才能继续升级？', '重生#突破#更换装备', 2],
  ['离开游戏之后，挂机收益还会累积吗？', '会，直到时间上限#不会#只累积铜币', 1],
  ['哪一类英雄最适合站在前排？', '治疗#刺客#防御', 3],
  ['传说中射落九个太阳的是谁？', '夸父#后羿#刑天', 2],
  ['战斗中，哪项属性决定出手的先后？', '速度#攻击#暴击', 1],
  ['为月亮驾车的女神叫什么名字？', '织女#霓裳#望舒', 3],
] as const;

const ids = Array.from({ length: LAST }, (_, index) => index + 1);
const chapterAt = (id: number) => chapters[chapterOf(id) - 1]!;

/**
 * Whatever is neither the quiz nor the chest is a fight: in the first chapter place 7 is the quiz,
 * place 9 the chest, and the other places are fights.
 */
function kindOf(id: number): number {
  const { quiz, chest } = chapterAt(id);
  return placeOf(id) === quiz ? QUIZ : placeOf(id) === chest ? CHEST : FIGHT;
}

/**
 * Each fight has a block of ten enemy ids: checkpoint 12 starts at 120. The blocks must stay below
 * `FIRST_ROAMER`, since both kinds of enemy share one table. For an ordinary fight the spread of
 * `false` adds nothing.
 */
const bands = new Map(
  ids
    .filter((id) => kindOf(id) === FIGHT)
    .map((id) => [id, npcTeam({ firstId: id * 10, ...foesOf(id), ...(isBoss(id) && { boss: chapterAt(id).boss }) })]),
);

/** Enemies who roam a chapter's lane have the ids from here on. */
const FIRST_ROAMER = 1000;
/**
 * Each chapter takes five in a row, starting one further on than the last. The sixth uses the
 * entries up to the end, so another chapter needs a longer list.
 */
const ROAMERS = [204, 501, 502, 203, 404, 505, 402, 206, 503, 506];
const LANES = [5, 2, 6, 3, 1, 4];
const roamers = chapters.map(
  (_, index) => npcTeam({ firstId: FIRST_ROAMER + index * 10, heroIds: ROAMERS.slice(index, index + 5), lv: 1 }).rows,
);

/**
 * `npc` depends on the kind: a team for a fight, the chapter's number as question id for a quiz,
 * '0' for a chest. The last checkpoint has -1 as `nextId`.
 */
function checkpoint(id: number) {
  const [chapter, kind] = [chapterOf(id), kindOf(id)];
  // The lanes shift by one with each checkpoint, and five roamers on six lanes never share one.
  // Checkpoint 1 gives them the lanes 2, 6, 3, 1 and 4.
  const lane = roamers[chapter - 1]!.map((npc, i) => `${npc.id}:${LANES[(id + i) % LANES.length]}`);
  return {
    id,
    nextId: id < LAST ? id + 1 : -1,
    type: kind,
    lv: levelFor(id),
    name: `${chapterAt(id).name}${chapter}-${placeOf(id)}`,
    chapter: `${chapter}:${placeOf(id)}`,
    idleNpc: lane.join('#'),
    idleNpcTime: '1#2',
    npc: bands.get(id)?.npc ?? (kind === QUIZ ? String(chapter) : '0'),
    incidentImage: kind === FIGHT ? '0' : `image/skillIcon/halfimage${kind === QUIZ ? 304 : 201}.png`,
    idleAward: incomeOf(id),
    award: awardOf(id),
    cdTime: id <= IN_CHAPTER ? 0 : 1 + chapter,
    backdrop: `fightBg${5 + chapterAt(id).mood}.jpg`,
  };
}

export const rows: Rows = {
  npcConfig: [...[...bands.values()].flatMap(({ rows }) => rows), ...roamers.flat()],
  checkpointConfig: ids.map(checkpoint),
  checkpointMapConfig: chapters.map(({ cells }, index) => ({
    id: index + 1,
    chapter: index + 1,
    map: cells.map((cell, place) => `${place + 1}:${cell}`).join('#'),
  })),
  checkpointQuestionConfig: questions.map(([question, answer, correctAnswer], index) => {
    // The id must equal the chapter's number, by which the quiz finds its question; the order of
    // `questions` is thus the order of the chapters.
    return { id: index + 1, question, answer, correctAnswer };
  }),
};
