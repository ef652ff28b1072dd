/*
 * Offers the fashion shop as an activity page and repaints it after an order in money; an exchange
 * for things is repainted by the service's `exchangeCall`.
 */
import { getInstance2 } from '../../../core/registry.ts';
import { OrderType, onOrderDone } from '../../../game/common/orders.ts';
import { ActivityCMD } from '../../../ui/activity/ActivityCMD.ts';
import { offerActivityPage } from '../../../ui/offers.ts';

offerActivityPage(ActivityCMD.FASHIONSHOP, 'FashionShopService', 'FashionShop/page', 'FashionShop/pageTitle.png');
onOrderDone(OrderType.fashion, () => getInstance2('FashionShopService').refresh());
