/** The camp trial: its rounds, runs, awards and rankings. */
import { HeroDmblCMD } from '../../../../src/game/common/HeroDmblCMD.ts';
import { lineupString } from '../../../../src/game/lineup/record.ts';
import {
  answer,
  atFirst,
  atLogin,
  book,
  DAY,
  grant,
  HOUR,
  MINUTE,
  ofCrowd,
  onTime,
  type Player,
  part,
  refuse,
  rowOf,
  rowsOf,
} from '../../../area.ts';
import { midnightAfter } from '../../../server/clock.ts';
import { looksOf } from '../../arena/gear.ts';
import { ranking } from '../../common/ranking.ts';
import { teamOf } from '../../hero/others.ts';
import { heroesIn } from '../../hero/own.ts';
import { guardLineUps } from '../../hero/rebirth.ts';
import { lineups, noLineup } from '../../lineup/lineups.ts';
import { everyNight, mailAward } from '../../social/mail.ts';
import { buffIds } from '../infernal/rows.ts';
import { supportDesk } from '../infernal/support.ts';
import { trialTeam } from '../team.ts';
import { CAMPS, chapterStart, DAYS, idAt, LEVELS_IN_CAMP, stepOf } from './rows.ts';

const GET_AWARD = 33391;
const SUPPORT = 33392;
const FRIEND_HERO = 33393;
const MY_HERO = 33394;
const SAVE_TALISMANS = 33395;
const SAVE_WITH_LOAN = 33396;
const GET_MSG = 33397;
const GET_FIGHT_MSG = 33398;
const BUFF = 33399;
const FIGHT = 33400;
const RANK = 33401;

const STATE = 1000308;
const KEY = HeroDmblCMD.HEROFJZYSL;
const PAGE = 3;
const OFFERED = 3;
/** Rounds end on Sundays, and take no fights in their last half hour. */
const ENDS = 22 * HOUR;
const CLOSES = 30 * MINUTE;

export const support = supportDesk('campSupport', '阵营试炼');
/**
 * Gets `support` so that the team can include a borrowed hero.
 */
export const team = trialTeam('campTeam', KEY, support);

/** The end of the round that runs at a time. */
function endOf(time: number): number {
  // Days until Sunday: 4 on a Wednesday, and 0 on a Sunday itself.
  const ahead = (7 - new Date(time).getDay()) % 7;
  const ends = [ahead, ahead + DAYS].map((days) => midnightAfter(time, days) + ENDS);
  // On a Sunday before 22:00 the same day's end is taken. At 22:00 sharp that end is no longer
  // later than `time`, so the one a week on is taken and the new round has begun.
  return ends.find((end) => end > time)!;
}
/**
 * Ends lie a week apart, so the quotient grows by one from round to round and the camps take
 * turns. A quotient of 2901 leaves 1 when divided by 4, which is camp 2; the fifth round is back
 * at the first camp.
 */
const campOf = (end: number): number => CAMPS[Math.floor(end / (DAYS * DAY)) % CAMPS.length]!;

/**
 * A function, so that each run gets an `offer` array of its own.
 */
const noRun = () => ({ buff: 0, offer: [] as number[], isChosen: false });
/**
 * `now` is the level to fight next and `passed` the furthest one won, both as ids. In camp 2 a
 * round begins at 2101 with 0 passed.
 */
const newRound = (end: number) => ({ end, now: idAt(campOf(end), 1), passed: 0, ...noRun() });

const state = part('campTrial', (player) => ({ ...newRound(endOf(player.now)), claimed: [] as number[] }));
/** The player's state. It begins anew with each round, but claimed awards stay claimed. */
export function camp(player: Player) {
  const it = state(player);
  const end = endOf(player.now);
  // The stored object is changed in place. `newRound` has no `claimed`, which is how that list
  // survives. Code here should read the state through `camp`, as `state` alone may still hold an
  // old round.
  return it.end === end ? it : Object.assign(it, newRound(end));
}
atFirst((player) => {
  if (!player.isVeteran) return;
  const open = campOf(camp(player).end);
  const [firstChapter, secondChapter] = [1, 2].map((chapter) => open * 1000 + chapter * 100);
  // In camp 1 the veteran stands at 1201 with 1202 passed, as after a defeat in the second
  // chapter. The awards of 1106 and 1202 are left to claim.
  Object.assign(camp(player), {
    now: secondChapter! + 1,
    passed: secondChapter! + 2,
    claimed: [firstChapter! + 2, firstChapter! + 4],
  });
});

function stateAt(player: Player, time: number) {
  const { claimed, ...current } = camp(player);
  // `time` may lie in another round than the stored one, as when the push for the end of a round
  // is worked out. A fresh round is then shown without being stored.
  const { end, now, passed } = current.end === endOf(time) ? current : newRound(endOf(time));
  return {
    camp: { trialType: campOf(end), endTime: end },
    passId: now,
    endPass: passed,
    campAwardMap: CAMPS.map((key) => ({
      key: String(key),
      value: claimed.filter((id) => Math.floor(id / 1000) === key).join('#'),
    })),
    ...team.stateOf(player),
  };
}
atLogin(STATE, (player) => stateAt(player, player.now));
// At 22:00 on a Sunday `endOf` already gives the next round, so this push announces the new camp.
onTime(STATE, (day) => (new Date(day).getDay() === 0 ? [day + ENDS] : []), stateAt);
answer(GET_MSG, (_request, player) => {
  player.pushAfter(STATE, stateAt(player, player.now));
  return {};
});

// ---- the line-up

answer(SAVE_WITH_LOAN, team.saveWithLoan);
answer(SAVE_TALISMANS, team.saveTalismans);
guardLineUps((player) => ({
  [KEY]: lineupString(lineups(player)[KEY] ?? noLineup()),
  [HeroDmblCMD.HEROFJZYSLZY]: String(support.state(player).lent || ''),
}));

// ---- runs

const isClosed = (player: Player): boolean => camp(player).end - player.now <= CLOSES;

answer(GET_FIGHT_MSG, ({ passId }, player) => {
  const run = camp(player);
  const row = rowOf('raceLevelConfig', passId) ?? refuse('没有这一关');
  // The last level has no successor, so `now` stays on it after a win. The check on `passed` is
  // what stops it from being fought again: in camp 1 that is 1406.
  if (isClosed(player) || passId !== run.now || run.passed === idAt(row.type, LEVELS_IN_CAMP)) refuse('无法挑战此关');
  const userFightHero = team.fighters(player, run);
  // Drawn once and then kept, so asking again shows the same buffs. `isChosen` prevents a second
  // draw for the level after the choice. Levels 3 and 6 of each chapter have `isBuff`.
  if (row.isBuff && !run.isChosen && !run.offer.length) run.offer = player.random.some(buffIds, OFFERED);
  return { userFightHero, buff: run.offer.join('#') };
});
answer(BUFF, ({ buffId }, player) => {
  const run = camp(player);
  if (!run.offer.includes(buffId)) refuse('无法选择此增益');
  // Emptying the offer is what lets the fight be reported, since `FIGHT` refuses while one is
  // open. The new buff replaces the earlier one.
  Object.assign(run, { buff: buffId, offer: [], isChosen: true });
  return { userFightHero: team.fighters(player, run) };
});
answer(FIGHT, ({ passId, isQuit, winUserId }, player) => {
  const run = camp(player);
  // Quitting skips these checks, so a run can be given up after closing time or with an offer
  // still open. It then counts as a defeat: back to the start of the chapter, without the buff.
  if (!isQuit && (isClosed(player) || passId !== run.now || run.offer.length)) refuse('无法挑战此关');
  if (!isQuit && winUserId === player.userId) {
    const next = rowOf('raceLevelConfig', passId)!.nextId;
    // `Math.max` keeps the best result when a chapter is played again: a win at 1201 with 1202
    // passed leaves 1202. The buff is kept after a win, while `isChosen` is cleared so that a
    // later level can offer again.
    Object.assign(run, { passed: Math.max(run.passed, passId), now: next > 0 ? next : passId, isChosen: false });
  } else Object.assign(run, { now: chapterStart(run.now), ...noRun() });
  return { passId: run.now, endPass: run.passed, userRank: standings(player, campOf(run.end)).own.rank };
});

answer(GET_AWARD, ({ awardId }, player) => {
  const { passed, claimed, end } = camp(player);
  // Comparing ids with `passed` works because they rise with the levels inside a camp, and the row
  // must belong to the open camp. Awards of earlier camps can therefore not be claimed until their
  // camp is open again.
  const row = rowOf('raceAwardConfig', awardId);
  // An award has the id of its level.
  if (!row || row.type !== campOf(end) || awardId > passed || claimed.includes(awardId))
    return refuse('无法领取此奖励');
  claimed.push(awardId);
  return { award: grant(player, row.award) };
});

// ---- the rankings

const levelsOfOthers = CAMPS.map((id) =>
  ofCrowd(`campLevels${id}`, ({ level }, random) =>
    Math.min(LEVELS_IN_CAMP, Math.max(0, Math.floor((level - 50 - random.between(0, 16)) * 0.6))),
  ),
);
function standings(player: Player, id: number) {
  const { end, passed } = camp(player);
  // The ranking counts places and not ids: 1202 becomes 8. In a camp that isn't open the player's
  // score is 0.
  return ranking(player, campOf(end) === id ? stepOf(passed) : 0, levelsOfOthers[id - 1]!);
}

mailAward('阵营试炼每日排名', everyNight, (player) => {
  const open = campOf(camp(player).end);
  const { rank } = standings(player, open).own;
  const bands = rowsOf('raceRankConfig').filter(({ race }) => race === open);
  // Rank 7 falls into the band from 4 to 10. Beyond rank 50 no band matches, and the award is
  // undefined.
  return [bands.find(({ firstRank, lastRank }) => firstRank <= rank && rank <= lastRank)?.award, rank];
});

answer(RANK, ({ pageNum, type }, player) => {
  // Also protects the lookup in `levelsOfOthers`, which has one entry for each camp.
  if (!CAMPS.includes(type)) refuse('没有这个阵营');
  const { own, page } = standings(player, type);
  // Scores go back to level ids for the client, with 0 staying 0. An entry without `other` is the
  // player's own, so its heroes come from the player's line-up.
  const userRankMsg = page(pageNum, PAGE).map(({ score, other, ...place }) => ({
    ...place,
    rankData: idAt(type, score),
    ...(other && looksOf(other)),
    backFightHeroModels: other ? teamOf(other) : heroesIn(player, lineups(player)[KEY]),
  }));
  return { userRankMsg, userRank: own.rank, userRankPass: idAt(type, own.score) };
});

// ---- friends' heroes

answer(SUPPORT, (_request, player) => support.lists(player));
answer(FRIEND_HERO, ({ targetUserId, targetHeroId }, player) => support.borrow(player, targetUserId, targetHeroId));
answer(MY_HERO, ({ type, heroId }, player) => {
  support.lend(player, type, heroId);
  return {};
});

book('campTrial', (player) => {
  const { end, now, passed, claimed } = camp(player);
  // `toSorted` makes a copy, so the stored list keeps the order of claiming.
  return { camp: campOf(end), now, passed, claimed: claimed.toSorted((a, b) => a - b) };
});
