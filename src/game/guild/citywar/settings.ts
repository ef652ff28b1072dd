import { numberSetting, textSetting } from '../../../core/settings.ts';
import { costItems } from '../../common/cost.ts';

const HOUR_IN_SECONDS = 3600;
const seconds = (key: string): number => (numberSetting(key) || HOUR_IN_SECONDS) * 1000;

/** Ms for which a city is at war after an attack, and for which nobody can attack it after a capture. */
export const warTime = (): number => seconds('war_time');
export const truceTime = (): number => seconds('avoid_war_time');
/** Seconds after which the cities bring nothing more until the player collects their income. */
export const longestIncome = (): number => numberSetting('city_revenue_max');

/** An attack order: what an attack takes when none is free. */
export const ORDER = '98:5:1';
export const ordersHeld = (): number => costItems(ORDER)[0]?.myNum ?? 0;

export const firstOrderCost = (): string => textSetting('orders_cost') || '1:1:100';
/** How much more each order costs than the one bought before it on the same day. */
export const orderStep = (): number => numberSetting('orders_cost_add') || 10;
