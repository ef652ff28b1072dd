/** A window that is open at midnight shows the new day just as it would after a new login. */
import { expect, test } from 'vitest';
import { PING } from '../src/core/frame.ts';
import { getInstance, getInstance2 } from '../src/core/registry.ts';
import { TimeUtil } from '../src/core/TimeUtil.ts';
import type { Requests } from '../src/schema/types.ts';
import { round } from '../standin/areas/treasuredungeon/dungeon.ts';
import { answers } from '../standin/server/areas.ts';
import { booksOf } from '../standin/server/books.ts';
import { DAY, HOUR, MINUTE, startOfDay } from '../standin/server/clock.ts';
import { differences } from './support/books.ts';
import { enterGame, type Game, START } from './support/enterGame.ts';
import { changesBetween, lookAt, openEveryWindow, PARTS, takeWhatIsOffered } from './support/everyWindow.ts';

/** A Sunday, at whose end the week ends, too. */
const SUNDAY = START + 4 * 86_400_000;

const LEFT_OUT = [
  // The seven-day targets stay on the day that the player is looking at.
  /^TargetSevenDayUi/,
  // The league's window is closed and opened again, but only if it is the top one.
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

// No tap has caused these requests, so no tap would repeat them. `SocketControl.fetch` does.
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

/** What happens to the player's phone some 40 seconds before midnight. */
const troubles: Record<string, (game: Game) => void | Promise<void>> = {
  'sleeps, and the clock of the page stands still': (game) => game.sleep(4 * MINUTE),
  'sleeps, and the clock of the page runs on': (game) => game.sleep(4 * MINUTE, { clockRuns: true }),
  'sleeps through two nights': (game) => game.sleep(DAY + HOUR),
  'is set back in the last seconds': async (game) => {
    await game.passTime(25_000);
    game.setClock(-5 * MINUTE);
  },
  'is set ahead and back': async (game) => {
    game.setClock(10 * HOUR);
    await game.passTime(2000);
    game.setClock(-10 * HOUR);
  },
};

// Whether it is the right day shows at the end of the test, when the books of both sides are compared.
test.each(Object.keys(troubles).flatMap((trouble) => [false, true].map((isCut) => [trouble, isCut] as const)))(
  'midnight comes once when the phone %s; logging in after that: %s',
  async (trouble, isCut) => {
    const game = await enterGame({ time: startOfDay(START) + DAY - MINUTE });
    const nights: number[] = [];
    TimeUtil.pushZeroPointFunction(() => nights.push(game.player.now), nights);
    // The trouble comes while the answer to a ping is on its way.
    game.network.lag = 100;
    const pings = game.asked(PING).length;
    await game.until(() => game.asked(PING).length > pings, 'No ping leaves', 30_000);
    await troubles[trouble]!(game);
    if (isCut) {
      game.network.lag = 4000;
      await game.logInAgain();
    }
    // On the slow line, midnight's requests take seven minutes. Passed all at once, their frames would be too long.
    for (let turn = 0; turn < 4; turn++) await game.passTime(2 * MINUTE);
    TimeUtil.zeroPointArr.delete(nights);
    expect(nights).toEqual([expect.toSatisfy((night: number) => night >= startOfDay(START) + DAY)]);
  },
);

test('midnight comes after a login that was told the old day and week', async () => {
  const game = await enterGame({
    time: startOfDay(SUNDAY) + DAY - 10 * MINUTE,
    has: '1:1:900000',
    // The player hasn't begun his round of the treasure dungeon, so the client doesn't know yet when that ends.
    prepare(player) {
      round(player).done = {};
    },
  });
  const gifts = getInstance2('MaterialGiftService');
  const packs = gifts.tabs.flatMap(({ awardGroup }) => gifts.getAwardArrByAwardGroup(awardGroup));
  for (const pack of packs.filter(({ price }) => price.kind === 'free')) gifts.buy(pack);
  getInstance('PrivilegedStoreService').buyGift(7);
  await game.passTime(TimeUtil.getTimeToZeroPoint() - 2000);
  game.network.lag = 4000;
  await game.logInAgain();
  // On the slow line, the answers to what midnight asks would take minutes.
  game.network.lag = 0;
  await game.passTime(MINUTE);
});
