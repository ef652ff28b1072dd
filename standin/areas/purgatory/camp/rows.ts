/** The camp trial's camps, levels and awards. */
import { joined, type Rows } from '../../../area.ts';
import { ingots } from '../../adventure/curve.ts';
import { npcTeam } from '../../battle/foes.ts';
import { copper } from '../../hero/prices.ts';

/** The names of the camps. Races 4 and 5 share the last one. */
const NAMES = ['天庭', '幽冥', '蓬莱', '人间洪荒'];
export const CAMPS = NAMES.map((_, i) => i + 1);
export const DAYS = 7;
const CHAPTERS = 4;
const LEVELS_IN_CHAPTER = 6;
export const LEVELS_IN_CAMP = CHAPTERS * LEVELS_IN_CHAPTER;

const chapterOf = (step: number): number => Math.ceil(step / LEVELS_IN_CHAPTER);
/** The id of the level that comes at this place in a camp, counted from 1; 0 for none. */
export const idAt = (camp: number, step: number): number =>
  step ? camp * 1000 + chapterOf(step) * 100 + step - LEVELS_IN_CHAPTER * (chapterOf(step) - 1) : 0;
export const stepOf = (id: number): number =>
  id ? LEVELS_IN_CHAPTER * (Math.floor((id % 1000) / 100) - 1) + (id % 100) : 0;
/** The id of the first level in a level's chapter. */
export const chapterStart = (id: number): number => id - (id % 100) + 1;

/** The camps have the same foes. */
const foes = Array.from({ length: LEVELS_IN_CAMP }, (_, i) =>
  npcTeam({
    firstId: (i + 1) * 10,
    lv: 46 + 6 * i,
    strength: 0.6 + 0.1 * i,
    size: i < 3 ? 3 : i < 6 ? 4 : 5,
    ...((i + 1) % LEVELS_IN_CHAPTER === 0 && { boss: '镇营大将' }),
  }),
);

const award = (chapter: number, level: number): string =>
  ({ 2: copper(20_000 * chapter), 4: `1601:5:${chapter}`, 6: ingots(50 * chapter) })[level] ?? '0';

const ranks = [
  [1, 1, 200],
  [2, 2, 150],
  [3, 3, 120],
  [4, 10, 80],
  [11, 20, 50],
  [21, 50, 30],
] as const;

export const rows: Rows = {
  raceTrialConfig: NAMES.map((race, i) => ({
    id: i + 1,
    race,
    nextId: ((i + 1) % NAMES.length) + 1,
    days: DAYS,
    heroLimitation: '3',
  })),
  raceLevelConfig: CAMPS.flatMap((type) =>
    foes.map(({ npc }, i) => ({
      id: idAt(type, i + 1),
      type,
      chapter: chapterOf(i + 1),
      level: (i % LEVELS_IN_CHAPTER) + 1,
      isBuff: i % 3 === 2 ? 1 : 0,
      npc,
      nextId: i + 1 < LEVELS_IN_CAMP ? idAt(type, i + 2) : -1,
    })),
  ),
  raceNpcConfig: foes.flatMap((team) => team.rows),
  raceAwardConfig: CAMPS.flatMap((type) =>
    Array.from({ length: CHAPTERS }, (_, i) => i + 1).flatMap((chapter) =>
      [2, 4, 6].map((level) => ({
        id: type * 1000 + chapter * 100 + level,
        type,
        chapter,
        level,
        award: award(chapter, level),
      })),
    ),
  ),
  raceRankConfig: CAMPS.flatMap((race) =>
    ranks.map(([firstRank, lastRank, num], i) => ({
      id: race * 100 + i,
      race,
      firstRank,
      lastRank,
      award: joined([ingots(num), copper(200 * num)]),
    })),
  ),
};
