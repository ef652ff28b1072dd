/**
 * Builds the game and plays the tours of `test/tours/` in a browser.
 *
 *     npm run tour                    all of them
 *     npm run tour -- hero bag        those with these names, and those like "hero-stars"
 *
 * Pictures land in .cache/tours/<name>/. With --no-pictures none are taken, and only the frame's tours load any.
 */
import { mkdir, rm, writeFile } from 'node:fs/promises';
import { availableParallelism } from 'node:os';
import { parseArgs } from 'node:util';
import { launchBrowser } from '../../tools/browser.ts';
import { SCENES_FILE } from '../scenes/coverage.ts';
import { buildGame } from './build.ts';
import { Tourist } from './Tourist.ts';
import { Visit } from './Visit.ts';
import { type Chapter, chooseVisits } from './visits.ts';

const { values, positionals } = parseArgs({ allowPositionals: true, options: { 'no-pictures': { type: 'boolean' } } });
const takesPictures = !values['no-pictures'];
/** How many tours are played at once. Pictures take much of the machine. */
const SIDE_BY_SIDE = takesPictures ? 3 : availableParallelism();

/** A page with the chapters that come to it, one after the other. */
class Venue {
  #visit: Visit | undefined;
  #problems = new Set<string>();
  #warnings: string[] = [];

  /** Plays a tour and returns what went wrong. If anything did, the next tour gets a new page. */
  async play(chapter: Chapter): Promise<string[]> {
    const folder = `.cache/tours/${chapter.name}/`;
    await rm(folder, { recursive: true, force: true });
    await mkdir(folder, { recursive: true });
    this.#problems = new Set();
    this.#warnings = [];
    try {
      for (const text of await this.#follow(chapter, folder)) this.#problems.add(text);
    } catch (error) {
      await this.#tell(error as Error, folder);
    }
    for (const fault of this.#visit?.standin.faults.splice(0) ?? []) this.#problems.add(fault);
    if (this.#problems.size) await this.leave();
    return [...this.#problems];
  }
  async leave(): Promise<void> {
    await this.#visit?.close();
    this.#visit = undefined;
  }

  /** Plays a tour and returns where the books differ in the end. */
  async #follow({ tour, size }: Chapter, folder: string): Promise<string[]> {
    const known = this.#visit;
    this.#visit ??= await Visit.open({
      browser,
      client,
      player: tour,
      time: tour.time,
      window: size,
      isHosted: tour.isFromOutside,
      isBlind: !takesPictures && !tour.windows,
      onError: (text) => this.#problems.add(text),
      onWarning: (text) => this.#warnings.push(text),
    });
    const visit = this.#visit;
    const tourist = new Tourist(visit, takesPictures ? folder : undefined);
    if (known) await tourist.takesOver(tour);
    else if (!tour.isFromOutside) await tourist.signsIn();
    await tour.play(tourist);
    await writeFile(folder + SCENES_FILE, (await visit.page.evaluate(() => window.probe.scenes())).join('\n'));
    if (tour.isFromOutside) return [];
    return (await visit.differences()).map(({ text }) => text);
  }

  async #tell(error: Error, folder: string): Promise<void> {
    const line = /tours\/[\w-]+\.ts:\d+/.exec(error.stack ?? '')?.[0] ?? '';
    this.#problems.add(`${line} ${error.message}\nSee ${folder}lost.jpg`);
    for (const text of this.#warnings.slice(-4)) this.#problems.add(`Warned before: ${text.slice(0, 500)}`);
    await this.#visit?.picture(3000).then((picture) => writeFile(`${folder}lost.jpg`, picture), console.error);
  }
}

async function playVisit(chapters: readonly Chapter[]): Promise<void> {
  const venue = new Venue();
  for (const chapter of chapters) {
    const start = Date.now();
    const problems = await venue.play(chapter);
    const seconds = Math.round((Date.now() - start) / 1000);
    console.log(`${problems.length ? 'FAILED' : 'passed'} ${chapter.name}, ${seconds} s`);
    for (const problem of problems.slice(0, 12)) console.log(`  ${problem.replaceAll('\n', '\n  ')}`);
    if (problems.length) failed++;
  }
  await venue.leave();
}

const visits = await chooseVisits(positionals);
const [client, browser] = await Promise.all([buildGame(), launchBrowser()]);
let failed = 0;
const waiting = [...visits];
async function playWaiting(): Promise<void> {
  for (let next = waiting.shift(); next; next = waiting.shift()) await playVisit(next);
}
await Promise.all(Array.from({ length: SIDE_BY_SIDE }, playWaiting));
await browser.close();
console.log(`${visits.flat().length - failed} passed, ${failed} failed`);
process.exit(failed ? 1 : 0);
