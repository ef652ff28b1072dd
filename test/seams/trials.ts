/** Plays a test up to a request, disturbs that, and checks whether the game is as it should be afterwards. */
import type { TestContext } from 'vitest';
import { SocketControl } from '../../src/core/SocketControl.ts';
import { TimeUtil } from '../../src/core/TimeUtil.ts';
import type { Requests } from '../../src/schema/types.ts';
import { booksOf } from '../../standin/server/books.ts';
import { differences } from '../support/books.ts';
import { frames, type Game } from '../support/Game.ts';
import { type Body, playTest } from '../support/playTest.ts';
import { listenForAwards } from './awards.ts';
import { type Look, staleness } from './freshPage.ts';
import type { Outcome, Trial } from './plan.ts';
import { closeAll, Windows, windowsOf } from './Windows.ts';

/** Times are the game's, in ms. */
const AFTERMATH = 3000;
const LATE = 1500;
/** Within this time after its reply, every award has been shown: wheels and dice run first. */
const LONGEST_SHOW = 12_000;
const NIGHTS = 14;
const BEFORE_MIDNIGHT = 60_000;

/** Runs a planned trial. Undefined if its request depends on chance, and the test hasn't sent it again. */
export async function tryOut(context: TestContext, body: Body, trial: Trial): Promise<Outcome | undefined> {
  const played = trial.check === 'night' ? playNights(context, body, trial.area) : playUpTo(context, body, trial);
  const findings = await played.catch((error: Error) => [`there is no way on: ${oneLine(error.message)}`]);
  const command = trial.check === 'night' ? {} : { command: trial.deed.command };
  return findings && { check: trial.check, ...command, findings };
}

const oneLine = (text: string): string => text.replaceAll('\n', ' ').slice(0, 300);

async function playNights(context: TestContext, body: Body, area: string): Promise<string[]> {
  const findings: string[] = [];
  let entered: [Game, string[]] | undefined;
  const watch = (...game: [Game, string[]]) => {
    entered = game;
  };
  await playTest(context, body, watch, async () => {
    if (!entered) return;
    const [game, errors] = entered;
    findings.push(...(await sleep(game, windowsOf(area))), ...errors.map(oneLine));
  });
  return findings;
}

async function playUpTo(
  context: TestContext,
  body: Body,
  { check, deed: { command, after }, playsServer }: Exclude<Trial, { check: 'night' }>,
): Promise<string[] | undefined> {
  const windows = new Windows();
  let checked: Promise<string[]> | undefined;
  await playTest(context, body, (game, errors) => {
    if (check === 'cut') game.player.world.misbehave({ command, mishap: 'cutAfter', after });
    else game.player.world.misbehave({ command, frame: 'delay', ms: LATE, after });
    const awards: string[] = [];
    if (check === 'late') listenForAwards((award) => awards.push(award));
    const deeds = () => game.asked(command as keyof Requests).length - after;
    frames.around = async (next) => {
      await next();
      if (deeds() <= 0) return;
      frames.around = (frame) => frame();
      // The awards shown so far were for other requests.
      awards.length = 0;
      checked =
        check === 'cut' ? comeBack(game, playsServer ? undefined : windows.look) : lookAway(game, awards, deeds());
      await checked;
      checked = checked.then((findings) => [...findings, ...errors.map(oneLine)]);
      throw new Error('The test is left here');
    };
  });
  windows.leave();
  // The check is awaited out here, because `playTest` catches all errors within the test.
  return checked;
}

/**
 * Logs in after the lost connection, and compares the books; with `look`, also the game with a fresh page, which lacks
 * what a test that plays the server has told the client.
 */
async function comeBack(game: Game, look: Look | undefined): Promise<string[]> {
  await game.passTime(AFTERMATH);
  // Troubles that the test itself has planned would disturb the comparison.
  game.player.world.troubles.clear();
  await game.logInAgain();
  await game.passTime(AFTERMATH);
  const books = await differences(booksOf(game.player));
  return [...books.map(({ text }) => `books: ${oneLine(text)}`), ...(look ? await staleness(game, look) : [])];
}

/** Leaves the window before the late reply comes: each request's award still has to be shown, and only once. */
async function lookAway(game: Game, awards: string[], deeds: number): Promise<string[]> {
  closeAll();
  await game.passTime(LATE + LONGEST_SHOW);
  if (awards.length === 0) return ['the award is never shown'];
  const timesOf = (award: string) => awards.filter((it) => it === award).length;
  return [...new Set(awards)].filter((award) => timesOf(award) > deeds).map((award) => `${award} is shown too often`);
}

async function sleep(game: Game, look: Look): Promise<string[]> {
  const findings: string[] = [];
  for (let night = 1; night <= NIGHTS; night++) {
    await game.passTime(TimeUtil.getTimeToZeroPoint() - BEFORE_MIDNIGHT);
    if (!SocketControl.isClose) game.player.world.misbehave('drop now');
    await game.passTime(2 * BEFORE_MIDNIGHT);
    await game.logInAgain();
    await game.passTime(AFTERMATH);
    findings.push(...(await staleness(game, look)).map((line) => `night ${night}: ${line}`));
  }
  return findings;
}
