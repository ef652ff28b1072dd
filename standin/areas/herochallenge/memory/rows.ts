/** The tables of hero memory. */
import type { Pictures, Rows } from '../../../area.ts';
import { npcRow, npcTeam } from '../../battle/foes.ts';
import { heroes } from '../../hero/heroes.ts';
import { looksOf } from '../../hero/rows.ts';
import { chapters, type Line } from './stories.ts';

/**
 * Derives the config tables of hero memory from the chapters in stories.ts while the module loads.
 * Chapters are flattened into numbered levels, and those numbers link enemies, lent heroes and
 * dialogue. Building `levelRows` also registers each dialogue in `stories`, which `plotRows` then
 * reads, so the order of these constants matters. Dream chapters, blessing levels and damage ranks
 * come from formulas and small tables instead.
 */
const LEVELS = 3;
const LAST = -1;
/**
 * The `!` hides a miss: an id that `heroes` lacks gives undefined, and reading a field of it
 * throws while the module loads. Ids written in the stories therefore have to exist there.
 */
const heroOf = (heroId: number) => heroes.find(({ id }) => id === heroId)!;

/**
 * Level ids run on across chapters: the first level of the second chapter has c = 1 and i = 0, so
 * its id is 1 * 3 + 0 + 1 = 4. Later code relies on this order, as `levelRows` pairs each level
 * with `pastFoes` by index.
 */
const levels = chapters.flatMap((chapter, c) =>
  chapter.levels.map((level, i) => ({ ...level, id: c * LEVELS + i + 1, chapterId: c + 1, chapter })),
);

// ---- lent heroes: a row for each of them in each chapter, so that ids aren't those of the heroes

const HERO_LEVEL = 60;
/**
 * The chapter's own heroes come before the friends, so index 0 is an own hero; that one gets 10
 * stars and the rest 5.
 */
const lent = chapters.flatMap(({ heroes: own, friends }, c) =>
  [...own, ...friends].map((heroId, i) => {
    const { name, quality, race, classes } = heroOf(heroId);
    // The first argument gives the first chapter 11, 12 and so on, and the second 21 onwards,
    // which leaves room for ten heroes in a chapter before numbers collide. `isBoss` and `ratio`
    // are taken out here so that they don't land in the row.
    const { isBoss, ratio, ...npc } = npcRow(10 * (c + 1) + i + 1, heroId, { lv: HERO_LEVEL + 10 * c, strength: 1.5 });
    return {
      ...npc,
      ...looksOf(heroId),
      name,
      quality,
      race,
      classes,
      heroType: '',
      star: i ? 5 : 10,
      skinId: 0,
      progressTalent: '0',
      cardIcon: `herocard${heroId}`,
      pvpDamage: 0,
      pvpMitigation: 0,
      chapter: c + 1,
    };
  }),
);
/**
 * Joins row ids, not hero ids, with `#`. With `isOwn` the list shrinks to the heroes who have to
 * fight: the first chapter has six lent heroes but one of its own.
 */
const lentIn = (chapterId: number, isOwn: boolean): string =>
  lent
    .filter(
      ({ chapter, heroId }) => chapter === chapterId && (!isOwn || chapters[chapterId - 1]!.heroes.includes(heroId)),
    )
    .map(({ id }) => id)
    .join('#');

// ---- enemies

const pastFoes = levels.map(({ id, chapterId, chapter }) =>
  npcTeam({
    firstId: 10 * id + 1,
    heroIds: chapter.foes,
    lv: 45 + 10 * chapterId,
    strength: 0.7 + 0.05 * (id % LEVELS),
  }),
);
/**
 * Has to match the length of the `unlockPast` list below, which is read by the same index.
 */
const DREAMS = 7;
/**
 * Ids start at 1001, far above those of the story enemies, because both kinds share
 * `pastDreamNpcConfig`. The last team overrides the strength 0.8 with 6, which works because the
 * spread comes after it.
 */
const dreamFoes = Array.from({ length: DREAMS }, (_, i) =>
  npcTeam({
    firstId: 1001 + 10 * i,
    lv: 30 + 12 * i,
    strength: 0.8,
    ...(i === DREAMS - 1 && { boss: '梦魇', strength: 6 }),
  }),
);

// ---- stories: a line says which one follows

const stories: { plotId: number; lines: readonly Line[] }[] = [];
/**
 * Numbers dialogues from 1 in the order of the calls, which leaves 0 free to mean that there is
 * none.
 */
function storyOf(lines: readonly Line[] | undefined): number {
  if (!lines) return 0;
  const plotId = stories.length + 1;
  stories.push({ plotId, lines });
  return plotId;
}

/**
 * `before` is registered ahead of `after`, level by level. In the first chapter the levels get
 * plots 1 and 2, then 3 and 0, then 0 and 4.
 */
const levelRows = levels.map(({ id, chapterId, name, brief, before, after }, i) => ({
  id,
  chapterId,
  levelName: name,
  brief,
  nextLevel: id < levels.length ? id + 1 : LAST,
  npcTeam: pastFoes[i]!.npc,
  playerHeroes: lentIn(chapterId, false),
  mustHero: lentIn(chapterId, true),
  beforeWarPlot: storyOf(before),
  afterWarPlot: storyOf(after),
  image: '0',
  award: `1:1:${10 + 2 * id}#2:1:${5000 * chapterId}#3:5:${chapterId}`,
}));

/**
 * Has to stand after `levelRows`, or `stories` would still be empty. Plot 1 with two lines gives
 * ids 100 and 101: the first points to 101, the second to -1. A plot may have up to 100 lines
 * before its ids run into the next plot's.
 */
const plotRows = stories.flatMap(({ plotId, lines }) =>
  lines.map(([speaker, intro], i) => ({
    id: 100 * plotId + i,
    plotId,
    name: speaker ? heroOf(speaker).name : '',
    intro,
    leftImage: speaker ? `image/SkillIcon/${looksOf(speaker).halfImage}` : '0',
    rightImage: '0',
    jumpWhether: i ? 1 : 0,
    nextId: i < lines.length - 1 ? 100 * plotId + i + 1 : LAST,
    coordinate: '0',
  })),
);

/** The heroes whom the blessing strengthens most, each for five of its levels. */
const FAVOURITES = [102, 105, 205, 302];
/**
 * Levels count from 0, so there are 21 rows. The favourite changes every five levels and wraps
 * round: level 7 gives index 1, hero 105, and level 20 gives 4 % 4 = 0, hero 102 again.
 */
const TOP_WISH = 20;
/**
 * First rank, last rank and award, both ends included. The ranges join without gaps, and the
 * position in the list becomes the row's id.
 */
const RANKS = [
  [1, 1, '56:5:1#32:5:20#1:1:2000'],
  [2, 2, '32:5:12#13:5:2#1:1:1500'],
  [3, 3, '32:5:10#13:5:2#1:1:1200'],
  [4, 10, '32:5:5#13:5:1#1:1:800'],
  [11, 50, '31:5:5#14:5:1#1:1:400'],
  [51, 200, '31:5:2#1:1:200'],
] as const;

/**
 * Ids are index plus one, hence the `+ 2` for a following chapter. The helper field `chapter` is
 * removed from the lent heroes here, having served `lentIn`.
 */
export const rows: Rows = {
  pastChapterConfig: chapters.map(({ name, brief, day }, c) => ({
    id: c + 1,
    name,
    brief,
    nextChapter: c < chapters.length - 1 ? c + 2 : LAST,
    unlockTime: day,
    chapterAward: `32:5:${c + 1}#31:5:2#1:1:${100 * (c + 1)}`,
    level: 1,
  })),
  pastLevelConfig: levelRows,
  pastPlotConfig: plotRows,
  pastHeroesConfig: lent.map(({ chapter, ...row }) => row),
  pastDreamNpcConfig: [...pastFoes, ...dreamFoes].flatMap((team) => team.rows),
  dreamChapterConfig: dreamFoes.map(({ npc }, i) => ({
    id: i + 1,
    nextChapter: i < DREAMS - 1 ? i + 2 : LAST,
    unlockPast: [0, 0, 3, 0, 5, 6, 7][i]!,
    firstWarAward: `31:5:1#1:1:${30 * (i + 1)}#2:1:${10_000 * (i + 1)}`,
    fastWarAward: `2:1:${6000 * (i + 1)}#3:5:${i + 1}`,
    npcTeam: npc,
  })),
  dreamFinalAwardConfig: [500_000, 1_000_000, 2_000_000, 4_000_000, 8_000_000, 15_000_000, 30_000_000].map(
    (damage, i) => ({ id: i + 1, damage, award: `1:1:${50 * (i + 1)}#32:5:${i + 1}` }),
  ),
  dreamFinalRank: RANKS.map(([min, max, award], i) => ({ id: i + 1, min, max, award })),
  dreamBlessConfig: Array.from({ length: TOP_WISH + 1 }, (_, lv) => ({
    id: lv + 1,
    lv,
    nextLv: lv < TOP_WISH ? lv + 1 : LAST,
    hp: 800 * lv,
    atk: 60 * lv,
    certainHero: FAVOURITES[Math.floor(lv / 5) % FAVOURITES.length]!,
    certainHpPercent: lv,
    certainAtkPercent: lv,
  })),
  gameConfig: [
    { name: 'dream_war_num', value: '3' },
    { name: 'dream_war_num_max', value: '6' },
    { name: 'hero_recall_introduce', value: '' },
  ],
  tipsConfig: [
    { id: 286, text: '这一关没有剧情' },
    { id: 287, text: '剩余挑战次数不足' },
    { id: 288, text: '通关后才能回顾剧情' },
  ],
};

export const pictures: Pictures = {
  'image/activityswitching/HeroMemorySmall.png': { kind: 'poster', word: '重温往日' },
  'HeroMemory/memoryPoster.jpg': { kind: 'poster', word: '' },
};
