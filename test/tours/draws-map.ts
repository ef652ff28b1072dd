/*
 * Follows one chain of items through the bag. What is composed from the material tab is looked for
 * under the items tab and used there, so the two halves can't change places. The run ends only
 * when an award is announced.
 */
import { tour } from '../browser/tour.ts';

/** Makes treasure maps of their parts and follows them. */
export default tour({ has: '25:5:40#26:5:3#27:5:99#28:5:0' }, async (tourist) => {
  await tourist.goTo('bag');
  await tourist.tap('材料');
  await tourist.tapProp('寻宝罗盘');
  await tourist.picture('part');
  await tourist.tap('前往');
  await tourist.tap('x_addBtn');
  await tourist.picture('composing');
  await tourist.gain('x_queDingBtn');
  await tourist.closePopUp();
  await tourist.tap('道具');
  await tourist.tapProp('藏宝图');
  await tourist.picture('map');
  await tourist.tap('使用');
  await tourist.picture('running');
  await tourist.takeAward();
  await tourist.picture('found');
  await tourist.tap('x_btn1');
  await tourist.sees('恭喜获得');
});
