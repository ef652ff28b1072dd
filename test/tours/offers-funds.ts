/*
 * Opens one entrance after another, pictures its tabs, and claims or buys where there is something
 * to take. Two small helpers carry the repeated pairs of steps, and both return a promise that
 * callers must await to keep the order. The starting goods are two entries joined by a hash sign.
 */
import { tour } from '../browser/tour.ts';

/** Claims what the first payments, the cards, the funds and the activities have for the veteran, and buys some more. */
export default tour({ has: '1698:5:600#1:1:2000' }, async (tourist) => {
  // Chains the taps, so x_okBtn is touched after the price button has been dealt with. It ends
  // with a plain tap and takes no award, which is why takeAward follows the purchase for 98元.
  const payVouchers = (button: string) => tourist.tap(button).then(() => tourist.tap('x_okBtn'));
  // Also serves buttons that are no tabs, such as x_addGold.
  const look = (tab: string, picture: string) => tourist.tap(tab).then(() => tourist.picture(picture));

  await look('x_addGold', 'offering');
  await tourist.gain('x_btn1');
  await look('x_privilegeBtn', 'offering-privileges');
  await tourist.closePopUp();

  await look('entrance22', 'week-card');
  await tourist.gain('x_buyBtn');
  await look('黑金直购礼包', 'week-card-pack');
  await payVouchers('98元');
  await tourist.takeAward();
  await tourist.closePopUp();

  await tourist.tap('entrance23');
  await tourist.tap('tab1001');
  await look('七日基金', 'seven-fund');
  await tourist.gain('第2天');
  await look('328基金', 'fund328');
  await look('128基金', 'fund128');
  await tourist.back();

  await tourist.tap('entrance5');
  await look('tab419', 'new-seven-fund');
  await payVouchers('激活基金');
  await tourist.picture('new-seven-fund-bought');
  await tourist.back();

  await tourist.tap('entrance1');
  await look('tab401', 'single-payments');
  await look('tab409', 'gold-tree');
  await tourist.gain('收集财运');
  await look('x_recordBtn', 'gold-tree-record');
  await tourist.closePopUp();
  await tourist.back();

  await tourist.tap('entrance3');
  await look('tab410', 'level-sprint');
});
