/*
 * Visits four entrances beside the city in turn, leaving the earlier ones before the next is
 * opened. Purchases go through the local helper, which taps an offer and then the confirm button;
 * free gifts are taken directly. The starting items given in the options are there before the
 * first step.
 */
import { tour } from '../browser/tour.ts';

/** Goes through the offers beside the city, and pays for some with vouchers. */
export default tour({ has: '1698:5:500' }, async (tourist) => {
  const pay = async (button: string) => {
    await tourist.tap(button);
    await tourist.gain('x_okBtn');
  };

  await tourist.picture('city');
  await tourist.tap('entrance14');
  await tourist.tap('x_rightBtn');
  await tourist.tap('30元');
  await tourist.picture('limited-gift');
  await pay('x_buyBtn');
  // The counter reads 1/2 after one purchase, which shows that the payment was counted against the
  // limit.
  await tourist.sees('限购: 1/2');
  await tourist.closePopUp();

  await tourist.tap('entrance5');
  await pay('30元');
  await tourist.picture('privileges');
  await tourist.tap('tab1035');
  await tourist.picture('million-ingots');
  await tourist.tap('tab1201');
  await tourist.picture('new-server');
  await tourist.back();

  await tourist.tap('entrance4');
  await tourist.gain('免费');
  await tourist.picture('limited-store');
  await tourist.tap('tab204');
  await tourist.picture('super-discount');
  await tourist.tap('tab203');
  await tourist.gain('领取');
  await tourist.picture('skin-sale');
  await tourist.tap('tab201');
  await tourist.tap('选择英雄');
  await tourist.tap('hero105');
  await tourist.picture('hero-choice');
  await tourist.tap('确定');
  await tourist.tap('锁定');
  // Locking hero105 leaves one change, and the steps below use it to choose hero102.
  await tourist.sees('还可更换 1 次');
  await tourist.picture('customisation');
  await tourist.tap('选择英雄');
  await tourist.tap('hero102');
  await tourist.tap('确定');
  await tourist.picture('other-hero');
  await tourist.closePopUp();
  await tourist.back();

  await tourist.tap('entrance7');
  await tourist.picture('power-gift');
});
