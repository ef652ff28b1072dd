import { tour } from '../browser/tour.ts';

/** Sends lanterns down the river and picks awards for a wish that has come true. */
export default tour({ has: '64:5:12' }, async (tourist) => {
  await tourist.tap('entrance11');
  await tourist.tap('tab448');
  await tourist.picture('river');
  await tourist.gain('x_tenBtn');
  await tourist.tap('x_recordBtn');
  await tourist.picture('records');
  await tourist.closePopUp();
  await tourist.tap('x_lantern1');
  await tourist.tap('x_addBtn');
  await tourist.picture('wish-list');
  await tourist.gain('领取');
  await tourist.picture('picked');
});
