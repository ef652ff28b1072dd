import { tour } from '../browser/tour.ts';

/** Dresses a hero in war souls, raises one, and changes it for another. */
export default tour({}, async (tourist) => {
  await tourist.goTo('warSouls');
  await tourist.sees('攻伐');
  await tourist.picture('souls');
  await tourist.tap('x_wearBtn');
  await tourist.sees('穿戴成功');
  await tourist.tap('x_upBtn');
  await tourist.picture('raised');
  await tourist.tap('更换');
  await tourist.sees('隐藏已穿戴');
  await tourist.picture('choice');
  await tourist.tap('卸下');
  await tourist.sees('已卸下');
});
