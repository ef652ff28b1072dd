import { readdirSync, readFileSync } from 'node:fs';
import { basename, join } from 'node:path';

/** In its folder, a tour or a run of the explorer lists the scenes that it had on the screen. */
export const SCENES_FILE = 'scenes.txt';

export const allScenes = (): string[] =>
  ['start', 'game', 'game2'].flatMap((it) =>
    Object.keys(JSON.parse(readFileSync(`generated/scenes/${it}.json`, 'utf8'))),
  );

/** Those that a view or a cell is made of. The others wait for their features. */
export function namedInCode(scenes: readonly string[]): string[] {
  const files = readdirSync('src', { recursive: true, encoding: 'utf8' }).filter((it) => /(?<!\.test)\.ts$/.test(it));
  const code = files.map((it) => readFileSync(join('src', it), 'utf8')).join('\n');
  return scenes.filter((it) => code.includes(`${it}'`) || code.includes(`${basename(it)}BaseItem`));
}
