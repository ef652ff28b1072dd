/*
 * Plays the friend features through the interface: each test enters the game against a simulated
 * server, taps captions or nodes, and checks what is on view, what FriendService holds or which
 * requests went out. `onServer` reaches the server's record of a player, either to prepare it or
 * to change it without the client's knowledge. Every test starts a game of its own, but within a
 * test the steps build on one another, so their order matters.
 */
import { expect, test } from 'vitest';
import { crowd, DAY } from '../../../../standin/area.ts';
import { friends as onServer } from '../../../../standin/areas/social/friends.ts';
import { named, trickster } from '../../../../standin/areas/social/people.ts';
import { enterGame } from '../../../../test/support/enterGame.ts';
import { getInstance, makeView } from '../../../core/registry.ts';
import { playerView } from './FriendService.ts';

const friends = () => getInstance('FriendService');
/**
 * Ids of a slice of the crowd; `to` is excluded, so `ids(40, 43)` gives three.
 */
const ids = (from: number, to: number) => crowd.slice(from, to).map(({ userId }) => userId);
const applicants = () => friends().beApply.map(({ userId }) => userId);

test('love points go singly and in one tap, once a day', async () => {
  const game = await enterGame({ has: '6:1:0' });
  await game.tap('x_friendBtn');
  await game.tap('x_giveBtn1');
  await game.closePopUp();
  await game.tap('x_giveBtn', { nth: 1 });
  await game.closePopUp();
  await game.tap('一键赠领');
  await game.closePopUp();
  // 8 gifts and 3 takings at 2 points each make 22. One of each came from the single taps, so the
  // bulk exchange dealt with 7 and 2.
  expect([game.holds('6:1'), friends().love.giveRed()]).toEqual([2 * (8 + 3), false]);
  await game.sees('收取上限:3/20');
  await game.tap('一键赠领');
  // The second tap finds `giveRed` false and ends in a tip, so the count of requests stays at one.
  expect(game.asked(21214)).toHaveLength(1);
  await game.passTime(DAY);
  expect(friends().love.giveRed()).toBe(true);
});

test('accepting all keeps those for whom there was no room, and those who failed', async () => {
  const [first, second, third] = ids(40, 43);
  const beApply = [first!, trickster.userId, second!, third!];
  const game = await enterGame({
    prepare: (player) => void Object.assign(onServer(player), { friend: ids(0, 27), beApply }),
  });
  await game.tap('x_friendBtn');
  await game.tap('申请列表');
  await game.tap('一键同意');
  // Two of the four applicants get in, 27 + 2 = 29. The other two stay on the list in their old
  // order.
  expect([friends().getNum(), applicants()]).toEqual([29, [trickster.userId, third]]);
  await game.tap('一键拒绝');
  await game.sees('暂时没有好友申请');
});

test('a player who is found and online accepts; another is applied to only once', async () => {
  const game = await enterGame();
  await game.tap('x_friendBtn');
  await game.tap('添加好友');
  (await game.view('FriendSearchUi')).nameInput.text = '叶孤舟';
  await game.tap('搜索');
  await game.tap('申请');
  await game.sees('已申请');
  // Applies a second time to the same player by another route, which must be refused before a
  // request is sent.
  friends().chatApply(String(named('叶孤舟').userId));
  await game.sees('请勿重复申请');
  (await game.view('FriendSearchUi')).nameInput.text = '糖葫芦';
  await game.tap('搜索');
  await game.tap('申请');
  await game.sees('已是好友');
  // One request for each of the two players; the repeated application added none.
  expect(game.asked(21207)).toHaveLength(2);
});

test('after a search, the window opens again with recommended players', async () => {
  const game = await enterGame();
  await game.tap('x_friendBtn');
  await game.tap('添加好友');
  (await game.view('FriendSearchUi')).nameInput.text = '叶孤舟';
  await game.tap('搜索');
  await game.sees('搜索结果');
  await game.closePopUp();
  await game.tap('添加好友');
  await game.settle();
  await game.sees('推荐玩家');
  // More than one entry shows that the list is no longer the result of the search for a single
  // name.
  expect(friends().recomArr.length).toBeGreaterThan(1);
});

test('deleting asks until the player says not to; blocking ends a friendship', async () => {
  const game = await enterGame();
  await game.tap('x_friendBtn');
  await game.tap('删除好友');
  await game.tap('删除');
  // The box has to be ticked before confirming, as the next deletion relies on it to go through
  // without a question.
  await game.tap((await game.view('FriendDeleteTip')).question.tickBox!);
  await game.tap('确定');
  await game.tap('删除');
  // Two friends are gone by now, the second without a confirmation.
  expect(friends().getNum()).toBe(6);
  const player = { ...named('青萝'), serverId: 1 };
  await game.show(makeView('ChatDuty', { x: 200, y: 400, player }));
  await game.tapTwice('加入黑名单', 500);
  // Still 6: the taps on the menu have only raised a question, and the friendship ends with the
  // confirmation.
  expect(friends().getNum()).toBe(6);
  await game.tap('确定');
  expect([friends().getNum(), friends().black.length]).toEqual([5, 2]);
});

test('a friendship that ended while the player was away is gone at his next login', async () => {
  const game = await enterGame();
  // Changed on the server only, so the client still holds the old friends until the new login.
  onServer(game.player).friend = ids(3, 5);
  await game.logInAgain();
  const names = (rows: { friendName: string }[]) => rows.map((it) => it.friendName);
  // The full list includes the friend from another server, who also appears in the second list.
  expect([names(friends().getFriendArr()), names(friends().getFriendArr1())]).toEqual([['云鹤', '听雨'], ['听雨']]);
});

test("a player's record is fetched once for looking, and anew when it is only fetched", async () => {
  const game = await enterGame();
  for (const type of [playerView.fetchOnly, playerView.player, playerView.fetchOnly]) {
    friends().targetUser(named('青萝').userId, type);
    // Lets the reply arrive before the next call, which may then use the record already held.
    await game.settle();
  }
  // Three calls but two requests: looking at the player used the record that the first call had
  // fetched.
  expect(game.asked(21202).map(({ type }) => type)).toEqual([3, 3]);
});

test("the player's own card tells his division, title and talismans, and follows his line-up", async () => {
  const game = await enterGame();
  const look = async () => {
    friends().targetUser(game.player.userId);
    const card = await game.view('ArenaEmenyInfoUi');
    await game.closePopUp();
    return card.data;
  };
  const before = await look();
  expect([before.rankingDw, before.title, before.getTalisList().length]).toEqual([3, 1, 1]);
  await game.open('HeroDmblControl');
  await game.tap('傩面将');
  await game.tap(/保\s*存/);
  // The card must agree with the power computed now, not with a record kept from the first look.
  const { fight_num: power } = await look();
  expect([power < before.fight_num, power]).toEqual([true, getInstance('PowerUtil').getPlayerPower()]);
});
