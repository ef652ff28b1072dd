/** The heroes-tried chapters: levels of one, two and three teams. */
import { joined, type Rows } from '../../../area.ts';
import { ingots } from '../../adventure/curve.ts';
import { npcTeam } from '../../battle/foes.ts';
import { heroes } from '../../hero/heroes.ts';
import { copper, pills, stones } from '../../hero/prices.ts';

/**
 * Builds eight chapters of six levels, where a level has one, two or three waves of enemies.
 * Everything is computed from the indexes of chapter and level, and `levels` keeps each level's
 * row beside the rows of its enemies until `rows` separates them. The chapter table then gathers
 * the awards of its own levels for display.
 */
const LEVELS = 6;
/** Name, the player's level that opens it, and that of its first enemies. */
const chapters = [
  ['初入江湖', 38, 34],
  ['名动一方', 50, 46],
  ['群雄逐鹿', 65, 60],
  ['剑气纵横', 78, 72],
  ['华山论剑', 85, 84],
  ['江湖夜雨', 90, 92],
  ['侠之大者', 95, 100],
  ['独步天下', 100, 110],
] as const;

const levels = chapters.flatMap(([, , lv], c) =>
  Array.from({ length: LEVELS }, (_, i) => {
    const [chapterId, chapterLevel] = [c + 1, i + 1];
    // The third level of the second chapter is 203. `nextId` relies on ids within a chapter being
    // consecutive.
    const id = 100 * chapterId + chapterLevel;
    // The hero who lends the level his name and picture. The remainder keeps the index within the
    // list.
    const keeper = heroes[(11 * c + 4 * i) % heroes.length]!;
    // The number of waves goes 1, 2, 3, 1, 2, 3 through a chapter, and the waves have 3, 4 and 5
    // enemies. For level 203 the enemies have level 46 + 2 * 2 = 50, and the ids of its second
    // wave start at 20311.
    const waves = Array.from({ length: (i % 3) + 1 }, (_, wave) =>
      npcTeam({ firstId: 100 * id + 10 * wave + 1, size: 3 + wave, lv: lv + 2 * i, strength: 0.55 + 0.05 * i }),
    );
    // `'-1'` stands for a wave that the level doesn't have. Odd levels award stones and even ones
    // pills, as `i` counts from 0.
    const row = {
      id,
      chapterId,
      chapterLevel,
      name: keeper.name,
      npc: waves[0]!.npc,
      npc1: waves[1]?.npc ?? '-1',
      npc2: waves[2]?.npc ?? '-1',
      award: joined([
        ingots(10 * chapterId),
        copper(4000 * (chapterId + i)),
        i % 2 ? pills(20 * chapterId) : stones(3 + c),
      ]),
      nextId: chapterLevel < LEVELS ? id + 1 : -1,
      icon: `hero${keeper.id}_${keeper.quality}_0.png`,
      image: `hero${keeper.id}.sk`,
    };
    return { row, foes: waves.flatMap(({ rows }) => rows) };
  }),
);

export const rows: Rows = {
  heroTrialsChapterConfig: chapters.map(([name, needLv], i) => ({
    id: i + 1,
    name,
    needLv,
    showAward: joined(levels.filter(({ row }) => row.chapterId === i + 1).map(({ row }) => row.award)),
  })),
  heroTrialsConfig: levels.map(({ row }) => row),
  npcHeroTrialsConfig: levels.flatMap(({ foes }) => foes),
};
