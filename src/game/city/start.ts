import { getInstance, isRegistered } from '../../core/registry.ts';
import { ActivityCMD } from '../../ui/activity/ActivityCMD.ts';
import { ADVENTURE } from '../../ui/mainViews.ts';
import { addWay } from '../bag/pack/ways.ts';
import { goTo, openActivity, sayClosed } from './places.ts';

// The skip ids of what the city and its bars lead to.
addWay(1, toAdventure);
addWay(3, () => goTo('curioShop'));
addWay(4, () => goTo('tower'));
addWay(5, () => goTo('trials'));
addWay(6, () => goTo('heroes'));
addWay(15, () => openActivity(ActivityCMD.RECHARGE));
addWay(22, () => goTo('offering'));
addWay(31, () => goTo('lead'));
addWay(50, () => openActivity(ActivityCMD.LEVEL_FUND));
addWay(126, () => goTo('machines'));

function toAdventure(): void {
  if (isRegistered('AdPanelControl')) getInstance('ViewControl').setMainView(ADVENTURE);
  else sayClosed();
}
