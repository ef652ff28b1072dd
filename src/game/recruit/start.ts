/*
 * Connects recruiting and summoning to the rest of the game as the module loads: server pushes,
 * finished orders, the city's places, ways to get items, an activity page and the assistant's
 * affairs. The callbacks look up their services only when they run, not during loading.
 */
import { getInstance } from '../../core/registry.ts';
import { takePush } from '../../login/loginPushes.ts';
import { ActivityCMD } from '../../ui/activity/ActivityCMD.ts';
import { offerActivityPage } from '../../ui/offers.ts';
import { addWay } from '../bag/pack/ways.ts';
import { goTo, leadTo } from '../city/places.ts';
import { OrderType, onOrderDone } from '../common/orders.ts';
import { offerAffair } from '../task/assistant/affairs.ts';
import { RECRUITAWARD_MSG } from './hero/RecruitService.ts';
import { drawAffair } from './summon/drawAffair.ts';
import { collectibles, isCollectible, summonKind } from './summon/kinds.ts';
import { RELIC_NEWS } from './summon/RecruitShengWuService.ts';

takePush(1000266, 'RecruitService');
takePush(RECRUITAWARD_MSG, 'RecruitService', 'luckNotice');
takePush(1000263, 'RecruitMountService');
takePush(RELIC_NEWS, 'RecruitShengWuService', 'luckNotice');

// The id of the finished order tells the gift handler which purchase went through.
onOrderDone(OrderType.summonGift, ({ id }) => getInstance('RecruitMountService').gifts.buyOkHandler(id));

// The first function opens the place, and the second answers whether it has something to show in
// red.
leadTo(
  'recruit',
  () => getInstance('ViewControl').addPanel('RecruitControl'),
  () => getInstance('RecruitService').allRed(),
);
leadTo(
  'summons',
  () => getInstance('ViewControl').addPanel('RecruitMountControl'),
  () => getInstance('RecruitMountService').allRed(),
);
addWay(1601, () => goTo('recruit'));
addWay(1602, () => goTo('summons'));
// Tickets lead to the tab that takes them.
for (const [skipId, tab] of [
  [1603, 4],
  [1604, 2],
] as const)
  addWay(skipId, () => getInstance('ViewControl').addPanel('RecruitControl', tab));

offerActivityPage(
  ActivityCMD.NITIANZHANHUN,
  'AntiHeavenWarSoulService',
  'AntiHeavenWarSoul/page',
  'AntiHeavenWarSoul/pageTitle.png',
);

// The filter has to come first, since the loop looks up each remaining kind in `collectibles`.
for (const kind of Object.values(summonKind).filter(isCollectible))
  offerAffair(collectibles[kind].affair, drawAffair(kind));
