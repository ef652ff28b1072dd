/*
 * Runs through the activities entrance by entrance, opening tabs with one helper, claiming or
 * buying there, and stepping back before the next entrance. Some shops are merely looked at, and
 * their purchase windows are closed again without paying.
 */
import { tour } from '../browser/tour.ts';

/** Buys packs, skins and goods of the activities' shops, and claims for heroes, offerings and tasks. */
export default tour({ has: '1698:5:600#1:1:12800' }, async (tourist) => {
  // The picture is taken once the tap has finished; callers await the returned promise, or the
  // following step would overlap with it.
  const look = (tab: string, picture: string) => tourist.tap(tab).then(() => tourist.picture(picture));

  await look('entrance26', 'lifetime-packs');
  await tourist.tap('60级');
  await tourist.gain('免费');
  await tourist.closePopUp();

  await tourist.tap('entrance2');
  // Shifts the row of tabs 440 to the left, so that tab406 can be tapped; the entrance with tab407
  // needs the same.
  await tourist.drag({ x: 640, y: -145 }, { x: 200, y: -145 });
  await look('tab406', 'wish-gifts');
  await tourist.gain('领取');
  await tourist.back();

  await tourist.tap('entrance11');
  await look('tab411', 'hero-gain');
  await tourist.gain('领取');
  await look('tab412', 'hero-gain-rounds');
  await tourist.back();

  await tourist.tap('entrance4');
  await tourist.drag({ x: 640, y: -145 }, { x: 200, y: -145 });
  await look('tab407', 'exchange-store');
  // Here the helper taps a price, not a tab, and the purchase is completed by x_okBtn.
  await look('60', 'exchange-count');
  await tourist.gain('x_okBtn');
  await tourist.back();

  await tourist.tap('entrance5');
  await look('tab1031', 'fashion-shop');
  await look('198元', 'fashion-shop-purchase');
  await tourist.closePopUp();
  await look('tab408', 'dream-bond-shop');
  await tourist.back();

  await tourist.tap('entrance9');
  await look('tab413', 'offering-count');
  await tourist.gain('领取');
  await look('x_rankBtn', 'offering-count-ranks');
  await look('排行奖励', 'offering-count-rank-awards');
  await tourist.closePopUp();
  await tourist.back();

  await tourist.tap('entrance3');
  await look('tab414', 'reach-awards');
  await tourist.gain('领取');
});
