/*
 * Checks the capsule machine against a played server: how many capsules a draw asks for, how the
 * shared stock falls, and when the pool or the state is fetched anew. The requests counted by
 * asked add up over a test, so later figures include earlier requests.
 */
import { expect, test } from 'vitest';
import { DAY, HOUR } from '../../../../standin/area.ts';
import { CAPSULE } from '../../../../standin/areas/activity/ids.ts';
import { enterGame, type Game, playServer } from '../../../../test/support/enterGame.ts';
import { getInstance } from '../../../core/registry.ts';
import { channel } from '../../social/chat/channels.ts';

const [STATE, DRAW, REFRESH] = [33110, 33111, 33112] as const;
const capsules = () => getInstance('LuckyGashaponService');

async function open(game: Game): Promise<void> {
  getInstance('ActivityControl').openByAcitvityId(CAPSULE);
  await game.settle();
}
/** Leaves so many capsules in the pool. */
function leave(left: number): void {
  playServer();
  const fullest = capsules().getArr().at(-1)!;
  const { all } = capsules().getStock();
  // Books all the drawn capsules on one prize, since getStock only looks at sums: of 100 capsules,
  // 96 drawn leave 4.
  getInstance('AllActivityService').setActivityMsg(CAPSULE, { awardRecord: [{ id: fullest.id, num: all - left }] });
}

// A capsule costs one coin, and ten are cut down to what is left, but not to what the player can
// pay. So 9 coins with 10 left ask for nothing, while 4 coins with 4 left ask for 4.
test.each([
  [9, 10, []],
  [10, 10, [10]],
  [3, 4, []],
  [4, 4, [4]],
  [30, 0, []],
])('with %d coins and %d capsules left, the button for ten asks for %j', async (coins, left, asked) => {
  const game = await enterGame({ has: `63:5:${coins}` });
  await open(game);
  leave(left);
  capsules().draw(10);
  await game.settle();
  expect(game.asked(DRAW).map(({ outNum }) => outNum)).toEqual(asked);
});

test('the stock falls by what everybody draws, and each rare prize is announced once', async () => {
  playServer();
  const game = await enterGame({ has: '63:5:30' });
  await open(game);
  const { left } = capsules().getStock();
  await game.tap('开启10次');
  await game.sees('恭喜获得');
  expect(capsules().getStock().left).toBe(left - 10);

  // Prizes sit at the number of their place, so index 0 is empty. Places 1 to 3 are announced, and
  // place 4 is not.
  const [, first, , third, common] = capsules()
    .getArr()
    .map((prize) => prize?.id ?? 0);
  const lines = () => getInstance('ChatService').linesOf(channel.system).length;
  const before = lines();
  const held = capsules().getBuyNum(first!);
  capsules().luckNotice({ name: '青萝', awardData: `${common}#${common}` });
  expect([capsules().getStock().left, lines()]).toEqual([left - 12, before]);
  capsules().luckNotice({ name: '青萝', awardData: `${third}#${first}#${first}` });
  // Three more capsules make 15. The first prize was drawn twice, but both rare prizes share a
  // single line in the chat.
  expect([capsules().getStock().left, lines()]).toEqual([left - 15, before + 1]);
  expect(capsules().getBuyNum(first!)).toBe(held + 2);
});

test('what others draw counts before the player has unlocked the capsules', async () => {
  playServer();
  await enterGame({ level: 19 });
  const drawn = () => capsules().getBuyNum(4001, CAPSULE);
  expect([capsules().openIds(), drawn()]).toEqual([[], 0]);
  // The notice counts for runs that openIds leaves out, which is why the reads name CAPSULE
  // themselves.
  capsules().luckNotice({ name: '青萝', awardData: '4001' });
  expect(drawn()).toBe(1);
});

test('other prizes come when the pool has run its time, and on another day the server is asked anew', async () => {
  playServer();
  const game = await enterGame();
  await open(game);
  const names = () =>
    capsules()
      .getArr()
      .map((prize) => prize?.award);
  const before = names();
  await game.passTime(3 * HOUR);
  expect(game.asked(REFRESH)).toHaveLength(1);
  expect(names()).not.toEqual(before);
  // Twelve places and the empty index 0 make 13.
  expect(names()).toHaveLength(13);

  capsules().cost();
  await game.passTime(3 * HOUR);
  expect(game.asked(REFRESH)).toHaveLength(1);
  // Copied before the page opens again, as the refresh then replaces the pool. Handing it to
  // reMsgCall later acts as a reply with the old pool, and the view asks once more after its retry
  // time.
  const old = { ...capsules().stateOf(CAPSULE)! };
  await open(game);
  expect(game.asked(REFRESH)).toHaveLength(2);
  // A server that is slow to change the pool is asked again, until it has.
  capsules().reMsgCall(old, { activityNum: CAPSULE });
  await game.passTime(10_000);
  expect(game.asked(REFRESH)).toHaveLength(3);

  capsules().cost();
  // Midnight makes the state outdated, but with the page closed nothing is sent. Opening it then
  // asks for the state, not for a refresh.
  await game.passTime(DAY);
  expect(game.asked(STATE)).toHaveLength(0);
  await open(game);
  expect(game.asked(STATE)).toHaveLength(1);
});

test('the stock can be compared with the server, but not all the time', async () => {
  const game = await enterGame();
  await open(game);
  await game.tap('x_syncBtn');
  await game.sees('已同步');
  // Four seconds are within the pause of five, so no request is sent; another 1.5 seconds go past
  // it.
  await game.passTime(4000);
  capsules().synchro();
  await game.sees('刷新太快了');
  expect(game.asked(STATE)).toHaveLength(1);
  await game.passTime(1500);
  capsules().synchro();
  await game.settle();
  expect(game.asked(STATE)).toHaveLength(2);
});
