/**
 * Builds the game and plays the tours of `test/tours/` in a browser, side by side.
 *
 *     npm run tour                    all of them
 *     npm run tour -- hero bag        those with these names, and those like "hero-stars"
 *
 * Pictures land in .cache/tours/<name>/. With --no-pictures none are taken, and only the frame's tour loads any.
 */
import { mkdir, readdir, rm, writeFile } from 'node:fs/promises';
import { availableParallelism } from 'node:os';
import { parseArgs } from 'node:util';
import { launchBrowser } from '../../tools/browser.ts';
import { SCENES_FILE } from '../scenes/coverage.ts';
import { buildGame } from './build.ts';
import { Tourist } from './Tourist.ts';
import type { Tour } from './tour.ts';
import { type BrowserWindow, DESIGN_WINDOW, Visit } from './Visit.ts';

const TOURS = new URL('../tours/', import.meta.url);
const SIDE_BY_SIDE = process.env.STRICT ? availableParallelism() : 3;

const { values, positionals } = parseArgs({ allowPositionals: true, options: { 'no-pictures': { type: 'boolean' } } });

interface Run {
  name: string;
  tour: Tour;
  size: BrowserWindow;
}

async function chosenRuns(): Promise<Run[]> {
  const all = (await readdir(TOURS)).map((file) => file.replace(/\.ts$/, ''));
  const names = all.filter((name) => !positionals.length || positionals.some((it) => `${name}-`.startsWith(`${it}-`)));
  if (!names.length) throw new Error(`There is no such tour, but: ${all.join(' ')}`);
  const runsOf = async (name: string): Promise<Run[]> => {
    const tour: Tour = (await import(new URL(`${name}.ts`, TOURS).href)).default;
    if (!tour.windows) return [{ name, tour, size: DESIGN_WINDOW }];
    return Object.entries(tour.windows).map(([kind, size]) => ({ name: `${name}-${kind}`, tour, size }));
  };
  return (await Promise.all(names.map(runsOf))).flat();
}

async function follow(tour: Tour, tourist: Tourist, visit: Visit): Promise<string[]> {
  if (tour.isFromOutside) return tour.play(tourist).then(() => []);
  await tourist.signsIn();
  // As in tests without a browser, another area's unfinished work fails a tour only under `npm test`.
  const excused = process.env.STRICT ? [] : (await visit.differences()).map(({ subject }) => subject);
  await tour.play(tourist);
  return (await visit.differences()).filter(({ subject }) => !excused.includes(subject)).map(({ text }) => text);
}

/** What went wrong. */
async function play({ name, tour, size }: Run): Promise<string[]> {
  const folder = `.cache/tours/${name}/`;
  await rm(folder, { recursive: true, force: true });
  await mkdir(folder, { recursive: true });
  const problems = new Set<string>();
  const warnings = new Set<string>();
  const listeners = { onError: (text: string) => problems.add(text), onWarning: (text: string) => warnings.add(text) };
  const isBlind = values['no-pictures'] === true && !tour.windows;
  const visit = await Visit.open({
    browser,
    isBlind,
    client,
    player: tour,
    time: tour.time,
    window: size,
    ...listeners,
  });
  try {
    const tourist = new Tourist(visit, values['no-pictures'] ? undefined : folder);
    for (const text of await follow(tour, tourist, visit)) problems.add(text);
    await writeFile(folder + SCENES_FILE, (await visit.page.evaluate(() => window.probe.scenes())).join('\n'));
  } catch (error) {
    const line = /tours\/[\w-]+\.ts:\d+/.exec((error as Error).stack ?? '')?.[0] ?? '';
    problems.add(`${line} ${(error as Error).message}\nSee ${folder}lost.jpg`);
    for (const text of [...warnings].slice(-4)) problems.add(`Warned before: ${text.slice(0, 500)}`);
    await visit.picture(3000).then((picture) => writeFile(`${folder}lost.jpg`, picture), console.error);
  }
  await visit.close();
  return [...problems, ...visit.standin.faults];
}

async function playAll(waiting: Run[]): Promise<void> {
  for (let run = waiting.shift(); run; run = waiting.shift()) {
    const start = Date.now();
    const problems = await play(run);
    console.log(`${problems.length ? 'FAILED' : 'passed'} ${run.name}, ${Math.round((Date.now() - start) / 1000)} s`);
    for (const problem of problems.slice(0, 12)) console.log(`  ${problem.replaceAll('\n', '\n  ')}`);
    if (problems.length) failed++;
  }
}

const runs = await chosenRuns();
const [client, browser] = await Promise.all([buildGame(), launchBrowser()]);
let failed = 0;
const waiting = [...runs];
await Promise.all(Array.from({ length: SIDE_BY_SIDE }, () => playAll(waiting)));
await browser.close();
console.log(`${runs.length - failed} passed, ${failed} failed`);
process.exit(failed ? 1 : 0);
