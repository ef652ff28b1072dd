/*
 * Plays the mission board in a running game. Many of the tests open it with chosen missions and a
 * chosen bag, act by taps or by calls on BountyService, and then compare what the player sees with
 * the requests that went out. `settle` lets pending work finish before a check, and `passTime`
 * moves the game on to timers and ends of missions. Limits are tested on both sides, such as 599
 * and 600 tickets.
 */
import { expect, test, vi } from 'vitest';
import { grant, HOUR, MINUTE } from '../../../../standin/area.ts';
import { DISPATCH_COUNT } from '../../../../standin/areas/activity/ids.ts';
import { endRun } from '../../../../standin/areas/activity/runs.ts';
import { dispatch } from '../../../../standin/areas/daily/dispatch.ts';
import { type Beginning, enterGame, playServer } from '../../../../test/support/enterGame.ts';
import { getInstance } from '../../../core/registry.ts';
import { MaterilDataManager } from '../../bag/gains/MaterilDataManager.ts';
import { goTo } from '../../city/places.ts';
import { BountyListUI } from './BountyListUI.ts';
import { type BountyInfo, getFastCost, inDisplayOrder } from './missions.ts';

const [REFRESH, START, FAST, END_ALL, START_ALL] = [20902, 20904, 20905, 20906, 20907] as const;
const TICKETS = '9:1';

const bounty = () => getInstance('BountyService');
/**
 * The `!` only quiets the type checker. For a mission that has left the board the result is
 * undefined, and the test of the paid ending relies on that.
 */
const named = (name: string): BountyInfo => bounty().bountyArr.find((it) => it.name === name)!;
const stateOf = (name: string) => [named(name)?.hero, (named(name)?.endTime ?? 0) > 0];

/**
 * Returns once the board is there and its first requests are settled, so that a test can act at
 * once.
 */
async function openBoard(setUp?: Beginning) {
  const game = await enterGame(setUp);
  goTo('dispatch');
  await game.view('BountyUI');
  await game.settle();
  return game;
}
/** Puts missions of these designs on the board, none of them started. */
const withMissions =
  (...designs: number[]) =>
  (player: Parameters<typeof dispatch>[0]) =>
    Object.assign(dispatch(player), {
      missions: designs.map((bountyId, i) => ({ id: i + 1, bountyId, hero: '', endTime: 0 })),
    });

// Mission 6 is done and 5 is the one just started, by the second argument. Of those waiting, 4 has
// the best quality; 3 and 2 are equal in that, so the shorter time goes first. Mission 1 runs and
// comes last in spite of its quality 6.
test('first what is done, then what was just started, what waits by worth, and what runs', async () => {
  await enterGame();
  const now = Date.now();
  const mission = (id: number, quality: number, endTime: number, time = 0) =>
    ({ id, quality, endTime, time }) as BountyInfo;
  const all = [
    mission(1, 6, now + HOUR),
    mission(2, 3, 0, 7200),
    mission(3, 3, 0, 3600),
    mission(4, 5, 0, 9999),
    mission(5, 1, now + HOUR),
    mission(6, 2, now),
  ];
  expect(inDisplayOrder(all, 5).map(({ id }) => id)).toEqual([6, 5, 4, 3, 2, 1]);
});

// The price is 20 for each two hours begun: exactly two hours cost 20, and one millisecond more
// costs 40. A mission that hasn't started has `endTime` 0 and costs nothing.
test.each([
  [0, 0],
  [1, 20],
  [2 * HOUR, 20],
  [2 * HOUR + 1, 40],
])('with %d ms left, the end now costs %d ingots', async (left, price) => {
  await enterGame();
  expect(getFastCost({ endTime: Date.now() + left })).toBe(`1:1:${price}`);
  expect(getFastCost({ endTime: 0 })).toBe('1:1:0');
});

test('heroes are chosen by tapping them, sent, and away until the award is claimed', async () => {
  const game = await openBoard({ prepare: withMissions(4), has: '9:1:600' });
  await game.tap('接取');
  // No hero is chosen yet, so the tap only names what the first empty place needs, and no request
  // goes out.
  await game.tap('执行');
  await game.sees('需要一个稀有品质的人间英雄');
  expect(game.asked(START)).toEqual([]);
  const [one, other] = [404, 204].map((id) => getInstance('HeroService').getHeroDataById1(id)!);
  const { staffing } = bounty();
  // The third call takes hero 404 out again, because a hero who has a place leaves it. Hero 204
  // stays in the second place and doesn't move up.
  for (const hero of [one!, other!, one!]) staffing.setSelectHero(hero);
  expect(staffing.selectHero.map(({ hero }) => hero?.heroId)).toEqual([undefined, 204]);
  staffing.setSelectHero(one!);
  await game.tap('执行');
  expect([game.asked(START), stateOf('送信下山')]).toEqual([[{ heroIds: '404:204', taskId: 1 }], ['404:204', true]]);
  // Hero 404 is now away, so he is no longer offered, not even for a place he would suit.
  expect(staffing.getHeroArr(0, [{ race: 4, quality: 2 }]).map(({ heroId }) => heroId)).not.toContain(404);

  await game.passTime(2 * HOUR);
  await game.tap('完成');
  await game.sees('恭喜获得');
  // Claiming takes the mission off the board and frees both heroes.
  expect([bounty().bountyArr, bounty().dispatchHeroId]).toEqual([[], []]);
});

test('who gets tickets while he chooses heroes sees that they suffice', async () => {
  const game = await openBoard({ prepare: withMissions(4), has: `${TICKETS}:599` });
  await game.tap('接取');
  const { price } = await game.view('BountyDetailsUI');
  const before = price.amount.color;
  // One ticket more makes 599 into the 600 that the mission costs. The details view is already
  // open, so the changed colour proves that it repaints.
  MaterilDataManager.add(grant(game.player, `${TICKETS}:1`), 0);
  await game.settle();
  expect(price.amount.color).not.toBe(before);
});

test('where one key finds nobody who suits, the player reads who would', async () => {
  const game = await openBoard({ prepare: withMissions(15), has: `${TICKETS}:9999` });
  await game.tap('接取');
  await game.tap('一键上阵');
  // The pattern leaves race and quality open, but its anchors demand the whole sentence.
  await game.sees(/^需要一个.*英雄$/);
});

test('one key takes the least that will do, and nobody stands in two places', async () => {
  await openBoard({ prepare: withMissions(12, 15) });
  const { staffing } = bounty();
  // The mission's own needs are replaced by three places for the same race, with the highest
  // demand in the middle.
  staffing.selectHeroInit({ ...named('迎接西海使者'), heroNeed: '1:3#1:5#1:4' });
  staffing.setSelectHero(getInstance('HeroService').getHeroDataById1(104)!);
  // Two places are still empty, so the choice is made anew from all free heroes. Each hero found
  // is taken out of the list, which is why the three ids differ.
  expect(staffing.onceShangZhen()).toBe(true);
  expect(staffing.selectHero.map(({ hero }) => hero?.heroId)).toEqual([104, 105, 103]);
  // All places are full now, so nothing is chosen and the answer is false.
  expect(staffing.onceShangZhen()).toBe(false);

  // The player has only one hero of this race who is good enough.
  staffing.selectHeroInit(named('劝降上古兵主'));
  staffing.onceShangZhen();
  expect(staffing.selectHero.map(({ hero }) => hero?.heroId)).toEqual([503, undefined, undefined]);
});

test.each([
  ['enough tickets', 600, 1],
  ['one ticket too few', 599, 0],
])('with %s a mission starts or not', async (_, tickets, starts) => {
  const game = await openBoard({ prepare: withMissions(4), has: `9:1:${tickets}` });
  // With quick accept on, `accept` sends the heroes itself, without the details view. The mission
  // costs 600, so 599 tickets must lead to no request.
  bounty().quick.isKuaiSu = true;
  bounty().accept(named('送信下山'));
  await game.settle();
  expect(game.asked(START)).toHaveLength(starts);
});

test('while an event counts dispatches, the open board says that they cost less', async () => {
  const game = await openBoard({ prepare: withMissions(4), has: `${TICKETS}:480` });
  await game.seesNo('活动期间消耗');
  // A week later the event runs. The board has stayed open since before, so the notice can only
  // come from a repaint.
  await game.passTime(7 * 24 * HOUR);
  await game.sees('活动期间消耗');
  bounty().quick.isKuaiSu = true;
  await game.tap('接取');
  // The 480 tickets are just the lowered price: the mission starts and none are left. At the full
  // 600 it would have been refused.
  expect([game.asked(START).length, game.holds(TICKETS)]).toEqual([1, 0]);
});

test('when the event is over, the board and an open mission say the full price again', async () => {
  const game = await openBoard({ prepare: withMissions(4), has: `${TICKETS}:9999` });
  await game.passTime(7 * 24 * HOUR);
  await game.tap('接取');
  const details = await game.view('BountyDetailsUI');
  const row = (await game.view('BountyUI')).x_list;
  await game.sees('480', { within: details });
  // The run ends while both views are open, and each must go back from 480 to 600 by itself.
  endRun(game.player, DISPATCH_COUNT);
  await game.sees('600', { within: details });
  await game.sees('600', { within: row });
});

test('refreshes are free, then cost an order, then ingots; what is worth much is not thrown away unasked', async () => {
  playServer();
  const game = await openBoard({ prepare: withMissions(7), has: '1:1:30#2901:5:1' });
  // Eight tries lead to six requests: four free ones, one paid with the single order, and one with
  // ingots. After that the ingots don't suffice and nothing more is sent.
  for (let i = 0; i < 8; i++) {
    bounty().refreshTipCall();
    await game.settle();
  }
  // The veteran's privilege adds two free refreshes.
  expect(game.asked(REFRESH)).toEqual([0, 0, 0, 0, 1, 2].map((type) => ({ type })));
  await game.sees('元宝数量不足');
  // Both numbers count refreshes used, not those left. A day later they are back at 0.
  expect(bounty().refreshes).toEqual({ free: 4, paid: 2 });

  // The question comes only if the board holds a mission of quality 4 or more, so the test looks
  // at the board before it refreshes.
  const isAsked = bounty().bountyArr.some(({ quality }) => quality >= 4);
  bounty().refresh();
  await game.settle();
  if (isAsked) await game.view('BountyTipUI');
  await game.passTime(24 * HOUR);
  expect(bounty().refreshes).toEqual({ free: 0, paid: 0 });
});

test('quick accept sends whom it can after a refresh, and refreshing goes on when it can send nobody', async () => {
  playServer();
  const game = await openBoard({ prepare: withMissions(1), has: '9:1:4000' });
  bounty().quick.isKuaiSu = true;
  bounty().refreshTipCall();
  await game.settle();
  // Refused, because quick accept hasn't started its missions yet.
  bounty().refreshTipCall();
  // Quick accept waits a little after a refresh, so time has to pass before its request is there.
  await game.passTime(2000);
  const started = bounty().bountyArr.filter(({ endTime }) => endTime);
  const [request] = game.asked(START_ALL) as [{ taskMsg: string }];
  // `taskMsg` has one part for each mission, joined by `#`.
  expect(request.taskMsg.split('#')).toHaveLength(started.length);
  // The set hasn't been changed, so it holds 3 to 6 and nothing lower may start.
  expect(started.every(({ quality }) => quality >= 3)).toBe(true);
  expect(new Set(bounty().dispatchHeroId).size).toBe(bounty().dispatchHeroId.length);

  // All four are ticked at first, so these calls untick them and leave quick accept with nothing
  // to send.
  for (const quality of [3, 4, 5, 6]) bounty().quick.addBountySet(quality);
  bounty().refreshTipCall();
  await game.passTime(2000);
  bounty().refreshTipCall();
  await game.settle();
  // Three refreshes went out: the first and the two after the unticking. The refused one sent no
  // request, and the empty set led to no second start.
  expect([game.asked(START_ALL).length, game.asked(REFRESH).length]).toEqual([1, 3]);
});

// 2600 tickets pay for both missions. With one fewer only the better one starts, which shows that
// it is served first. The names stand in the order of `bountyArr`, not in that of starting.
test.each([
  [2599, ['追查失窃的琴谱']],
  [2600, ['护送灵石商队', '追查失窃的琴谱']],
])('with %d tickets quick accept starts %o, the best first', async (tickets, names) => {
  const game = await openBoard({ prepare: withMissions(7, 10), has: `${TICKETS}:${tickets}` });
  bounty().quick.isKuaiSu = true;
  bounty().yiJianStart();
  await game.settle();
  const started = bounty().bountyArr.filter(({ endTime }) => endTime);
  expect(started.map(({ name }) => name)).toEqual(names);
});

test('quick accept leaves alone what has begun', async () => {
  const game = await openBoard({ prepare: withMissions(4), has: `${TICKETS}:9999` });
  const { quality } = bounty().bountyArr[0]!;
  // `addBountySet` would untick a quality that is already in the set, so it is called only if this
  // one is missing.
  if (!bounty().quick.bountySet.includes(quality)) bounty().quick.addBountySet(quality);
  bounty().quick.isKuaiSu = true;
  // The first round starts the mission; the second finds it running and must send nothing.
  for (const _ of [1, 2]) {
    bounty().yiJianStart();
    await game.settle();
  }
  expect(game.asked(START_ALL)).toHaveLength(1);
});

test('quick accept leaves out a mission whose heroes the player is sending by hand', async () => {
  const game = await openBoard({ prepare: withMissions(4, 7), has: `${TICKETS}:9999` });
  // The delay keeps the request of `accept` unanswered while `yiJianStart` makes its choice, so
  // the mission still looks as if it were waiting.
  game.network.lag = 200;
  bounty().quick.isKuaiSu = true;
  bounty().accept(named('送信下山'));
  bounty().quick.addBountySet(2);
  bounty().yiJianStart();
  await game.passTime(1000);
  await game.seesNo('任务已经开始');
  // Both missions run in the end, one sent by hand and the other by quick accept.
  expect(bounty().bountyArr.filter(({ endTime }) => !endTime)).toEqual([]);
});

test('quick accept that is switched off before it has sent anybody sends nobody', async () => {
  const game = await openBoard({ prepare: withMissions(7, 10), has: `${TICKETS}:9999` });
  bounty().quick.isKuaiSu = true;
  // The refused request still counts in `asked`. A length of 1 after five seconds therefore means
  // that no second try was made once quick accept was off.
  game.refuseNext(START_ALL);
  bounty().yiJianStart();
  await game.settle();
  bounty().quick.isKuaiSu = false;
  await game.passTime(5000);
  expect(game.asked(START_ALL)).toHaveLength(1);
});

test('who was asked before the last free refresh, and agrees after it, pays for none', async () => {
  const game = await openBoard({ prepare: withMissions(12), has: '1:1:100' });
  bounty().refresh();
  // The question stays open while these four calls use up the free refreshes. Agreeing to it then
  // only says that the price has changed, and the count stays at 4.
  for (let i = 0; i < 4; i++) {
    bounty().refreshTipCall();
    await game.settle();
  }
  await game.tap('确定');
  await game.sees('价格已变化');
  expect(game.asked(REFRESH)).toHaveLength(4);
});

test('the heroes who set out by hand are seen to leave once, whoever follows them', async () => {
  const game = await openBoard({ prepare: withMissions(4, 7), has: `${TICKETS}:9999` });
  // A spy on the prototype counts the calls of all rows together, and the real method still runs.
  const leaves = vi.spyOn(BountyListUI.prototype, 'playMc');
  bounty().quick.isKuaiSu = true;
  bounty().accept(named('送信下山'));
  await game.settle();
  bounty().yiJianStart();
  await game.settle();
  expect([game.asked(START_ALL).length, leaves.mock.calls.length]).toEqual([1, 1]);
});

// The level is compared with `>=`, so 30 is the first at which the box shows.
test.each([
  [29, false],
  [30, true],
])('at level %d quick accept is offered: %s', async (level, isOffered) => {
  const game = await openBoard({ level });
  expect((await game.view('BountyUI')).x_quickBox.visible).toBe(isOffered);
});

// The hint is for fewer than 2000 tickets; at exactly 2000 it stays away.
test.each([
  [1999, true],
  [2000, false],
])('with %d tickets left, a refresh says that they are few: %s', async (tickets, isTold) => {
  playServer();
  const game = await openBoard({ prepare: withMissions(1), has: `${TICKETS}:${tickets}` });
  bounty().refreshTipCall();
  await game.settle();
  if (isTold) await game.sees('委派券已不多！');
  else await game.seesNo('委派券已不多！');
});

test('the qualities of quick accept are kept on the device', async () => {
  const game = await openBoard();
  const { quick } = bounty();
  expect(quick.bountySet).toEqual([3, 4, 5, 6]);
  // Quality 2 is new and goes to the end, while 3 is ticked and drops out: 3, 4, 5, 6 becomes 4,
  // 5, 6, 2.
  for (const quality of [2, 3]) quick.addBountySet(quality);
  quick.saveBountySet();
  await game.logInAgain();
  expect(quick.bountySet).toEqual([4, 5, 6, 2]);
  // This unticks everything. The empty set is stored as `0`, so that `load` can tell it from
  // nothing stored, which would bring back 3 to 6.
  for (const quality of [2, 4, 5, 6]) quick.addBountySet(quality);
  quick.saveBountySet();
  quick.load();
  expect(quick.bountySet).toEqual([]);
});

test('claiming all takes what is done, and asks for nothing else', async () => {
  const game = await openBoard();
  await game.tap('一键完成');
  await game.sees('恭喜获得');
  await game.closePopUp();
  await game.tap('一键完成');
  await game.sees('没有已完成的任务');
  // Two taps made one request, with the one mission that was done. The second tap found nothing to
  // claim and only said so.
  expect(game.asked(END_ALL)).toEqual([{ taskId: '1' }]);
  expect(bounty().getRed()).toBe(false);
  // By then another mission has run out, so there is something to claim again.
  await game.passTime(25 * MINUTE);
  expect(bounty().getRed()).toBe(true);
});

test('a running mission is ended for ingots once the player has agreed', async () => {
  playServer();
  const game = await openBoard({ has: '1:1:59' });
  // The price of 60 stands for more than four hours left. With 59 ingots the agreement is refused
  // and nothing is sent.
  bounty().fast(named('追查失窃的琴谱'));
  await game.sees('是否花费60元宝加速？');
  await game.tap('确定');
  await game.sees('元宝数量不足');
  expect(game.asked(FAST)).toEqual([]);
  await game.passTime(10 * MINUTE);
  bounty().fastTipCall(named('追查失窃的琴谱'));
  await game.settle();
  // Ten minutes later no more than four hours are left, so the price is 40 and 59 - 40 = 19
  // remain. The other 50 come in as the mission ends, and it leaves the board.
  expect([game.holds('1:1'), named('追查失窃的琴谱')]).toEqual([19 + 50, undefined]);
});

test.each([
  [17_999, false],
  [18_000, true],
])('with %d tickets the player is warned that more would be lost: %s', async (tickets, isWarned) => {
  const game = await enterGame({ has: `${TICKETS}:${tickets}` });
  expect(bounty().maxTipShow()).toBe(isWarned);
  let claims = 0;
  // Without a warning the callback runs at once; with one it waits for the player's answer.
  bounty().warnOfFullTickets(() => claims++);
  expect(claims).toBe(isWarned ? 0 : 1);
  if (!isWarned) return;
  // The tick silences later warnings, even though the player then cancels. The next call runs its
  // callback directly, and a count of 1 shows that the cancelled one never ran.
  await game.tap('x_gouBg');
  await game.tap('取消');
  bounty().warnOfFullTickets(() => claims++);
  expect(claims).toBe(1);
});

// 20000 tickets are above the limit of 18000, so it is the low level alone that keeps the warning
// away.
test('nobody is warned of tickets before he can send heroes', async () => {
  await enterGame({ level: 10, has: `${TICKETS}:20000` });
  expect([bounty().isCanOpen(), bounty().maxTipShow()]).toEqual([false, false]);
});
