/**
 * Explores the built game by real taps and says what went wrong: errors, texts such as "undefined", dead ends, books
 * that differ, and how many scenes it has reached. A picture of each lands in the folder; `npm run scenes` lists the
 * others.
 *
 *     npm run explore -- [--seconds 120] [--seed 1] [--out DIR] [--new] [--cuts] [--from PLACE] [--size 720x1280]
 *                        [--no-pictures]
 *
 * --new plays the guided beginner; --cuts drops the connection at random moments; --from stays in a place of the city,
 * such as "heroes". A seed fixes the choices, not the timing: two runs can drift apart. The time that pictures take is
 * added to the run; --no-pictures takes those of findings only. AT="wed 21:31" in the environment sets the clocks at
 * the start. A run that is interrupted reports what it has so far.
 */
import { mkdirSync } from 'node:fs';
import { setTimeout as sleep } from 'node:timers/promises';
import { parseArgs } from 'node:util';
import type { Place } from '../../src/game/city/places.ts';
import { nextTime } from '../../standin/server/clock.ts';
import { Random } from '../../standin/server/random.ts';
import { launchBrowser } from '../../tools/browser.ts';
import { buildGame } from '../browser/build.ts';
import { Visit } from '../browser/Visit.ts';
import { START } from '../support/start.ts';
import { type Expedition, Explorer } from './Explorer.ts';
import { Journal } from './Journal.ts';
import { Pathfinder } from './Pathfinder.ts';
import { PATIENCE } from './Standstill.ts';

const { values: options } = parseArgs({
  options: {
    seconds: { type: 'string', default: '120' },
    seed: { type: 'string', default: '1' },
    out: { type: 'string' },
    size: { type: 'string', default: '720x1280' },
    new: { type: 'boolean', default: false },
    cuts: { type: 'boolean', default: false },
    from: { type: 'string' },
    'no-pictures': { type: 'boolean', default: false },
  },
});
const [width = 720, height = 1280] = options.size.split('x').map(Number);
const [client, browser] = await Promise.all([buildGame(), launchBrowser()]);
const time = process.env.AT ? nextTime(process.env.AT, START) : START;

const journal = new Journal();
const random = new Random(options.seed);
const run: Expedition = {
  journal,
  random,
  pathfinder: new Pathfinder(random),
  out: options.out ?? `.cache/explore/${options.from ?? 'all'}`,
  deadline: Date.now() + 1000 * Number(options.seconds),
  cuts: options.cuts,
  isBeginner: options.new,
  picturesScenes: !options['no-pictures'],
  from: options.from as Place | undefined,
};

async function visitOnce(): Promise<void> {
  const player = { as: options.new ? 'beginner' : 'veteran', guided: options.new, greeted: true } as const;
  const onError = (text: string) => journal.note('error', text);
  const onWarning = (text: string) => journal.note('warning', text);
  const visit = await Visit.open({ browser, client, player, time, window: { width, height }, onError, onWarning });
  try {
    await new Explorer(visit, run).explore();
  } finally {
    await visit.close();
  }
}

function end(): never {
  const secondsLeft = Math.max(0, Math.round((run.deadline - Date.now()) / 1000));
  journal.report(run.out, `seed ${options.seed}, ${Number(options.seconds) - secondsLeft} s`);
  process.exit(journal.hasFailed ? 1 : 0);
}

mkdirSync(run.out, { recursive: true });
// The stand-in runs in this process.
console.error = (...words) => journal.note('error', `stand-in: ${words.join(' ')}`);
console.warn = (...words) => journal.note('warning', `stand-in: ${words.join(' ')}`);
process.once('SIGINT', end).once('SIGTERM', end);
setInterval(() => {
  if (Date.now() < run.deadline + 2 * PATIENCE) return;
  journal.note('stuck', 'the browser no longer answers');
  end();
}, 1000);
while (Date.now() < run.deadline) await visitOnce().catch((error) => journal.note('error', `explorer: ${error.stack}`));
await Promise.race([browser.close(), sleep(5000)]);
end();
