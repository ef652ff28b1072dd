/*
 * Buys ingots with money first, then looks through what the spending opens: privileges, cards,
 * gifts, a fund, the realm pass and the wheel. Helpers join a tap with its picture or with its
 * confirmation, and a step back separates the entrances.
 */
import { tour } from '../browser/tour.ts';

/** Buys ingots with money and the rest with vouchers, and claims what that brings on each page. */
export default tour({ has: '1698:5:100' }, async (tourist) => {
  // Ends after the confirming tap, so the caller decides what follows: the fund checks for 已激活,
  // the realm pass takes an award.
  const payVouchers = (button: string) => tourist.tap(button).then(() => tourist.tap('x_okBtn'));
  const look = (tab: string, picture: string) => tourist.tap(tab).then(() => tourist.picture(picture));

  await look('x_addIngot', 'ingots');
  await tourist.tap('128元');
  // Goes straight to the browser page, past the tourist's own taps, to confirm the payment in
  // money.
  await tourist.page.getByText('确认支付').click();
  await tourist.takeAward();
  await look('查看特权', 'vip');
  await tourist.gain('btnBuyMonth');
  await look('tab1008', 'cards');
  await look('tab1999', 'vouchers');
  await tourist.back();

  await look('entrance2', 'daily-gifts');
  await look('每周礼包', 'weekly-gifts');
  await look('tab216', 'foster-gifts');
  await tourist.back();

  await tourist.tap('entrance23');
  await tourist.tap('tab1001');
  await tourist.tap('关卡基金');
  await payVouchers('68元激活');
  await tourist.sees('已激活');
  await tourist.picture('fund');
  await tourist.back();

  await look('entrance6', 'realm-pass');
  await look('解锁战令', 'realm-offer');
  await payVouchers('30元');
  await tourist.takeAward();
  await tourist.back();

  await look('entrance1', 'consecutive');
  await look('tab213', 'spending');
  await look('tab214', 'wheel');
  await tourist.tap('x_drawBtn');
  // The wheel has to finish turning before the award can be closed.
  await tourist.hurriesUntil('恭喜获得');
  await tourist.closePopUp();
  await tourist.back();

  await tourist.goTo('adventure');
  await look('x_qmBtn', 'server-awards');
});
