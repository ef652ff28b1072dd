/*
 * Works through the three tabs of one talisman and then unlocks the next. The tabs are taken out
 * of order, with the third before the second.
 */
import { tour } from '../browser/tour.ts';

/** Raises a talisman on all three tracks, and composes another. */
export default tour({}, async (tourist) => {
  await tourist.goTo('talismans');
  await tourist.sees('已收集 4/6');
  await tourist.picture('gallery');
  await tourist.tap('培养');
  await tourist.picture('level');
  await tourist.tap('x_okBtn');
  await tourist.picture('levels');
  await tourist.tap('确定');
  await tourist.tap('x_tab3');
  await tourist.tap('x_talentBtn');
  await tourist.sees('附灵: 4/10');
  await tourist.picture('talent');
  await tourist.tap('x_tab2');
  await tourist.tap('x_starBtn');
  await tourist.picture('star');
  await tourist.tap('青锋剑匣 Lv.3');
  await tourist.picture('tip');
  await tourist.closePopUp();

  // Counted from 0, this is the second icon.
  await tourist.tap('x_icon', { nth: 1 });
  await tourist.picture('locked');
  await tourist.tap('解锁');
  // The star button stands for success here: it's awaited as the sign that the talisman has been
  // unlocked.
  await tourist.sees('x_starBtn');
});
