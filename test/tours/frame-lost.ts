import { tour } from '../browser/tour.ts';

/** A script of the game fails to load. The page says so, and a tap loads it. */
export default tour({ isFromOutside: true }, async (tourist) => {
  await tourist.sees('登录游戏');
  const page = await tourist.page.context().browser()!.newPage();
  await page.route(/\/assets\//, (route) => route.abort(), { times: 1 });
  await page.clock.install();
  await page.goto(tourist.page.url());
  await page.getByText('游戏程序下载失败').waitFor();
  // The message stays until the player has read it.
  await page.clock.fastForward(60_000);
  await page.getByText('游戏程序下载失败').waitFor({ timeout: 1000 });
  await page.getByRole('button', { name: '再试一次' }).click();
  // The game has taken the place of the waiting text.
  await page.locator('#parentBox').waitFor({ state: 'detached' });
  await page.close();
});
