import { tour } from '../browser/tour.ts';

/** Fills the discount cart, buys in the treasure store and claims the gifts after a merge of servers. */
export default tour({ has: '1:1:3000' }, async (tourist) => {
  const take = async () => {
    await tourist.sees('恭喜获得');
    await tourist.closePopUp();
  };

  await tourist.tap('entrance3');
  await tourist.tap('tab417');
  await tourist.picture('merge-sign-in');
  await tourist.tap('领取');
  await take();
  await tourist.back();

  await tourist.tap('entrance4');
  await tourist.tap('tab415');
  await tourist.tap('加入');
  await tourist.picture('discount-cart');
  await tourist.tap('x_right');
  await tourist.tap('全部加入');
  await tourist.picture('second-page');
  await tourist.tap('结算');
  await take();
  await tourist.tap('x_recordBtn');
  await tourist.picture('purchases');
  await tourist.closePopUp();

  await tourist.tap('tab416');
  await tourist.picture('treasure-store');
  await tourist.tap('x_detailBtn');
  await tourist.picture('vault');
  await tourist.tap('领取');
  await take();
});
