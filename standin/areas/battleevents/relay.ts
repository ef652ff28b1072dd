/** The draft relay: drafts, opponents, and what runs bring. */

import { readSeats, writeSeats } from '../../../src/game/lineup/record.ts';
import type { TxbwMatchingInfo } from '../../../src/schema/types.ts';
import {
  answer,
  atLogin,
  book,
  DAY,
  elementsOf,
  entrants,
  grant,
  ofCrowd,
  type Player,
  pay,
  refuse,
  rowOf,
  rowsOf,
  setting,
  startOfDay,
  textEntries,
  times,
} from '../../area.ts';
import { DRAFT_RELAY } from '../activity/ids.ts';
import { atEndOf, isRunning, ofRun, openRun } from '../activity/runs.ts';
import { faceOf } from '../common/faces.ts';
import { ranking } from '../common/ranking.ts';
import { heroes } from '../hero/heroes.ts';
import { noLineup } from '../lineup/lineups.ts';
import { role } from '../player/role.ts';
import { mailAward } from '../social/mail.ts';
import { rowIdOf, WINS } from './relayRows.ts';

/**
 * The numbers of the messages, to which the handlers below are bound. They skip 33567, so they
 * can't be had by counting on.
 */
const STATE = 33560;
const SELECTBOOTY = 33561;
const SYNCHEROARR = 33562;
const SAVE_MSG = 33563;
const BUY_TICKET = 33564;
const MATCH = 33565;
const REMATCH = 33566;
const TXBWFIGHT = 33568;
const RANKING = 33569;
const FINISH = 33570;
const ONE_SHARE = 33571;
const INITSELECTHERO = 33572;
const TAKE = 33573;

const LOSSES = 3;
/**
 * The refusal in the draft has this number written out, so change both together.
 */
const LEAST_HEROES = 5;
/** Pools of heroes in a draft. The player may take both heroes of the first, and of each other pool one of three. */
const POOLS = 8;
/**
 * The key of the spoils in `randomHeroMap`. The pools of a draft use the same field with the keys
 * 1 to 8.
 */
const SPOILS = 0;
/**
 * The places on which generated teams stand, first and second team. Each has five, so `teamOf`
 * must not get more heroes than that.
 */
const PLACES = [
  [2, 4, 6, 7, 9],
  [1, 3, 5, 8, 9],
] as const;
const points = { won: 40, lost: -15 } as const;

/**
 * `best` and `points` are the totals as they stood after the run, not what the run itself brought.
 */
interface PastRun {
  wins: number;
  best: number;
  points: number;
  teams: readonly [string, string];
}

/**
 * A function, so that each team is an object of its own and no two share changes.
 */
const emptyTeam = () => ({ ...noLineup(), formationId: 1, saveTalisman: '', dressAppliance: 0 });
/**
 * The state of one run from draft to end. Empty `heroes` mean that the draft isn't confirmed. A
 * win fills `spoils`, and taking a hero or beginning the next fight empties them.
 */
const newRun = () => ({
  heroes: [] as number[],
  /** The heroes that were drawn for the draft, by pool, until the player has confirmed his choice. */
  pools: {} as Record<number, string>,
  teams: [emptyTeam(), emptyTeam()],
  wins: 0,
  losses: 0,
  opponent: undefined as TxbwMatchingInfo | undefined,
  rematches: 0,
  isFighting: false,
  winner: 0,
  spoils: [] as number[],
  refreshes: 0,
});

/**
 * Seats the heroes in the order given: 301, 306 and 403 as a second team stand on the places 1, 3
 * and 5.
 */
const teamOf = (heroIds: readonly number[], team: 0 | 1, tier = 0): string =>
  writeSeats(heroIds.map((heroId, i) => [PLACES[team][i]!, rowIdOf(heroId, tier)]));

/** The veteran has tickets and past runs, and no draft yet. */
export const relay = ofRun(DRAFT_RELAY, (player) => ({
  run: newRun(),
  tickets: player.isVeteran ? 3 : 1,
  bought: player.isVeteran ? 2 : 0,
  points: player.isVeteran ? 260 : 0,
  best: player.isVeteran ? 2 : 0,
  past: (player.isVeteran
    ? [
        { wins: 1, best: 1, points: 90, teams: [teamOf([101, 105, 303, 102, 406], 0), ''] },
        { wins: 2, best: 2, points: 260, teams: [teamOf([206, 302, 205, 304, 504], 0), teamOf([301, 306, 403], 1)] },
      ]
    : []) as PastRun[],
  day: startOfDay(player.now),
}));

/** The state, with a ticket for each midnight since it was last read. */
function stateOf(player: Player) {
  const state = relay(player);
  const most = Number(setting('challenge_max'));
  // A day and a half past midnight lies within the next day even if a day has 23 or 25 hours, and
  // `startOfDay` brings it back to midnight. The day moves on even when the tickets are full, so
  // missed ones aren't made up later. The limit holds only here: bought tickets may exceed it.
  for (; state.day < startOfDay(player.now); state.day = startOfDay(state.day + 1.5 * DAY)) {
    if (state.tickets < most) state.tickets++;
  }
  return state;
}
/**
 * For the requests that carry an `activityNum`. Those for the state, a past run and the ranking
 * read the state directly.
 */
function opened(player: Player, activityNum: number) {
  openRun(player, activityNum);
  return stateOf(player);
}
const isOver = ({ wins, losses }: ReturnType<typeof newRun>): boolean => wins >= WINS || losses >= LOSSES;

/**
 * Numbered from 1, each as wins, best and points: the veteran's second run reads '2:2:260'.
 */
const standings = (past: readonly PastRun[]) =>
  textEntries(Object.fromEntries(past.map((run, i) => [i + 1, [run.wins, run.best, run.points].join(':')])));
/**
 * Without spoils the map is empty, rather than having an entry with an empty text.
 */
const spoilsOf = ({ spoils }: ReturnType<typeof newRun>) =>
  spoils.length ? textEntries({ [SPOILS]: spoils.join('#') }) : [];

const scoreOf = ofCrowd('draftRelay', (_, random) => 10 * random.between(1, 90));
const ranks = (player: Player) => ranking(player, stateOf(player).points, scoreOf, true);
// Both ends of a row's range count. A rank outside all the ranges has no award.
mailAward('天下布武积分排名', atEndOf(DRAFT_RELAY), (player) => {
  const { rank } = ranks(player).own;
  return [rowsOf('activityTxbwRankConfig').find(({ min, max }) => min <= rank && rank <= max)?.award, rank];
});

/**
 * Serves both the login and the request, so the two can't differ. `combatSign` is 1 from the
 * report that a fight began until its result.
 */
const toldState = (player: Player) => {
  const { run, tickets, bought, points: integralNum, best, past } = stateOf(player);
  return {
    activityId: DRAFT_RELAY,
    heroIdList: run.heroes.map(String),
    standingsMap: standings(past),
    victoryNum: run.wins,
    failNum: run.losses,
    deploy1: run.teams[0]!,
    deploy2: run.teams[1]!,
    integralNum,
    userRank: ranks(player).own.rank,
    buyCount: bought,
    matchingCount: tickets,
    tallWinField: best,
    combatSign: Number(run.isFighting),
    randomHeroMap: spoilsOf(run),
    refreshNum: run.refreshes,
  };
};
atLogin(STATE, toldState);
answer(STATE, (_, player) => toldState(player));

// ---- the draft

answer(INITSELECTHERO, ({ activityNum }, player) => {
  const { run, tickets } = opened(player, activityNum);
  if (run.heroes.length) refuse('本轮英雄已经选定');
  if (!tickets) refuse('挑战券不足');
  // Drawn once and kept, so asking again shows the same pools and can't be used to draw better
  // ones. No ticket is taken yet.
  if (!Object.keys(run.pools).length) {
    // Needs 23 heroes: 2 for the first pool and 3 for each of the other seven. `splice` takes each
    // pool off the front of what is left.
    const drawn = player.random.some(heroes, 3 * POOLS - 1).map(({ id }) => rowIdOf(id));
    run.pools = Object.fromEntries(
      Array.from({ length: POOLS }, (_, i) => [i + 1, drawn.splice(0, i ? 3 : 2).join('#')]),
    );
  }
  return { randomHeroMap: textEntries(run.pools), matchingCount: tickets };
});

answer(SYNCHEROARR, ({ activityNum, heroList }, player) => {
  const state = opened(player, activityNum);
  const { run } = state;
  const chosen = elementsOf(heroList).map(({ id }) => id);
  // Two from the first pool and one from each of the seven others allow nine heroes at most. The
  // keys of an object are text, hence the comparison with '1'.
  const pools = Object.entries(run.pools).map(([id, ids]) => ({
    most: id === '1' ? 2 : 1,
    ids: ids.split('#').map(Number),
  }));
  if (!state.tickets) refuse('挑战券不足');
  if (chosen.length < LEAST_HEROES) refuse('至少选择5名英雄');
  if (chosen.some((id) => !pools.some(({ ids }) => ids.includes(id)))) refuse('没有抽到这名英雄');
  if (pools.some(({ most, ids }) => chosen.filter((id) => ids.includes(id)).length > most))
    refuse('每组只能选择一名英雄');
  // The ticket is taken only after all checks have passed. Emptying the pools along with it makes
  // a repeated request fail, since its heroes are then in no pool, so a draft can't cost two
  // tickets.
  state.tickets--;
  Object.assign(run, { heroes: chosen, pools: {} });
  return { heroIdList: chosen.map(String) };
});

answer(BUY_TICKET, ({ activityNum, buyNum }, player) => {
  const state = opened(player, activityNum);
  // The limit is on all purchases together, those made before included: `stateOf` adds tickets at
  // midnight but leaves `bought` alone.
  if (buyNum < 1 || state.bought + buyNum > Number(setting('challenge_num'))) refuse('购买次数已达上限');
  // Comes before the counts change, so a refusal while paying leaves them as they were.
  const cost = pay(player, times(setting('challenge_cost'), buyNum));
  state.bought += buyNum;
  state.tickets += buyNum;
  return { cost, buyCount: state.bought, matchingCount: state.tickets };
});

// ---- matches

answer(SAVE_MSG, (request, player) => {
  const { run } = opened(player, request.activityNum);
  const teams = [
    { formationId: request.oneFormationId, formationMsg: request.oneFormationMsg },
    { formationId: request.twoFormationId, formationMsg: request.twoFormationMsg },
  ];
  const seats = teams.map(({ formationMsg }) => readSeats(formationMsg));
  // The heroes of both teams in one list, so that the check for duplicates also finds a hero who
  // stands in both.
  const ids = seats.flat().map(([, id]) => id);
  // Both formations are checked, even if the second team is empty. Nothing is stored until both
  // teams have passed.
  for (const [i, { formationId }] of teams.entries()) {
    const formation = rowOf('formationConfig', formationId) ?? refuse('没有这个阵型');
    if (formation.playerLv > role(player).userLv) refuse('阵型尚未解锁');
    // The formation lists its open places separated by '#'. A team may leave some of them empty,
    // but can't stand elsewhere or have more than five heroes.
    const open = formation.numId.split('#').map(Number);
    if (seats[i]!.length > 5 || seats[i]!.some(([place]) => !open.includes(place))) refuse('站位不符合阵型');
  }
  // Only the first team is required.
  if (!seats[0]!.length) refuse('请至少上阵一名英雄');
  if (ids.some((id) => !run.heroes.includes(id))) refuse('没有这名英雄');
  if (new Set(ids).size < ids.length) refuse('英雄不能重复上阵');
  run.teams = teams.map((team) => ({ ...emptyTeam(), ...team }));
  return { deploy1: run.teams[0]!, deploy2: run.teams[1]! };
});

/** Most opponents have a second team. */
function opponentOf(player: Player): TxbwMatchingInfo {
  const { run } = stateOf(player);
  const { power: fightNum, server: serverId, level: _, ...face } = faceOf(player, player.random.pick(entrants).userId);
  // One draw serves both teams, five heroes for the first and the remaining four for the second.
  const ids = player.random.some(heroes, 9).map(({ id }) => id);
  // Decides on the second team; without one, `team1` is an empty text. The tier of the opponent's
  // heroes is one above the player's wins, so after two wins he meets tier 3.
  const hasSecond = player.random.next() < 0.75;
  return {
    ...face,
    serverId,
    mountSkinId: 0,
    fightNum,
    victoryNum: run.wins,
    integral: 10 * player.random.between(10, 60),
    team: teamOf(ids.slice(0, 5), 0, run.wins + 1),
    team1: hasSecond ? teamOf(ids.slice(5), 1, run.wins + 1) : '',
  };
}
/**
 * What a match needs: a saved first team and a run that isn't over. A saved team implies a
 * confirmed draft, because saving accepts only drafted heroes.
 */
function readyRun(player: Player, activityNum: number) {
  const { run } = opened(player, activityNum);
  if (!run.teams[0]!.formationMsg) refuse('请先布阵');
  if (isOver(run)) refuse('本轮已经结束');
  return run;
}
answer(MATCH, ({ activityNum }, player) => {
  const run = readyRun(player, activityNum);
  // Keeps the opponent already drawn, so repeating the request doesn't change him. A result clears
  // him, and the next request draws another.
  run.opponent ??= opponentOf(player);
  return { matching: run.opponent, anewCount: run.rematches };
});
answer(REMATCH, ({ activityNum }, player) => {
  const run = readyRun(player, activityNum);
  // A new opponent in the middle of a fight would be credited with the result of the old one.
  if (run.isFighting) refuse('正在与对手交战');
  run.opponent = opponentOf(player);
  run.rematches++;
  return { matching: run.opponent };
});

const [BEGIN, RESULT] = [1, 2];
/** Either report may come again, when its reply was lost. */
answer(TXBWFIGHT, ({ activityNum, type, winUserId }, player) => {
  const state = opened(player, activityNum);
  const { run } = state;
  // A repeated report of the beginning sets the same values again. Spoils that weren't taken by
  // now are gone, and the count of refreshes starts over.
  if (type === BEGIN) {
    if (!run.opponent || isOver(run)) refuse('没有对手');
    Object.assign(run, { isFighting: true, spoils: [], refreshes: 0 });
  } else if (type === RESULT && run.isFighting) {
    // Reached only while a fight is open. A repeated result finds it closed, changes nothing and
    // gets the stored outcome, so no fight counts twice.
    const isWon = winUserId === player.userId;
    run[isWon ? 'wins' : 'losses']++;
    // Points don't fall below zero: a loss takes 260 to 245, but 10 to 0.
    state.points = Math.max(0, state.points + (isWon ? points.won : points.lost));
    Object.assign(run, { isFighting: false, opponent: undefined, rematches: 0, winner: isWon ? player.userId : 0 });
    // The win that ends the run brings no spoils, as there is no further match to use them in.
    if (isWon && !isOver(run)) run.spoils = drawSpoils(player);
  }
  return {
    failNum: run.losses,
    victoryNum: run.wins,
    integralNum: state.points,
    randomHeroMap: spoilsOf(run),
    winUserId: run.winner,
    combatSign: Number(run.isFighting),
  };
});

function drawSpoils(player: Player): number[] {
  const { run } = stateOf(player);
  // Leaves out the heroes that the player already has. Those shown before a refresh aren't
  // excluded and may come again.
  const left = heroes.map(({ id }) => rowIdOf(id)).filter((id) => !run.heroes.includes(id));
  return player.random.some(left, 3);
}
answer(SELECTBOOTY, ({ activityNum }, player) => {
  const { run } = opened(player, activityNum);
  if (!run.spoils.length) refuse('没有战利品');
  // The first `hero_num` refreshes after a win are free; with a setting of 2, the third is the
  // first to cost something.
  const cost = run.refreshes < Number(setting('hero_num')) ? '' : pay(player, setting('hero_cost'));
  run.refreshes++;
  run.spoils = drawSpoils(player);
  return { refreshNum: run.refreshes, cost, randomHeroMap: spoilsOf(run) };
});
answer(TAKE, ({ activityNum, heroId }, player) => {
  const { run } = opened(player, activityNum);
  if (!run.spoils.includes(heroId)) refuse('没有这名英雄');
  // Emptying the spoils limits the choice to one hero for each win.
  run.spoils = [];
  run.heroes.push(heroId);
  return { heroIdList: run.heroes.map(String) };
});

// ---- the end of a run, and what is left of it

answer(FINISH, ({ activityNum }, player) => {
  const state = opened(player, activityNum);
  const { run } = state;
  if (!isOver(run)) refuse('本轮尚未结束');
  // Takes the last row that asks for no more wins than were reached. This needs the rows in
  // ascending order of `winNum` and one that a run without wins satisfies, as the result is used
  // unchecked.
  const { award } = rowsOf('activityTxbwConfig').findLast(({ winNum }) => winNum! <= run.wins)!;
  // Raised before the run is recorded, so that the entry already includes it.
  state.best = Math.max(state.best, run.wins);
  const teams = [run.teams[0]!.formationMsg, run.teams[1]!.formationMsg] as const;
  state.past.push({ wins: run.wins, best: state.best, points: state.points, teams });
  // Clears heroes, teams and counts, so the next match needs a new draft and with it a ticket.
  // Points, tickets and the best result lie outside the run and stay.
  state.run = newRun();
  return { award: grant(player, award!), standingsMap: standings(state.past), tallWinField: state.best };
});
answer(ONE_SHARE, ({ indexId }, player) => {
  // `indexId` counts from 1, like the keys that `standings` gives out.
  const [team1, team2] = (stateOf(player).past[indexId - 1] ?? refuse('没有这一轮')).teams;
  return { standingsTeam: textEntries({ team1, team2 }) };
});
answer(RANKING, ({ pageNum }, player) => {
  const { own, page } = ranks(player);
  return {
    userRankMsg: page(pageNum).map(({ score: rankData, other, ...row }) => ({
      ...row,
      rankData,
      fightNum: faceOf(player, row.userId).power,
    })),
    userRank: own.rank,
    rankIntegral: own.score,
  };
});

book('draftRelay', (player) => {
  // While the event isn't running there is nothing to report, and the state isn't read.
  if (!isRunning(player, DRAFT_RELAY)) return [];
  const { run, tickets, bought, points: score, best, past } = stateOf(player);
  return [
    run.heroes,
    run.wins,
    run.losses,
    run.teams.map((it) => it.formationMsg),
    tickets,
    bought,
    score,
    best,
    past.length,
  ];
});
