/*
 * Builds nine gifts in three groups, lets each be bought through an order, and gives one extra
 * award for a group once all its gifts are bought. The tables made here at load are both sent out
 * as config rows and read by the handlers, so what is shown and what is enforced agree. Purchases
 * and claims live in one state kept for the run: the order's sold callback raises the counts, and
 * the claim handler reads them.
 */
import { ActivityCMD } from '../../../src/ui/activity/ActivityCMD.ts';
import { answer, atLogin, type Counts, grant, type Rows, refuse, textEntries } from '../../area.ts';
import { DIRECT_GIFTS } from '../activity/ids.ts';
import { announced } from '../activity/listing.ts';
import { dayOfRun, ofRun, openRun } from '../activity/runs.ts';
import { OrderType, sell } from '../recharge/orders.ts';

const RECRIVE = 33551;

const listed = announced(
  [{ id: DIRECT_GIFTS, type: ActivityCMD.DIRECT_GIFT, name: '直购好礼', word: '直购', sign: 'present:gold' }],
  { daysAgo: 1, days: 7 },
);
export const { pictures } = listed;

/** The last gift of each group goes on sale later. */
const gifts = (
  [
    ['31:5:5', '1:5:100', '32:5:3'],
    ['121:5:60', '102:5:20', '121:5:300'],
    ['2701:5:30', '2702:5:20', '2703:5:100'],
  ] as const
).flatMap((things, group) =>
  things.map((thing, i) => {
    // The place in the group decides the numbers. The first gift of group 1 has id 11, topUpId 6,
    // may be bought twice and adds 60 of 1:1 and 30000 of 2:1. The third has id 13 and goes on
    // sale on day 2, in group 3 on day 4.
    const topUpId = [6, 30, 68][i]!;
    return {
      id: 10 * (group + 1) + i + 1,
      giftGroup: group + 1,
      day: i === 2 ? group + 2 : 1,
      topUpId,
      buyNum: i === 0 ? 2 : 1,
      award: `1:1:${topUpId * 10}#${thing}#2:1:${topUpId * 5000}`,
    };
  }),
);
/**
 * The condition is the ids of the group's gifts, so tab 1 has '11#12#13', which the claim handler
 * splits again.
 */
const tabs = ['英雄好礼', '神兵好礼', '坐骑好礼'].map((tabName, i) => ({
  id: i + 1,
  giftGroup: i + 1,
  tabName,
  award: `1:1:${300 * (i + 1)}#32:5:${i + 2}`,
  unlockCondition: gifts
    .filter(({ giftGroup }) => giftGroup === i + 1)
    .map(({ id }) => id)
    .join('#'),
  image: '0',
}));

export const rows: Rows = { ...listed.rows, purchaseGiftConfig: gifts, purchaseTabConfig: tabs };

/** The veteran has all gifts of the first group, and can claim their extra award. */
const state = ofRun(DIRECT_GIFTS, ({ isVeteran }) => ({
  bought: (isVeteran ? { 11: 1, 12: 1, 13: 1, 21: 1 } : {}) as Counts,
  claimed: [] as number[],
}));
const claimedGroups = (claimed: readonly number[]): string[] => claimed.map(String);

atLogin(33550, (player) => ({
  buyRecordMap: textEntries(state(player).bought),
  extraAwardRecordSet: claimedGroups(state(player).claimed),
  activityId: DIRECT_GIFTS,
}));

answer(RECRIVE, ({ activityNum, giftGroup }, player) => {
  openRun(player, activityNum);
  const { bought, claimed } = state(player);
  const tab = tabs.find((it) => it.giftGroup === giftGroup) ?? refuse('奖励不存在');
  if (claimed.includes(giftGroup)) refuse('奖励已领取');
  // One purchase of each gift is enough, though the first gift of a group may be bought twice.
  if (tab.unlockCondition.split('#').some((id) => !bought[Number(id)])) refuse('条件未达成');
  claimed.push(giftGroup);
  return { award: grant(player, tab.award), extraAwardRecordSet: claimedGroups(claimed) };
});

sell(OrderType.directGift, ({ id, activityId }, player) => {
  const day = dayOfRun(player, activityId);
  const gift = gifts.find((it) => it.id === id) ?? refuse('商品不存在');
  const { bought } = state(player);
  if (day < gift.day) refuse('尚未开售');
  if ((bought[id] ?? 0) >= gift.buyNum) refuse('购买次数不足');
  return {
    topUpId: gift.topUpId,
    award: gift.award,
    // The count rises here and not during the checks above, so asking for the order's price and
    // award uses up nothing.
    sold: () => {
      bought[id] = (bought[id] ?? 0) + 1;
    },
  };
});
