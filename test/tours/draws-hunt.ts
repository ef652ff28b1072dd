/*
 * Hunts once on the first board and ten times on the second, with the goods given in has.
 */
import { tour } from '../browser/tour.ts';

/** Hunts for treasure on both boards, changes one, claims for points, and buys in the shop. */
export default tour({ has: '4251:5:40#4252:5:20#4253:5:3#20:1:1000' }, async (tourist) => {
  // Leaves the board clear for the next step, and names the picture after the button, as in "found
  // 寻宝1次".
  const hunt = async (button: string) => {
    await tourist.tap(button);
    await tourist.sees('恭喜获得');
    await tourist.picture(`found ${button}`);
    await tourist.closePopUp();
  };
  await tourist.tap('entrance8');
  await tourist.tap('tab1019');
  await tourist.picture('hunt');
  await tourist.gain('x_selImg');
  await hunt('寻宝1次');
  await tourist.tap('x_refreshBtn');
  await tourist.sees('后免费');
  await tourist.tap('x_luckBtn');
  await tourist.sees('必得大奖');
  await tourist.closePopUp();
  await tourist.tap('tab1020');
  await hunt('寻宝10次');
  await tourist.picture('high-hunt');
  await tourist.tap('x_shopBtn');
  await tourist.picture('hunt-shop');
});
