/*
 * Plays hero memory through the screens, with taps and waits in a running game, and compares what
 * the client holds with what the simulated server has stored. `inMemory` sets the stored progress
 * before the game starts, `memory()` reads the client's side and `stored` the server's, while
 * `asked` and `refuseNext` follow and refuse requests by their number. Tests without such
 * preparation build on the default player, who has cleared 7 past levels and 5 dream chapters and
 * has 3 challenges left. The rules for locks and refilling are also called directly, with tables
 * of cases.
 */
import { expect, test, vi } from 'vitest';
import type { Player } from '../../../../standin/area.ts';
import { DAY } from '../../../../standin/area.ts';
import { endRun } from '../../../../standin/areas/activity/runs.ts';
import { memory as stored } from '../../../../standin/areas/herochallenge/memory/memory.ts';
import { enterGame, type Game, playServer } from '../../../../test/support/enterGame.ts';
import { getInstance, makeView } from '../../../core/registry.ts';
import { Table } from '../../../core/Table.ts';
import { CITY } from '../../../ui/mainViews.ts';
import { TipsControl } from '../../../ui/TipsControl.ts';
import { FightCMD } from '../../battle/FightCMD.ts';
import { dreamLockOf } from './dream.ts';
import { newRun } from './HeroMemoryService.ts';
import { storeDreamLineup } from './lineups.ts';
import { lockOf, pastLevel, progressOf } from './past.ts';
import { refilled } from './refilled.ts';

const memory = () => getInstance('HeroMemoryService');
/**
 * Each type of fight has its own service, so a fight and its replay are reached by different
 * types.
 */
const fightOf = (type: number) => getInstance('FightControl').getFightService(type);

/**
 * These numbers must equal those that the client sends. With a wrong one, `refuseNext` would
 * refuse nothing and `asked` would find no request. RECORDS stands for the dream fights here; the
 * past ones have another number.
 */
const SAVED = 33543;
const SAVE = 33544;
const PAST_REPORT = 33540;
const DREAM_START = 33533;
const DREAM_REPORT = 33534;
const RECORDS = 33535;
const SWEEP = 33537;

type Stored = ReturnType<typeof stored>;
/**
 * Changes the server's side before the client logs in and reads it. What `change` returns is
 * ignored, so a plain `Object.assign` will do.
 */
const inMemory = (change: (state: Stored) => unknown) =>
  enterGame({ prepare: (player: Player) => change(stored(player)) });

/**
 * The fight can be jumped over only once it is on screen, hence the wait for its view.
 */
async function finish(game: Game, type: number): Promise<void> {
  await game.view('FightUi');
  fightOf(type).jumpOver();
}
/**
 * Goes from the chapters through the board to the saved line-up. What comes next is left to the
 * caller: a story before the first fight, or the fight at once.
 */
async function enterLevel(game: Game, name: RegExp): Promise<void> {
  memory().open('PastWithShadowControl');
  await game.tap(name);
  await game.tap('x_btnBattle');
  await game.tap('x_btnSave');
}

test('a past level is told, fought with lent heroes, and told on after the first win only', async () => {
  const game = await enterGame();
  await enterLevel(game, /借命/);
  await game.sees('涂山月');
  // Skips the story before the fight. The second round below has no such tap, as that story isn't
  // told again on the way to a cleared level.
  await game.tap('x_jumpBtn');
  await finish(game, FightCMD.HEROMEMORY_PAST);
  await game.sees('战斗胜利');
  await game.closePopUp();
  await game.view('PastWithShadow');
  // `fightPastPlayPlot` opens the chapters first and lays the story above them, so both views are
  // there.
  await game.view('HeroMemoryPlotUi');
  await game.tap('x_jumpBtn');
  expect(memory().pastProgress).toMatchObject({ cleared: 8, next: 9 });
  // Level 7 was cleared before, so the win in level 8 makes two of the three levels of the
  // chapter.
  await game.sees('已通关2/3');
  expect(stored(game.player).past.teams[8]).toMatch(/^1@.*:205#/);

  await enterLevel(game, /借命/);
  await finish(game, FightCMD.HEROMEMORY_PAST);
  await game.sees('战斗胜利');
  await game.closePopUp();
  await game.view('PastWithShadow');
  // The level is cleared by now, so `fightPastCall` doesn't count the win as the first and leaves
  // no story waiting.
  await game.seesNo('x_jumpBtn');
  expect(memory().pastProgress.cleared).toBe(8);
});

test('a later push that leaves out progress takes none away; after a new login a 0 is one', async () => {
  playServer();
  const game = await inMemory((state) => Object.assign(state, { challenges: 3 }));
  const { memoryId: activityId } = memory();
  // The push bears the id of the running activity but no progress of this player. His 3 challenges
  // must outlast it.
  getInstance('AllActivityService').stateCall({ ...newRun, activityId });
  expect(memory().state.dreamChallengeNum).toBe(3);
  // Here the 0 is what the server really has, and the new login has to take it over.
  stored(game.player).challenges = 0;
  await game.logInAgain();
  expect(memory().state.dreamChallengeNum).toBe(0);
});

test('after a fight in the background the story comes where the player is, once', async () => {
  const game = await enterGame({ greeted: true });
  await enterLevel(game, /借命/);
  await game.tap('x_jumpBtn');
  await game.view('FightUi');
  fightOf(FightCMD.HEROMEMORY_PAST).qieChu();
  // The fight plays to its end by itself instead of being jumped over, so the limit is generous.
  await game.until(() => !fightOf(FightCMD.HEROMEMORY_PAST).isFighting, 'The fight never ends', 600_000);
  await game.sees('战斗胜利');
  await game.closePopUp();
  // Nothing leads back to the chapters here. The story comes from the turn that `fightPastCall`
  // has queued.
  await game.view('HeroMemoryPlotUi');
  await game.tap('x_jumpBtn');
  // Leaves time for a second telling to turn up. There is none, because taking the story sets
  // `untold` back to 0.
  await game.passTime(2000);
  await game.seesNo('x_jumpBtn');
});

test('a refused line-up still fights, and a refused report clears nothing', async () => {
  const game = await enterGame();
  // The two refusals have different effects: without the saved line-up the fight goes on, but
  // without the report it ends in `fightError`, which shows a loss and touches neither progress
  // nor story.
  game.refuseNext(SAVE);
  game.refuseNext(PAST_REPORT);
  await enterLevel(game, /借命/);
  await game.tap('x_jumpBtn');
  await finish(game, FightCMD.HEROMEMORY_PAST);
  await game.view('LoseUi');
  await game.closePopUp();
  await game.view('PastWithShadow');
  await game.seesNo('x_jumpBtn');
  expect(memory().pastProgress.cleared).toBe(7);
});

test('the saved line-up of a level opens no board while the server refuses to tell it', async () => {
  const game = await inMemory(({ past }) => Object.assign(past.teams, { 7: '1@1:205' }));
  const arrange = () => getInstance('HeroMemoryFightService').fightPastStart(pastLevel(7)!);
  // Holds for one request only, so the second call of `arrange` below gets its answer and the
  // board opens.
  game.refuseNext(SAVED);
  arrange();
  await game.sees('操作失败');
  await game.seesNo('x_btnSave');
  arrange();
  await game.tap('x_btnSave');
  // The line-up was saved as it came, so no request goes out and the server keeps the old one.
  expect([game.asked(SAVE), stored(game.player).past.teams[7]]).toEqual([[], '1@1:205']);
});

// The last chapter, with the levels from 13 on, opens on the sixth day.
test.each([
  [7, 9, '请先通关上一关'],
  [7, 8, '一键上阵'],
  [7, 7, '一键上阵'],
  [12, 13, '00:00 开启'],
])('with %d levels cleared, level %d answers "%s"', async (cleared, id, words) => {
  // With 7 levels cleared, 8 is the next: 9 is turned away, while 8 and the already cleared 7 open
  // the board. Level 13 follows 12 in order, so only its day holds it back.
  const game = await inMemory(({ past }) => Object.assign(past, { cleared }));
  getInstance('HeroMemoryFightService').fightPastStart(pastLevel(id)!);
  await game.sees(new RegExp(words));
});

// Level 8 is the next one, and 9 is locked.
test.each([8, 9])('the chest of level %d shows its award, and nothing else', async (id) => {
  const game = await enterGame();
  memory().open('PastWithShadowControl');
  // Set after the page has opened, so that earlier tips don't count.
  const tell = vi.spyOn(TipsControl, 'show');
  // Other levels show the same chest, so the tap is confined to the plate on which the name of
  // this level stands.
  const { parent: plate } = await game.sees(pastLevel(id)!.levelName);
  await game.tap('HeroMemory/HeroMemory_1.png', { within: plate! });
  await game.view('AwardPreview');
  // If the tap reached the plate as well, the locked level 9 would answer with a tip.
  expect(tell).not.toHaveBeenCalled();
});

// Chapter 4 opens on the third day, chapter 5 on the sixth; those before it have no day.
test.each([
  [1, 0, 1, ''],
  [2, 0, 1, ''],
  [3, 0, 1, '通关2.射日余辉解锁'],
  [3, 3, 1, ''],
  [4, 6, 2, '00:00 开启'],
  [4, 6, 3, ''],
  [5, 6, 6, '通关4.忘川夜渡解锁'],
  [5, 15, 6, ''],
])('chapter %d, with %d levels cleared on day %d: "%s"', async (id, cleared, day, words) => {
  // The rules take their words and rows from texts and tables, which are there once the game has
  // been entered.
  await enterGame();
  // The run starts at 0, so day 1 is no time later and day 3 is two days later.
  const lock = lockOf(Table.get('pastChapterConfig', id)!, progressOf(cleared), 0, (day - 1) * DAY);
  // Only the end is compared, because the words for a day have a date before the hour.
  expect(lock).toMatch(new RegExp(`${words}$`));
  // Needed beside the pattern: with no words expected, the pattern is a bare "$" and would match
  // any lock.
  expect(lock === '').toBe(words === '');
});

test.each([
  [1, 0, 0, ''],
  [2, 0, 0, '通过梦境历劫上一章解锁'],
  [3, 1, 2, '通关往日之影第1章解锁'],
  [3, 1, 3, '通过梦境历劫上一章解锁'],
  [4, 1, 3, '通过梦境历劫第3章解锁'],
  [7, 7, 7, ''],
])('dream chapter %d, with %d of them and %d levels cleared: "%s"', async (id, cleared, levels, words) => {
  await enterGame();
  // Past levels are checked first: dream chapter 3 asks for the past chapter while 2 levels are
  // cleared. With 3 it falls through to the dream: after chapter 1 the next is 2, so 3 is one
  // further and names "the last chapter", while 4 names chapter 3. With all 7 cleared nothing is
  // locked.
  expect(dreamLockOf(Table.get('dreamChapterConfig', id)!, cleared, levels)).toBe(words);
});

test('a new day fills the challenges up, and opens a chapter', async () => {
  expect([0, 1, 2, 3, 4, 5, 6, 8].map((count) => refilled(count, 3, 6))).toEqual([3, 4, 5, 3, 6, 6, 6, 8]);
  const game = await inMemory((state) => {
    state.challenges = 1;
  });
  memory().open('PastWithShadowControl');
  await game.sees(/00:00 开启/);
  await game.sees('通关第三章可获得');
  // Two new days are counted one after the other: 1 challenge becomes 4 on the first and 6 on the
  // second, where the refill stops. The same step reaches the day on which chapter 4 opens.
  await game.passTime(2 * DAY);
  expect(memory().state.dreamChallengeNum).toBe(6);
  await game.seesNo(/00:00 开启/);
});

test('a page that has slept for two days has the challenges of both', async () => {
  const game = await inMemory((state) => {
    state.challenges = 1;
  });
  // Both days pass within a single frame, as for a page that was asleep. The refill has to count
  // the days that went by and not just notice that the day is another: one refill would give 4.
  await game.passFrame(2 * DAY);
  await game.settle();
  expect(memory().state.dreamChallengeNum).toBe(6);
});

test('a story without a beginning or with a broken line ends, and the game goes on', async () => {
  playServer();
  const game = await enterGame();
  const told = vi.fn();
  await game.show(makeView('HeroMemoryPlotUi', { plotId: 999, told }));
  // A story without lines must still report its end at once, or whoever waits for `told` would
  // wait for good.
  expect(told).toHaveBeenCalledTimes(1);
  const [line] = Table.findArrByObj('pastPlotConfig', { plotId: 1 });
  // Only the next lookup gets this line, whose successor doesn't exist. The story starts normally
  // and breaks off at the first tap.
  const find = vi.spyOn(Table, 'findArrByObj').mockReturnValueOnce([{ ...line!, nextId: 999_999 }] as never);
  await game.show(makeView('HeroMemoryPlotUi', { plotId: 1, told }));
  find.mockRestore();
  await game.sees(line!.name);
  await game.tap('x_text');
  // The same function is handed to both stories, so the second ending makes the count 2.
  expect(told).toHaveBeenCalledTimes(2);
  await game.seesNo('x_jumpBtn');
});

test('the review unfolds the chapter of the last cleared level, until the player unfolds another', async () => {
  const game = await inMemory(({ past }) => Object.assign(past, { cleared: 6 }));
  // Each row has the chapter expected on opening and then a tap, whose effect the row below
  // checks. The first 2 comes from the cleared level 6, since nothing has been unfolded yet and
  // the remembered progress of -1 differs from 6.
  for (const [chapter, target, nth] of [
    [2, 'x_intro', 1],
    [2, 'x_intro', 0],
    [1, 'x_btn', 0],
    [0, 'x_btn', 0],
  ] as const) {
    // A new pop-up in each round shows that the unfolded chapter is kept in PastFights and not in
    // the view. Progress stays at 6 meanwhile, so the player's choice remains valid, also the 0
    // for none.
    await game.show(makeView('PastWithShadowChallenge'));
    expect(memory().past.pastWithShadowChalLookId).toBe(chapter);
    await game.tap('剧情回顾');
    await game.tap(target, { nth });
    await game.closePopUp();
  }
});

test('when the activity has ended, no line-up opens', async () => {
  const game = await enterGame();
  // Long enough for the activity to be over.
  await game.passTime(12 * DAY);
  getInstance('HeroMemoryFightService').fightPastStart(pastLevel(1)!);
  await game.sees('活动已结束');
  await game.seesNo('一键上阵');
});

test('the line-up of the dream leads to the rules of battles, also when no fight follows', async () => {
  const game = await enterGame();
  await game.open('DreamWithRobControl');
  // Opens the line-up by itself, where saving doesn't start a fight.
  await game.tap('布阵');
  await game.tap('x_fightExplain');
  await game.view('FightExplain');
});

test('screens that are still open when the activity has ended say so', async () => {
  const game = await enterGame();
  await game.open('DreamWithRobControl');
  await game.show(makeView('HeroMemory'));
  // The screens were opened while the activity ran, so they have to notice the end at the moment
  // of the tap.
  await game.passTime(12 * DAY);
  const tell = vi.spyOn(TipsControl, 'show');
  const { dream, past } = memory();
  // Two taps and three direct calls, each of which must ask `hasEnded` before anything else it
  // could do.
  const deeds = [
    () => game.tap('x_goTo'),
    () => game.tap('x_challengeBtn'),
    () => dream.quickFight(1),
    () => dream.claim(Table.get('dreamFinalAwardConfig', 1)!),
    () => past.getPastWithShadowAward(Table.get('pastChapterConfig', 2)!),
  ];
  for (const [i, deed] of deeds.entries()) {
    await deed();
    // The calls add up over the loop: after the third deed there must be exactly three, all with
    // the same words. A deed that stays silent fails here, and so does one that tells twice.
    expect(tell.mock.calls).toEqual(Array(i + 1).fill(['活动已结束']));
  }
  // The player can still read the records of his fights.
  await game.tap('x_recordBtn');
  // Reading the records isn't barred by the end of the activity, so the request goes out.
  expect(game.asked(RECORDS)).toHaveLength(1);
});

test('a fight that ends after the activity is reported for it, and what is open stays as it was', async () => {
  const game = await enterGame();
  await enterLevel(game, /借命/);
  await game.tap('x_jumpBtn');
  await game.view('FightUi');
  // Taken before the end, because afterwards `memory()` may speak of another activity.
  const { memoryId, state } = memory();
  endRun(game.player, memoryId);
  await finish(game, FightCMD.HEROMEMORY_PAST);
  await game.settle();
  // The report names the activity in which the fight was started.
  expect(game.asked(PAST_REPORT)).toMatchObject([{ activityNum: memoryId }]);
  // `fightPastCall` applies the win to the activity named in the request, so the state on show
  // must not move.
  expect(memory().state).toEqual(state);
});

test('chapter awards are claimed once, and claimed ones stand last', async () => {
  const game = await enterGame();
  const order = () =>
    memory()
      .past.getPastWithShadowInfoArrAwardSort()
      .map(({ id }) => id);
  // Chapter 2 can be claimed and comes first, 3 to 5 aren't reached yet, and 1 is already claimed.
  expect(order()).toEqual([2, 3, 4, 5, 1]);
  await game.show(makeView('PastWithShadowAward'));
  await game.sees('(2/3)');
  await game.tap('领取');
  await game.sees('恭喜获得');
  // Once claimed, chapter 2 moves behind 1, to the end. The red dot stays although no chapter is
  // left to claim, so it has another reason than the awards.
  expect([order(), memory().getPastWithShadowRed()]).toEqual([[3, 4, 5, 1, 2], true]);
});

test('a dream fight adds damage, opens the next chapter and raises the blessing', async () => {
  playServer();
  const game = await enterGame();
  const { harm } = memory().state;
  memory().open('DreamWithRobControl');
  // The uppermost gate has no chapter.
  const { x_panel } = await game.view('DreamWithRob');
  await game.settle();
  expect(x_panel.array.findIndex((gate) => !(gate as { chapter?: object }).chapter)).toBe(0);
  await game.tap('x_challengeBtn');
  // The page and the pop-up each have a button of this name, so the search is confined to the
  // pop-up.
  await game.tap('x_challengeBtn', { within: await game.view('DreamWithRobChallengeSmall') });
  await game.tap('x_btnSave');
  await finish(game, FightCMD.HEROMEMORY_DREAMWITHROB);
  await game.view('ServerBossWinUi');
  // The damage isn't known beforehand, so it is taken from the report that was sent and then
  // compared with the rise in the total.
  const { fightHarm } = game.asked(DREAM_REPORT)[0]!;
  expect(fightHarm).toBeGreaterThan(0);
  expect(memory().state.harm).toBe(harm + fightHarm);
  await game.closePopUp();
  await game.view('DreamWithRobWishSuccess');
  // Chapter 6 follows the 5 that were cleared, and one of the 3 challenges is spent.
  expect(memory().state).toMatchObject({ passRecord: 6, dreamChallengeNum: 2, wishLv: 5 });
  await game.closePopUp();

  // The replay comes out like the fight of the record, even though the blessing has changed since.
  const told = (type: number) => getInstance('OfficePostWarReportService').warReportData(type);
  // Kept before the replay, as the measure for it.
  const lastFight = told(FightCMD.HEROMEMORY_DREAMWITHROB);
  // Only the server's side is changed. A replay that used the present blessing instead of the
  // recorded one would now come out differently.
  stored(game.player).dream.wish = 9;
  await game.tap('x_recordBtn');
  await game.tap('x_btn1');
  await game.view('OfficePostWarReport');
  await game.closePopUp();
  await game.tap('x_btn2');
  await finish(game, FightCMD.HEROMEMORY_DREAMWITHROB_RECORD);
  await game.sees('战斗胜利');
  expect(told(FightCMD.HEROMEMORY_DREAMWITHROB_RECORD)).toEqual(lastFight);
  // Brings the server back in line with the client, which was never told of the 9.
  stored(game.player).dream.wish = memory().state.wishLv;
});

test('a fight from before the player came has its report', async () => {
  const game = await enterGame();
  const popUp = makeView('PastWithShadowChallenge');
  await game.show(popUp);
  // The name of this button also occurs outside the list of records.
  await game.tap('x_btn', { within: popUp.x_list1 });
  await game.view('OfficePostWarReport');
});

test('the open records have a fight in the background too', async () => {
  const game = await enterGame();
  await enterLevel(game, /借命/);
  await game.tap('x_jumpBtn');
  await game.view('FightUi');
  const fight = fightOf(FightCMD.HEROMEMORY_PAST);
  // The fight is sent to the background only after it has really begun.
  await game.until(() => fight.uiIsStart, 'The fight never starts');
  fight.qieChu();
  const popUp = makeView('PastWithShadowChallenge');
  await game.show(popUp);
  const count = popUp.x_list1.array.length;
  await game.until(() => memory().isPassLevel(8), 'The level is never cleared', 600_000);
  await game.settle();
  // The pop-up was open all the time, so the new record must have come by a message and not by
  // opening.
  expect(popUp.x_list1.array).toHaveLength(count + 1);
  // Winning a level again changes nothing but the records.
  memory().past.fightPast(8, getInstance('UserDataModel').user_id, '');
  await game.settle();
  expect(popUp.x_list1.array).toHaveLength(count + 2);
});

test('the open windows follow a dream fight in the background', async () => {
  const game = await enterGame();
  // Starts the fight straight away, without the pop-up and the board.
  getInstance('HeroMemoryFightService').getDreamFightMsg();
  await game.view('FightUi');
  const fight = fightOf(FightCMD.HEROMEMORY_DREAMWITHROB);
  await game.until(() => fight.uiIsStart, 'The fight never starts');
  fight.qieChu();
  const [wish, ranking] = [makeView('DreamWithRobWish'), makeView('DreamWithRobRank')];
  await game.show(wish);
  await game.show(ranking);
  const score = ranking.own.score.text;
  await game.until(() => !fight.isFighting, 'The fight never ends', 600_000);
  // The end of the fight comes before the answer to its report, and the blessing rises only with
  // the answer.
  await game.until(() => memory().state.wishLv === 5);
  await game.settle();
  expect(wish.x_now.text).toContain('5级');
  // The damage differs from fight to fight, so the test asks only whether the score has changed.
  expect(ranking.own.score.text).not.toBe(score);
});

test('after a dream fight in the background the player hears of his blessing where he is', async () => {
  const game = await enterGame({ greeted: true });
  getInstance('HeroMemoryFightService').getDreamFightMsg();
  await game.view('FightUi');
  // Takes the player away from the fight, so the news of the blessing can't depend on the way back
  // to the dream.
  getInstance('ViewControl').setMainView(CITY);
  fightOf(FightCMD.HEROMEMORY_DREAMWITHROB).jumpOver();
  await game.view('ServerBossWinUi');
  await game.closePopUp();
  await game.view('DreamWithRobWishSuccess');
});

test('the last challenge of the dream is that of the fight that runs', async () => {
  // One challenge is meant for the running fight, which leaves one for a sweep.
  const game = await inMemory((state) => Object.assign(state, { challenges: 2 }));
  getInstance('HeroMemoryFightService').getDreamFightMsg();
  await game.view('FightUi');
  getInstance('ViewControl').setMainView(CITY);
  for (let sweeps = 0; sweeps < 2; sweeps++) {
    memory().dream.quickFight(1);
    // The first sweep must be answered before the second is tried, so that the second sees the
    // lowered number.
    await game.settle();
  }
  await game.sees('剩下的要留给正在进行的战斗');
  fightOf(FightCMD.HEROMEMORY_DREAMWITHROB).jumpOver();
  await game.view('ServerBossWinUi');
  // Just one sweep was requested, and the report of the fight has used up the other challenge.
  expect([game.asked(SWEEP).length, memory().state.dreamChallengeNum]).toEqual([1, 0]);
});

test('a refused report of a dream fight costs nothing and ends as a loss', async () => {
  const game = await enterGame();
  game.refuseNext(DREAM_REPORT);
  getInstance('HeroMemoryFightService').getDreamFightMsg();
  await finish(game, FightCMD.HEROMEMORY_DREAMWITHROB);
  await game.view('LoseUi');
  // The challenge is spent with an accepted report and not at the start of the fight, so all 3 are
  // still there.
  expect(memory().state).toMatchObject({ passRecord: 5, dreamChallengeNum: 3 });
});

test.each([
  [2, 1],
  [0, 0],
])('with %d challenges left, %d of each kind are requested', async (challenges, requests) => {
  const game = await inMemory((state) => {
    state.challenges = challenges;
  });
  getInstance('HeroMemoryFightService').getDreamFightMsg();
  await game.settle();
  // Chapter 6 isn't cleared yet, but 5 is. Of these two calls at most one may become a request,
  // and none when no challenge is left.
  memory().dream.quickFight(6);
  memory().dream.quickFight(5);
  await game.settle();
  expect([game.asked(DREAM_START).length, game.asked(SWEEP).length]).toEqual([requests, requests]);
  if (!requests) await game.sees('剩余挑战次数不足');
});

// The last chapter is the seventh. It shows the awards also to those who may not fight in it yet.
test.each([
  [1, false],
  [5, false],
  [6, true],
  [7, true],
])(
  'with %d chapters cleared, red dots lead to the awards for damage; the last fight: %s',
  async (cleared, mayFight) => {
    const game = await inMemory((state) => {
      // This damage reaches the first three awards. The first is marked as claimed, which leaves
      // two to claim.
      Object.assign(state.dream, { cleared, harm: 2_000_000, claimed: [1] });
    });
    const states = () => Table.getAll('dreamFinalAwardConfig').map((row) => memory().dream.awardState(row));
    expect(states().slice(0, 4)).toEqual(['claimed', 'claimable', 'claimable', 'unreached']);
    await game.open('DreamWithRobControl');
    // The last chapter stands at the top of the list, so it has to be scrolled into view before
    // its red dot can be tapped.
    (await game.view('DreamWithRob')).x_panel.scrollTo(0);
    await game.tap('x_red');
    const { x_challengeBtn } = await game.view('DreamWithRobChallengeLast');
    // The button to fight appears once chapter 7 is the one to fight, after 6 cleared chapters or
    // all 7.
    expect(x_challengeBtn.visible).toBe(mayFight);
    // Each tap claims one of the two awards, so one can still be claimed after the first and none
    // after the second.
    for (const left of [1, 0]) {
      await game.tap('x_red');
      await game.sees('恭喜获得');
      await game.closePopUp();
      expect(states().filter((state) => state === 'claimable')).toHaveLength(left);
    }
  },
);

test('the invitation comes once a day and leads to the hub', async () => {
  const game = await enterGame({ greeted: true });
  // Without this entry the invitation counts as not yet shown today.
  localStorage.removeItem('heroMemory');
  memory().invite();
  await game.tap('前往参与');
  await game.view('HeroMemoryOpen');
  memory().invite();
  // Time for a second invitation to appear, if one were coming.
  await game.passTime(2000);
  await game.seesNo('前往参与');
  await game.passTime(DAY);
  memory().invite();
  await game.sees('前往参与');
});

test('without talismans of its own, the team of the dream fights with the main ones', async () => {
  await enterGame();
  // Empties only the talismans; the heroes of the line-up stay. `dreamRecord` then puts in the
  // main ones.
  storeDreamLineup({ ...memory().state.deployModel, saveTalisman: '' });
  const main = getInstance('LeadActorService').getSkillBack();
  const own = getInstance('FightDmblService').getSkillBack(FightCMD.HEROMEMORY_DREAMWITHROB);
  // The second value keeps the comparison from passing just because both sides are empty.
  expect([own, main !== '']).toEqual([main, true]);
});

test('above the highest blessing there is none', async () => {
  const top = Table.getAll('dreamBlessConfig').at(-1)!;
  // On the highest level the following one has no row in the table, which is the case where
  // `showWish` leaves `next` undefined.
  const game = await inMemory((state) => Object.assign(state.dream, { wish: top.lv }));
  await game.show(makeView('DreamWithRobWish'));
  await game.sees('MAX');
});

test('the ranking of the dream tells how often it is renewed, and the level of each player', async () => {
  const game = await enterGame();
  await game.show(makeView('DreamWithRobRank'));
  await game.sees('排行榜每5分钟刷新一次');
  await game.sees(/^80级 +战力:/);
  await game.tap('排名奖励');
  await game.sees(/通过邮件发放/);
});

test.each([
  [3, '32:5:10#13:5:2#1:1:1200'],
  [10, '32:5:5#13:5:1#1:1:800'],
  [200, '31:5:2#1:1:200'],
  [201, ''],
])('rank %d in the dream wins "%s"', async (rank, award) => {
  playServer();
  await enterGame();
  const ranking = getInstance('HeroMemoryRankService');
  // Puts the rank in directly, so only the choice of the award is tested. 200 is the last of these
  // ranks with an award, and 201 lies just behind it.
  vi.spyOn(ranking, 'getMyRankNumber').mockReturnValue(rank);
  expect(ranking.getMyRankAwardStr()).toBe(award);
});
