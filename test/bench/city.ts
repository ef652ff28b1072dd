import { withPage } from '../../tools/browser.ts';
import type { Line } from './line.ts';

/** Work for each frame in the city at the size of a phone, against an empty stage. */
export async function city(): Promise<Line[]> {
  return withPage({ file: 'test/bench/page/city.html', width: 720, height: 1280 }, async ({ page }) => {
    await page.waitForFunction(() => 'measure' in window, undefined, { timeout: 60_000 });
    const lines = await page.evaluate(() => window.measure());
    return lines.map((line) => ({ ...line, ratio: line.ours / line.other }));
  });
}
