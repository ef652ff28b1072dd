/*
 * Runs a pass of fourteen days with a free and a bought row of awards, which starts again when its
 * days are over. Requests reach the state through `current`, which first replaces a cycle that has
 * run out, so marks, purchase and day belong together. Claims and the sale change that same
 * object, and `shown` turns it into the answer.
 */
import { ActivityCMD } from '../../../src/ui/activity/ActivityCMD.ts';
import {
  answer,
  dayNumber,
  onTime,
  type Pictures,
  type Player,
  part,
  type Rows,
  refuse,
  rowOf,
  startOfDay,
} from '../../area.ts';
import { midnightAfter } from '../../server/clock.ts';
import { builtIn, pagePictures } from '../activity/listing.ts';
import { claimPassRow, marksAsTexts, noMarks, type PassMarks } from '../common/pass.ts';
import { OrderType, sell } from '../recharge/orders.ts';

const [STATE, CLAIM, RESET] = [200553, 200554, 200555] as const;

const DAYS = 14;
const PRICE = 98;
/** The veteran is in the middle of a cycle. */
const [VETERANS_DAY, CLAIMED] = [6, [1, 2, 3]];

builtIn([ActivityCMD.APPLIANCE_MAKES]);
export const pictures: Pictures = pagePictures('ApplianceMakes/page', 'ApplianceMakes/pageTitle.png', {
  name: '机关战令',
  word: '机关',
  sign: 'gears:gold',
});

const awards = [
  ['2:1:30000', '1:1:100#1604:5:1'],
  ['2651:5:3', '2651:5:10'],
  ['1604:5:1', '7:43:1#2:1:100000'],
  ['1:1:50', '1:1:200#2651:5:8'],
] as const;

export const rows: Rows = {
  activityWarmakesQxConfig: Array.from({ length: DAYS }, (_, i) => {
    // Four pairs of awards take turns, so days 5, 9 and 13 repeat day 1.
    const [award, superAward] = awards[i % awards.length]!;
    return { id: i + 1, day: i + 1, award, superAward };
  }),
  gameConfig: [{ name: 'warmakes_qx_topup', value: String(PRICE) }],
};

interface Cycle {
  /** The midnight at which its first day began. */
  since: number;
  marks: PassMarks;
  isBought: boolean;
}
const cycle = (since: number): Cycle => ({ since, marks: noMarks(), isBought: false });
/**
 * 1 - 6 is -5: the veteran's cycle began five days ago. The claimed days are copied, so that
 * claims don't write into the constant.
 */
const kept = part(
  'machinePass',
  ({ isVeteran, now }): Cycle =>
    isVeteran
      ? { ...cycle(midnightAfter(now, 1 - VETERANS_DAY)), marks: { common: [...CLAIMED], advanced: [] } }
      : cycle(startOfDay(now)),
);

/** The present cycle: after the last day of one, the next begins. */
function current(player: Player): Cycle {
  const state = kept(player);
  // Days count from 1. Day 14 gives 13 / 14, so 0; day 15 gives 1; day 30 gives 2, and the start
  // moves on by 28 days.
  const past = Math.floor((dayNumber(state.since, player.now) - 1) / DAYS);
  // Overwrites the stored object in place, which also drops the old marks and the purchase.
  if (past > 0) Object.assign(state, cycle(midnightAfter(state.since, past * DAYS)));
  return state;
}
function shown(player: Player) {
  const { since, marks, isBought } = current(player);
  return { ...marksAsTexts(marks), isHave: isBought, addPlan: dayNumber(since, player.now) };
}

answer(STATE, (_, player) => ({ ...shown(player), isReset: false }));
answer(CLAIM, ({ awardId }, player) => {
  const row = rowOf('activityWarmakesQxConfig', awardId) ?? refuse('奖励不存在');
  const { marks, isBought } = current(player);
  const award = claimPassRow(player, marks, row, { isReached: row.day <= shown(player).addPlan, isBought });
  return { ...shown(player), award };
});
answer(RESET, (_, player) => {
  // Only the free row counts: a player who never bought the pass can reset it as well.
  if (current(player).marks.common.length < DAYS) refuse('奖励尚未全部领取');
  // The new cycle begins today, whatever days the old one had left.
  Object.assign(kept(player), cycle(startOfDay(player.now)));
  return shown(player);
});
onTime(
  1000374,
  (day) => [day],
  (player) => {
    const { addPlan } = shown(player);
    // Reports day 1 when a cycle begins, and 0 on its other days.
    return { addPlan: addPlan === 1 ? addPlan : 0 };
  },
);

sell(OrderType.machinePass, (_, player) => ({
  topUpId: current(player).isBought ? refuse('已经购买') : PRICE,
  award: '',
  // Looks up the cycle anew when called, so the purchase belongs to the cycle that runs then.
  sold: () => {
    current(player).isBought = true;
  },
}));
