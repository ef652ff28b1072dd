/*
 * Plays the daily dungeons in a started game: fights, single sweeps and joint sweeps, with free
 * tries and bought ones. Each test starts its own game with enterGame, acts by taps or by direct
 * calls to DayCopyService, and then compares requests sent, ingots held or tries left. Order
 * matters: settle or a wait for words lets a reply arrive, and where two calls follow each other
 * without one, the second is meant to meet a request that is still open. The figures rest on two
 * free tries and three on sale in a dungeon, the first two bought at 50 ingots each.
 */
import { expect, test, vi } from 'vitest';
import { type Counts, DAY, type Player } from '../../../../standin/area.ts';
import { dungeons as kept } from '../../../../standin/areas/daily/dungeons.ts';
import { mainTower } from '../../../../standin/areas/tower/main.ts';
import { enterGame, playServer } from '../../../../test/support/enterGame.ts';
import { shownNodes } from '../../../../test/support/finder.ts';
import { getInstance } from '../../../core/registry.ts';
import { Button } from '../../../engine/Button.ts';
import { buttonSkin } from '../../../ui/buttonLook.ts';
import { CITY } from '../../../ui/mainViews.ts';
import { FightCMD } from '../../battle/FightCMD.ts';
import { backToTrials } from '../../secretrealm/hub/trials.ts';
import { affairOf, affairType } from '../../task/assistant/affairs.ts';

const [CHALLENGE, SWEEP, SWEEP_ALL] = [30702, 30703, 30704] as const;
const LONG = 900_000;

const dungeons = () => getInstance('DayCopyService');
const fight = () => getInstance('FightControl').getFightService(FightCMD.DAYCOPY);
/**
 * Merges the given counts into the player's cleared levels, so dungeons that are not named keep
 * theirs.
 */
const withCleared = (cleared: Counts) => (player: Player) => Object.assign(kept(player).cleared, cleared);

test('a level is fought from the hub with a line-up of its own, and the player comes back to the next', async () => {
  const game = await enterGame();
  getInstance('ViewControl').addPanel('TrialControl');
  await game.tap('x_btn2');
  await game.tap('坐骑副本');
  await game.tap('挑战');
  await game.tap('x_btnSave');
  await game.until(() => fight().uiIsStart, 'No fight begins', LONG);
  // The fight belongs to its own dungeon, even if the screen shows another one by now.
  dungeons().sceletType = 1;
  fight().jumpOver();
  await game.tap('确定');
  await game.sees('金币副本');
  expect(game.asked(CHALLENGE)).toMatchObject([{ passId: 602, winUserId: game.player.userId }]);
  // The fight was in dungeon 6, so that one goes from two free tries to one. Dungeon 1 was the
  // selected one when the fight ended and must keep both.
  expect([dungeons().getLevelByType(6), dungeons().getFreeNum(6), dungeons().getFreeNum(1)]).toEqual([3, 1, 2]);
});

test('after a quick win the line-up is skipped, after a loss it is not', async () => {
  const game = await enterGame();
  const report = { randomSeed: 1, fightMap: '', winUserId: game.player.userId };
  // A win of 108 in 3 rounds comes first; it lets the fight for 109 begin below without a tap on
  // x_btnSave.
  dungeons().challenge(report, 108, 3);
  await game.settle();
  await game.closePopUp();
  dungeons().challengeBuZhen(109, 1);
  await game.until(() => fight().isFighting, 'No fight begins', LONG);
  fight().jumpOver();
  await game.settle();
  dungeons().challenge({ ...report, winUserId: -1 }, 109, 2);
  await game.settle();
  // The loss is handed over with 2 rounds, yet 4 is both sent and kept, so a short loss does not
  // pass for a quick win.
  expect([game.asked(CHALLENGE).at(-1), dungeons().getMapByType(1).fightRounds]).toMatchObject([{ fightRounds: 4 }, 4]);
});

test('two sweeps are free, the next are bought as far as the VIP level goes', async () => {
  const game = await enterGame({ has: '1:1:149' });
  for (let i = 0; i < 2; i++) {
    dungeons().mopUp(101);
    await game.settle();
    await game.closePopUp();
  }
  expect([dungeons().getFreeNum(1), dungeons().getBuyNum(1), dungeons().getOneRed(1)]).toEqual([0, 3, false]);
  const sweeps = affairOf(affairType.dailyDungeon)!;
  // Dungeon 1 has no free try left, so alone it gives no step. Adding dungeon 2 gives one step,
  // and a third would not give more, since the affair sweeps all its dungeons in one request.
  expect([[1], [1, 2]].map((options) => sweeps.steps({ option: 1, options, taskOn: '' }))).toEqual([0, 1]);
  dungeons().mopUp(101);
  await game.sees('是否使用50元宝购买挑战次数？');
  await game.tap('x_gouBg');
  await game.tap('确定');
  await game.closePopUp();
  // The ticked box has put an end to the question, so the first pass buys at once: 149 - 50 - 50 =
  // 49. The other two send nothing, which makes four sweeps in all, two free and two bought.
  for (let i = 0; i < 3; i++) {
    dungeons().mopUp(101);
    await game.settle();
  }
  // For the third try to buy, the player lacks one ingot.
  expect([game.asked(SWEEP).length, game.holds('1:1'), dungeons().getBuyNum(1)]).toEqual([4, 49, 1]);
  const { once } = dungeons();
  once.onceInit([1]);
  once.choose(1, 1);
  expect(once.bought).toBe(1);
  // The new day brings two free tries, which cover the one that was chosen, so it must no longer
  // count as bought.
  await game.passTime(DAY);
  expect([dungeons().getFreeNum(1), dungeons().getBuyNum(1), once.bought]).toEqual([2, 3, 0]);
});

test('without a try, free or on sale, the levels are grey and say so', async () => {
  const game = await enterGame({ has: '1:1:500' });
  backToTrials('dailyDungeons');
  // Gathers the distinct skins of the buttons shown in the list, so a set with grey alone proves
  // that no button looks otherwise.
  const skins = async () => {
    const { x_levelList } = await game.view('DayCopyUI');
    return new Set(shownNodes(x_levelList).flatMap((it) => (it instanceof Button ? it.skin : [])));
  };
  // Five passes use up the two free tries and the three on sale. Setting isTipWindow each time
  // lets the bought ones go through without the question about the price.
  for (let i = 0; i < 5; i++) {
    expect(await skins()).not.toContain(buttonSkin('grey', true));
    dungeons().isTipWindow = true;
    dungeons().mopUp(101);
    await game.sees('恭喜获得');
    await game.closePopUp();
  }
  expect(await skins()).toEqual(new Set([buttonSkin('grey', true)]));
  await game.tap('挑战');
  await game.sees('今日挑战次数已用完');
});

test.each([
  ['won', true, 0],
  ['lost', false, 1],
])('a fight keeps its free try, whatever is swept meanwhile; when it is %s, that is so', async (_, isWin, left) => {
  playServer();
  const game = await enterGame({ has: '1:1:500' });
  dungeons().challengeBuZhen(108, 1);
  await game.tap('x_btnSave');
  await game.view('FightUi');
  getInstance('ViewControl').setMainView(CITY);
  const { once } = dungeons();
  once.onceInit([1, 6]);
  // The fight holds one of dungeon 1's two free tries and nothing is on sale there meanwhile,
  // which leaves 1. Dungeon 6 has 2 free and 3 on sale, so 5.
  expect([1, 6].map((type) => once.mostOf(type))).toEqual([1, 5]);
  game.network.lag = 200;
  // The second tap comes before the reply to the first.
  for (const id of [101, 102]) dungeons().mopUp(id);
  await game.sees('恭喜获得');
  dungeons().mopUp(102);
  await game.sees('剩下的要留给正在进行的战斗');
  // Fixes the outcome, so that the result does not depend on how the fight itself runs.
  vi.spyOn(fight(), 'isWin').mockReturnValue(isWin);
  fight().jumpOver();
  // No other fight begins before the result of this one has come.
  dungeons().challengeBuZhen(108, 1);
  dungeons().mopUp(102);
  await game.sees(isWin ? '战斗胜利' : '战斗失败');
  // Only the sweep of 101 was sent, and no ingot was spent. Of two free tries the sweep took one;
  // a win takes the other, a loss gives it back.
  expect([game.asked(SWEEP), game.holds('1:1'), dungeons().getFreeNum(1)]).toEqual([[{ passId: 101 }], 500, left]);
});

test.each([
  ['the report of a fight', CHALLENGE, '剩下的要留给正在进行的战斗'],
  ['a sweep', SWEEP, '点击过快'],
])('while the answer to %s is overdue, the last free try is not used again', async (_, command, words) => {
  playServer();
  const game = await enterGame({ has: '1:1:500' });
  dungeons().mopUp(101);
  await game.settle();
  await game.closePopUp();
  game.player.world.misbehave({ command, mishap: 'lateReply' });
  if (command === SWEEP) dungeons().mopUp(101);
  else {
    dungeons().challengeBuZhen(108, 1);
    await game.tap('x_btnSave');
    await game.view('FightUi');
    vi.spyOn(fight(), 'isWin').mockReturnValue(true);
    fight().jumpOver();
  }
  // Eleven seconds pass and the reply is still awaited, so 102 is refused. Once the reply has
  // come, no free try is left and the 500 ingots are untouched: nothing was swept twice or bought
  // by mistake.
  await game.passTime(11_000);
  dungeons().mopUp(102);
  await game.sees(words);
  await game.passTime(2000);
  expect([dungeons().getFreeNum(1), game.holds('1:1')]).toEqual([0, 500]);
});

test('one sweep takes the chosen tries of several dungeons, the free ones first', async () => {
  const game = await enterGame({ has: '1:1:50' });
  const { once } = dungeons();
  backToTrials('dailyDungeons');
  await game.tap('x_onceMopUp');
  expect(once.onceArr.map(({ type }) => type)).toEqual([1, 2, 3, 6]);
  await game.tap('x_btn');
  await game.sees('请先选择扫荡次数');
  once.choose(1, 2);
  // The fourth row is dungeon 6. Holding its button raises the choice to the most there is, 2 free
  // and 3 bought.
  await game.hold('x_btn2', 1000, { nth: 3 });
  expect(once.onceArr.at(-1)).toMatchObject({ type: 6, free: 2, cost: 3 });
  once.choose(6, 4);
  // Four tries are split into min(4, 2) = 2 free and min(2, 3, 4) = 2 bought. Two bought tries
  // cost more than the 50 ingots held; three tries need only one bought, which takes exactly 50.
  expect(once.onceArr.at(-1)).toEqual({ type: 6, free: 2, cost: 2 });
  await game.tap('x_btn');
  await game.sees('元宝不足');
  once.choose(6, 3);
  await game.tap('x_btn');
  await game.sees('恭喜获得');
  expect(game.asked(SWEEP_ALL)).toEqual([{ passMsg: '1:2#6:3', num: 5 }]);
  // Two free tries in each of five dungeons make 10, of which the sweep used 4: two in dungeon 1
  // and two in dungeon 6.
  expect([dungeons().getFreeAllNum(), game.holds('1:1')]).toEqual([2 * 5 - 4, 0]);
});

test('what is chosen before a sweep is answered is not swept at another price', async () => {
  const game = await enterGame({ has: '1:1:500' });
  const { once } = dungeons();
  once.onceInit([1]);
  // The second pass runs before the first is answered. Its third try would have to be bought, so
  // only the request for two may go out.
  for (const count of [2, 3]) {
    once.choose(1, count);
    dungeons().onecMopUp();
  }
  await game.settle();
  expect([game.asked(SWEEP_ALL), game.holds('1:1')]).toEqual([[{ passMsg: '1:2', num: 2 }], 500]);
});

test.each([
  ['below the floor that it needs', 19, false],
  ['on the floor that it needs', 20, true],
])('%s, a level is closed or open', async (_, floors, isOpen) => {
  const game = await enterGame({
    prepare(player) {
      mainTower(player).cleared = floors;
      withCleared({ 2: 3 })(player);
    },
  });
  dungeons().sceletType = 2;
  // Three levels of dungeon 2 are cleared, so index 3 is the next one. While it is closed,
  // getSuoYin stays at index 2, the last cleared level.
  const next = dungeons().getArr()[3]!;
  expect([dungeons().isLastLevel(next), dungeons().getIsOpen(next, true)]).toEqual([true, isOpen]);
  expect(dungeons().getSuoYin()).toBe(isOpen ? 3 : 2);
  expect(dungeons().getOneListRed(next)).toBe(isOpen);
  if (!isOpen) await game.sees('通天塔第20关开启');
});

test('without a cleared level there is nothing to sweep at once', async () => {
  // These are the four dungeons that a joint sweep otherwise offers, so none is left to choose.
  const game = await enterGame({ prepare: withCleared({ 1: 0, 2: 0, 3: 0, 6: 0 }) });
  backToTrials('dailyDungeons');
  await game.tap('x_onceMopUp');
  await game.sees('没有可以扫荡的次数');
});

test('a cleared dungeon shows its last level, and sweeps bring what that gives', async () => {
  await enterGame();
  dungeons().sceletType = 2;
  expect([
    dungeons().getSuoYin(),
    dungeons()
      .getArr()
      .some((row) => dungeons().getOneListRed(row)),
  ]).toEqual([14, false]);
  // The amounts are for three sweeps. Dungeon 4 is not among those that can be swept, and gives an
  // empty string.
  expect(dungeons().getAwardByType(2, 3)).toBe('1:5:255#1:1:150');
  expect(dungeons().getAwardByType(4, 3)).toBe('');

  // Sets the level of dungeon 2 through mapRefresh; with no level passed, the first row is the one
  // to show.
  const atLevel = (pass: number) =>
    dungeons().mapRefresh([{ type: 2, pass, freeNumber: 0, vipNumber: 0, fightRounds: 0 }]);
  atLevel(0);
  expect(dungeons().getSuoYin()).toBe(0);
  atLevel(-1);
});
