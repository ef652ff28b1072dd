import { rows } from '../../standin/areas/city/features.ts';
import { withPage } from '../../tools/browser.ts';
import type { Line } from './line.ts';
import type { Tables } from './page/inGame.ts';

/** Work for each frame in the city at the size of a phone, against an empty stage. */
export async function city(): Promise<Line[]> {
  return withPage({ file: 'test/bench/page/city.html', width: 720, height: 1280 }, async ({ page }) => {
    await page.waitForFunction(() => 'measureCity' in window, undefined, { timeout: 60_000 });
    const line = await page.evaluate((tables) => window.measureCity(tables), rows as Tables);
    return [{ ...line, ratio: line.ours / line.other }];
  });
}
