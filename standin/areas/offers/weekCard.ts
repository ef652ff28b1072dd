/** The black-gold week cards, and the pack beside them. */
import { products } from '../../../src/game/offers/weekCard/products.ts';
import { ActivityCMD } from '../../../src/ui/activity/ActivityCMD.ts';
import { answer, atLogin, DAY, dayNumber, type Player, refuse, startOfDay } from '../../area.ts';
import { WEEK_CARD } from '../activity/ids.ts';
import { announced } from '../activity/listing.ts';
import { ofRun, openRun } from '../activity/runs.ts';
import { claim } from '../common/deals.ts';
import { sell, timesBought } from '../recharge/orders.ts';

const RECEIVE = 31835;

const CARD_DAYS = 7;
const prices = { 1: 68, 2: 128, 3: 98 };
const PACK = '1:1:980#32:5:5#3:5:30';

/**
 * The id joins card and day: card 2 on day 4 is 24. `id % 10` gives the day back, which works
 * while a card has fewer than ten days. Day 3 of card 1 awards '1:1:90#31:5:1#2:1:60000'.
 */
const dayOf = (type: 1 | 2, day: number) => ({
  id: type * 10 + day,
  type,
  day,
  award:
    type === 1 ? `1:1:${60 + 10 * day}#31:5:1#2:1:${20_000 * day}` : `1:1:${120 + 20 * day}#32:5:1#2:5:${20 * day}`,
});
const days = ([1, 2] as const).flatMap((type) => Array.from({ length: CARD_DAYS }, (_, i) => dayOf(type, i + 1)));

const listing = announced(
  [{ id: WEEK_CARD, type: ActivityCMD.WEEKSCARD, name: '黑金周卡', word: '周卡', sign: 'calendar:paper' }],
  { daysAgo: 2, days: 14 },
);
export const { pictures } = listing;
export const rows = {
  ...listing.rows,
  activityBlackweekCardConfig: [...days, { id: 31, type: 3, day: 1, award: PACK }],
  gameConfig: Object.entries(products).map(([number, { priceSetting }]) => ({
    name: priceSetting,
    value: String(prices[Number(number) as 1 | 2 | 3]),
  })),
};

interface Card {
  /** In ms; 0: not bought. */
  boughtAt: number;
  /**
   * Ids of claimed rows, such as 11 for the first day of card 1, not bare days.
   */
  claimed: number[];
}
const fresh = (): Card => ({ boughtAt: 0, claimed: [] });
/** The veteran has had the first card for three days. */
const cards = ofRun(WEEK_CARD, ({ isVeteran, now }) => ({
  1: isVeteran ? { boughtAt: startOfDay(now) - 2 * DAY + 1, claimed: [11] } : fresh(),
  2: fresh(),
}));
/**
 * An unbought card gives 0, because `&&` stops at the zero in `boughtAt`.
 */
const loginDay = (player: Player, { boughtAt }: Card): number => boughtAt && dayNumber(boughtAt, player.now);

for (const number of [1, 2, 3] as const) {
  const { orderType } = products[number];
  sell(orderType, ({ activityId }, player) => {
    openRun(player, activityId);
    if (number === 3) {
      // The pack has no `Card` state, so its single sale is checked against the orders of this
      // activity.
      if (timesBought(player, orderType, activityId)) refuse('礼包已购买');
      return { topUpId: prices[3], award: PACK };
    }
    const card = cards(player)[number];
    if (card.boughtAt) refuse('周卡已购买');
    // `boughtAt` is set in `sold`, so working out the price alone doesn't mark the card as bought.
    // The award is empty because a card pays out day by day through `RECEIVE`.
    return { topUpId: prices[number], award: '', sold: () => Object.assign(card, { boughtAt: player.now }) };
  });
}

atLogin(31834, (player) => {
  const own = cards(player);
  // Sends days instead of ids: 11 becomes '1'.
  const claimedDays = ({ claimed }: Card) => claimed.map((id) => String(id % 10));
  const bought = ([1, 2] as const).filter((card) => own[card].boughtAt);
  return {
    blackWeekCardLoginDay1: loginDay(player, own[1]),
    blackWeekCardLoginDay2: loginDay(player, own[2]),
    blackWeekCardGetSet1: claimedDays(own[1]),
    blackWeekCardGetSet2: claimedDays(own[2]),
    getAwardMsg: bought.map((card) => `${card}:${own[card].boughtAt}`).join('#'),
    activityId: WEEK_CARD,
  };
});
answer(RECEIVE, ({ activityNum, getDay, type }, player) => {
  openRun(player, activityNum);
  if (type !== 1 && type !== 2) refuse('没有这种周卡');
  const card = cards(player)[type];
  const row = days.find((it) => it.type === type && it.day === getDay);
  // Days that were missed can still be claimed: on day 3, days 1 to 3 all pass the check. An
  // unbought card stands at day 0, below its first row.
  return { award: claim(player, card.claimed, row, loginDay(player, card) >= getDay) };
});
