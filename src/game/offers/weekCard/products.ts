import { OrderType } from '../../common/orders.ts';

/** What the week-card activity sells: two cards that pay daily, and a pack. */
export const products = {
  1: {
    orderType: OrderType.weekCard,
    priceSetting: 'activity_blackweek_card_topup',
    showcase: 'WeeksCard/ticket_purple.sk',
  },
  2: {
    orderType: OrderType.highWeekCard,
    priceSetting: 'activity_blackweek_card_topup1',
    showcase: 'WeeksCard/ticket_gold.sk',
  },
  3: {
    orderType: OrderType.weekCardPack,
    priceSetting: 'activity_blackweek_card_topup2',
    showcase: 'WeeksCard/present_red.sk',
  },
} as const;
export type Product = keyof typeof products;
export const productNumbers: readonly Product[] = [1, 2, 3];
/** The cards that pay on each day of login. */
export type Card = 1 | 2;
export const cards: readonly Card[] = [1, 2];
