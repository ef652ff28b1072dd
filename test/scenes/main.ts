/**
 * Prints, by area, the scenes that neither a tour nor the explorer had on the screen. It starts no browser, but reads
 * what their last runs have left in .cache/tours/ and .cache/explore/.
 *
 *     npm run scenes -- [further folders of runs]
 */
import { existsSync, readdirSync, readFileSync } from 'node:fs';
import { basename, join } from 'node:path';
import { allScenes, namedInCode, SCENES_FILE } from './coverage.ts';

const filesBelow = (folder: string): string[] =>
  existsSync(folder) ? readdirSync(folder, { recursive: true, encoding: 'utf8' }) : [];

const lists = ['.cache/tours', '.cache/explore', ...process.argv.slice(2)].flatMap((folder) =>
  filesBelow(folder).flatMap((file) => (basename(file) === SCENES_FILE ? join(folder, file) : [])),
);
const reached = new Set(lists.flatMap((file) => readFileSync(file, 'utf8').split('\n')));
const layouts = filesBelow('layouts').map((file) => file.replace(/\.ts$/, '').split(/[\\/]/));
const areaOf = new Map(layouts.map(([area = '', ...name]) => [name.join('/'), area]));

function print(heading: string, scenes: readonly string[]): void {
  console.log(`\n${heading}: ${scenes.length}`);
  for (const area of [...new Set(scenes.map((it) => areaOf.get(it)))].sort()) {
    console.log(`  ${area}: ${scenes.filter((it) => areaOf.get(it) === area).join(' ')}`);
  }
}

const scenes = allScenes();
const missed = scenes.filter((it) => !reached.has(it));
const inCode = namedInCode(missed);
console.log(`${lists.length} runs have reached ${scenes.length - missed.length} of ${scenes.length} scenes.`);
print('Not reached, though code names them', inCode);
print(
  'Not reached, and no code names them',
  missed.filter((it) => !inCode.includes(it)),
);
