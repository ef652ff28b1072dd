/** The boss challenge, a run of two weeks in which the veteran has passed one difficulty. */
import { shareOf } from '../../../src/game2/daily/boss/scores.ts';
import { ActivityCMD } from '../../../src/ui/activity/ActivityCMD.ts';
import {
  answer,
  atLogin,
  book,
  daily,
  grant,
  type Player,
  refuse,
  rowOf,
  rowsOf,
  setting,
  textEntries,
} from '../../area.ts';
import { BOSS_CHALLENGE } from '../activity/ids.ts';
import { announced } from '../activity/listing.ts';
import { atEndOf, isRunning, ofRun, openRun } from '../activity/runs.ts';
import { playFight } from '../battle/fights.ts';
import { npcFighters } from '../battle/foes.ts';
import { claim } from '../common/deals.ts';
import { type Ranked, ranking } from '../common/ranking.ts';
import { heroesIn, ownFighters } from '../hero/own.ts';
import { withLead } from '../lead/fielded.ts';
import { mainLineup } from '../lineup/lineups.ts';
import { mailAward } from '../social/mail.ts';

const [RANK, RANK_BOSS, GET_MSG, FIGHT, DRAW_AWARD] = [31404, 31405, 31937, 31938, 31939] as const;

/** The damage that brings one point at the lowest difficulty. */
const POINT = 1000;

export const { rows, pictures } = announced([
  {
    id: BOSS_CHALLENGE,
    type: ActivityCMD.CHALLENGE_TRIAL,
    name: '首领挑战',
    word: '首领',
    sign: 'dragon-head:gold',
    daysAgo: 3,
    days: 14,
  },
]);

/**
 * The best damage and the best points at one difficulty.
 */
interface Score {
  hurt: number;
  points: number;
}
/**
 * `passed` and the keys of `scores` are row ids of `activityChallengeConfig`, while `claimed`
 * holds ids of awards. `made` counts attempts over the whole run; the daily count is kept apart in
 * `today`.
 */
export const bossChallenge = ofRun(BOSS_CHALLENGE, ({ isVeteran }) => ({
  made: isVeteran ? 4 : 0,
  passed: isVeteran ? [11] : ([] as number[]),
  claimed: isVeteran ? [1] : ([] as number[]),
  scores: (isVeteran ? { 11: { hurt: 640_000, points: 640 }, 12: { hurt: 210_000, points: 420 } } : {}) as Record<
    number,
    Score
  >,
}));
const today = daily('bossChallengeToday', () => ({ made: 0 }));

function stateOf(player: Player) {
  const { made, passed, claimed, scores } = bossChallenge(player);
  return {
    activityId: BOSS_CHALLENGE,
    dayChallengeCount: today(player).made,
    challengeCount: made,
    difficultyMap: textEntries(Object.fromEntries(passed.map((id) => [id, 1]))),
    hurtMap: textEntries(
      Object.fromEntries(Object.entries(scores).map(([id, { hurt, points }]) => [id, `${hurt}:${points}`])),
    ),
    getTaskSet: claimed.map(String),
  };
}
// The same code as `GET_MSG`, so the client gets the same reply at login as when it asks.
atLogin(31937, stateOf);
answer(GET_MSG, ({ activityNum }, player) => openRun(player, activityNum) && stateOf(player));

/** How many hit points the enemies have lost. The fight is played again, because the report doesn't say. */
function hurtIn(player: Player, npc: string, report: { randomSeed: number; fightMap: string; isWin: boolean }) {
  const foes = npcFighters(npc, (id) => rowOf('npcChallengeConfig', id));
  const all = Math.round(foes.reduce((sum, { hp = 0 }) => sum + hp, 0));
  // A victory means that all hit points are gone, so nothing has to be played again.
  if (report.isWin) return all;
  // The replay takes the main line-up as it is now, so it matches the reported fight as long as
  // the line-up hasn't changed since.
  const own = withLead(player, ownFighters(player, heroesIn(player, mainLineup(player))), 0);
  const { heroManager } = playFight(own, foes, report.randomSeed, report.fightMap);
  // Hit points below zero count as zero, or the last blow would add damage beyond what the enemies
  // had: of 800 in all, with 200 and -50 left, 600 are lost.
  const left = heroManager.getHerosByCamp(1, false).reduce((sum, { hp }) => sum + Math.max(hp, 0), 0);
  return Math.round(all - left);
}

answer(FIGHT, ({ activityNum, areaId, difficulty, winUserId, ...report }, player) => {
  openRun(player, activityNum);
  const state = bossChallenge(player);
  const row =
    rowsOf('activityChallengeConfig').find((it) => it.type === areaId && it.difficulty === difficulty) ??
    refuse('没有这个首领');
  if (state.passed.includes(row.id)) refuse('该难度已通关');
  // All refusals come before the replay and before the first change to the state, so a refused
  // attempt costs nothing.
  if (today(player).made >= Number(setting('activity_challenge_num'))) refuse('今日挑战次数不足');
  const isWin = winUserId === player.userId;
  const hurt = hurtIn(player, row.npc ?? '', { ...report, isWin });
  // Higher difficulties multiply the points: 210,000 damage at difficulty 2 brings 420.
  const points = Math.round((hurt * difficulty) / POINT);
  const before = state.scores[row.id];
  // A defeat scores too, and a weaker attempt doesn't lower the earlier best.
  state.scores[row.id] = { hurt: Math.max(hurt, before?.hurt ?? 0), points: Math.max(points, before?.points ?? 0) };
  state.made++;
  today(player).made++;
  if (isWin) state.passed.push(row.id);
  return { hurt, integral: points, award: isWin ? grant(player, row.award!) : '', difficulty };
});

answer(DRAW_AWARD, ({ activityNum, awardId }, player) => {
  openRun(player, activityNum);
  const { claimed, made } = bossChallenge(player);
  const row = rowOf('activityChallengeAwConfig', awardId);
  // Attempts made in the whole run are the goal here, won or lost. An unknown award has the goal
  // Infinity, which can't be reached.
  claim(player, claimed, row as { id: number; award: string }, made >= (row?.num ?? Infinity));
  return { awardId };
});

// ---- rankings

function rankingFor(player: Player, areaId?: number) {
  // Adds up the best scores of the difficulties, either of one boss or, without `areaId`, of all
  // of them.
  const own = Object.entries(bossChallenge(player).scores)
    .filter(([id]) => !areaId || rowOf('activityChallengeConfig', Number(id))?.type === areaId)
    .map(([, score]) => score);
  const sum = (what: keyof Score) => own.reduce((all, score) => all + score[what], 0);
  // The others' points follow from their power, split between the two bosses: a power of 80,000
  // gives 1000 points in all, 600 for the first and 400 for the second.
  const share = areaId ? [0.6, 0.4][areaId - 1]! : 1;
  const list = ranking(player, sum('points'), ({ power }) => Math.round((power / 80) * share), true);
  // Damage is known for the player alone; for the others it is made from the points, so 1000
  // points show as 720,000.
  const recordOf = ({ score: integral, rank, userId, name, serverId, sexId, fashion, frameId }: Ranked) => ({
    rank,
    userId,
    name,
    serverId,
    sexId,
    fashion,
    frameId,
    integral,
    hurt: userId === player.userId ? sum('hurt') : integral * 720,
  });
  return {
    rankNum: list.rows.length,
    myRank: list.own.rank,
    page: (page: number) => list.page(page).map(recordOf),
  };
}
mailAward('首领挑战积分排名', atEndOf(BOSS_CHALLENGE), (player) => {
  const { myRank, rankNum } = rankingFor(player);
  // A rank of zero stays zero and isn't passed to `shareOf`. Both ends of a row's range belong to
  // it, and the first fitting row counts.
  const share = myRank && shareOf(myRank, rankNum);
  const row = rowsOf('activityChallengeRankConfig').find(({ start, end }) => start <= share && share <= end);
  return [row?.award, myRank];
});
answer(RANK, ({ pageNum }, player) => {
  const { rankNum, myRank, page } = rankingFor(player);
  return { rankNum, myRank, rank: page(pageNum) };
});
answer(RANK_BOSS, ({ areaId, pageNum }, player) => {
  const { myRank, page } = rankingFor(player, areaId);
  return { myRank, rank: page(pageNum) };
});

book('bossChallenge', (player) => {
  if (!player.isVeteran || !isRunning(player, BOSS_CHALLENGE)) return [];
  const { made, passed, claimed, scores } = bossChallenge(player);
  // `passed` is copied before sorting, as a sort in place would reorder the state.
  return [
    today(player).made,
    made,
    [...passed].sort((a, b) => a - b),
    claimed,
    Object.values(scores).reduce((sum, it) => sum + it.points, 0),
  ];
});
