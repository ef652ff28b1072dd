import type { TableName } from '../../src/schema/types.ts';
import { sparring } from '../../standin/areas/battlestage/sparring.ts';
import { allTables, rowsOf } from '../../standin/server/tables.ts';
import { withPage } from '../../tools/browser.ts';
import type { Line } from './line.ts';
import type { Tables } from './page/inGame.ts';

/** Measures in a small window, because only the script counts, not the drawing. */
function measure(what: 'frames' | 'heap'): Promise<Line[]> {
  const args = ['--js-flags=--expose-gc', '--enable-precise-memory-info'];
  return withPage({ file: 'test/bench/page/battle.html', width: 144, height: 256, args }, async ({ page }) => {
    const names = Object.keys(allTables()) as TableName[];
    const tables = JSON.stringify(Object.fromEntries(names.map((name) => [name, rowsOf(name)])));
    await page.waitForFunction(() => 'battles' in window, undefined, { timeout: 120_000 });
    const line = await page.evaluate(
      ({ what, tables, teams }) => window.battles[what](JSON.parse(tables) as Tables, teams),
      { what, tables, teams: sparring },
    );
    return [{ ...line, ratio: line.ours / line.other }];
  });
}

/** Script time for each frame of a fight, five against five at the highest speed, compared with the city's. */
export const battle = (): Promise<Line[]> => measure('frames');
/** The heap after 200 watched fights, compared with that after 20. */
export const fights = (): Promise<Line[]> => measure('heap');
