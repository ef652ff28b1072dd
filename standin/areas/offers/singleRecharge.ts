/** Awards for single payments of certain prices. */
import { ActivityCMD } from '../../../src/ui/activity/ActivityCMD.ts';
import { answer, atLogin, type Counts, grant, refuse, textEntries, times } from '../../area.ts';
import { SINGLE_RECHARGE } from '../activity/ids.ts';
import { announced } from '../activity/listing.ts';
import { ofRun, openRun } from '../activity/runs.ts';
import { onPayment } from '../recharge/orders.ts';

const GET_AWARD = 22006;

/**
 * The fourth row shows the pattern: payNum 128 gives 1:1:384#32:5:1#2:1:384000. The small amount
 * of the second item starts again at 1 there, and the limit rises from 3 to 5.
 */
const single = [6, 30, 68, 128, 328, 648].map((payNum, i) => ({
  id: i + 1,
  payNum,
  num: i < 3 ? 3 : 5,
  award: `1:1:${payNum * 3}#${i < 3 ? 31 : 32}:5:${(i % 3) + 1}#2:1:${payNum * 3000}`,
  version: 1,
}));

const listing = announced([
  { id: SINGLE_RECHARGE, type: ActivityCMD.DBCZ, name: '单笔好礼', word: '单笔', sign: 'pay-money:gold' },
]);
export const { pictures } = listing;
export const rows = { ...listing.rows, activitySingleConfig: single };

/** The veteran has one payment whose award he can still claim. */
const state = ofRun(SINGLE_RECHARGE, ({ isVeteran }) => ({
  payments: (isVeteran ? { 6: 3, 30: 2 } : {}) as Counts,
  claims: (isVeteran ? { 1: 3, 2: 1 } : {}) as Counts,
}));
// Payments are counted by price, but claims by the id of the award. Prices without a row are
// counted too, though no award looks them up.
onPayment((player, price) => {
  const { payments } = state(player);
  payments[price] = (payments[price] ?? 0) + 1;
});

atLogin(1000386, (player) => ({
  recordMap: textEntries(state(player).claims),
  payMsgMap: textEntries(state(player).payments),
  activityId: SINGLE_RECHARGE,
}));
answer(GET_AWARD, ({ awardId, activityNum, count }, player) => {
  openRun(player, activityNum);
  const row = single.find(({ id }) => id === awardId) ?? refuse('奖励不存在');
  const { payments, claims } = state(player);
  const number = (claims[awardId] ?? 0) + count;
  // The new total may exceed neither the row's limit nor the payments made at that price. The
  // veteran has claimed 1 of 2 payments of 30, so a count of 1 passes and a count of 2 is refused.
  // Zero or less is refused too, as it would lower the total.
  if (count < 1 || number > Math.min(row.num, payments[row.payNum] ?? 0)) refuse('领取次数不足');
  // Stores the new total, not the count of this request, and does so before the award is granted.
  claims[awardId] = number;
  return { award: grant(player, times(row.award, count)), number };
});
