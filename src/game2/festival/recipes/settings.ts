import { numberSetting, textSetting } from '../../../core/settings.ts';

/** What one draw takes, and what a gift brings. */
export const drawItem = (): string => textSetting('activity_food_prop');
export const giftPrice = (): string => textSetting('activity_food_prize');
/** Gifts that a player may give, and receive, in a day. */
export const mostGiven = (): number => numberSetting('activity_food_give');
export const mostReceived = (): number => numberSetting('activity_food_get');
