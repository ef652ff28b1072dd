/** Plays a test up to a deed, troubles that, and looks whether the game is as it should be afterwards. */
import type { TestContext } from 'vitest';
import { SocketControl } from '../../src/core/SocketControl.ts';
import { TimeUtil } from '../../src/core/TimeUtil.ts';
import { booksOf } from '../../standin/server/books.ts';
import { differences } from '../support/books.ts';
import { frames, type Game } from '../support/Game.ts';
import { type Body, playTest } from '../support/playTest.ts';
import { listenForAwards } from './awards.ts';
import { type Look, staleness } from './freshPage.ts';
import type { Deed, Outcome, Trial } from './plan.ts';
import { closeAll, Windows, windowsOf } from './Windows.ts';

/** Times are the game's, in ms. */
const AFTERMATH = 3000;
const LATE = 1500;
/** So long after its reply, an award has been shown: wheels and dice run first. */
const LONGEST_SHOW = 12_000;
const NIGHTS = 14;
const BEFORE_MIDNIGHT = 60_000;

export async function tryOut(context: TestContext, body: Body, trial: Trial): Promise<Outcome> {
  const windows = new Windows();
  const findings =
    trial.check === 'night'
      ? await playToEnd(context, body, (game) => sleep(game, windowsOf(trial.area)))
      : await playUpTo(context, body, trial, windows);
  windows.leave();
  return { check: trial.check, ...(trial.check !== 'night' && { command: trial.deed.command }), findings };
}

async function playToEnd(context: TestContext, body: Body, check: (game: Game) => Promise<string[]>) {
  const findings: string[] = [];
  let game: Game | undefined;
  await playTest(
    context,
    body,
    (entered) => {
      game = entered;
    },
    async () => {
      if (game) findings.push(...(await check(game)));
    },
  );
  return findings;
}

async function playUpTo(
  context: TestContext,
  body: Body,
  { check, deed }: { check: 'cut' | 'late'; deed: Deed },
  windows: Windows,
) {
  const findings: string[] = [];
  await playTest(context, body, (game) => {
    const { command, after } = deed;
    if (check === 'cut') game.player.world.misbehave({ command, mishap: 'cutAfter', after });
    else game.player.world.misbehave({ command, frame: 'delay', ms: LATE, after });
    const awards: string[] = [];
    if (check === 'late') listenForAwards((award) => awards.push(award));
    const hasCome = () => game.asked(command as never).length > after;
    frames.around = async (next) => {
      await next();
      if (!hasCome()) return;
      frames.around = (frame) => frame();
      // Those before were for other deeds.
      awards.length = 0;
      const deeds = game.asked(command as never).length - after;
      findings.push(...(check === 'cut' ? await comeBack(game, windows.look) : await lookAway(game, awards, deeds)));
      throw new Error('The test is left here');
    };
  });
  return findings;
}

async function comeBack(game: Game, look: Look): Promise<string[]> {
  await game.passTime(AFTERMATH);
  await game.logInAgain();
  await game.passTime(AFTERMATH);
  const books = await differences(booksOf(game.player));
  return [...books.map(({ text }) => `books: ${text.slice(0, 300)}`), ...(await staleness(game, look))];
}

/** Each deed that was on its way is rewarded once. */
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
