/** The two-week double gift. */
import { dayNumber } from '../../../src/core/calendar.ts';
import { answer, atLogin, grant, type Player, type Rows, refuse, times } from '../../area.ts';
import { OrderType, sell, timesBought } from '../recharge/orders.ts';
import { WEEK_DOUBLE } from './ids.ts';
import { ofRun, openRun } from './runs.ts';

/**
 * Sells two gifts for money, each of which opens fourteen daily awards. A purchase brings its own
 * award at once through the order; the daily ones are then claimed one by one. A claim is checked
 * against the orders, the day of the run and `taken`, which remembers the chosen option of each
 * row.
 */
const [ACTIVITY_WEEK_DOUBLE_MSG, ACTIVITY_GET_WEEK_DOUBLE_AWARD] = [31870, 31871] as const;

/**
 * The claim handler finds a tier at `type - 1`, so the types must count up from 1 in the order of
 * this list.
 */
const tiers = [
  { type: 1, orderType: OrderType.weekDoubleLuxury, price: 68, factor: 1, setting: 'activity_week_double_top_up' },
  { type: 2, orderType: OrderType.weekDoubleSupreme, price: 198, factor: 3, setting: 'activity_week_double_top_up2' },
] as const;

const [PLAIN, CHOICE] = [1, 2];
const choices: Record<number, string> = {
  1: '31:5:5#3:5:10#104:5:5#61:5:20',
  8: '32:5:2#14:5:3#105:5:2#30:5:5',
};
const plain = [
  '1:1:100#2:1:100000',
  '1:5:100#2:5:40',
  '1:1:100#4:5:10',
  '31:5:1#103:5:10',
  '1:1:100#6:5:10',
  '15:5:1#12:5:2',
];

/** The page shows a week in three lines: the first day, whose award is chosen, and twice three days. */
const days = tiers.flatMap(({ type, factor }) =>
  Array.from({ length: 14 }, (_, i) => {
    const [day, week, inWeek] = [i + 1, Math.floor(i / 7), i % 7];
    const award = times(choices[day] ?? plain[inWeek - 1]!, factor);
    const line = 3 * week + 1 + Math.ceil(inWeek / 3);
    return { id: type * 100 + day, type, day, line, award, awardType: choices[day] ? CHOICE : PLAIN, version: 1 };
  }),
);

export const rows: Rows = {
  activityWeekDoubleConfig: days,
  gameConfig: tiers.map(({ setting, price }) => ({ name: setting, value: String(price) })),
  tipsConfig: [
    { id: 176, text: '活动第{0}日可领取' },
    { id: 177, text: '奖励已领取' },
    { id: 178, text: '购买豪华礼包后可领取' },
    { id: 179, text: '购买至尊礼包后可领取' },
  ],
};

for (const { orderType, price } of tiers) {
  sell(orderType, ({ activityId }, player) => {
    openRun(player, activityId);
    if (timesBought(player, orderType, activityId)) refuse('礼包已购买');
    // The price of 68 brings '1:1:680'.
    return { topUpId: price, award: `1:1:${price * 10}` };
  });
}

/** Which of a day's awards the player has taken, by the row's id. */
const taken = ofRun(WEEK_DOUBLE, (): Record<number, number> => ({}));

function stateOf(player: Player) {
  // Tests with `in`, because a taken option can be 0. Options 2 and 0 of the first two days give
  // '101:2#102:0'.
  const claims = (tier: number) =>
    days
      .filter(({ id, type }) => type === tier && id in taken(player))
      .map(({ id }) => `${id}:${taken(player)[id]}`)
      .join('#');
  return { weekDoubleGetMsgH: claims(1), weekDoubleGetMsgZ: claims(2), activityId: WEEK_DOUBLE };
}
atLogin(31870, stateOf);
answer(ACTIVITY_WEEK_DOUBLE_MSG, ({ activityNum }, player) => openRun(player, activityNum) && stateOf(player));

answer(ACTIVITY_GET_WEEK_DOUBLE_AWARD, ({ awardId, getId, activityNum }, player) => {
  const { startTime } = openRun(player, activityNum);
  const row = days.find(({ id }) => id === awardId) ?? refuse('奖励不存在');
  // A plain award is one option, so `getId` must be 0 and the whole string is granted. A choice
  // has four, 0 to 3: on day 1 of the first tier, 2 picks '104:5:5'.
  const options = row.awardType === CHOICE ? row.award.split('#') : [row.award];
  const award = options[getId] ?? refuse('奖励不存在');
  if (!timesBought(player, tiers[row.type - 1]!.orderType, activityNum)) refuse('礼包未购买');
  // Only days still to come are refused, so a missed day can be claimed later while the activity
  // is open.
  if (row.day > dayNumber(startTime, player.now)) refuse('条件未达成');
  if (awardId in taken(player)) refuse('奖励已领取');
  taken(player)[awardId] = getId;
  return { award: grant(player, award) };
});
