import { numberSetting, textSetting } from '../../../core/settings.ts';

/** The cost of one draw, which is also what a gift brings. */
export const drawItem = (): string => textSetting('activity_food_prop');
export const giftPrice = (): string => textSetting('activity_food_prize');
/** How many gifts a player may give in a day, and how many he may receive. */
export const mostGiven = (): number => numberSetting('activity_food_give');
export const mostReceived = (): number => numberSetting('activity_food_get');
