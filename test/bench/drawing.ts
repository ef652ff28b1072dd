import { withPage } from '../../tools/browser.ts';
import type { Line } from './line.ts';
import type { Measured } from './page/main.ts';

const collect = '--js-flags=--expose-gc';

/** What only a browser can tell: the time for a frame, and what stays in memory. */
export async function drawing(): Promise<Line[]> {
  const options = { file: 'test/bench/page/index.html', width: 72, height: 128, args: [collect] };
  return withPage(options, async ({ page }) => {
    await page.waitForFunction(() => 'measure' in window, undefined, { timeout: 60_000 });
    const lines = (await page.evaluate(() => window.measure())) as Measured[];
    return lines.map((line) => ({ ...line, ratio: line.ratio ?? line.ours / line.other }));
  });
}
