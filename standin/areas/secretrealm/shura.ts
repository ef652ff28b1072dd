/** The shura battlefield: levels with their stars, chests, quick fights and the awards for the whole server. */
import { HeroDmblCMD } from '../../../src/game/common/HeroDmblCMD.ts';
import { lineupString } from '../../../src/game/lineup/record.ts';
import { isTask } from '../../../src/game/secretrealm/shura/starTasks.ts';
import {
  answer,
  atLogin,
  book,
  type Counts,
  daily,
  grant,
  ofCrowd,
  type Player,
  part,
  refuse,
  rowOf,
  rowsOf,
  setting,
  textEntries,
  times,
} from '../../area.ts';
import { claim } from '../common/deals.ts';
import { ranking } from '../common/ranking.ts';
import { heroesIn } from '../hero/own.ts';
import { guardLineUps } from '../hero/rebirth.ts';
import { saveTalismans } from '../lead/actor.ts';
import { lineups } from '../lineup/lineups.ts';
import { role } from '../player/role.ts';
import { shopCounter } from '../shop/counter.ts';
import { did, TaskDataMsg } from '../task/deeds.ts';
import { taskKind, wares } from './shuraRows.ts';

/**
 * Takes the player through numbered levels, where each win records the conditions it met as stars.
 * Those stars are the currency of the rest: summed by chapter they open chests and the next
 * chapter, and summed overall they set the quick-fight award, the shop's progress and the place in
 * the ranking. The awards for the whole server look at that ranking, so another player's stars can
 * open them. Progress has two steps: a win moves `next` on, but the first level of a new chapter
 * can be played after the chapter itself has been opened.
 */
const SHURA_FIGHT = 33330;
const SHURA_BOX = 33331;
const SHURA_NEXT_CHAPTER = 33332;
const SHURA_SER_AWARD = 33333;
const SHURA_FIGHT_FAST = 33334;
const SAVE_TALISMANS = 33335;
const SHURA_RANK = 33338;
const SHURA_AWARD = 33350;

const KEY = HeroDmblCMD.HEROFJXLZC;
/**
 * Has to match the number of levels per chapter in shuraRows.ts, because `chapterOf` derives the
 * chapter from the level number alone.
 */
const LEVELS = 10;
/**
 * Sent in place of a level number for a chapter whose levels are all done.
 */
const FINISHED = -1;

/**
 * Turns a level's list of condition ids into task rows, keeping their order: level 1 has
 * "101#103#112". The level must exist, or this throws.
 */
const tasksOf = (level: number) => {
  const ids = rowsOf('shuraLevelConfig')
    .find((it) => it.level === level)!
    .starAward!.split('#')
    .map(Number);
  return ids.map((id) => rowsOf('shuraStarTaskConfig').find(({ conditionId }) => conditionId === id)!);
};

/** The veteran has one level left in the second chapter; here and there he lacks a star. */
function veteransStars(): Record<number, number[]> {
  const levels = Array.from({ length: 19 }, (_, i) => i + 1);
  // Levels 4, 8, 12 and 16 miss their third star. That leaves 28 stars in the first chapter and 25
  // in the second, 53 in all.
  const lacks = (level: number): boolean => level % 4 === 0;
  return Object.fromEntries(
    levels.map((level) => [
      level,
      tasksOf(level).flatMap(({ conditionId }, i) => (lacks(level) && i === 2 ? [] : conditionId!)),
    ]),
  );
}
/**
 * `chests` and `claimed` hold ids of awards already taken. They fit the veteran's stars: chest 3
 * asks for 30 in the first chapter and he has 28, while chest 5 is within reach and still closed.
 */
export const shura = part('shura', ({ isVeteran }) => ({
  chapter: isVeteran ? 2 : 1,
  /** The level to play next; 0 after the last. */
  next: isVeteran ? 20 : 1,
  /** By level, the conditions that were met. */
  stars: isVeteran ? veteransStars() : ({} as Record<number, number[]>),
  chests: isVeteran ? [1, 2, 4] : ([] as number[]),
  claimed: isVeteran ? [1, 2] : ([] as number[]),
}));
export const quickToday = daily('shuraQuick', () => ({ used: 0 }));

/**
 * Level 10 belongs to chapter 1 and level 11 to chapter 2. A `next` of 0 gives chapter 0, so
 * callers have to treat the finished state separately.
 */
const chapterOf = (level: number): number => Math.ceil(level / LEVELS);
const starsBy = (player: Player): Counts => {
  const counts: Counts = {};
  for (const [level, met] of Object.entries(shura(player).stars)) {
    const chapter = chapterOf(Number(level));
    counts[chapter] = (counts[chapter] ?? 0) + met.length;
  }
  return counts;
};
export const starsOf = (player: Player): number => Object.values(starsBy(player)).reduce((sum, it) => sum + it, 0);

const recordOf = (player: Player, chapter: number) =>
  Object.entries(shura(player).stars)
    .filter(([level]) => chapterOf(Number(level)) === chapter)
    .map(([key, met]) => ({ key, shuraPassInfo: { star: met.map((arrays) => ({ arrays })), awardSign: 0 } }));

atLogin(1000270, (player) => {
  const { chapter, next, chests } = shura(player);
  const reached = Array.from({ length: chapter }, (_, i) => i + 1);
  // A chapter is done once the next level lies beyond it. The test for 0 is needed because after
  // the last level `chapterOf(next)` would be lower than every chapter. For the veteran, chapter 1
  // sends -1 and chapter 2 sends 20.
  const isFinished = (it: number) => next === 0 || chapterOf(next) > it;
  const deployModel = lineups(player)[KEY];
  return {
    rapidCount: quickToday(player).used,
    chapter,
    chapterPassMap: reached.map((it) => ({ key: String(it), value: String(isFinished(it) ? FINISHED : next) })),
    chapterStarMap: textEntries(starsBy(player)),
    chapterStarAwardMap: reached.map((it) => ({
      key: String(it),
      value: chests.filter((id) => rowOf('shuraAwardConfig', id)?.chapter === it).join('#'),
    })),
    passRecord: reached.map((it) => ({ key: String(it), shuraPassMapInfo: recordOf(player, it) })),
    ...(deployModel && { deployModel }),
  };
});

// ---- fights

interface Report {
  bout: number;
  hpMsg: string;
}
function isMet(
  player: Player,
  { type, conditionNum }: ReturnType<typeof tasksOf>[number],
  { bout, hpMsg }: Report,
): boolean {
  // Holds without a look at the report, since the caller has already returned for a lost fight.
  if (type === taskKind.win) return true;
  if (type === taskKind.rounds) return bout <= Number(conditionNum);
  // Each pair must end in a number above 0. An empty report gives NaN here, so the condition
  // counts as not met.
  if (type === taskKind.allStand) return hpMsg.split('#').every((pair) => Number(pair.split(':')[1]) > 0);
  // The remaining types judge the line-up saved for this battlefield. `isTask` reads heroes
  // through getters, so the config values are wrapped; a hero without a config row gets 0 for
  // both.
  const team = heroesIn(player, lineups(player)[KEY]).map(({ heroId }) => {
    const { race = 0, classes = 0 } = rowOf('heroConfig', heroId) ?? {};
    return { getRace: () => race, getClasses: () => classes };
  });
  return isTask(team, { type: type!, conditionNum: conditionNum! });
}

answer(SHURA_FIGHT, ({ passId, winUserId, bout, hpMsg }, player) => {
  const state = shura(player);
  const row = rowsOf('shuraLevelConfig').find(({ level }) => level === passId) ?? refuse('没有这一关');
  // Both parts matter: after level 10 `next` is already 11, but the level stays shut until the
  // player's chapter is 2. Levels with recorded stars can be replayed at any time.
  const isFirst = passId === state.next && row.chapter === state.chapter;
  if (!isFirst && !state.stars[passId]) refuse('请先通关前面的关卡');
  if (winUserId !== player.userId) return { award: '', passRecords: [] };
  const met = tasksOf(passId).filter((task) => isMet(player, task, { bout, hpMsg }));
  // Stars add up over several wins. Meeting 101 and 112 first and 101 and 103 later leaves all
  // three, and the set keeps 101 from counting twice.
  state.stars[passId] = [...new Set([...(state.stars[passId] ?? []), ...met.map(({ conditionId }) => conditionId!)])];
  if (isFirst) {
    // After the last level this becomes 0, which matches no level, so `isFirst` can't hold again
    // and the level awards are paid once.
    state.next = row.nextLevel!;
    if (row.nextLevel) did(player, TaskDataMsg.XIULUOPASS);
  }
  return { award: isFirst ? grant(player, row.award!) : '', passRecords: recordOf(player, row.chapter!) };
});
answer(SAVE_TALISMANS, ({ saveTalisman }, player) => saveTalismans(player, KEY, saveTalisman));
guardLineUps((player) => {
  const lineup = lineups(player)[KEY];
  return lineup ? { [KEY]: lineupString(lineup) } : {};
});

answer(SHURA_NEXT_CHAPTER, (_, player) => {
  const state = shura(player);
  const next = rowsOf('shuraChapterConfig').find(({ chapter }) => chapter === state.chapter + 1);
  // In chapter 1, `next` has to be 11, which means that level 10 is won. In the last chapter there
  // is no further row, and the request is refused here too.
  if (!next || chapterOf(state.next) !== next.chapter) refuse('请先通关本章的所有关卡');
  if (next!.chapterUnlockLv! > role(player).userLv) refuse('等级不足');
  // Counts the stars of the current chapter alone; extra stars from earlier chapters don't help.
  if ((starsBy(player)[state.chapter] ?? 0) < Number(setting('shura_star_unlock'))) refuse('星数不足');
  state.chapter++;
  return { chapter: state.chapter };
});

// ---- awards

answer(SHURA_BOX, ({ boxId }, player) => {
  const row = rowOf('shuraAwardConfig', boxId);
  // An unknown chest compares 0 stars with Infinity and so counts as not reached.
  const isReached = (starsBy(player)[row?.chapter ?? 0] ?? 0) >= (row?.chapterStar ?? Infinity);
  return { award: claim(player, shura(player).chests, row as { id: number; award: string }, isReached) };
});

answer(SHURA_FIGHT_FAST, ({ num }, player) => {
  const today = quickToday(player);
  if (num < 1 || today.used + num > Number(setting('shura_fast_num'))) refuse('今日次数已用完');
  // The row must match the star total exactly, which works because the table has a row for every
  // total from 1 up to the maximum. With no stars there is no row and the request is refused.
  const row = rowsOf('shuraFastFightConfig').find(({ starNum }) => starNum === starsOf(player)) ?? refuse('星数不足');
  today.used += num;
  return { award: grant(player, times(row.award!, num)), rapidCount: today.used };
});

/**
 * At level 60 this gives 24 to 30 stars. The cap of 74 keeps the goals of 80 and 90 out of the
 * others' reach.
 */
const starsOfOther = ofCrowd('shuraStars', ({ level }, random) =>
  level < 50 ? 0 : Math.min(74, Math.round((level - 46) * 1.7) + random.between(0, 6)),
);
const standings = (player: Player) => ranking(player, starsOf(player), starsOfOther);
/**
 * The level shown is estimated from the stars, at 2.6 per level: 60 stars give 24, and from 76
 * stars on it stays at 30. `other` is taken out so that it isn't sent.
 */
const faceOf = ({ sexId: sex, score: star, other: _, ...row }: ReturnType<typeof standings>['own']) => ({
  ...row,
  sex,
  star,
  pass: Math.min(30, Math.ceil(star / 2.6)),
});

answer(SHURA_RANK, ({ pageNum }, player) => {
  const { own, page } = standings(player);
  const { next } = shura(player);
  // `next - 1` is the last level won; once `next` is 0, the number of all levels stands in for it.
  return {
    userRankMsg: page(pageNum).map(faceOf),
    userRank: own.rank,
    userPass: next ? next - 1 : rowsOf('shuraLevelConfig').length,
    userStar: own.score,
  };
});

/**
 * Takes the first match in the order of the ranking, and undefined means that the goal is still
 * open for the whole server.
 */
const reachedBy = (player: Player, starNum: number) => standings(player).rows.find(({ score }) => score >= starNum);
const hasReached = (player: Player, starNum: number): boolean => reachedBy(player, starNum) !== undefined;
answer(SHURA_AWARD, (_, player) => ({
  shuraMap: rowsOf('shuraFullAwardConfig').flatMap(({ id, starNum }) => {
    const first = reachedBy(player, starNum!);
    return first ? [{ key: String(id), shuraRankInfo: faceOf(first) }] : [];
  }),
  awardMsg: shura(player).claimed.join('#'),
}));
answer(SHURA_SER_AWARD, ({ awardId }, player) => {
  const { claimed } = shura(player);
  const row = rowOf('shuraFullAwardConfig', awardId);
  const award = row && { id: awardId, award: row.fullServiceAward! };
  const isReached = hasReached(player, row?.starNum ?? Infinity);
  // `awardMsg` is built after `claim` has run on the same list, so it reflects what the claim
  // changed.
  return { award: claim(player, claimed, award, isReached), awardMsg: claimed.join('#') };
});
atLogin(1000302, (player) => ({
  condition: rowsOf('shuraFullAwardConfig').some(
    ({ id, starNum }) => !shura(player).claimed.includes(id) && hasReached(player, starNum!),
  ),
}));

shopCounter({ type: 4, id: 3 }, wares, { progress: starsOf, veteranBought: { 1: 1 } });

book('shura', (player) => {
  const { chapter, next, chests } = shura(player);
  return {
    chapter,
    next,
    stars: starsOf(player),
    chests: chests.toSorted((a, b) => a - b),
    quick: quickToday(player).used,
  };
});
