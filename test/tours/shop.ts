/*
 * Buys in several shops in one session, going back out of each before the next is opened. The
 * daily limit is read before and after the first purchase, so that purchase must be the first of
 * its kind. The merchant is set up for automatic buying before his quick purchase is started.
 */
import { tour } from '../browser/tour.ts';

/** Buys in the item, race and arena shops and from the merchant, and lets the merchant sell by himself. */
export default tour({}, async (tourist) => {
  await tourist.goTo('curioShop');
  await tourist.sees('每日限购: 5/5');
  await tourist.picture('items');
  await tourist.tap('40');
  await tourist.type('x_input', '2');
  // Two pieces at 40 make 80. The anchors keep a longer text such as 180 from matching.
  await tourist.sees(/^80$/);
  await tourist.waits(200);
  await tourist.tap('最大');
  await tourist.picture('count');
  await tourist.gain('确定');
  // The limit falls from 5/5 to 0/5, since the largest count buys all five.
  await tourist.sees('每日限购: 0/5');
  await tourist.tap('种族商店');
  await tourist.tap('x_class2');
  await tourist.tap('300');
  await tourist.gain('确定');
  await tourist.picture('races');
  await tourist.back();

  await tourist.goTo('merchant');
  await tourist.tap('25');
  await tourist.gain('确定');
  await tourist.picture('merchant');
  await tourist.tap('设置');
  await tourist.tap('铜币道具全选');
  await tourist.picture('auto-buying');
  await tourist.closePopUp();
  await tourist.tap('x_flushBtn');
  await tourist.sees('本次快速购买消耗：');
  await tourist.picture('receipt');
  await tourist.closePopUp();
  await tourist.back();

  await tourist.goTo('contests');
  await tourist.tap('guideArena');
  await tourist.tap('进入挑战');
  await tourist.tap('x_shopBtn');
  await tourist.sees('高级封将令');
  await tourist.tap('600');
  await tourist.gain('确定');
  await tourist.picture('arena');
  await tourist.back();
  await tourist.tap('x_limitShopBtn');
  await tourist.sees(/竞技场挑战50次/);
  await tourist.picture('limited');
});
