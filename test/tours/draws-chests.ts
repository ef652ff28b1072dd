import { tour } from '../browser/tour.ts';

/** Unlocks a chest and opens it early. Nothing in the city leads to the chests. */
export default tour({ has: '1:1:500' }, async (tourist) => {
  await tourist.opens('TreasureService');
  await tourist.sees('玄铁宝箱');
  await tourist.picture('chests');
  await tourist.tap('x_box2');
  await tourist.tap('x_unlockBtn');
  await tourist.sees('免费解锁');
  await tourist.picture('unlocking');
  await tourist.tap('x_unlockBtn');
  await tourist.picture('opening');
  await tourist.takeAward();
  await tourist.tap('x_box3');
  await tourist.tap('x_unlockBtn');
  await tourist.sees('提前解锁');
  await tourist.picture('early-opening');
});
