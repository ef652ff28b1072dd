/** Runs a test again and again, so that each of its requests meets each mishap. */
import { setMaxListeners } from 'node:events';
import { type TestContext, vi } from 'vitest';
import { hooks } from '../../src/core/hooks.ts';
import type { Mishap } from '../../standin/server/trouble.ts';
import { enterGame, entrance } from '../support/enterGame.ts';
import { frames } from '../support/Game.ts';
import { type Outcome, Trial } from './Trial.ts';

declare module 'vitest' {
  interface TaskMeta {
    outcomes?: Outcome[];
  }
}

type Body = () => unknown;
/** Where the runner keeps what `onTestFinished` was given. */
type WithHooks = { onFinished?: ((context: TestContext) => unknown)[] };

/** A cut closes the windows, so the cuts begin with a fresh game. */
const ROUNDS: readonly Mishap[][] = [
  ['refusal', 'silence', 'lateReply'],
  ['cutBefore', 'cutAfter'],
];

/** Whether the test's own expectations hold is not asked: after a mishap they can't. */
async function run(context: TestContext, body: Body, watch: typeof entrance.watch): Promise<void> {
  const { around } = frames;
  // Each run of a test listens for its end.
  setMaxListeners(0, context.signal);
  entrance.watch = watch;
  await Promise.resolve()
    .then(body)
    .catch(() => {});
  entrance.watch = undefined;
  frames.around = around;
  // The first hook is the one by which `enterGame` leaves the game; the next compares the books.
  const [leave, , ...others] = (context.task as WithHooks).onFinished?.splice(0) ?? [];
  for (const hook of [...others.reverse(), leave]) await hook?.(context);
}

/** The commands for whose replies the game waits in this test. */
export async function commandsOf(context: TestContext, body: Body): Promise<number[]> {
  const commands = new Set<number>();
  await run(context, body, () => {
    const wait = hooks.busy.add;
    vi.spyOn(hooks.busy, 'add').mockImplementation((command) => {
      commands.add(command);
      wait(command);
    });
  });
  return [...commands];
}

let ofLogin: number[] | undefined;

async function idleInCity(): Promise<void> {
  const game = await enterGame();
  await game.passTime(10_000);
  await game.logInAgain();
  await game.passTime(10_000);
}

/** What every login sends, at once or soon after. */
export async function commandsOfLogin(context: TestContext): Promise<number[]> {
  ofLogin ??= await commandsOf(context, idleInCity);
  return ofLogin;
}

export async function sweep(context: TestContext, body: Body, command: number, rounds = ROUNDS): Promise<Outcome[]> {
  const outcomes: Outcome[] = [];
  for (const round of rounds) {
    for (let left = round; left.length > 0; ) {
      let tried: Outcome[] = [];
      await run(context, body, (game, errors) => {
        tried = new Trial(game, errors, command, left).outcomes;
      });
      outcomes.push(...tried);
      // A request that depends on chance may not come about again.
      left = left.slice(tried.length || left.length);
    }
  }
  return outcomes;
}
