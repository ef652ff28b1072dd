/*
 * Opens the bag and taps four items in turn, looking at the details, odds, sources and choices
 * they offer, then leaves for the city.
 */
import { tour } from '../browser/tour.ts';

/** Opens a gift, sees what was in it, and looks through the tabs. */
export default tour({}, async (tourist) => {
  await tourist.tap('x_packBtn');
  await tourist.sees('材料');
  await tourist.picture('bag');
  // Items are tapped by position, so the tour depends on the order of the bag: x 95, 413 and 625
  // at y 293 lie in one row, and y 725 is further down.
  await tourist.tapAt(95, 293);
  await tourist.sees('道具详情');
  await tourist.picture('prop');
  await tourist.tap('使用');
  await tourist.tap('最小');
  await tourist.picture('use');
  await tourist.tap('确定');
  await tourist.sees('恭喜获得');
  await tourist.picture('gained');
  await tourist.closePopUp();
  await tourist.tapAt(413, 293);
  await tourist.tap('x_odds');
  await tourist.picture('odds');
  await tourist.closePopUp();
  await tourist.tap('来源');
  await tourist.picture('sources');
  await tourist.closePopUp();
  await tourist.tapAt(625, 293);
  await tourist.tap('使用');
  await tourist.picture('choice');
  await tourist.closePopUp();
  await tourist.tapAt(95, 725);
  await tourist.picture('title');
  await tourist.closePopUp();
  await tourist.tap('英雄碎片');
  await tourist.picture('shards');
  await tourist.back();
  await tourist.sees('封将台');
});
