import { FightCMD } from '../../src/game/battle/FightCMD.ts';
import { sparring } from '../../standin/areas/battlestage/sparring.ts';
import { tour } from '../browser/tour.ts';
import { DESIGN_WINDOW } from '../browser/Visit.ts';

/** The browser takes the graphics card away, and gives it back after so many ms. */
async function loseGraphics(ms: number): Promise<void> {
  const context = document.querySelector('canvas')!.getContext('webgl2')!.getExtension('WEBGL_lose_context')!;
  context.loseContext();
  await new Promise((resolve) => setTimeout(resolve, ms));
  context.restoreContext();
  await new Promise((resolve) => setTimeout(resolve, 100));
}

/** The page goes to the background, or comes back from it. */
function setHidden(value: boolean): void {
  Object.defineProperty(document, 'hidden', { value, configurable: true });
  document.dispatchEvent(new Event('visibilitychange'));
}

/** The share of the screen that is black, as nothing in the game is. */
async function blackShare(): Promise<number> {
  const [width, height] = [180, 320];
  const copy = Object.assign(document.createElement('canvas'), { width, height }).getContext('2d')!;
  window.isWatched = true;
  for (let i = 0; i < 2; i++) await new Promise(requestAnimationFrame);
  copy.drawImage(document.querySelector('canvas')!, 0, 0, width, height);
  window.isWatched = false;
  const { data } = copy.getImageData(0, 0, width, height);
  let black = 0;
  for (let i = 0; i < data.length; i += 4) if (data[i]! + data[i + 1]! + data[i + 2]! < 8) black++;
  return black / (width * height);
}

/** The graphics card is lost in a fight and comes back, with all pictures. If it stays away, the page says so. */
export default tour({ windows: { design: DESIGN_WINDOW } }, async (tourist) => {
  const { page } = tourist;
  await page.evaluate((it) => window.probe.fight(...it), [FightCMD.ATLAS, sparring.ours, sparring.theirs] as const);
  await tourist.sees('returnBtn');
  await page.waitForFunction(() => window.isSettled?.());
  for (let times = 0; times < 3; times++) {
    const share = await page.evaluate(blackShare);
    if (share > 0.001) throw new Error(`${Math.round(share * 100)} % of the screen are black`);
    await page.evaluate(loseGraphics, 100);
  }
  await tourist.picture('fight');

  // A phone may take the card away while the page is in the background. That time doesn't count, because nobody waits.
  await page.evaluate(setHidden, true);
  const comesBack = page.evaluate(loseGraphics, 5000);
  await page.waitForTimeout(3000);
  await page.evaluate(setHidden, false);
  await page.waitForTimeout(1500);
  if (await page.locator('#parentBox').count()) throw new Error('The page tells too soon of lost graphics');
  await comesBack;

  const isBack = page.evaluate(loseGraphics, 6000);
  await page.getByText('游戏画面已中断').waitFor();
  await page.getByRole('button', { name: '再试一次' }).waitFor();
  await isBack;
  await page.locator('#parentBox').waitFor({ state: 'detached' });
});
