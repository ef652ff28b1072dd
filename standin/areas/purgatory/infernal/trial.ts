/** The infernal trial: its runs, awards and ranking. */
import { board } from '../../../../src/game/arena/rank/boards.ts';
import { HeroDmblCMD } from '../../../../src/game/common/HeroDmblCMD.ts';
import { lineupString } from '../../../../src/game/lineup/record.ts';
import {
  answer,
  atLogin,
  book,
  grant,
  joined,
  ofCrowd,
  type Player,
  part,
  refuse,
  rowOf,
  rowsOf,
  setting,
  weekly,
} from '../../../area.ts';
import { looksOf } from '../../arena/gear.ts';
import { rankBy } from '../../arena/leaderboards.ts';
import { ranking } from '../../common/ranking.ts';
import { teamOf } from '../../hero/others.ts';
import { heroesIn } from '../../hero/own.ts';
import { guardLineUps } from '../../hero/rebirth.ts';
import { lineups, noLineup } from '../../lineup/lineups.ts';
import { shopCounter } from '../../shop/counter.ts';
import { mailAward } from '../../social/mail.ts';
import { measure, TaskDataMsg } from '../../task/deeds.ts';
import { trialTeam } from '../team.ts';
import { buffIds, LEVELS, wares } from './rows.ts';
import { supportDesk } from './support.ts';

/**
 * Runs the weekly trial. A request for the fight opens or resumes a run, a buff is picked at every
 * fifth level, and the reported result either moves the run up one level or ends it. The week's
 * record holds the run and what has been paid out, while `infernal` keeps the best level ever, on
 * which first awards, ranking, shop and task depend. The line-up and the borrowed hero are left to
 * `team` and `support`.
 */
const FRIEND_HERO = 33362;
const BUFF = 33363;
const SAVE_TALISMANS = 33364;
const SAVE_WITH_LOAN = 33366;
const GET_FIGHT_MSG = 33367;
const FIGHT = 33368;
const GET_AWARD = 33369;
const GET_STATE = 33370;
const MY_HERO = 33371;
const RANK = 33372;
const SUPPORT = 33373;

const STATE = 1000272;
const KEY = HeroDmblCMD.HEROFJYJSL;
const PAGE = 3;
/**
 * Stands in `start` once the last level is passed. No level has this id, so a request for it finds
 * no row and is refused.
 */
const ALL_PASSED = -1;
const OFFERED = 3;

interface Run {
  /**
   * The level to fight next, not the last one passed.
   */
  level: number;
  /** Hit points by hero, once a fight has cost some. */
  hp: Record<number, number>;
  /**
   * Id of the chosen buff, 0 for none. It stays in force on later levels until another choice
   * replaces it.
   */
  buff: number;
  /** Buffs of which one has to be chosen before the level can be fought. */
  offer: number[];
  /** The buff for this level was chosen. */
  isChosen: boolean;
}

/**
 * `history` is the highest level ever passed, and `claimed` lists the levels whose first award was
 * taken. A veteran with 17 and [5, 10] can still claim level 15.
 */
export const infernal = part('infernal', ({ isVeteran }) => ({
  history: isVeteran ? 17 : 0,
  claimed: isVeteran ? [5, 10] : ([] as number[]),
}));
export const support = supportDesk('infernalSupport', '炼狱试炼');
export const team = trialTeam('infernalTeam', KEY, support);

/**
 * Five levels below the best one, but at least 1: a history of 17 starts at 12, a history of 3 at
 * 1.
 */
const startOf = (player: Player): number =>
  Math.max(infernal(player).history - Number(setting('infernal_level_begin_num')), 1);
/**
 * `start` is stored here, so a better history gained during the week doesn't move it. `slots`
 * counts the table awards paid this week and is also the index of the next one.
 */
export const thisWeek = weekly('infernalWeek', (player) => {
  const start = startOf(player);
  const { isMidway } = player;
  return {
    start,
    // The levels below the start count as passed.
    top: isMidway ? 12 : start - 1,
    slots: Number(isMidway),
    run: null as Run | null,
    hasFought: isMidway,
  };
});

/** The highest level passed this week, as the client is told it: 0 before the week's first fight. */
const shownTop = (player: Player): number => (thisWeek(player).hasFought ? thisWeek(player).top : 0);

function stateOf(player: Player) {
  const { history, claimed } = infernal(player);
  const { start, slots, run } = thisWeek(player);
  return {
    startPass: start,
    ...team.stateOf(player),
    firstOpenPass: passedUpTo(history),
    firstOpenPassAward: claimed.join('#'),
    openPassNum: slots,
    openPassDayNum: shownTop(player),
    nowPass: run?.level ?? 0,
  };
}
/**
 * Lists every level from 1: 3 gives '1#2#3', and 0 an empty string.
 */
const passedUpTo = (level: number): string => Array.from({ length: level }, (_, i) => i + 1).join('#');

atLogin(STATE, stateOf);
answer(GET_STATE, (_request, player) => {
  player.pushAfter(STATE, stateOf(player));
  return {};
});

// ---- the line-up

answer(SAVE_WITH_LOAN, team.saveWithLoan);
answer(SAVE_TALISMANS, team.saveTalismans);
// A lent hero of 0 is turned into an empty string, so that '0' isn't passed on as a hero's id.
guardLineUps((player) => ({
  [KEY]: lineupString(lineups(player)[KEY] ?? noLineup()),
  [HeroDmblCMD.HEROFJYJSLZY]: String(support.state(player).lent || ''),
}));

// ---- runs

answer(GET_FIGHT_MSG, ({ passId }, player) => {
  const week = thisWeek(player);
  // A run under way can only go on at its own level; without one, only the week's start is open.
  if (passId !== (week.run?.level ?? week.start)) refuse('无法挑战此关');
  const row = rowOf('infernalLevelConfig', passId) ?? refuse('没有这一关');
  const run = week.run ?? { level: passId, hp: {}, buff: 0, offer: [], isChosen: false };
  // Comes before the run is stored, because it refuses when no line-up is saved and no run should
  // remain then.
  const userFightHero = team.fighters(player, run);
  week.run = run;
  // The offer stays in the run, so asking again shows the same three buffs instead of drawing new
  // ones.
  if (row.isBuffLevel && !run.isChosen && !run.offer.length) run.offer = player.random.some(buffIds, OFFERED);
  return { userFightHero, buff: run.offer.join('#') };
});
answer(BUFF, ({ buffId, passId }, player) => {
  const { run } = thisWeek(player);
  if (!run || run.level !== passId || !run.offer.includes(buffId)) return refuse('无法选择此增益');
  // Emptying the offer both unlocks the fight and prevents a second choice. `isChosen` keeps the
  // next request from drawing again on this level.
  Object.assign(run, { buff: buffId, offer: [], isChosen: true });
  return { userFightHero: team.fighters(player, run) };
});

/** The award for a level not yet passed this week: the first few bring the table's in turn, all others a fixed one. */
function passAward(player: Player, level: number): string {
  // `top` rises with each paid level, so repeating a level after a defeat pays nothing. The row is
  // picked by `slots`, not by the level: a player who starts at 12 gets the everyday award of
  // level 1 first. After ten of them comes the fixed award.
  const week = thisWeek(player);
  if (level <= week.top) return '';
  week.top = level;
  if (week.slots >= Number(setting('infernal_days_award_num'))) return setting('infernal_fixed_award');
  return rowsOf('infernalLevelConfig')[week.slots++]!.everydayAward;
}

/**
 * '12:340.7#15:-3' becomes 340 for hero 12 and 0 for hero 15. A hero at 0 is left out of the
 * following fights.
 */
const readHp = (text: string): Record<number, number> =>
  Object.fromEntries(
    text
      .split('#')
      .filter(Boolean)
      .map((pair) => pair.split(':').map(Number))
      .map(([heroId = 0, hp = 0]) => [heroId, Math.max(0, Math.floor(hp))]),
  );

answer(FIGHT, ({ passId, isQuit, winUserId, hpMsg }, player) => {
  const week = thisWeek(player);
  const state = infernal(player);
  const { run } = week;
  // Quitting is accepted even without a run or with a buff still to choose; a fight needs the
  // right level and no open offer.
  if (!isQuit && (!run || run.level !== passId || run.offer.length)) refuse('无法挑战此关');
  week.hasFought = true;
  let award = '';
  // Anything but a win drops the run, and with it the buff and the wounds, so the next one begins
  // at `start` again.
  if (run && !isQuit && winUserId === player.userId) {
    award = joined([passAward(player, passId)]);
    state.history = Math.max(state.history, passId);
    const isLast = passId === LEVELS;
    // Heroes missing from the message keep their earlier hit points. The buff is carried along,
    // but `isChosen` is cleared so that the next buff level makes an offer.
    week.run = isLast ? null : { ...run, level: passId + 1, hp: { ...run.hp, ...readHp(hpMsg) }, isChosen: false };
    if (isLast) week.start = ALL_PASSED;
  } else week.run = null;
  // Built after `history` has been raised, so the rank already includes this win.
  return {
    pass: week.run?.level ?? week.start,
    historyPass: state.history,
    userRank: standings(player).own.rank,
    openPassNum: week.slots,
    award: award && grant(player, award),
    firstOpenPass: passedUpTo(state.history),
  };
});

answer(GET_AWARD, ({ passId, type }, player) => {
  const { history, claimed } = infernal(player);
  const award = rowOf('infernalLevelConfig', passId)?.firstAward ?? '0';
  // '0' covers both an unknown level and one without a first award. The best level ever counts
  // here, not this week's.
  if (type !== 2 || award === '0' || passId > history || claimed.includes(passId)) refuse('无法领取此奖励');
  claimed.push(passId);
  return { award: grant(player, award), firstOpenPassAward: claimed.join('#') };
});

// ---- the ranking

const levelOfOther = ofCrowd('infernalLevels', ({ level }, random) =>
  Math.min(LEVELS, Math.max(0, Math.floor((level - 46 - random.between(0, 10)) * 0.7))),
);
// Both this board and `standings` rank by the best level ever. Others get theirs from their own
// level: 70 with a draw of 5 gives 19 * 0.7, rounded down to 13.
rankBy(board.infernal, { own: (player) => infernal(player).history, other: levelOfOther });
const standings = (player: Player) => ranking(player, infernal(player).history, levelOfOther);
mailAward(
  '炼狱试炼每日排名',
  (day) => [day],
  (player) => {
    const { rank } = standings(player).own;
    // Nobody below rank 50 matches a row, which leaves the award undefined.
    const row = rowsOf('infernalRankConfig').find(({ firstRank, lastRank }) => firstRank <= rank && rank <= lastRank);
    return [row?.award, rank];
  },
);

answer(RANK, ({ pageNum }, player) => {
  const { own, page } = standings(player);
  // A place without `other` is the player's own, so its heroes come from his saved line-up for the
  // trial.
  const userRankMsg = page(pageNum, PAGE).map(({ score: rankData, other, ...place }) => ({
    ...place,
    rankData,
    ...(other && looksOf(other)),
    backFightHeroModels: other ? teamOf(other) : heroesIn(player, lineups(player)[KEY]),
  }));
  return { userRankMsg, userRank: own.rank, userRankPass: own.score };
});

// ---- friends' heroes, the shop and tasks

answer(SUPPORT, (_request, player) => support.lists(player));
answer(FRIEND_HERO, ({ targetUserId, targetHeroId }, player) => support.borrow(player, targetUserId, targetHeroId));
answer(MY_HERO, ({ type, heroId }, player) => {
  support.lend(player, type, heroId);
  return {};
});

// The best level ever is the progress given to the shop, whose wares carry their required level as
// `conditionNum`.
shopCounter({ type: 4, id: 4 }, wares, { progress: (player) => infernal(player).history, veteranBought: { 1: 2 } });
measure(TaskDataMsg.YUJIEPASS, (player) => infernal(player).history);

// `toSorted` makes a copy, so the stored order of the claims stays as it is.
book('infernal', (player) => {
  const { history, claimed } = infernal(player);
  const { start, slots, run } = thisWeek(player);
  return {
    history,
    claimed: claimed.toSorted((a, b) => a - b),
    start,
    top: shownTop(player),
    slots,
    run: run?.level ?? 0,
  };
});
