/*
 * Makes two choices in a row through each call in a table, without waiting in between, and counts
 * the requests that go out. A row pairs a command with the call that has to send it and two
 * different arguments. One test walks the whole table in a single game, so the rows share its log
 * of requests.
 */
import { expect, test } from 'vitest';
import { getInstance, getInstance2 } from '../src/core/registry.ts';
import type { Requests } from '../src/schema/types.ts';
import { RACE, RACE_GIFTS } from '../standin/areas/activity/ids.ts';
import { enterGame } from './support/enterGame.ts';

/** Requests that tabs and pop-ups make for what the player chooses: the command, the call, and two choices. */
const choices: readonly [command: keyof Requests, choose: (id: number) => void, one: number, other: number][] = [
  [33170, (race) => getInstance('ActivityRankService').getRankMsg(race), RACE_GIFTS, RACE],
  [31408, (type) => getInstance('RankService').getAward(type), 1, 2],
  [31409, (goal) => getInstance('RankService').getAwardRank(goal), 1, 2],
  [21608, (type) => getInstance('GuildBattleRecords').getRecordMsg(type), 1, 2],
  [33619, (type) => getInstance('TeamArenaHallService').getHallByFriend(type), 1, 2],
  [33817, (zone) => getInstance2('GuildYanWuService').saiQuMsg(zone), 1, 2],
];

test('what is chosen while another choice is on its way comes after it', async () => {
  const game = await enterGame();
  for (const [command, choose, one, other] of choices) {
    // Just the growth of the log counts, because entering the game or an earlier row may have
    // asked for this command already.
    const before = game.asked(command).length;
    choose(one);
    choose(other);
    await game.settle();
    // Two choices have to make two requests. The command stands in the compared pair so that a
    // failure tells which row it belongs to, and being soft it lets the remaining rows run.
    expect.soft([command, game.asked(command).length - before]).toEqual([command, 2]);
  }
});
