/*
 * Plays the guild beasts against a simulated server and checks both the service's state and the
 * requests that reached that server. Most tests start with amongBeasts, which enters the game with
 * food in the bag and opens the screen. They then act through the service or by tapping, and let
 * the game settle before they compare. What the server knows lies in beastsOf(player), which tests
 * change to prepare a state or to act as another member.
 */
import { expect, test } from 'vitest';
import { beastsOf } from '../../../../standin/areas/guild/beasts.ts';
import { enterGame, playServer } from '../../../../test/support/enterGame.ts';
import { MsgCMD } from '../../../core/events.ts';
import { Message } from '../../../core/Message.ts';
import { getInstance } from '../../../core/registry.ts';

const beasts = () => getInstance('GuildDogzService');
const FEED = 31737;
const UNLOCK = 31736;
/**
 * The same number that start.ts hands to the service's pushCall.
 */
const PUSH = 888988;
/**
 * The amount is still missing and gets appended: `${FOOD}:60` stands for 60 of it.
 */
const FOOD = '2801:5';
const [QILIN, TIGER, DRAGON, PHOENIX, PANTHER] = [1, 2, 3, 4, 5];

async function amongBeasts(setUp: Parameters<typeof enterGame>[0] = {}) {
  // setUp comes last, so a test's own `has` replaces the 60 food instead of adding to it.
  const game = await enterGame({ has: `${FOOD}:60`, ...setUp });
  await game.open('GuildDogzControl');
  return game;
}
const order = (): number[] => beasts().dogzArrs.map(({ config }) => config.id);

test('what can be unlocked comes first, then the unlocked ones, each in the order of the table', async () => {
  const game = await amongBeasts();
  expect(order()).toEqual([DRAGON, QILIN, TIGER, PHOENIX, PANTHER]);
  await game.tap('解锁');
  expect(order()).toEqual([QILIN, TIGER, DRAGON, PHOENIX, PANTHER]);
  // Unlocking took 50 of the 60 food. The tap needed no selection before it, because the dragon
  // came first in the list.
  expect([game.holds(FOOD), game.asked(UNLOCK)]).toEqual([10, [{ bossId: DRAGON }]]);
});

test('a feeding that brings the next realm raises what all members gain, and the player', async () => {
  const game = await amongBeasts();
  beasts().selectDogz = beasts().getDogz(TIGER)!.config;
  const power = getInstance('PowerUtil').getPlayerPower();
  expect(beasts().getBonusInfo()).toEqual([
    ['生命', '+300'],
    ['攻击', '+30'],
  ]);
  beasts().eat(TIGER);
  await game.settle();
  // Defence had no line before the feeding, so the new realm adds a line as well as raising the
  // other two.
  expect(beasts().getBonusInfo()).toEqual([
    ['生命', '+800'],
    ['攻击', '+80'],
    ['防御', '+40'],
  ]);
  expect(getInstance('PowerUtil').getPlayerPower()).toBeGreaterThan(power);
});

test('only one feeding at a time, and each outcome lets the next one through', async () => {
  const game = await amongBeasts();
  // Returns the number of feed requests since the game began, not just those of this call.
  const feedTwice = async () => {
    beasts().eat(TIGER);
    beasts().eat(TIGER);
    await game.settle();
    return game.asked(FEED).length;
  };
  expect(await feedTwice()).toBe(1);
  await game.sees('神兽还在进食，请稍候');
  game.refuseNext(FEED);
  // A refused request counts as asked too. Each round adds exactly one, so both the refusal and
  // the success have released the lock.
  expect([await feedTwice(), await feedTwice()]).toEqual([2, 3]);
  // The push of a feeding got lost.
  beasts().btnFangDou = [false, true];
  // The lock set by hand stops both calls, and the count stays at 3.
  expect(await feedTwice()).toBe(3);
  // After this time the lock no longer holds, even though no push has come.
  await game.passTime(22_000);
  expect(await feedTwice()).toBe(4);
});

test('a free beast keeps what it was fed when the roster is built anew', async () => {
  const game = await amongBeasts();
  beasts().eat(QILIN);
  await game.settle();
  beasts().getDogzs();
  expect(beasts().getDogz(QILIN)).toMatchObject({ lv: 1, exp: 100, stage: 1 });
});

test.each([
  ['the last level', { bossLv: 40, bossExp: 82_000 }, 60, '神兽已满级'],
  ['too little food', { bossLv: 9, bossExp: 5450 }, 1, /数量不足/],
])('nothing is fed on %s', async (_, state, food, words) => {
  const game = await amongBeasts({
    has: `${FOOD}:${food}`,
    // Changes the server's record before the game is entered, so the client learns of this state
    // at login or when it asks.
    prepare: (player) => Object.assign(beastsOf(player)[0]!, state),
  });
  expect(beasts().red(TIGER)).toBe(false);
  beasts().eat(TIGER);
  await game.sees(words);
  expect(game.asked(FEED)).toEqual([]);
});

test.each([
  [99, false],
  [100, true],
])('with %d recharged, the beast for those who have recharged can be unlocked: %s', async (paid, isOpen) => {
  playServer();
  const game = await amongBeasts();
  // Adds just the difference, so the total is exactly `paid` whatever the player had before.
  getInstance('Pay').addPaidToday(paid - getInstance('Pay').getPayTotalNum());
  expect([beasts().red(PHOENIX), beasts().getDogz(PHOENIX)!.getUnlockTxt()?.txt]).toEqual([isOpen, `${paid}/100`]);
  // The refusal keeps the beast locked, but the request is still counted. With 99 recharged none
  // is sent at all.
  game.refuseNext(UNLOCK);
  beasts().unLock(PHOENIX);
  await game.settle();
  expect(game.asked(UNLOCK)).toHaveLength(isOpen ? 1 : 0);
});

test('a beast for money is bought, and belongs to the guild', async () => {
  const game = await amongBeasts({ has: '1698:5:98' });
  beasts().unLock(PANTHER);
  await game.tap('是');
  await game.until(() => beasts().getDogz(PANTHER)?.stage === 1);
  // The purchase runs as an order, whose completion start.ts passes to buyOkHandler, so no unlock
  // request is expected.
  expect(game.asked(UNLOCK)).toEqual([]);
});

test('another member unlocks and feeds beasts', async () => {
  const game = await amongBeasts();
  const dragon = { bossId: DRAGON, bossLv: 0, bossExp: 0 };
  beastsOf(game.player).push(dragon);
  // A copy is pushed, so that the later change to `dragon` can't alter a message already sent.
  game.player.push(PUSH, { model: { ...dragon } });
  await game.settle();
  expect(beasts().getDogz(DRAGON)).toMatchObject({ stage: 1, lv: 0 });
  Object.assign(dragon, { bossLv: 1, bossExp: 100 });
  game.player.push(PUSH, { model: { ...dragon } });
  await game.settle();
  // The beasts gave 300 hit points before the dragon joined, as the realm test shows, and 600 with
  // it at level 1.
  expect([beasts().getDogz(DRAGON)?.lv, beasts().getBonus()?.hp]).toEqual([1, 600]);
});

test('who leaves the guild loses what its beasts add', async () => {
  const game = await enterGame();
  const power = () => getInstance('PowerUtil').getPlayerPower();
  const before = power();
  getInstance('GuildHallService').getout();
  // The power falls because start.ts shares the beasts' bonus only while the player is a member.
  await game.until(() => power() < before);
  expect([getInstance('UserDataModel').association, beasts().allRed()]).toEqual([0, false]);
  beasts().eat(TIGER);
  beasts().unLock(DRAGON);
  await game.sees('请先加入公会');
  expect([...game.asked(FEED), ...game.asked(UNLOCK)]).toEqual([]);
});

test('the list of beasts stays where the player has scrolled it when another member unlocks one', async () => {
  const game = await amongBeasts();
  // Lets the screen finish its own first scrolling before the player's is imitated.
  await game.settle();
  const { hScrollBar } = (await game.view('GuildDogzUi')).x_list1;
  hScrollBar.value = hScrollBar.max;
  Message.send(MsgCMD.GUILDDOGZ_MSG);
  // The first check makes sure that there was something to scroll. Otherwise 0 would equal 0 and
  // prove nothing.
  expect([hScrollBar.max > 0, hScrollBar.value]).toEqual([true, hScrollBar.max]);
});
