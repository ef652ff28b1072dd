import { tour } from '../browser/tour.ts';

/** What stands around the city, and the player's own card. */
export default tour({ level: 12 }, async (tourist) => {
  await tourist.tap('x_featureforetell');
  await tourist.sees('解锁条件:');
  await tourist.picture('preview');
  await tourist.closePopUp();
  await tourist.tap('x_equipFgBtn');
  await tourist.sees('x_cultivateList');
  await tourist.picture('cultivation');
  await tourist.tap('x_head');
  await tourist.sees('切换区服');
  await tourist.picture('card');
});
