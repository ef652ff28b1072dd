/*
 * Takes one artifact through a full cycle, starting from the hero list. The same x_buildBtn leads
 * to enhancing at first and to activating after the reset, so the order of the steps decides what
 * the button offers.
 */
import { tour } from '../browser/tour.ts';

/** From a hero's screen: his exclusive artifact is enhanced, reset and activated again. */
export default tour({}, async (tourist) => {
  await tourist.goTo('heroes');
  await tourist.tap('洛水仙');
  await tourist.sees('沧海明月珠');
  await tourist.picture('hero');
  await tourist.tap('x_exclusiveBg');
  await tourist.picture('artifact');
  await tourist.tap('x_buildBtn');
  await tourist.picture('enhance');
  await tourist.tap('强化');
  await tourist.sees('解锁技能效果');
  await tourist.picture('success');
  await tourist.closePopUp();
  await tourist.tap('关闭');
  await tourist.tap('x_resetBtn');
  await tourist.picture('reset');
  await tourist.tap('x_btn');
  await tourist.picture('question');
  await tourist.gain('确定');
  await tourist.tap('x_buildBtn');
  await tourist.picture('activate');
  await tourist.tap('激活');
  // The enhancing title shows that activation has led back to an artifact that can be enhanced.
  await tourist.sees('专属神器强化');
});
