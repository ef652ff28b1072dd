import { readdirSync, readFileSync } from 'node:fs';
import { basename, join } from 'node:path';

/** The file in which each tour, and each run of the explorer, lists the scenes that it had on the screen. */
export const SCENES_FILE = 'scenes.txt';

export const allScenes = (): string[] =>
  ['start', 'game', 'game2'].flatMap((it) =>
    Object.keys(JSON.parse(readFileSync(`generated/scenes/${it}.json`, 'utf8'))),
  );

/** Those of the scenes that some view or cell uses. */
export function namedInCode(scenes: readonly string[]): string[] {
  const files = readdirSync('src', { recursive: true, encoding: 'utf8' }).filter((it) => /(?<!\.test)\.ts$/.test(it));
  const code = files.map((it) => readFileSync(join('src', it), 'utf8')).join('\n');
  return scenes.filter((it) => code.includes(`${it}'`) || code.includes(`${basename(it)}BaseItem`));
}
