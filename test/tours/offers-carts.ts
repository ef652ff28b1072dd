/*
 * Visits four activities behind three entrances and steps back between entrances, while the
 * discount cart and the treasure store share one and are switched by tab. What is claimed or
 * bought is taken before the tour moves on.
 */
import { tour } from '../browser/tour.ts';

/** Claims a gift after a merge of servers, fills the discount cart, looks at the treasure store and lights a lantern. */
export default tour({ has: '1:1:3000' }, async (tourist) => {
  await tourist.tap('entrance3');
  await tourist.tap('tab417');
  await tourist.picture('merge-sign-in');
  await tourist.gain('领取');
  await tourist.back();

  await tourist.tap('entrance4');
  await tourist.tap('tab415');
  await tourist.tap('x_btn');
  await tourist.picture('discount-cart');
  await tourist.tap('x_right');
  // Adds the goods of the second page, after x_btn was tapped on the first; 结算 then settles the
  // cart in one go.
  await tourist.tap('全部加入');
  await tourist.picture('second-page');
  await tourist.gain('结算');
  await tourist.tap('x_recordBtn');
  await tourist.picture('purchases');
  await tourist.closePopUp();

  await tourist.tap('tab416');
  await tourist.picture('treasure-store');
  await tourist.tap('x_detailBtn');
  await tourist.picture('vault');
  await tourist.gain('领取');
  await tourist.closePopUp();
  await tourist.back();

  await tourist.tap('entrance11');
  await tourist.tap('tab418');
  await tourist.tap('x_xuyuan3');
  await tourist.picture('lanterns');
  // The lanterns are pictured after x_xuyuan3; this tap opens the wish, which x_yes confirms.
  await tourist.tap('x_xuyuan1');
  await tourist.picture('wish');
  await tourist.tap('x_yes');
  await tourist.picture('wished');
});
