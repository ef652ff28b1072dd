/*
 * Plays the jigsaw page in a test game and checks both what the player sees and which requests go
 * out. The tests that need a game start with enterJigsaw, which opens the page and hands back the
 * game, the service and a few readings. A refused action is proved by its absence from game.asked,
 * so the request lists matter as much as the states. Coins are written as 1:266 in holdings and
 * passed as the two numbers 1 and 266 elsewhere.
 */
import { expect, test, vi } from 'vitest';
import { JIGSAW } from '../../../../standin/areas/activity/ids.ts';
import { enterGame, playServer } from '../../../../test/support/enterGame.ts';
import { DAY } from '../../../core/calendar.ts';
import { getInstance } from '../../../core/registry.ts';
import { changeHeld, heldCount } from '../../bag/items/holdings.ts';
import { shareOf } from './LeXiangPinTu.ts';

const COIN = '1:266';
const [BOARD, LIGHT, CLAIM, CHOOSE, TASKS, CLAIM_TASK] = [33114, 33115, 33116, 33117, 33121, 33122] as const;

/**
 * Reads the request count and the dot before the page opens, so that both show what the login
 * alone has done.
 */
async function enterJigsaw(has = '') {
  const game = await enterGame(has ? { has } : {});
  const jigsaw = getInstance('LeXiangPinTuService');
  const asked = game.asked(BOARD).length;
  const isRed = () => getInstance('ActivityControl').redInfo.get(JIGSAW);
  const wasRed = isRed();
  getInstance('ActivityControl').openByAcitvityId(JIGSAW);
  await game.settle();
  const closeGain = async () => {
    await game.sees('恭喜获得');
    await game.closePopUp();
  };
  return { game, jigsaw, asked, isRed, wasRed, closeGain };
}

test('the login asks once, and claimable prizes alone light the dot', async () => {
  const { game, jigsaw, asked, isRed, wasRed, closeGain } = await enterJigsaw();
  expect([asked, game.asked(TASKS).length, wasRed]).toEqual([1, 1, true]);
  const [first, second] = jigsaw.getAddArr();
  // Of these three calls just one may reach the server: the second prize is refused, and the last
  // call repeats a prize already claimed.
  jigsaw.drawPrize(second!);
  jigsaw.drawPrize(first!);
  await closeGain();
  jigsaw.drawPrize(first!);
  // A task can still be claimed.
  expect([isRed(), jigsaw.getTaskRed(), game.asked(CLAIM)]).toEqual([
    false,
    true,
    [{ awardId: 1, activityNum: JIGSAW }],
  ]);
});

test('a piece is lit once, for its coins; without them, the tap shows what the coin is', async () => {
  const { game, jigsaw, closeGain } = await enterJigsaw(`${COIN}:1`);
  const [lit, next, other] = jigsaw.getPieces();
  jigsaw.dianLiang(lit!);
  jigsaw.dianLiang(next!);
  await closeGain();
  // The only coin is spent and the count of lit pieces reaches 5, so four were lit at the start.
  expect([jigsaw.isLit(next!.id), game.holds(COIN), jigsaw.getLitNum()]).toEqual([true, 0, 5]);
  jigsaw.dianLiang(other!);
  await game.sees('点亮拼图所需');
  expect(game.asked(LIGHT)).toEqual([{ pintuId: next!.id, activityNum: JIGSAW }]);
});

test('the grand prize is chosen, changed, and claimed when all pieces are lit', async () => {
  playServer();
  const { game, jigsaw, isRed, closeGain } = await enterJigsaw(`${COIN}:20`);
  await game.tap('x_grandBtn');
  await game.tap('确定');
  await game.sees('请先选择一个奖励');
  await game.tap('x_icon', { nth: 2 });
  await game.tap('确定');
  expect([jigsaw.getConfigById()?.id, game.asked(CHOOSE).length]).toEqual([6, 1]);
  // Saving the prize that is already chosen sends nothing, so the second request comes from 7.
  jigsaw.saveAward(6);
  jigsaw.saveAward(7);
  await game.settle();
  expect([jigsaw.getConfigById()?.id, game.asked(CHOOSE).length]).toEqual([7, 2]);
  // The filter runs once, before any piece is lit here, so the loop isn't disturbed by its own
  // changes. The grand prize must still be unreached before the last piece.
  for (const piece of jigsaw.getPieces().filter(({ id }) => !jigsaw.isLit(id))) {
    expect(jigsaw.stateOfPrize(jigsaw.getConfigById()!)).toBe('unreached');
    jigsaw.dianLiang(piece);
    await closeGain();
  }
  const fixed = jigsaw.getAddArr().map(({ id }) => id);
  // Marks the fixed prizes as claimed, so that the grand prize alone can light the dot.
  const pintuAwardRecord = [{ key: '1', value: fixed.join('#') }];
  jigsaw.msgCall({ ...jigsaw.stateOf()!, pintuAwardRecord }, { activityNum: JIGSAW });
  expect(isRed()).toBe(true);
  await game.tap('x_grandBtn');
  await closeGain();
  expect(isRed()).toBe(false);
  jigsaw.saveAward(8);
  await game.settle();
  expect([jigsaw.stateOfPrize(jigsaw.getConfigById()!), game.asked(CHOOSE).length]).toEqual(['claimed', 2]);
});

test('what the player does elsewhere counts for the tasks, which pay coins', async () => {
  playServer();
  const { game, jigsaw, closeGain } = await enterJigsaw();
  await game.tap('x_taskBtn');
  await game.sees('(10/20)');
  await game.tap('领取');
  await closeGain();
  // Task 2, just claimed, now stands at the end of the list, behind the tasks still to be done.
  expect([game.holds(COIN), jigsaw.getTaskArr().map(({ id }) => id)]).toEqual([12, [3, 4, 5, 1, 2]]);
  jigsaw.setTsakSpeed(11, 1);
  expect(jigsaw.getTaskArr()[0]?.id).toBe(3);
  // The first step leaves task 3 in front; the second one moves it away and task 4 takes its
  // place.
  jigsaw.setTsakSpeed(11, 1);
  expect(jigsaw.getTaskArr()[0]?.id).toBe(4);
  expect(game.asked(CLAIM_TASK)).toEqual([{ awardId: 2, activityNum: JIGSAW }]);
});

test.each([
  [0, 0],
  [2, 0.125],
  [4, 0.25],
  [10, 0.625],
  [20, 1],
])('with %d pieces lit the bar is at %d', (lit, share) => {
  // The marks are evenly spaced, so a share is the lit count over 16: 10 / 16 = 0.625. Counts past
  // the last mark stay at 1.
  expect(shareOf(lit, [4, 8, 12, 16])).toBe(share);
});

test('of two jigsaws that run at once, each has its own coins', async () => {
  playServer();
  const { game, jigsaw } = await enterJigsaw();
  const [other, coins] = [JIGSAW + 9000, game.holds(COIN)];
  const running = vi.spyOn(getInstance('AllActivityService'), 'getRunningIds').mockReturnValue([JIGSAW, other]);
  getInstance('AllActivityService').setActivityMsg(other, { pintuNum: 5 });
  jigsaw.activityId = other;
  // The change goes to the run that the service is set to: 5 - 2 = 3 there, while the first run
  // keeps its coins.
  changeHeld(1, 266, -2);
  expect(heldCount(1, 266)).toBe(3);
  jigsaw.activityId = JIGSAW;
  expect(heldCount(1, 266)).toBe(coins);
  running.mockRestore();
});

test('a page that stays open counts down to nothing', async () => {
  const { game } = await enterJigsaw();
  await game.passTime(7 * DAY);
  await game.sees('00:00:00');
});
