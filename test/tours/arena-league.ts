import { HOUR } from '../../standin/area.ts';
import { tour } from '../browser/tour.ts';
import { START } from '../support/start.ts';

/** The league on a Wednesday afternoon: an award of the day before, the group, the season's awards and a replay. */
export default tour({ time: START + 7 * HOUR }, async (tourist) => {
  await tourist.goTo('contests');
  await tourist.tap('contest4');
  await tourist.tap('weekBtn2');
  await tourist.gain('领取奖励');
  await tourist.picture('league');
  await tourist.tap('btnGrouInfo');
  await tourist.sees('晋级');
  await tourist.picture('group');
  await tourist.closePopUp();
  await tourist.tap('btnReward');
  await tourist.tap('黄金');
  await tourist.picture('awards');
  await tourist.closePopUp();
  await tourist.tap('查看详情');
  await tourist.sees(/回合/);
});
