/** For commands that play the areas' tests in their own way. */
import { setMaxListeners } from 'node:events';
import { type TestContext, vi } from 'vitest';
import { entrance } from './enterGame.ts';
import { frames } from './Game.ts';

export type Body = () => unknown;
/** Where the runner keeps what `onTestFinished` was given. */
type WithHooks = { onFinished?: ((context: TestContext) => unknown)[] };

/**
 * Plays a test once more. `watch` gets its game before the login, `ended` runs before the test leaves it. Whether the
 * test's own expectations hold is not asked: after a mishap they can't.
 */
export async function playTest(
  context: TestContext,
  body: Body,
  watch: typeof entrance.watch,
  ended = async () => {},
): Promise<void> {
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
  try {
    await ended();
  } finally {
    const ends = task.onFinished?.splice(0).filter((_, at) => at !== comparing) ?? [];
    for (const hook of ends.reverse()) await hook(context);
    // The runner keeps every spy, and with it the whole game that it has seen.
    vi.resetAllMocks();
  }
}
