/** The star-picking boss: a tower of tiers, each worn down over several challenges. */
import { ActivityCMD } from '../../../src/ui/activity/ActivityCMD.ts';
import {
  answer,
  atLogin,
  book,
  type Counts,
  daily,
  grant,
  joined,
  ofCrowd,
  type Player,
  pay,
  Random,
  type Rows,
  refuse,
  rowOf,
  rowsOf,
  setting,
  startOfDay,
  times,
} from '../../area.ts';
import { STAR_BOSS } from '../activity/ids.ts';
import { announced } from '../activity/listing.ts';
import { atEndOf, isRunning, ofRun, openRun } from '../activity/runs.ts';
import { npcFighters } from '../battle/foes.ts';
import { hasLevelFor } from '../city/features.ts';
import { ranking } from '../common/ranking.ts';
import { teamOf } from '../hero/others.ts';
import { mailAward } from '../social/mail.ts';
import { personOf } from '../social/people.ts';
import { starRows, TIERS } from './starbossRows.ts';

/**
 * Lets the player wear down one tier of foes at a time, keeping what health they have left between
 * challenges. Starting a fight hands out the foes with that health, and the report afterwards
 * spends a challenge, lowers the health and moves on to the next tier once all have fallen. The
 * state belongs to the current run of the activity and is read through `stateOf`, which first adds
 * what a new day brings. Tiers cleared are the score for the ranking, which decides the award
 * mailed at the end.
 */
const [RECORDS, START, REPORT, GET_BUY, GET_RANKMSG] = [33381, 33382, 33383, 33384, 33385] as const;

const FEATURE = 256;

const activity = announced([
  {
    id: STAR_BOSS,
    type: ActivityCMD.ZHAIXINGQITAN,
    name: '摘星奇谭',
    word: '摘星',
    sign: 'falling-star:gold',
    daysAgo: 2,
    days: 10,
  },
]);
export const { pictures } = activity;
/**
 * The spread replaces whole tables, so a table present in both would come from `starRows` alone.
 */
export const rows: Rows = { ...activity.rows, ...starRows };

const unitsOf = (tier: number) =>
  npcFighters(rowOf('zhaixingWarConfig', tier)?.npc ?? '', (id) => rowOf('npcConfig', id) as never);

/** The veteran has already fought his tier's keepers. `hp` is what they have left, by position. */
export const tower = ofRun(STAR_BOSS, (player) => {
  const tier = player.isVeteran ? 7 : 1;
  // The veteran's first foe has already fallen and the others have three quarters of their health.
  // An empty map stands for a fresh tier, as missing positions count as full health.
  const hp: Counts = player.isVeteran
    ? Object.fromEntries(unitsOf(tier).map((it, i) => [it.positionAtt!, i ? Math.ceil(it.hp! * 0.75) : 0]))
    : {};
  return { tier, hp, challenges: Number(setting('zhaixing_free_war_num')), day: startOfDay(player.now) };
});
/**
 * Counts the purchases of one day for the limit. The challenges themselves are kept in `tower` and
 * outlast the day.
 */
const bought = daily('starBossBought', () => ({ count: 0 }));

/** The player's state, with the challenges that midnight has brought. */
function stateOf(player: Player) {
  const state = tower(player);
  if (state.day < startOfDay(player.now)) {
    // Tops up instead of adding: if the free number were 5, 2 left would become 5, and 8 left
    // would stay 8. Several days away bring no more than one.
    state.challenges = Math.max(state.challenges, Number(setting('zhaixing_free_war_num')));
    state.day = startOfDay(player.now);
  }
  return state;
}

/**
 * One entry per foe, as "id:position:health". The fallback must be `??`, because a stored 0 means
 * fallen and must not turn into full health.
 */
const hpText = (player: Player): string =>
  unitsOf(stateOf(player).tier)
    .map(({ id, positionAtt, hp }) => `${id}:${positionAtt}:${stateOf(player).hp[positionAtt!] ?? hp}`)
    .join('#');
const hpMap = (player: Player) => [{ key: String(stateOf(player).tier), value: hpText(player) }];

/**
 * At level 60 the result is 6 to 9 tiers, and it is kept between 0 and the height of the tower.
 */
const starsOfOther = ofCrowd('starTiers', ({ level }, random) =>
  Math.min(TIERS, Math.max(0, Math.floor((level - 48) / 2) + random.between(0, 3))),
);
/**
 * The score is the number of tiers cleared, one less than the tier being fought.
 */
const standings = (player: Player) => ranking(player, stateOf(player).tier - 1, starsOfOther, true);
mailAward('摘星奇谭排名', atEndOf(STAR_BOSS), (player) => {
  const { rank } = standings(player).own;
  return [rowsOf('zhaixingRankConfig').find(({ minRank, maxRank }) => minRank <= rank && rank <= maxRank)?.award, rank];
});

atLogin(33380, (player) => ({
  tier: stateOf(player).tier,
  challengeNum: stateOf(player).challenges,
  buyCount: bought(player).count,
  npcHpMap: hpMap(player),
  userRank: standings(player).own.rank,
  activityId: STAR_BOSS,
}));

/**
 * Shared by the start and the report, so a report is checked again by itself. Past the last tier
 * there is no config row, and that is how a finished tower is recognised.
 */
function mayChallenge(player: Player, activityNum: number): void {
  openRun(player, activityNum);
  if (!rowOf('zhaixingWarConfig', stateOf(player).tier)) refuse('已经通关所有层');
  if (!stateOf(player).challenges) refuse('挑战次数不足');
}

answer(START, ({ activityNum }, player) => {
  mayChallenge(player, activityNum);
  const { tier, hp } = stateOf(player);
  // Fallen foes are still in the list, with `nowHp` 0. Starting doesn't spend a challenge; the
  // report does.
  return { fightHero: unitsOf(tier).map((unit) => ({ ...unit, nowHp: hp[unit.positionAtt!] ?? unit.hp! })) };
});

answer(REPORT, ({ activityNum, tierId, npcHp }, player) => {
  mayChallenge(player, activityNum);
  const state = stateOf(player);
  // A report for another tier is refused before a challenge is spent, so a late or repeated one
  // can't change the health of the next tier.
  if (tierId !== state.tier) refuse('无法挑战此层');
  state.challenges--;
  for (const [, position = 0, left = 0] of npcHp.split('#').map((it) => it.split(':').map(Number))) {
    // Health can fall but not rise: with 300 stored, a report of 500 leaves 300. A position
    // without an entry takes the reported value.
    state.hp[position] = Math.min(left, state.hp[position] ?? Infinity);
  }
  let award = '';
  // A foe that no report has mentioned has no entry, which isn't 0, so the tier stands.
  const hasFallen = unitsOf(tierId).every(({ positionAtt }) => state.hp[positionAtt!] === 0);
  if (hasFallen) {
    const row = rowOf('zhaixingWarConfig', tierId)!;
    award = grant(player, joined([row.award!, row.certainAward === '0' ? '' : row.certainAward!]));
    // The empty map gives the next tier's foes full health. Without it, the zeros of the old
    // positions would carry over.
    Object.assign(state, { tier: tierId + 1, hp: {} });
  }
  const { challenges: challengeNum } = state;
  // `tier` is 0 unless this report cleared one, and then names the new tier. The health map is
  // built after the move, so it already shows the new foes.
  return {
    npcHpMap: hpMap(player),
    tier: hasFallen ? state.tier : 0,
    award,
    challengeNum,
    userRank: standings(player).own.rank,
  };
});

answer(GET_BUY, ({ activityNum, buyNum }, player) => {
  openRun(player, activityNum);
  const today = bought(player);
  if (buyNum < 1 || today.count + buyNum > Number(setting('zhaixing_war_buy_num'))) refuse('购买次数不足');
  const cost = pay(player, times(setting('zhaixing_war_cost'), buyNum));
  today.count += buyNum;
  // Going through `stateOf` makes the daily top-up happen before the purchase is added; afterwards
  // it could swallow challenges just bought.
  stateOf(player).challenges += buyNum;
  return { cost, buyCount: today.count, challengeNum: stateOf(player).challenges };
});

answer(GET_RANKMSG, ({ pageNum }, player) => {
  const { own, page } = standings(player);
  // A player who has cleared the whole tower is shown with -1 instead of the number of tiers.
  return {
    userRankMsg: page(pageNum).map(({ score, other: _, ...row }) => ({
      ...row,
      rankData: score === TIERS ? -1 : score,
    })),
    userRank: own.rank,
    rankTier: own.score,
  };
});

/** The kinds of recorded clears: with the least power, the fastest and the latest. */
const KINDS = [2, 3, 4];
answer(RECORDS, ({ tierId }, player) => {
  // The player's own row has no `other` and is left out, as the power and the team below come from
  // the crowd.
  const able = standings(player).rows.filter(({ score, other }) => other && score >= tierId);
  if (able.length < KINDS.length) return { combatRecord: [], combatRecordMap: [] };
  // Seeding with the tier gives the same three holders on every request as long as the list of
  // candidates is the same.
  const holders = new Random(`star ${tierId}`).some(able, KINDS.length);
  return {
    combatRecord: holders.map(({ userId, name: niceName, sexId, fashion, frameId, serverId, other }, i) => ({
      userId,
      niceName,
      sexId,
      fashion,
      frameId,
      serverId,
      type: KINDS[i]!,
      fightNum: other!.power,
      bout: 5 + i,
      timestamp: player.now - i * 3_600_000,
    })),
    combatRecordMap: holders.map(({ userId }) => ({ userId, userHero: teamOf(personOf(userId)) })),
  };
});

book('starBoss', (player) => {
  if (!player.isVeteran || !isRunning(player, STAR_BOSS) || !hasLevelFor(player, FEATURE)) return {};
  const { tier, challenges } = stateOf(player);
  return { tier, challenges, bought: bought(player).count };
});
