/** The funds that pay by days: two permanent ones, and two that activities sell. */
import { OrderType } from '../../../src/game/common/orders.ts';
import { ActivityCMD as A } from '../../../src/ui/activity/ActivityCMD.ts';
import {
  answer,
  atLogin,
  DAY,
  dayNumber,
  elementsOf,
  joined,
  type Player,
  part,
  type Rows,
  refuse,
} from '../../area.ts';
import { NEW_SEVEN_FUND, SEVEN_FUND } from '../activity/ids.ts';
import { announced, builtIn } from '../activity/listing.ts';
import { ofRun, openRun } from '../activity/runs.ts';
import { claim } from '../common/deals.ts';
import { role } from '../player/role.ts';
import { sell } from '../recharge/orders.ts';

const [CLAIM_SEVEN, DRAW_AWARD, CLAIM_NEW_SEVEN] = [31811, 31823, 33546] as const;

const things = ['31:5:2', '2:1:200000', '1:5:200', '32:5:1', '2:5:100', '3:5:20'];
/**
 * Odd days give ingots, even days the next of the things. With 200 ingots, day 1 gives 200, day 2
 * the first thing, day 3 220 and day 4 the second thing. After twelve days the things start over.
 */
const daysOf = (count: number, ingots: number) =>
  Array.from({ length: count }, (_, i) => ({
    id: i + 1,
    day: i + 1,
    award: i % 2 ? things[(i >> 1) % things.length]! : `1:1:${ingots + 10 * i}`,
    isShow: 1,
    version: 1,
  }));

interface Fund {
  /** In ms; 0: not bought. */
  boughtAt: number;
  /**
   * The ids of the claimed days, from 1.
   */
  claimed: number[];
}
/**
 * Makes a new object and list each time, since purchases and claims change them in place.
 */
const unbought = (): Fund => ({ boughtAt: 0, claimed: [] });

/** Tells everybody who has bought which fund. */
function news(player: Player, fund: number): void {
  player.pushAfter(31824, { notice: `${fund}:${role(player).petName}` });
}
/**
 * Refuses a second purchase when the order is made. The fund changes only once `sold` is called,
 * which stamps the time and tells the others.
 */
function buy(player: Player, fund: Fund, topUpId: number, number: number) {
  if (fund.boughtAt) refuse('基金已激活');
  function sold(): void {
    fund.boughtAt = player.now;
    news(player, number);
  }
  return { topUpId, award: '', sold };
}

// ---- permanent funds

/** The veteran has had the second for five days. */
const permanent = part('dayFunds', ({ isVeteran, now }) => ({
  1: unbought(),
  2: isVeteran ? { boughtAt: now - 4 * DAY, claimed: [1, 2, 3] } : unbought(),
}));
/**
 * The keys are the `type` that a claim sends, and they also pick the fund in the player's state.
 */
const kinds = {
  1: { orderType: OrderType.fund128, price: 128, days: daysOf(12, 300) },
  2: { orderType: OrderType.fund328, price: 328, days: daysOf(12, 800) },
} as const;

builtIn([A.OTE_FUND, A.TTE_FUND], A.LEVEL_FUND);
for (const type of [1, 2] as const) {
  const { orderType, price } = kinds[type];
  sell(orderType, (_, player) => buy(player, permanent(player)[type], price, orderType));
}
/**
 * The day counts from the purchase, with 1 for the day itself. An unbought fund has day 0, because
 * a boughtAt of 0 is passed on as it is.
 */
function infoOf(player: Player, type: 1 | 2) {
  const { boughtAt, claimed } = permanent(player)[type];
  return { condition: boughtAt > 0, awardMsg: claimed.join('#'), day: boughtAt && dayNumber(boughtAt, player.now) };
}
atLogin(1000233, (player) => ({ fount128jj: infoOf(player, 1) }));
atLogin(1000234, (player) => ({ fount328jj: infoOf(player, 2) }));
answer(DRAW_AWARD, ({ type, awardId }, player) => {
  // Also narrows the number to the two keys, which the lookups below rely on.
  if (type !== 1 && type !== 2) refuse('基金不存在');
  const { condition, day } = infoOf(player, type);
  // The same list that the claim is given, so the answer below shows it as it stands after the
  // claim.
  const { claimed } = permanent(player)[type];
  const row = kinds[type].days[awardId - 1];
  // Day 5 after the purchase opens awards 1 to 5, so missed days can be claimed later.
  const award = claim(player, claimed, row, condition && day >= awardId);
  return { award, awardMsg: claimed.join('#') };
});

// ---- funds that activities sell

const seven = daysOf(7, 200);
/**
 * Both lists have the same things on even days and differ in their ingots: 200 to 260 here against
 * 1000 to 1060.
 */
const newSeven = daysOf(7, 1000);
const [SEVEN_PRICE, NEW_PRICE] = [68, 198];
/** The ingots of all days, and their worth in percent of the price: a yuan buys ten ingots. */
const [ingots] = elementsOf(joined(newSeven.map(({ award }) => award)));
/**
 * Days 1, 3, 5 and 7 give 1000 + 1020 + 1040 + 1060 = 4120 ingots. The price is worth 1980, so
 * this is about 208.08, and the setting shows 208.
 */
const returned = (100 * ingots!.num) / (10 * NEW_PRICE);

const listing = announced(
  [
    {
      id: SEVEN_FUND,
      type: A.SEVEN_FUND,
      name: '七日基金',
      word: '七日',
      sign: 'calendar:paper',
      inside: A.LEVEL_FUND,
    },
    { id: NEW_SEVEN_FUND, type: A.NEW_SEVEN_FUND, name: '新七日基金', word: '基金', sign: 'coins-pile:gold' },
  ],
  { daysAgo: 2 },
);
export const { pictures } = listing;
/**
 * The underscored names take columns out: the tables differ in whether they have `isShow` and
 * `version`, while daysOf makes both.
 */
export const rows: Rows = {
  ...listing.rows,
  activityFund128Config: kinds[1].days.map(({ version: _, ...row }) => row),
  activityFund328Config: kinds[2].days.map(({ version: _, isShow: __, ...row }) => row),
  activityFundSevenConfig: seven.map(({ id, day, award }) => ({ id, day, award })),
  activityFundNewSevenConfig: newSeven.map(({ isShow: _, ...row }) => row),
  gameConfig: [
    { name: 'activity_fund_128_tupup', value: String(kinds[1].price) },
    { name: 'activity_fund_328_tupup', value: String(kinds[2].price) },
    { name: 'activity_fund_seven_topup', value: String(SEVEN_PRICE) },
    { name: 'activity_fund_new_seven_topup', value: String(NEW_PRICE) },
    { name: 'activity_seven_award_show', value: String(Math.floor(returned)) },
  ],
};

/**
 * These funds are kept by activity run, unlike the permanent ones. The veteran bought the first a
 * day ago and has claimed its first award.
 */
const inRun = {
  [SEVEN_FUND]: ofRun(SEVEN_FUND, ({ isVeteran, now }) =>
    isVeteran ? { boughtAt: now - DAY, claimed: [1] } : unbought(),
  ),
  [NEW_SEVEN_FUND]: ofRun(NEW_SEVEN_FUND, unbought),
};
sell(OrderType.sevenFund, ({ activityId }, player) => {
  openRun(player, activityId);
  return buy(player, inRun[SEVEN_FUND](player), SEVEN_PRICE, OrderType.sevenFund);
});
sell(OrderType.newSevenFund, ({ activityId }, player) => {
  openRun(player, activityId);
  return buy(player, inRun[NEW_SEVEN_FUND](player), NEW_PRICE, OrderType.sevenFund);
});

atLogin(31810, (player) => {
  const { boughtAt, claimed } = inRun[SEVEN_FUND](player);
  return { weekFundAward: claimed.join('#'), condition: boughtAt > 0, activityId: SEVEN_FUND };
});
atLogin(33545, (player) => {
  const { boughtAt, claimed } = inRun[NEW_SEVEN_FUND](player);
  return { weekInvestAward: claimed.join('#'), condition: boughtAt > 0, activityId: NEW_SEVEN_FUND };
});

/**
 * Days count from the start of the run and not from the purchase, as they do for the permanent
 * funds. Whoever buys on day 3 can claim days 1 to 3 at once.
 */
function claimDay(player: Player, activityId: typeof SEVEN_FUND | typeof NEW_SEVEN_FUND, row = seven[0]): string {
  const { startTime } = openRun(player, activityId);
  const { boughtAt, claimed } = inRun[activityId](player);
  return claim(player, claimed, row, boughtAt > 0 && dayNumber(startTime, player.now) >= (row?.day ?? 0));
}
answer(CLAIM_SEVEN, ({ awardId }, player) => {
  const award = claimDay(player, SEVEN_FUND, seven[awardId - 1]);
  // Read after the claim, so the list includes the new day.
  return { award, weekFundAward: inRun[SEVEN_FUND](player).claimed.join('#') };
});
// Answers with the award alone, without the list of claimed days.
answer(CLAIM_NEW_SEVEN, ({ awardId }, player) => ({ award: claimDay(player, NEW_SEVEN_FUND, newSeven[awardId - 1]) }));
