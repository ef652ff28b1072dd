import { tour } from '../browser/tour.ts';

/** Wishes for a hero, draws ten times until he comes, and claims an award for it; then draws on the custom recruit. */
export default tour({}, async (tourist) => {
  await tourist.tap('entrance11');
  await tourist.tap('tab447');
  await tourist.sees('必得心愿英雄');
  await tourist.picture('page');
  await tourist.tap('招募十次');
  await tourist.picture('choice');
  await tourist.tap('轩辕');
  await tourist.tap('确定');
  await tourist.sees('更换');
  await tourist.tap('招募十次');
  await tourist.waits(500);
  await tourist.picture('pearls');
  await tourist.sees('轩辕');
  await tourist.picture('hero');
  while (await tourist.isShown('点击屏幕继续')) await tourist.closePopUp();
  await tourist.picture('result');
  await tourist.tap('x_okBtn');
  await tourist.tap('x_taskBox');
  await tourist.picture('awards');
  await tourist.gain('领取');
  await tourist.closePopUp();
  await tourist.picture('afterwards');

  await tourist.tap('tab131');
  await tourist.tap('召唤十次');
  await tourist.hurriesUntil('额外获得');
  await tourist.picture('custom');
});
