/*
 * Plays a guide once undisturbed to learn which commands the client sends, then once more for each
 * of them with its reply lost. Errors are gathered and compared at the end, so one failure doesn't
 * stop the later runs.
 */
import { expect, test } from 'vitest';
import { enterGame } from '../support/enterGame.ts';
import { playTest } from '../support/playTest.ts';
import { beLed, guides, type Mishap, newcomer } from './newcomer.ts';

test.for(guides)('guide %i, where one reply after the other gets lost', async (number, context) => {
  const failures: string[] = [];
  const commands: number[] = [];
  const play = (mishap: Mishap) =>
    playTest(
      context,
      async () => {
        try {
          const { asked } = await beLed(await enterGame(newcomer({ number })), { number, mishap });
          if (mishap === 'none') commands.push(...asked);
        } catch (error) {
          failures.push(`${JSON.stringify(mishap)}: ${error}`);
        }
      },
      undefined,
    );
  // If this run fails, no commands are known and the loop does nothing, but the failure is still
  // reported.
  await play('none');
  for (const lost of commands) await play({ lost } as Mishap);
  expect(failures).toEqual([]);
});
