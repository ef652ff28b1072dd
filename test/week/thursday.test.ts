/*
 * Opens the windows on days 3 to 5, both included; Monday is 0.
 */
import { test } from 'vitest';
import { enterGame } from '../support/enterGame.ts';
import { spendDays, time } from './week.ts';

test('Thursday to Saturday pass without an error or an empty screen', async () => {
  await spendDays(await enterGame({ time }), 3, 5);
});
