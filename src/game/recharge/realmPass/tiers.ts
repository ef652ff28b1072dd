/*
 * Describes the three realm pass tiers in one table, from which the services, pages and startup
 * wiring take names, activities, order types and config keys.
 */
import { ActivityCMD } from '../../../ui/activity/ActivityCMD.ts';
import { OrderType } from '../../common/orders.ts';

/** The tiers of the realm pass, by the `type` of their rows. */
export const realmTiers = {
  1: {
    service: 'JingJieOrderService',
    page: 'JingJieOrderUi',
    activity: ActivityCMD.JINGJIEORDER,
    orderType: OrderType.realmPass,
    priceSetting: 'warmakes_realm_topup',
    awardSetting: 'warmakes_realm_award',
  },
  2: {
    service: 'JingJieOrderHighService',
    page: 'JingJieOrderHighUi',
    activity: ActivityCMD.HIGHTJINGJIEORDER,
    orderType: OrderType.highRealmPass,
    priceSetting: 'warmakes_realm2_topup',
    // Ours: the setting.
    awardSetting: 'warmakes_realm2_award',
  },
  3: {
    service: 'JingJieOrderSuperService',
    page: 'JingJieOrderSuperUi',
    activity: ActivityCMD.SUPERJINGJIEORDER,
    orderType: OrderType.supremeRealmPass,
    priceSetting: 'warmakes_realm3_topup',
    // Ours: the setting.
    awardSetting: 'warmakes_realm3_award',
  },
} as const;

/**
 * Derived from the table's keys, so a new tier widens the type by itself.
 */
export type RealmTier = keyof typeof realmTiers;
/**
 * Written out by hand because object keys are strings at run time. A new tier must be added here
 * too, or the loops over the tiers pass it by.
 */
export const realmTierTypes: readonly RealmTier[] = [1, 2, 3];
