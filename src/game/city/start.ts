import { ActivityCMD } from '../../ui/activity/ActivityCMD.ts';
import { addWay } from '../bag/pack/ways.ts';
import { goTo, openActivity } from './places.ts';

// The places to which the city and its bars lead, by their skip ids.
addWay(1, () => goTo('adventure'));
addWay(3, () => goTo('curioShop'));
addWay(4, () => goTo('tower'));
addWay(5, () => goTo('trials'));
// Skip id 6 leads to where the player's own level rises.
addWay(6, () => goTo('adventure'));
addWay(15, () => openActivity(ActivityCMD.RECHARGE));
addWay(22, () => goTo('offering'));
addWay(50, () => openActivity(ActivityCMD.LEVEL_FUND));
addWay(201, () => goTo('forge'));
addWay(202, () => goTo('friends'));
addWay(203, () => goTo('recruit'));
addWay(204, () => goTo('contests'));
addWay(205, () => goTo('merchant'));
addWay(206, () => goTo('guild'));
