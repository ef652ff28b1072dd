/*
 * Works through three tabs of one entrance, taking what is free before paying, and then turns to
 * the tower's pass and the awards for the whole server.
 */
import { tour } from '../browser/tour.ts';

/** Takes packs of materials, free and for money, and the extra award for a group of gifts. */
export default tour({ has: '1698:5:500' }, async (tourist) => {
  // Pays in two steps and expects an award from the second, so callers need no step of their own
  // to take it: payVouchers('12元') taps the price and then gains by x_okBtn.
  const payVouchers = (button: string) => tourist.tap(button).then(() => tourist.gain('x_okBtn'));

  await tourist.tap('entrance2');
  await tourist.tap('tab1027');
  await tourist.picture('materials');
  await tourist.gain('免费');
  await payVouchers('12元');
  await tourist.tap('装备材料');
  await tourist.picture('second-tab');

  await tourist.tap('tab1038');
  await tourist.gain('免费');
  await payVouchers('6元');
  await tourist.picture('special-offer');

  await tourist.tap('tab404');
  await tourist.picture('gifts');
  await tourist.gain('领取');
  await tourist.tap('神兵好礼');
  await payVouchers('30元');
  await tourist.picture('bought');
  await tourist.back();

  await tourist.tap('x_tttImg');
  await tourist.tap('x_tongTian');
  await tourist.tap('x_buyBtn');
  await tourist.picture('tower-pass');
  await tourist.gain('领取');
  await tourist.tap('解锁战令');
  await tourist.picture('tower-offer');
  await payVouchers('68元');
  await tourist.tap('x_quanMinBtn');
  await tourist.picture('server-awards');
});
