/*
 * Plays the claw machine through its page and its service, and checks the requests, the badges and
 * the state that result. Apart from the test of the bar, each test begins with `enterArcade`,
 * which enters the game with some badges and opens the activity; `prepare` can change the player
 * for it. Time has to be passed between taps, because a play is requested only after the claw's
 * motion and the buttons wait until it is home.
 */
import { expect, test, vi } from 'vitest';
import { DAY, type Player } from '../../../../standin/area.ts';
import { CLAW_MACHINE } from '../../../../standin/areas/activity/ids.ts';
import { claws } from '../../../../standin/areas/festival/claw.ts';
import { coverWindow, openActivity } from '../../../../test/support/activities.ts';
import { enterGame } from '../../../../test/support/enterGame.ts';
import { MsgCMD } from '../../../core/events.ts';
import { Message } from '../../../core/Message.ts';
import { getInstance2 } from '../../../core/registry.ts';
import { countBar } from './countBar.ts';

const BADGE = '1:24';
const [PLAY, CLAIM] = [33591, 33592] as const;
const claw = () => getInstance2('LuckBabyMachineService');

async function enterArcade(badges: number, prepare?: (player: Player) => void) {
  const game = await enterGame({ has: `${BADGE}:${badges}`, ...(prepare && { prepare }) });
  await openActivity(game, CLAW_MACHINE);
  return game;
}

// The first two awards stand at 37 and 121 px. So 5 of 10 plays give 18.5, and 30 plays, halfway
// from 20 to 40, give 37 + 84 * 1.5 = 163. The last award fills the bar to its end at once.
test.each([
  [0, 0],
  [5, 18.5],
  [10, 37],
  [30, 163],
  [39, 200.8],
  [40, 534],
])('with awards at 10, 20 and 40, %d plays fill %d of the bar', (plays, width) => {
  expect(countBar([10, 20, 40], plays)).toBeCloseTo(width);
  expect(countBar([], plays)).toBe(0);
});

test('the first play is free, the next ones take badges, and a second tap waits for the claw', async () => {
  const game = await enterArcade(10);
  expect(claw().redHandler(CLAW_MACHINE)).toBe(true);
  await game.tap('x_oneBtn');
  // After 600 ms the claw is still on its way down, so the next tap has to be ignored.
  await game.passTime(600);
  await game.tap('x_tenBtn');
  await game.sees('恭喜获得');
  await game.closePopUp();
  // Two taps have led to one request, and the badges are untouched because that play was free.
  expect([game.asked(PLAY).length, game.holds(BADGE), claw().isCanFree()]).toEqual([1, 10, false]);
  // The way home takes 700 ms. A tap before its end would do nothing.
  await game.passTime(800);
  await game.tap('x_tenBtn');
  await game.sees('恭喜获得');
  await game.closePopUp();
  await game.passTime(800);
  await game.tap('x_oneBtn');
  await game.sees('抓抓徽章数量不足');
  // The third tap isn't among the requests, since the missing badges stop it before the claw
  // moves.
  expect(game.asked(PLAY).map(({ type, number }) => [type, number])).toEqual([
    [1, 1],
    [2, 10],
  ]);
  // The player starts with 23 plays, and 1 + 10 are added.
  expect([game.holds(BADGE), claw().getRecruitNum()]).toEqual([0, 34]);
});

test('the free play pays for one play, not for ten, and comes back once a day', async () => {
  const game = await enterArcade(9);
  // Asking for ten plays with nine badges also opens a window, which has to be closed before the
  // tap below.
  expect([claw().isCanRecruit(1), claw().isCanRecruit(10)]).toEqual([true, false]);
  await game.sees('获取途径');
  await game.closePopUp();
  await game.tap('x_oneBtn');
  await game.sees('恭喜获得');
  const told = vi.fn();
  Message.add(MsgCMD.LUCKBABYMACHINE_GETMSG, { recvMsg: told });
  await game.passTime(DAY);
  // The timer looks every second, but announces the same free time only once.
  expect([claw().isCanFree(), told.mock.calls.length]).toEqual([true, 1]);
});

test('a refused play takes nothing and frees the claw', async () => {
  const game = await enterArcade(1);
  game.refuseNext(PLAY, '机器故障');
  await game.tap('x_oneBtn');
  await game.sees('机器故障');
  await game.passTime(800);
  await game.tap('x_oneBtn');
  await game.sees('恭喜获得');
  // The refused play isn't counted: 23 + 1.
  expect(claw().getRecruitNum()).toBe(24);
});

test('full luck brings a grand prize, which says so and stands in the records', async () => {
  const game = await enterArcade(1, (player) => {
    // Luck of 59 leaves the player one play away from the grand prize. The earlier win is keyed by
    // its time, a day ago.
    Object.assign(claws(player), { luck: 59, won: { [player.now - DAY]: 4 } });
  });
  await game.tap('x_oneBtn');
  await game.sees('大奖', { within: await game.view('PropGongXiUi') });
  await game.closePopUp();
  expect(claw().getLuckyValue()).toBe(0);
  await game.tap('x_awardRecord');
  await game.settle();
  const { all, own } = claw().getRecordMsg();
  // The name contains the separator of the records, so this also checks that a record is split at
  // the last one.
  expect([all.length, all[0]?.userName, own.length]).toEqual([16, '醉卧#云间', 2]);
  // The newest record comes first, so yesterday's is the second one.
  expect(own[1]?.award).toBe('1:1:1888');
});

test.each([
  [19, 0],
  [20, 1],
])('after %d plays the second award is claimed %d times', async (plays, times) => {
  // The next free play is a day away, because a free play would light the red dot too.
  const game = await enterArcade(0, (player) => Object.assign(claws(player), { plays, freeTime: player.now + DAY }));
  expect(claw().redHandler(CLAW_MACHINE)).toBe(times > 0);
  claw().getAward(2);
  await game.settle();
  expect(game.asked(CLAIM)).toHaveLength(times);
  // By now the award is in the record of claimed ones, so asking again must not send a second
  // request.
  claw().getAward(2);
  await game.settle();
  expect(game.asked(CLAIM)).toHaveLength(times);
});

test('a claw that another window has covered can be used when the player comes back', async () => {
  const game = await enterArcade(2);
  await game.tap('x_oneBtn');
  await game.passTime(600);
  await coverWindow(game);
  // This tap relies on `removeViewHandler`, which has cleared `#isPlaying` and put the claw back.
  await game.tap('x_oneBtn');
  await game.sees('恭喜获得');
});
