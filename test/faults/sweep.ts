/** Runs a test again and again, so that each of its requests meets each mishap. */
import { setMaxListeners } from 'node:events';
import { type TestContext, vi } from 'vitest';
import { hooks } from '../../src/core/hooks.ts';
import { SocketControl } from '../../src/core/SocketControl.ts';
import type { Mishap } from '../../standin/server/trouble.ts';
import { entrance } from '../support/enterGame.ts';
import { frames } from '../support/Game.ts';
import { runningCall, traceParts } from './Deeds.ts';
import type { Sighting } from './plan.ts';
import { type Outcome, Trial } from './Trial.ts';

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
  const task = context.task as WithHooks;
  // `enterGame` adds two hooks: it has added the one that leaves the game, and the next will compare the books.
  let comparing: number | undefined;
  entrance.watch = (...entered) => {
    comparing = task.onFinished?.length;
    watch?.(...entered);
  };
  await Promise.resolve()
    .then(body)
    .catch(() => {});
  entrance.watch = undefined;
  frames.around = around;
  const ends = task.onFinished?.splice(0).filter((_, at) => at !== comparing) ?? [];
  for (const hook of ends.reverse()) await hook(context);
  // The runner keeps every spy, and with it the whole game that it has seen.
  vi.resetAllMocks();
}

/** Plays a test untroubled. Returns the requests for whose replies the game has waited. */
export async function survey(context: TestContext, body: Body): Promise<Sighting[]> {
  const sightings = new Map<number, Sighting>();
  const awaited = new Set<number>();
  let [frame, isInFrame] = [0, false];
  await run(context, body, () => {
    const { send } = SocketControl;
    vi.spyOn(SocketControl, 'send').mockImplementation((...request) => {
      const [command] = request;
      const sender = `${runningCall()?.name}${isInFrame ? ' by itself' : ''}`;
      if (!sightings.has(command)) sightings.set(command, { command, sender, frame });
      Reflect.apply(send, SocketControl, request);
    });
    const wait = hooks.busy.add;
    vi.spyOn(hooks.busy, 'add').mockImplementation((command) => {
      awaited.add(command);
      wait(command);
    });
    frames.around = async (next) => {
      isInFrame = true;
      await next();
      isInFrame = false;
      frame++;
      traceParts();
    };
  });
  return [...sightings.values()].filter(({ command }) => awaited.has(command));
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
