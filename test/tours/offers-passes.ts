import { tour } from '../browser/tour.ts';

/** Climbs the daily, the hero and the staged-trial pass, and the tower's. */
export default tour({ has: '1698:5:500' }, async (tourist) => {
  const take = async (button: string) => {
    await tourist.tap(button);
    await tourist.sees('恭喜获得');
    await tourist.closePopUp();
  };
  const payVouchers = (button: string) => tourist.tap(button).then(() => take('x_okBtn'));

  await tourist.tap('entrance6');
  await tourist.tap('tab403');
  await tourist.picture('hero-pass');
  await take('一键领取');
  await tourist.tap('战令任务');
  await tourist.picture('hero-tasks');
  await take('领取');
  await tourist.tap('购买等级');
  await tourist.picture('hero-levels');
  await take('x_okBtn');
  await tourist.tap('等级奖励');
  await tourist.tap('解锁战令');
  await tourist.picture('hero-offer');
  await payVouchers('128元');
  await tourist.picture('hero-bought');

  await tourist.tap('tab1029');
  await tourist.picture('trial-pass');
  await take('一键领取');
  await tourist.tap('解锁战令');
  await tourist.picture('trial-offer');
  await tourist.closePopUp();
  await tourist.back();

  await tourist.goTo('adventure');
  await tourist.tap('x_taskBtn');
  await tourist.tap('日常');
  await tourist.picture('tasks');
  await tourist.tap('x_warBtn');
  await tourist.picture('daily-pass');
  await tourist.tap('购买积分');
  await tourist.picture('points');
  await take('x_okBtn');
  await tourist.tap('x_explain');
  await tourist.picture('rules');
  await tourist.closePopUp();
});
