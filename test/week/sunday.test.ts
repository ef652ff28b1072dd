/*
 * Opens the windows on days 6 and 7, counted from Monday as 0.
 */
import { test } from 'vitest';
import { enterGame } from '../support/enterGame.ts';
import { spendDays, time } from './week.ts';

test('Sunday and the next Monday pass without an error or an empty screen', async () => {
  await spendDays(await enterGame({ time }), 6, 7);
});
