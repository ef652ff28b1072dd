/** A window that is open at midnight shows the new day just as it would after a new login. */
import { expect, test } from 'vitest';
import { getInstance } from '../src/core/registry.ts';
import { TimeUtil } from '../src/core/TimeUtil.ts';
import type { Requests } from '../src/schema/types.ts';
import { answers } from '../standin/server/areas.ts';
import { booksOf } from '../standin/server/books.ts';
import { differences } from './support/books.ts';
import { enterGame, START } from './support/enterGame.ts';
import { changesBetween, lookAt, openEveryWindow, PARTS, takeWhatIsOffered } from './support/everyWindow.ts';

/** Its end is that of the week too. */
const SUNDAY = START + 4 * 86_400_000;

const LEFT_OUT = [
  // The stand-in's other players: they hold the posts from the first second of a week, and buy a pass every day.
  /^(OfficePostUi|QuanMinAward|Defense(World)?Ui shows \[虚位以待)/,
  // It stays on the day that the player is looking at.
  /^TargetSevenDayUi/,
  // It is opened anew, and so only when it is the top window.
  /^RankMatch/,
];

test.each(PARTS)('the open windows whose names match %s are renewed when a day and a week end', async (part) => {
  const game = await enterGame({ time: SUNDAY, has: '1:1:9000000' });
  await takeWhatIsOffered(game, part);
  expect(await differences(booksOf(game.player))).toEqual([]);
  await game.passTime(TimeUtil.getTimeToZeroPoint() - 10_000);
  const windows = await openEveryWindow(game, part);
  const evening = lookAt(windows);

  await game.passTime(20_000);

  const morning = lookAt(windows);
  windows.close();
  getInstance('ViewControl').removeSmallPanel();
  await game.logInAgain();
  await game.passTime(4000);
  const stale = changesBetween(morning, lookAt(await openEveryWindow(game, part)));
  expect(stale.filter((line) => !LEFT_OUT.some((name) => name.test(line))).join('\n')).toBe('');
  expect(changesBetween(evening, morning).length).toBeGreaterThan(10);
});

// Nobody taps for it, so nobody would ask again: that is what `SocketControl.fetch` is for.
test('what midnight asks of the server is asked again after a refusal', async () => {
  const game = await enterGame({ time: SUNDAY });
  await game.passTime(TimeUtil.getTimeToZeroPoint() - 10_000);
  const commands = [...answers.keys()] as (keyof Requests)[];
  const before = new Map(commands.map((command) => [command, game.asked(command).length]));
  for (const command of commands) game.refuseNext(command);
  await game.passTime(60_000);
  game.player.world.troubles.clear();
  const timesAsked = (command: keyof Requests) => game.asked(command).length - before.get(command)!;
  expect(commands.some((command) => timesAsked(command) > 1)).toBe(true);
  expect(commands.filter((command) => timesAsked(command) === 1)).toEqual([]);
});
