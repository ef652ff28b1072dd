import { getInstance, isRegistered } from '../../../core/registry.ts';
import { ActivityCMD } from '../../../ui/activity/ActivityCMD.ts';
import { ADVENTURE } from '../../../ui/mainViews.ts';
import { goTo, openActivity, sayClosed } from '../../city/places.ts';

/** Where the numbers lead that tables have in their columns `skip` and `skipId`. */
const ways: Readonly<Record<number, (() => void) | undefined>> = {
  1: toAdventure,
  3: () => goTo('curioShop'),
  4: () => goTo('tower'),
  5: () => goTo('trials'),
  6: () => goTo('heroes'),
  15: () => openActivity(ActivityCMD.RECHARGE),
  22: () => goTo('offering'),
  31: () => goTo('lead'),
  50: () => openActivity(ActivityCMD.LEVEL_FUND),
  126: () => goTo('machines'),
};

export const followWay = (skipId: number): void => (ways[skipId] ?? sayClosed)();

function toAdventure(): void {
  if (isRegistered('AdPanelControl')) getInstance('ViewControl').setMainView(ADVENTURE);
  else sayClosed();
}
