import { tour } from '../browser/tour.ts';

/** Buys the pass of the tower, which the tower leads to, and claims a floor. */
export default tour({ has: '1698:5:200' }, async (tourist) => {
  await tourist.goTo('tower');
  await tourist.tap('x_tongTian');
  await tourist.tap('x_buyBtn');
  await tourist.sees('解锁战令');
  await tourist.picture('tower-pass');
  await tourist.tap('解锁战令');
  await tourist.picture('tower-offer');
  await tourist.tap('68元');
  await tourist.gain('x_okBtn');
  await tourist.gain('领取');
  await tourist.picture('tower-bought');
});
