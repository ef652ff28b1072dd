import { tour } from '../browser/tour.ts';

/** Claims an award and the last task of the realm, and breaks through. */
export default tour({}, async (tourist) => {
  await tourist.tap('x_realmBrn');
  await tourist.sees('突破消耗');
  await tourist.picture('realm');
  await tourist.gain('x_red1');
  await tourist.gain('领取');
  await tourist.picture('ready');
  await tourist.tap('x_breakBtn');
  await tourist.picture('breaking');
  await tourist.sees('突破成功');
  await tourist.picture('broken-through');
  await tourist.closePopUp();
  await tourist.tap('x_attBtn');
  await tourist.sees('属性加成');
  await tourist.picture('attributes');
});
