/*
 * Plays the activity pages from tap to reply against a simulated server. A test enters a game with
 * chosen holdings, opens an activity, taps buttons by their label and waits for words to appear,
 * then checks which commands the server was asked, by number, and what the services now hold.
 * State is set up on the server's player, through `prepare`, `endRun` or a push, while services
 * are fetched by name from the registry. Time moves by `passTime`, so midnights and countdowns
 * take part in the same flow.
 */
import { describe, expect, test, vi } from 'vitest';
import { DAY, HOUR, MINUTE, type Player } from '../../../standin/area.ts';
import * as running from '../../../standin/areas/activity/ids.ts';
import { race } from '../../../standin/areas/activity/race.ts';
import { endRun } from '../../../standin/areas/activity/runs.ts';
import { lottery } from '../../../standin/areas/activity/treasure.ts';
import { did, TaskDataMsg } from '../../../standin/areas/task/deeds.ts';
import { nextTime } from '../../../standin/server/clock.ts';
import { coverWindow } from '../../../test/support/activities.ts';
import { type Beginning, enterGame, type Game, playServer, START } from '../../../test/support/enterGame.ts';
import { topPopUp } from '../../../test/support/finder.ts';
import { getInstance } from '../../core/registry.ts';
import { inBackground } from '../../engine/background.ts';
import { recruitKind } from './customize/CustomizeService.ts';

/**
 * Each is the front of an award string. A test appends the count and joins several with `#`, so
 * `${KEYS}:0#${CHARMS}:0` means none of either.
 */
const [KEYS, CHARMS, VOUCHERS, INGOTS] = ['1501:5', '1502:5', '1698:5', '1:1'];
const LOGIN_DAYS = 31990;
/**
 * Long enough to get from the usual start of a game past the next midnight; the extra minute
 * leaves room for the requests and replies that follow the new day.
 */
const TO_MIDNIGHT = 14 * HOUR + MINUTE;

/**
 * Opens the page through the control instead of tapping its icon, then settles, so that the first
 * replies are in before the test goes on.
 */
async function visit(activityId: number, who: Beginning = {}): Promise<Game> {
  const game = await enterGame(who);
  getInstance('ActivityControl').openByAcitvityId(activityId);
  await game.settle();
  return game;
}
/**
 * Works for buttons that lead straight to an award. The award pop-up is closed again, so that the
 * next tap reaches the page beneath it.
 */
async function take(game: Game, button: string, nth = 0): Promise<void> {
  await game.tap(button, { nth });
  await game.sees('恭喜获得');
  await game.closePopUp();
}
const isRed = (activityId: number) => getInstance('ActivityControl').redInfo.get(activityId);

// Both the race and its gifts are ended before the icon is expected to go.
test('a beginner has only the icons of what is open to him, and a run that is over takes its icon along', async () => {
  const game = await enterGame({ as: 'beginner', level: 10 });
  await game.sees('entrance9');
  await game.seesNo('entrance8');
  for (const activityId of [running.RACE, running.RACE_GIFTS]) endRun(game.player, activityId);
  await game.seesNo('entrance9');
});

test('a run that is over takes its tab out of the open window', async () => {
  const game = await visit(running.TASKS);
  await game.sees(`tab${running.LOGIN_AWARDS}`);
  endRun(game.player, running.LOGIN_AWARDS);
  await game.seesNo(`tab${running.LOGIN_AWARDS}`);
});

// Each row gives the activity, the label of its draw button and a text that must be visible once
// the player has followed the way to the source.
test.each([
  [running.TREASURE, '开启10次', '每日钥匙'],
  [running.CUSTOM_RECRUIT, '召唤十次', '累计登录 4 天'],
])('who lacks the draw item of activity %d is led to where it is given', async (activityId, draw, source) => {
  // Keys and charms are both set to none, so one set of holdings leaves either activity's draw
  // unpayable.
  const game = await visit(activityId, { has: `${KEYS}:0#${CHARMS}:0` });
  await game.tap(draw);
  await game.tap('前往');
  await game.sees(source);
});

describe('the treasure lottery', () => {
  const service = () => getInstance('ActivTreasureService');

  // Ten keys pay for exactly ten draws. The single draw after them must fail on the client: the
  // tip appears, and 31920 has still been asked once, not twice.
  test('ten draws take exactly their keys and earn points; then nothing more is asked', async () => {
    const game = await visit(running.TREASURE, { has: `${KEYS}:10` });
    await take(game, '开启10次');
    await game.sees('55');
    await game.tap('开启1次');
    await game.sees('数量不足');
    expect([game.holds(KEYS), game.asked(31920).length]).toEqual([0, 1]);
    // The record is fetched separately, so it has to settle before it is read. Ten entries under
    // the player's name match the ten draws.
    service().getRecord();
    await game.settle();
    expect(
      service()
        .getOwnRecord()
        .map(({ name }) => name),
    ).toEqual(Array(10).fill('云游仙友'));
  });

  test('points and tasks are claimed with one command, and the red dot goes with the last claim', async () => {
    const game = await visit(running.TREASURE);
    await take(game, 'x_selImg');
    expect(isRed(running.TREASURE)).toBe(true);
    await game.tap('x_taskBtn');
    await take(game, '领取');
    // One command serves both claims, and `type` tells them apart: 1 for the points award taken
    // first, 2 for the task award taken after it.
    expect(game.asked(31926)).toMatchObject([
      { configId: 2, type: 1 },
      { configId: 2, type: 2 },
    ]);
    expect(isRed(running.TREASURE)).toBe(false);
    // Progress set on the service alone, without a word from the server, must light the dot again.
    service().setTsakSpeed(11, 1);
    expect(isRed(running.TREASURE)).toBe(true);
    // Task 2, whose award was claimed above, stands last.
    expect(
      service()
        .getTaskArr()
        .map(({ id }) => id),
    ).toEqual([4, 3, 5, 1, 2]);
  });

  test('the open page and its tasks follow the state that the server pushes', async () => {
    const game = await visit(running.TREASURE);
    await game.tap('x_taskBtn');
    await game.sees('领取');
    const state = { treasureLuck: 0, integral: 4321, integralAward: '', taskMap: [], taskAward: '' };
    // The push replaces the state while the task pop-up is open. With no task progress left in it
    // the claim button has to vanish, and the new 4321 points have to show, without the page being
    // opened again.
    game.player.push(31922, { activityId: running.TREASURE, ...state });
    await game.seesNo('领取');
    await game.sees('4321');
    service().getMsg();
  });

  test('a full meter brings the grand prize, and everybody hears of it', async () => {
    // The server's meter is prepared at 99 before the game is entered, so that a single draw fills
    // it.
    const game = await visit(running.TREASURE, { prepare: (player) => Object.assign(lottery(player), { luck: 99 }) });
    await take(game, '开启1次');
    await game.tap('panelReturn1');
    await game.sees(/云游仙友在幸运宝库获得高级/);
  });

  test('who has yet to unlock it hears of wins, too; what a treasure hunt has found is none', async () => {
    const game = await enterGame({ as: 'beginner' });
    expect(service().isCanOpen()).toBe(false);
    // The index from `entries()` becomes the `type` of the win: 0 for the first name, which is
    // announced, and 1 for the second, which this lottery must pass over. Both arrive by the same
    // push.
    for (const [type, name] of ['云中君', '湘夫人'].entries())
      game.player.push(600601, { model: { name, awardId: 1501, type } });
    await game.sees(/云中君在幸运宝库获得/);
    await game.seesNo(/湘夫人/);
  });
});

describe('packs', () => {
  // Gives "id:bought" in the order of display, so one comparison checks both the counts and the
  // sorting.
  const counts = () =>
    getInstance('ActivityRankGiftService')
      .getGiftData(running.RACE_GIFTS)
      .map((it) => `${it.id}:${it.bought}`);

  // Pack 1 is free and sold out after one purchase, so it drops to the end and the dot goes out.
  // Pack 3, for 1200, was bought once too but keeps its place, because it can be bought again. At
  // midnight pack 1 returns to 0 and to the front, while pack 3 keeps its 1.
  test('what is sold out goes last, and only the daily packs come back at midnight', async () => {
    const game = await visit(running.RACE_GIFTS, { has: `${INGOTS}:1200` });
    await take(game, '免费');
    await take(game, '1200');
    expect([counts(), isRed(running.RACE_GIFTS)]).toEqual([['2:0', '3:1', '4:0', '5:0', '1:1'], false]);
    await game.passTime(TO_MIDNIGHT);
    expect([counts(), isRed(running.RACE_GIFTS)]).toEqual([['1:0', '2:0', '3:1', '4:0', '5:0'], true]);
    await take(game, '免费');
  });

  test('a pack for money is counted, and at its limit no more money is taken', async () => {
    const game = await visit(running.RACE_GIFTS, { has: `${VOUCHERS}:0` });
    await take(game, '6元');
    // Buys pack 4 again directly through the service, past the page. The count of 31506 staying at
    // 1 shows that the limit holds there, before an order is placed.
    getInstance('ActivityRankGiftService').buyShop({ id: 4 }, running.RACE_GIFTS);
    await game.settle();
    expect([counts().at(-1), game.asked(31506).length]).toEqual(['4:1', 1]);
  });

  test('the treasure shop counts its own, and asks nothing of a player who cannot pay', async () => {
    // 899 ingots pay for one pack at 450 and leave 449, one too few for a second. That second tap
    // opens a pop-up, which is closed to reach the next button, and sends no further 31925.
    const game = await visit(running.TREASURE_SHOP, { has: `${INGOTS}:899#${KEYS}:0#${VOUCHERS}:0` });
    await take(game, '450');
    await game.tap('450');
    await game.closePopUp();
    await take(game, '30元');
    await game.sees('每日限购: 1/2');
    expect([game.asked(31925).length, game.holds(KEYS)]).toEqual([1, 15]);
  });

  test.each([
    ['veteran', true],
    ['beginner', false],
  ] as const)('whether the treasure shop offers a %s what the capsules take: %s', async (as, isOffered) => {
    await visit(running.TREASURE_SHOP, { as });
    const packs = getInstance('ActivTreaShopService').getShopArr(running.TREASURE_SHOP);
    expect(packs.some(({ name }) => name === '扭蛋币小袋')).toBe(isOffered);
  });
});

describe('the ranking race', () => {
  // Leaving the tab and coming back at once shows the list already held, so 33170 stays at one
  // request. The next one comes only with the five-minute refresh; the 5 seconds on top let it
  // happen.
  test('the list is fetched at most twice a minute, and every five minutes while it is open', async () => {
    const game = await visit(running.RACE);
    await game.sees('15200');
    await game.tap(`tab${running.RACE_GIFTS}`);
    await game.tap(`tab${running.RACE}`);
    await game.sees('???');
    expect(game.asked(33170)).toHaveLength(1);
    await game.passTime(5 * MINUTE + 5000);
    expect(game.asked(33170)).toHaveLength(2);
  });

  test('a list that was lost is asked for again', async () => {
    const game = await enterGame();
    // Has to be set before the page opens, because opening it sends the very request that is to be
    // lost. The 15 seconds leave time for another try.
    game.loseNext(33170);
    getInstance('ActivityControl').openByAcitvityId(running.RACE);
    await game.passTime(15_000);
    await game.sees('15200');
  });

  test('an open page still has its last list when another window has covered it after the end', async () => {
    const game = await visit(running.RACE);
    await game.sees(/^第2名/);
    endRun(game.player, running.RACE);
    await game.passTime(MINUTE);
    await coverWindow(game);
    await game.sees(/^第2名/);
  });

  // Starts a minute before midnight. Just after it the banner shows its words for a vacant place,
  // and within ten seconds the leader is back. The 35,900 already spent bring the player so close
  // that buying pack 2 puts him ahead.
  test('the banner names the leader, also after midnight, and whoever overtakes him', async () => {
    const prepare = (player: Player) => Object.assign(race(player), { spent: 35_900 });
    const game = await enterGame({ prepare, has: `${INGOTS}:500`, time: nextTime('tue 23:59', START) });
    await game.sees(`S${game.player.server}.青萝`);
    await game.passTime(MINUTE + 2000);
    await game.sees('虚位以待');
    await game.passTime(10_000);
    await game.sees(`S${game.player.server}.青萝`);
    getInstance('ActivityRankGiftService').buyShop({ id: 2 }, running.RACE_GIFTS);
    await game.sees(`S${game.player.server}.云游仙友`);
  });
});

// Four days have come, so four awards can be claimed. The first asks for a choice, and the second
// option (`nth: 1`) goes out as `getId` 2. Days 2 to 4 have no choice and must send 0, not the 2
// left from before.
test('the two-week gift pays the days that have come; a plain day never sends the last choice', async () => {
  const game = await visit(running.WEEK_DOUBLE, { has: `${VOUCHERS}:0` });
  await game.sees('4日');
  await take(game, '68元');
  await game.tap('领取');
  await game.tap('x_chooseBtn', { nth: 1 });
  await take(game, '确定');
  for (const _ of [2, 3, 4]) await take(game, '领取');
  expect(game.asked(31871).map(({ getId }) => getId)).toEqual([2, 0, 0, 0]);
  await game.tap('领取');
  await game.sees('活动第5日可领取');
  expect(isRed(running.WEEK_DOUBLE)).toBe(false);
  const { scrollBar } = (await game.view('ActivityWeekDouble')).x_awardList;
  // The list is put at its start by hand, so that the check after midnight can tell whether the
  // refresh has moved it.
  scrollBar.value = 0;
  await game.passTime(TO_MIDNIGHT);
  expect([isRed(running.WEEK_DOUBLE), scrollBar.value]).toEqual([true, 0]);
});

test('nobody asks about activities at midnight once they are over', async () => {
  const game = await enterGame();
  endRun(game.player, running.WEEK_DOUBLE);
  await game.passTime(TO_MIDNIGHT);
  // The login days, whose run goes on, are asked for once, which shows that midnight was handled;
  // the ended gift's 31870 is never sent.
  expect([game.asked(31870).length, game.asked(31990).length]).toEqual([0, 1]);
});

test('login awards: the days that were reached, and one more after midnight', async () => {
  const game = await visit(running.LOGIN_AWARDS);
  for (const _ of [2, 3]) await take(game, '领取');
  await game.tap('领取');
  await game.sees('再登录1天即可领取');
  await game.passTime(TO_MIDNIGHT);
  await take(game, '领取');
  expect(game.asked(31991).map(({ awardId }) => awardId)).toEqual([2, 3, 4]);
});

// Both activities are asked about in the first round, although the first never gets an answer.
// Within the 6 seconds only the unanswered one is repeated, twice, which gives the order of four
// requests.
test('an activity about which the server says nothing keeps nobody from asking about the next one', async () => {
  playServer();
  const game = await enterGame();
  const unknown = 1;
  vi.spyOn(getInstance('ActivityLogAwardService'), 'openIds').mockReturnValue([unknown, running.LOGIN_AWARDS]);
  inBackground(() => getInstance('ActivityLogAwardService').pushZeroPointFunction());
  await game.passTime(6000);
  const asked = game.asked(LOGIN_DAYS).map(({ activityNum }) => activityNum);
  expect(asked).toEqual([unknown, running.LOGIN_AWARDS, unknown, unknown]);
});

test('tasks count what is fed, and a reply is noted in the activity of its request', async () => {
  const game = await visit(running.TASKS);
  const service = getInstance('ActivityTaskService');
  service.taskDraw(service.getArr()[0]!);
  // Switches the activity while the claim's reply is still on its way. It must come before
  // `settle`, or the reply would arrive with the old activity still set and prove nothing.
  service.activityId = running.RACE;
  await game.settle();
  service.activityId = running.TASKS;
  // The same progress of 7 is fed to the client and to the server's player, so the two agree on
  // which task is done.
  getInstance('TaskDataManger').isSucceed(TaskDataMsg.MAKEEQUIP_COUNT, 7);
  did(game.player, TaskDataMsg.MAKEEQUIP_COUNT, 7);
  expect(service.getArr().map(({ id }) => id)).toEqual([4, 5, 3, 6, 1, 2]);
  await game.sees('领取');
  game.player.push(31935, { activityId: running.TASKS, ActivitytaskMap: [], ActivityTaskAward: '' });
  await game.seesNo('领取');
});

describe('the custom recruit', () => {
  /** Draws, and closes the result with the pop-ups of heroes above it. */
  const draw = async (game: Game, button: string) => {
    await game.tap(button);
    await game.sees('恭喜获得');
    while (topPopUp()) await game.closePopUp();
  };

  // Eleven charms cover the ten draws and one single: 10 + 0 + 1, the middle draw being free.
  // Hence the payment types 1, 0, 1, and no red dot, since neither a charm nor a free draw
  // remains. A day and a minute later the free draw is back.
  test('one draw a day is free, ten never are, and each reply lets the next draw start', async () => {
    const game = await visit(running.CUSTOM_RECRUIT, { has: `${CHARMS}:11` });
    const luck = vi.spyOn(game.player.random, 'weighted').mockImplementation((prizes) => prizes.at(-1)!);
    for (const button of ['召唤十次', '召唤一次', '召唤一次']) await draw(game, button);
    expect(game.asked(33143).map(({ type }) => type)).toEqual([1, 0, 1]);
    expect([getInstance('CustomizeService').getRecuitNum(), isRed(running.CUSTOM_RECRUIT)]).toEqual([64, false]);
    await game.passTime(DAY + MINUTE);
    await game.sees('免费');
    vi.spyOn(getInstance('GameConfigControl'), 'getVal').mockReturnValueOnce('');
    expect(getInstance('CustomizeService').getCost()).toBe('81:5:1');
    // By luck, the guaranteed hero comes before the count is full, which begins the count anew.
    luck.mockImplementation(([hero]) => hero!);
    await draw(game, '召唤一次');
    expect(getInstance('CustomizeService').getRecuitNum()).toBe(0);
  });

  test('a further draw shows in the open result, and in a new one when that was closed', async () => {
    const game = await visit(running.CUSTOM_RECRUIT, { has: `${CHARMS}:40` });
    const again = () => getInstance('CustomizeService').recruit(recruitKind.one, true);
    await game.tap('召唤一次');
    await game.sees('恭喜获得');
    const first = topPopUp();
    again();
    await game.settle();
    expect(topPopUp()).toBe(first);
    await game.sees('恭喜获得');
    // Asked before the pop-up is closed, so the reply finds the last result without a parent and
    // `recruitCall` has to build a new one. The draw before it found the pop-up open and left it
    // in place.
    again();
    first?.cost();
    await game.sees('恭喜获得');
    expect(game.asked(33143)).toHaveLength(3);
  });

  // The refusal must also clear the pending mark, or the next tap would bring only the tip that a
  // draw is under way. After seven days the page itself stops the tap, so the count stays at 2.
  test('a refused draw says why and lets the next one start; once the run is over nothing is drawn', async () => {
    const game = await visit(running.CUSTOM_RECRUIT);
    game.refuseNext(33143, '稍后再试');
    await game.tap('召唤一次');
    await game.sees('稍后再试');
    await draw(game, '召唤一次');
    await game.passTime(7 * DAY);
    await game.tap('召唤一次');
    expect(game.asked(33143)).toHaveLength(2);
  });
});
