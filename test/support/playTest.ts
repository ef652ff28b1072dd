/** Plays a test again, for commands that play the areas' tests in their own way. */
import { setMaxListeners } from 'node:events';
import { type TestContext, vi } from 'vitest';
import { entrance } from './enterGame.ts';
import { frames } from './Game.ts';

export type Body = () => unknown;
/** The field in which Vitest keeps the functions that `onTestFinished` was given. */
type WithHooks = { onFinished?: ((context: TestContext) => unknown)[] };

/**
 * Plays a test once more. `watch` gets its game before the login, and `ended` runs before the game is left. The test
 * may fail: after a mishap, its expectations can't hold.
 */
export async function playTest(
  context: TestContext,
  body: Body,
  watch: typeof entrance.watch,
  ended = async () => {},
): Promise<void> {
  const { around } = frames;
  // Each run adds listeners to the test's signal, so their number has no limit.
  setMaxListeners(0, context.signal);
  const task = context.task as WithHooks;
  // The index of the hook that compares the books, which `enterGame` adds next. It isn't called here.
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
  try {
    await ended();
  } finally {
    const ends = task.onFinished?.splice(0).filter((_, at) => at !== comparing) ?? [];
    for (const hook of ends.reverse()) await hook(context);
    // Vitest keeps every spy, and a spy keeps the whole game that it has seen, unless it is reset.
    vi.resetAllMocks();
  }
}
