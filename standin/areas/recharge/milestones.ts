/** The activities with milestones of paying or spending. */
import { ActivityCMD } from '../../../src/ui/activity/ActivityCMD.ts';
import { answer, atLogin, daily, itemType, onPay, type Player, part, type Rows } from '../../area.ts';
import { CUMULATIVE, DAY_CUMULATIVE, SPENDING } from '../activity/ids.ts';
import { ofRun, openRun } from '../activity/runs.ts';
import { claim } from '../common/deals.ts';
import { onPayment } from './orders.ts';

const SPENDING_STATE = 34407;

const EACH_DAY = 6;
const INGOT = 1;

const ladder = (steps: readonly number[]) =>
  steps.map((num, i) => ({
    id: i + 1,
    num,
    version: 1,
    award: `${i < 2 ? 31 : 32}:5:${i + 1}#2:1:${50_000 * (i + 1)}#1:5:${30 * (i + 1)}${i ? `#2:5:${20 * i}` : ''}`,
  }));
const cumulative = ladder([6, 30, 98, 198, 328, 648]);
const days = ladder([1, 2, 3, 4, 5, 6, 7]);
const inOneDay = ladder([6, 30, 68, 128]);
const spending = ladder([500, 1000, 3000, 6000, 10_000]);

export const rows: Rows = {
  activityAccumulatedConfig: cumulative,
  activityContinuousConfig: days.map(({ num, ...row }) => ({ ...row, day: num })),
  activityDayCumulativeConfig: inOneDay.map(({ num, ...row }) => ({ ...row, payNum: num })),
  activityPayGiftConfig: spending,
  gameConfig: [{ name: 'activity_continuous_num', value: String(EACH_DAY) }],
};

interface Progress {
  num: number;
  claimed: number[];
}
/** The veteran has claimed the first milestone and reached the second. */
const begun =
  (num: number) =>
  (player: Player): Progress =>
    player.isVeteran ? { num, claimed: [1] } : { num: 0, claimed: [] };

const paidInRun = ofRun(CUMULATIVE, begun(30));
const paidDays = part('continuousRecharge', begun(2));
const paidToday = daily('dayCumulative', (): Progress => ({ num: 0, claimed: [] }));
const spent = ofRun(SPENDING, begun(1200));

const stateOf = (activityId: number, { num, claimed }: Progress) => ({
  activityId,
  num,
  awardMsg: claimed.join('#'),
  version: 1,
});

onPayment((player, price) => {
  const before = paidToday(player).num;
  paidToday(player).num += price;
  paidInRun(player).num += price;
  if (before < EACH_DAY && before + price >= EACH_DAY) paidDays(player).num++;
});
/** Hears of all ingots that are spent, in any area. */
export const onIngotsSpent = (listener: (player: Player, num: number) => void): void =>
  onPay((player, { id, type, num }) => {
    if (id === INGOT && type === itemType.currency) listener(player, num);
  });
onIngotsSpent((player, num) => {
  const before = spent(player).num;
  spent(player).num += num;
  // The client doesn't count what is spent, so its red dot waits for this.
  if (spending.some((step) => before < step.num && step.num <= before + num)) {
    player.pushAfter(SPENDING_STATE, stateOf(SPENDING, spent(player)));
  }
});

const activities = [
  { activityId: CUMULATIVE, state: 34401, take: 34402, steps: cumulative, of: paidInRun },
  { activityId: ActivityCMD.CONTINUOUS, state: 34403, take: 34404, steps: days, of: paidDays },
  { activityId: DAY_CUMULATIVE, state: 34405, take: 34406, steps: inOneDay, of: paidToday },
  { activityId: SPENDING, state: SPENDING_STATE, take: 34408, steps: spending, of: spent },
] as const;

for (const { activityId, state, take, steps, of } of activities) {
  const isBuiltIn = activityId === ActivityCMD.CONTINUOUS;
  atLogin(state, (player) => stateOf(activityId, of(player)));
  answer(state, (_, player) => stateOf(activityId, of(player)));
  answer(take, ({ awardId }, player) => {
    if (!isBuiltIn) openRun(player, activityId);
    const row = steps[awardId - 1];
    return { award: claim(player, of(player).claimed, row, of(player).num >= (row?.num ?? 0)) };
  });
}
