/*
 * Visits four entrances of the city in turn and goes back to the city after each of the first
 * three, since the next entrance is tapped there. Pop-ups are closed on the way, so that the
 * screen beneath can take the next tap.
 */
import { tour } from '../browser/tour.ts';

/** Goes through the icons beside the city: draws, claims, pays with money and with vouchers, and sees his rank. */
export default tour({ has: '1698:5:100' }, async (tourist) => {
  // Waits for words of the pop-up before the picture, which could otherwise show the screen before
  // it opens.
  const lookInto = async (button: string, words: string, picture: string) => {
    await tourist.tap(button);
    await tourist.sees(words);
    await tourist.picture(picture);
    await tourist.closePopUp();
  };

  await tourist.picture('city');
  await tourist.tap('entrance8');
  await tourist.gain('开启10次');
  await tourist.picture('treasure');
  await lookInto('查看概率', '0.5%', 'chances');
  await lookInto('x_recordBtn', '全服记录', 'records');
  await lookInto('x_taskBtn', '进行 10 次种族招募', 'treasure-tasks');
  await tourist.tap('tab102');
  await tourist.gain('免费');
  await tourist.picture('treasure-shop');
  await tourist.back();

  await tourist.tap('entrance9');
  await tourist.sees('???');
  await tourist.picture('race');
  await tourist.tap('tab112');
  await tourist.picture('race-packs');
  await tourist.tap('6元');
  await tourist.tap('x_notBtn');
  // The payment dialog is reached through the page's text instead of the game's taps. It outlives
  // the failed payment, so the second click pays without choosing the pack again.
  await tourist.page.getByText('模拟支付失败').click();
  await tourist.page.getByText('支付失败：余额不足').waitFor();
  await tourist.page.getByText('确认支付').click();
  await tourist.takeAward();
  await tourist.back();

  await tourist.tap('entrance10');
  await tourist.gain('领取');
  await tourist.picture('login-awards');
  await tourist.tap('tab122');
  await tourist.sees('赠送 6 次友情点');
  await tourist.picture('tasks');
  await tourist.tap('tab123');
  await tourist.picture('week-offer');
  await lookInto('查看全部奖励', '第2日', 'week-preview');
  await tourist.tap('68元');
  await tourist.picture('vouchers');
  await tourist.gain('x_okBtn');
  // Claiming only opens a choice; the award comes with the confirmation after the picture.
  await tourist.tap('领取');
  await tourist.picture('week-choice');
  await tourist.gain('确定');
  await tourist.picture('week-days');
  await tourist.back();

  await tourist.tap('entrance11');
  await tourist.tap('召唤一次');
  await tourist.hurriesUntil('恭喜获得');
  await tourist.tap('x_okBtn');
  await tourist.picture('custom-recruit');
  await lookInto('x_ruleBtn', '招募列表', 'custom-rules');
});
