/** The way to test a feature: the real game against the real stand-in, without a browser. */
import { format } from 'node:util';
import { expect, onTestFinished, vi } from 'vitest';
import { deploy } from '../../src/core/deploy.ts';
import { getInstance } from '../../src/core/registry.ts';
import { SocketControl } from '../../src/core/SocketControl.ts';
import { getSDK } from '../../src/login/channel/getSDK.ts';
import { booksOf } from '../../standin/server/books.ts';
import { loadAreas } from '../../standin/server/load.ts';
import { Random } from '../../standin/server/random.ts';
import { type SetUp, setUp } from '../../standin/server/setUp.ts';
import { World } from '../../standin/server/world.ts';
import { differences } from './books.ts';
import { Game, phone } from './Game.ts';
import { Network } from './Network.ts';
import { closePage, openPage } from './page.ts';
import { START } from './start.ts';

export { type Game, START };

await loadAreas();

/** The frames after a login in which power (after some 30 frames) and red dots (after some seconds) are worked out. */
const AFTERMATH = { frames: 40, ms: 100 };
const FRAME = 50;

/** Lets `npm run faults` and `npm run seams` follow a test. */
export const entrance: {
  /** Called before a game's login, with the list to which its errors will be added. */
  watch: ((game: Game, errors: string[]) => void) | undefined;
  /** Called when the test says `playServer`. */
  played: (() => void) | undefined;
} = { watch: undefined, played: undefined };

/**
 * A test says this first if it tells the client what no server has told it (by calling the handler of a reply, or
 * mocking a service), or if it changes the server's state unseen by the client. Then `npm run seams` compares the game
 * with no page that is loaded anew, and `npm run faults` not with the server.
 */
export function playServer(): void {
  entrance.played?.();
}

export interface Beginning extends SetUp {
  /** What both clocks show at the login, in ms. */
  time?: number;
  /** The test changes rows of the design tables, which players share otherwise. */
  hasOwnTables?: boolean;
}

/**
 * Brings a player into the city:
 *
 *     const game = await enterGame({ level: 20, has: '1:1:500' });
 *     await game.tap('x_packBtn');
 *     await game.sees('道具');
 *
 * When the test ends, it fails if either side has reported an error, if a command had no answer, or if the client holds
 * anything else than the stand-in.
 */
export async function enterGame({ time = START, hasOwnTables = false, ...who }: Beginning = {}): Promise<Game> {
  vi.useFakeTimers({ now: time, toFake: ['Date', 'setTimeout', 'clearTimeout', 'setInterval', 'clearInterval'] });
  phone.stoodStill = 0;
  vi.spyOn(performance, 'now').mockImplementation(() => Date.now() - time - phone.stoodStill);
  // Fights begin with it: without a seed, one in thousands would end otherwise than its test expects.
  const chance = new Random('page');
  vi.spyOn(Math, 'random').mockImplementation(() => chance.next());
  const errors = catchErrors();
  const world = new World();
  const network = new Network(world);
  onTestFinished(leave);
  const game = new Game(setUp(world, who), network);
  deploy.isQuiet = world.isQuiet;
  openPage(network, { hasOwnTables });
  entrance.watch?.(game, errors);
  await logIn(game);
  const wrongAtLogin = await findWrong(game, errors);
  // Vitest runs these hooks in reverse order, so this one comes before `leave`.
  onTestFinished(async () => {
    await game.settle();
    if (SocketControl.isClose) await game.logInAgain();
    const wrong = [...wrongAtLogin, ...(await findWrong(game, errors))];
    expect(wrong.join('\n'), 'errors, and what the books differ in').toBe('');
  });
  return game;
}

/** A rule that reads a setting by a wrong name would go on with 0. */
const UNKNOWN_SETTING = /\[gameConfig\]/;

/** Collects the errors that both sides report to the console, and silences reports of requests and missing pictures. */
function catchErrors(): string[] {
  const errors: string[] = [];
  const warn = console.warn;
  vi.spyOn(console, 'error').mockImplementation((...words) => void errors.push(format(...words)));
  vi.spyOn(console, 'warn').mockImplementation((...words) => {
    if (UNKNOWN_SETTING.test(words[0])) errors.push(format(...words));
    else if (!/^Not loaded|位图文本/.test(words[0])) warn(...words);
  });
  for (const kind of ['log', 'debug'] as const) vi.spyOn(console, kind).mockImplementation(() => {});
  return errors;
}

/** The player loads the page anew, and comes back into the city. */
export async function reloadPage(game: Game): Promise<void> {
  turnPage(game);
  await logIn(game);
}

/**
 * The player loads the page anew, and answers take `lag` ms. When he stands in the city, most of the answers are still
 * to come: `allComes` waits for them.
 */
export async function comeIn(game: Game, lag: number): Promise<void> {
  turnPage(game);
  game.network.lag = lag;
  await enterCity(game);
}

/** Ms without an open request after which no more come: some leave a while after the others were answered. */
const CALM = 2500;

/** Waits until everything was answered and shown. */
export async function allComes(game: Game): Promise<void> {
  for (let calm = 0; calm < CALM; calm += FRAME) {
    await game.passFrame(FRAME);
    if (!SocketControl.isIdle) calm = 0;
  }
}

function turnPage({ network }: Game): void {
  const storage = localStorage;
  closePage();
  openPage(network, { storage });
}

async function enterCity(game: Game): Promise<void> {
  getSDK().sdkLogin();
  await game.sees('进入游戏');
  getInstance('LogInService').login();
  await game.arrives();
}

async function logIn(game: Game): Promise<void> {
  await enterCity(game);
  for (let count = 0; count < AFTERMATH.frames; count++) await game.passFrame(AFTERMATH.ms);
}

/** Takes the errors so far, and compares the books. */
async function findWrong(game: Game, errors: string[]): Promise<string[]> {
  return [...errors.splice(0), ...(await differences(booksOf(game.player))).map(({ text }) => text)];
}

function leave(): void {
  try {
    closePage();
  } finally {
    vi.useRealTimers();
    vi.restoreAllMocks();
    vi.unstubAllGlobals();
  }
}
