/** The hero trial: four bosses a day, first kills and recorded clears. */

import { ActivityCMD } from '../../../../src/ui/activity/ActivityCMD.ts';
import { answer, book, dayNumber, grant, type Player, refuse, rowOf, rowsOf } from '../../../area.ts';
import { HERO_TRIAL } from '../../activity/ids.ts';
import { announced } from '../../activity/listing.ts';
import { isRunning, ofRun, openRun } from '../../activity/runs.ts';
import { stagedBetween } from '../../battle/fights.ts';
import { npcFighters } from '../../battle/foes.ts';
import { hasLevelFor } from '../../city/features.ts';
import { claim } from '../../common/deals.ts';
import { clearKind, holderOf, teamFor } from '../clears.ts';
import { DAYS } from './rows.ts';

/**
 * Answers the client's requests about the hero trial: the day's state, fights, awards for total
 * clears, and recorded clears. The list `passed` of the current run is the source for nearly
 * everything: it bars second wins, feeds the goal counts and decides which records are visible.
 * The day, counted from the start of the run, selects the four bosses that can be fought. Records
 * aren't stored but put together on request, from a holder and a staged fight.
 */
const [FIGHT, DRAW_AWARD, GET_MSG, RECORD_GETMSG, FIGHT_RECORD] = [31817, 31818, 31819, 31820, 31821] as const;

const ENEMY = -1;
/**
 * The fourth boss of each day. Its clears are treated apart from the others in `firstKill` and
 * `kindsFor`.
 */
const HARDEST = 4;

export const { rows, pictures } = announced([
  {
    id: HERO_TRIAL,
    type: ActivityCMD.HERO_TRIAL,
    name: '英雄试炼',
    word: '试炼',
    sign: 'crossed-swords:steel',
    daysAgo: 2,
    days: DAYS,
  },
]);

/** The veteran has passed two difficulties on the first day, three on the second, and today the easiest. */
export const trial = ofRun(HERO_TRIAL, ({ isVeteran }) => ({
  passed: isVeteran ? [101, 102, 201, 202, 203, 301] : ([] as number[]),
  claimed: isVeteran ? [1] : ([] as number[]),
}));

const dayOf = (player: Player): number => dayNumber(openRun(player, HERO_TRIAL).startTime, player.now);
/**
 * Bosses are matched by day number, so on a day that has no rows the list is empty and a fight is
 * refused.
 */
const today = (player: Player) => rowsOf('activityTrialConfig').filter(({ day }) => day === dayOf(player));
const passedToday = (player: Player): number[] =>
  today(player)
    .map(({ id }) => id)
    .filter((id) => trial(player).passed.includes(id));

/**
 * Counts over the whole run, not just today. The veteran's six clears give 6 for type 0 but 1 for
 * type 3, since 203 alone has that difficulty.
 */
const countFor = (player: Player, type: number): number =>
  trial(player).passed.filter((id) => !type || rowOf('activityTrialConfig', id)!.difficulty === type).length;

/**
 * The holder depends on whether the player has passed this boss, which is why that is handed to
 * `holderOf`. The number of rounds is derived from the kind of record, not from a fight.
 */
function recordOf(player: Player, id: number, type: number) {
  const {
    userId,
    name: niceName,
    sexId,
    fashion,
    frameId,
    power: fightNum,
  } = holderOf(player, id, type, isPassed(player, id));
  return { userId, niceName, sexId, fashion, frameId, fightNum, type, bout: 4 + type, timestamp: player.now, sole: '' };
}
const isPassed = (player: Player, id: number): boolean => trial(player).passed.includes(id);
/** Whether a record can only be the player's own, because nobody else passes the hardest difficulty. */
const isOwn = (id: number): boolean => rowOf('activityTrialConfig', id)?.difficulty === HARDEST;

// The hardest boss is left out of `firstKill` until the player has beaten it, and then shows the
// latest clear; the other bosses show the fastest. `trialOpenNum` gives the progress for each
// goal, keyed by the id of its award.
answer(GET_MSG, ({ activityNum: activityId }, player) => {
  openRun(player, activityId);
  return {
    activityId,
    day: dayOf(player),
    openPass: passedToday(player).join('#'),
    awardMsg: trial(player).claimed.join('#'),
    trialOpenNum: rowsOf('activityTrialAwardConfig').map(({ id, type }) => ({
      key: String(id),
      value: String(countFor(player, type!)),
    })),
    firstKill: today(player)
      .filter(({ id }) => !isOwn(id) || isPassed(player, id))
      .map(({ id }) => ({ configId: id, msg: recordOf(player, id, isOwn(id) ? clearKind.latest : clearKind.fastest) })),
  };
});

// Only a boss of the current day is accepted, and only once.
answer(FIGHT, ({ activityNum, challengeId, winUserId }, player) => {
  openRun(player, activityNum);
  const row = today(player).find(({ id }) => id === challengeId) ?? refuse('试炼已更新');
  if (isPassed(player, challengeId)) refuse('今日已通关');
  // A defeat changes nothing, so the boss can be tried again.
  if (winUserId !== player.userId) return { award: '' };
  trial(player).passed.push(challengeId);
  return { award: grant(player, row.award!) };
});

answer(DRAW_AWARD, ({ activityNum, awardId }, player) => {
  openRun(player, activityNum);
  const row = rowOf('activityTrialAwardConfig', awardId);
  const { claimed } = trial(player);
  // An unknown award counts as not reached. With six clears the veteran has reached goals 1 and 2,
  // which need 1 and 3, but not goal 3, which needs 8.
  const isReached = row !== undefined && countFor(player, row.type!) >= row.num!;
  // `claim` gets the stored list itself, and `awardMsg` is joined after that call, so an id added
  // there is already in the reply.
  return {
    award: claim(player, claimed, row as { id: number; award: string }, isReached),
    awardMsg: claimed.join('#'),
  };
});

/**
 * The kinds of record that may be asked for. For the hardest boss there are none before the
 * player's own clear and just the latest after it. Both the list and the replay use this, so a
 * listed record is also one that can be requested.
 */
const kindsFor = (player: Player, id: number): number[] =>
  isOwn(id)
    ? isPassed(player, id)
      ? [clearKind.latest]
      : []
    : [clearKind.fastest, clearKind.leastPower, clearKind.latest];

answer(RECORD_GETMSG, ({ challengeId }, player) => ({
  fightRecord: kindsFor(player, challengeId).map((type) => recordOf(player, challengeId, type)),
}));
answer(FIGHT_RECORD, ({ challengeId, type }, player) => {
  // Stops kinds that the list wouldn't show, such as the fastest clear of a hardest boss.
  if (!kindsFor(player, challengeId).includes(type)) refuse('没有这场战斗');
  const { userId, niceName, sexId, fashion } = recordOf(player, challengeId, type);
  const foes = npcFighters(
    rowOf('activityTrialConfig', challengeId)!.npc!,
    (id) => rowOf('npcTrialConfig', id) as never,
  );
  // The holder is passed as the winner. The seed comes from boss and kind, so the three records of
  // one boss have different seeds, while asking again for the same one gives the same seed.
  const record = stagedBetween(
    { userId, fighters: teamFor(player, userId) },
    { userId: ENEMY, fighters: foes },
    userId,
    challengeId + type,
  );
  // `stagedBetween` may yield no fight; then `fightMsg` is left out altogether instead of holding
  // just the names.
  return { ...(record && { fightMsg: { ...record, userId, niceName, sexId, fashion, rideMount: '' } }) };
});

/** The feature that opens the hero trial. Before that, the client doesn't know the state, so it can't be compared. */
const FEATURE = 209;
book('heroTrial', (player) =>
  player.isVeteran && isRunning(player, HERO_TRIAL) && hasLevelFor(player, FEATURE)
    ? [dayOf(player), passedToday(player), trial(player).claimed]
    : [],
);
