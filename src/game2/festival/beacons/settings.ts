import { numberSetting, textSetting } from '../../../core/settings.ts';

/** One piece of the material that the cities yield. */
export const material = (): string => `${textSetting('activity_city_award_type')}:1`;

export const points = {
  most: (): number => numberSetting('activity_city_num') || 12,
  /** How many points are refilled at noon and at midnight. */
  refill: (): number => numberSetting('activity_city_re') || 3,
  forAttack: (): number => numberSetting('activity_city_cost'),
  forExploration: (): number => numberSetting('activity_city_cost_time'),
};
/** How many days at the end of the event nobody can attack or explore. */
export const closingDays = (): number => numberSetting('activity_city_day');
/** Ours: hours after which the cities' income stops until it is collected. */
export const mostHours = (): number => numberSetting('activity_city_time') || 12;

/** Ids of texts in `tipsConfig`. */
export const tip = { closed: 269, tooFewPoints: 270, taken: 271, undefended: 272 } as const;
