import { setTimeout as sleep } from 'node:timers/promises';
import { tour } from '../browser/tour.ts';
import { DESIGN_WINDOW } from '../browser/Visit.ts';

/**
 * Pictures that the tour doesn't look for. Cranes fly past now and then, the digits of the power change while parts of
 * it are still to come, and a picture that has just begun to show may not be loaded.
 */
const COMES_AND_GOES = /crane|fnt\/6_\d|missing/;

/** The network is gone for a moment when the city begins to show. Soon after, no picture of the city is missing. */
export default tour({ windows: { design: DESIGN_WINDOW } }, async (tourist) => {
  const { page } = tourist;
  await tourist.sees('封将台');
  await page.waitForFunction(() => window.isSettled?.());
  const pictures = (await tourist.pictures()).filter((it) => !COMES_AND_GOES.test(it));

  const network = await page.context().newCDPSession(page);
  await network.send('Network.setCacheDisabled', { cacheDisabled: true });
  await page.reload();
  await tourist.tap('登录游戏');
  await tourist.tap('进入游戏');
  await tourist.arrives();
  await page.context().setOffline(true);
  await sleep(2000);
  await tourist.picture('without-network');
  await page.context().setOffline(false);
  await tourist.seesPictures(pictures);
  await tourist.picture('city');
});
