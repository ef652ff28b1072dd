import { expect, test } from 'vitest';
import { getInstance } from '../../../src/core/registry.ts';
import { SocketControl } from '../../../src/core/SocketControl.ts';
import { enterGame } from '../../../test/support/enterGame.ts';
import { entrants } from '../../area.ts';
import { World } from '../../server/world.ts';
import { VETERAN_SERVER } from '../../servers.ts';
import { oneOfThreeInFight, shownTeamOf } from '../arena/gear.ts';
import { stagedBetween } from '../battle/fights.ts';
import { betChat, betLevels, betTasks, supporters } from './bets.ts';
import { teamMembers } from './faces.ts';

test('whoever enters a contest can be looked at, also from the arena, and has three teams without a hero twice', async () => {
  const game = await enterGame();
  const far = entrants.filter(({ serversOn }) => serversOn > 1);
  expect([entrants.length, far.length, new Set(entrants.map(({ name }) => name)).size]).toEqual([128, 68, 128]);
  // The first and the last entrant from another server stand for the rest. Each pop-up is closed
  // before the next opens, so that a name left over from the friend window can't satisfy the check
  // for the arena.
  for (const { userId, name } of [far[0]!, far.at(-1)!]) {
    getInstance('FriendService').targetUser(userId);
    await game.sees(name);
    await game.closePopUp();
    getInstance('ArenaService').lookEmenyMsg(userId);
    await game.sees(name);
    await game.closePopUp();
  }
  for (const other of entrants) {
    // Three teams of five make 15 heroes, and the set shrinks if one hero stands in two teams.
    const heroes = [1, 2, 3].flatMap((team) => shownTeamOf(other, team).list.map(({ heroId }) => heroId));
    expect([heroes.length, new Set(heroes).size]).toEqual([15, 15]);
  }
  expect(teamMembers(game.player, [game.player.userId, far[0]!.userId])).toMatchObject([
    { duty: 1, number: 1, serverId: game.player.server },
    { duty: 0, number: 2, name: far[0]!.name, serverId: game.player.server + far[0]!.serversOn },
  ]);
});

test('a replay between any two of them ends as the bracket says', () => {
  const [strong, weak] = [entrants[2]!, entrants[70]!];
  const side = (other: typeof strong, camp: 0 | 1) => ({
    userId: other.userId,
    fighters: oneOfThreeInFight(other, 2, camp),
  });
  // The sides stay the same and only the demanded winner changes, so each of them has to be able
  // to win. A fight that can't be staged gives undefined and fails here.
  for (const { userId } of [strong, weak])
    expect(stagedBetween(side(strong, 0), side(weak, 1), userId, 7)?.winUserId).toBe(userId);
});

test('bets bring supporters, and awards for tasks and levels once each is reached', () => {
  const levels = betLevels('test', () => [{ id: 1, exp: 20, award: '1:1:5' }]);
  const tasks = betTasks('test', () => [{ id: 8, key: 73, need: 2, award: '1:1:7' }]);
  const player = new World().players.on(VETERAN_SERVER);
  tasks.did(player, 73);
  // Both stand one short, at 1 of 2 bets and 19 of 20 experience. A refused claim notes no id,
  // which is why the same claims succeed further down.
  levels.state(player).exp = 19;
  expect(() => tasks.claim(player, 8)).toThrow('条件未达成');
  expect(() => levels.claim(player, 1)).toThrow('条件未达成');
  tasks.did(player, 73);
  levels.state(player).exp = 20;
  expect([tasks.claim(player, 8), levels.claim(player, 1)]).toEqual(['1:1:7', '1:1:5']);
  expect(() => tasks.claim(player, 8)).toThrow('奖励已领取');

  const pair = [entrants[0]!.userId, entrants[1]!.userId] as const;
  // The same seed splits the crowd the same way each time, so backing the second candidate adds
  // just the player's own id to that side. An empty side would also count as 1, so the second
  // needs a supporter beforehand.
  const countsOf = (backed?: number) =>
    supporters(player, 'a day', pair, backed).map(({ value }) => value.split(':').length);
  const [one, other] = countsOf();
  expect(countsOf(pair[1])).toEqual([one, other! + 1]);
});

test('what the player says beside the bets comes back to him, and somebody answers', async () => {
  const heard: { text: string; name: string }[] = [];
  // The type has to match the one in the request below. Without `lineOf` and `wordsOf` lines are
  // JSON, so the text sent must be JSON too.
  betChat(99, { say: (_, line) => void heard.push(JSON.parse(line)) });
  const game = await enterGame();
  const text = JSON.stringify({ text: '加油', serverId: 1, name: '我' });
  SocketControl.send(31601, { type: 99, text, targetUserId: 0, isShare: 0 });
  await game.settle();
  expect(heard).toMatchObject([{ text: '加油', name: '我' }, { name: expect.any(String) }]);
});
