/*
 * Plays the camp trial through its screens against a simulated server and checks both what the
 * player sees and which requests were sent. Most tests prepare a player's progress, start a run
 * with the helpers below, disturb it, and then compare the next level, the last passed level and
 * the reports. Level ids combine camp, chapter and level, so 2204 is camp 2, chapter 2, level 4.
 * Time is simulated, which lets tests step exactly over the limits of a round.
 */
import { describe, expect, test, vi } from 'vitest';
import { DAY, MINUTE, type Player } from '../../../standin/area.ts';
import { lineups, mainLineup } from '../../../standin/areas/lineup/lineups.ts';
import { camp } from '../../../standin/areas/purgatory/camp/trial.ts';
import { nextTime } from '../../../standin/server/clock.ts';
import { enterGame, type Game, playServer, START } from '../../../test/support/enterGame.ts';
import { lineDies } from '../../../test/support/lineDies.ts';
import { MsgCMD } from '../../core/events.ts';
import { Message } from '../../core/Message.ts';
import { getInstance, getInstance2, makeView } from '../../core/registry.ts';
import { TimeUtil } from '../../core/TimeUtil.ts';
import { FightCMD } from '../../game/battle/FightCMD.ts';
import { HeroDmblCMD } from '../../game/common/HeroDmblCMD.ts';
import type { LineupHero } from '../../game/lineup/draft/team.ts';
import { awardBarWidth, awardsOf } from './camps.ts';
import { getFiveHero } from './candidates.ts';
import { roundOf } from './LianYuTrialCampInfo.ts';

const BUFF = 33399;
const REPORT = 33400;
const BOARD = 33401;
const trial = () => getInstance2('LianYuTrialCampService');
const info = () => trial().campInfo!;
const fights = () => getInstance('FightControl').getFightService(FightCMD.LIANYUTRIAL_CAMP);

/** The underworld's camp is open, and three of its heroes are in the line-up. */
const at = (now: number, passed: number) => (player: Player) => {
  // Heroes 206, 205 and 202 belong to the camp, which just meets the minimum of three; 105 and 102
  // fill the other places.
  lineups(player)[HeroDmblCMD.HEROFJZYSL] = { ...mainLineup(player), formationMsg: '1:206#3:205#4:202#6:105#9:102' };
  // `now` is the level fought next and `passed` the last one won. They are set apart because a
  // lost run resets only the first.
  Object.assign(camp(player), { now, passed });
};
async function enterTrial(game: Game): Promise<void> {
  getInstance('ViewControl').addPanel(trial());
  await game.settle();
}
/**
 * Stops after the line-up is saved, so that a test can deal with the choice of a buff before the
 * fight begins.
 */
async function openRun(game: Game): Promise<void> {
  await enterTrial(game);
  await game.tap('x_challengeBtn2');
  await game.tap('x_btnSave');
}
async function challenge(game: Game, level: number): Promise<void> {
  await openRun(game);
  await fightBegins(game, level);
}
async function fightBegins(game: Game, level: number): Promise<void> {
  await game.until(() => fights().isFighting && fights().passLv === level, `Level ${level} isn't fought`, MINUTE);
  // Level 6 of a chapter, such as 2306, announces itself with a pop-up that has to be closed
  // before the wait below.
  if (level % 100 === 6) {
    await game.sees('首领来袭');
    await game.closePopUp();
  }
  await game.until(() => fights().uiIsStart, 'The fight never starts', MINUTE);
}
/**
 * Only the outcome is faked: the fight still ends the usual way and is reported. The spy isn't
 * taken back here, so later fights of the same service would be lost, too.
 */
function loseFight(): void {
  vi.spyOn(fights(), 'isWin').mockReturnValue(false);
  fights().jumpOver();
}
/** The server refuses the report of a defeat, after which the client leaves the run. */
function leaveRefused(game: Game): void {
  // The refusal has to be set up before the fight ends, because the report goes out at once.
  game.refuseNext(REPORT);
  loseFight();
}
/**
 * Skips to the end of a fight without deciding its outcome, so it serves for victories and defeats
 * alike.
 */
async function fightLevel(game: Game, level: number): Promise<void> {
  await fightBegins(game, level);
  fights().jumpOver();
  await game.settle();
}

// Wherever the connection is cut, level 2301 must count once and the run must continue with 2302
// after the new login.
test.each(['cutBefore', 'cutAfter'] as const)(
  'a run outlasts a connection that is lost with a report (%s)',
  async (mishap) => {
    const game = await enterGame({ prepare: at(2301, 2300) });
    await challenge(game, 2301);
    game.player.world.misbehave({ command: REPORT, mishap });
    fights().jumpOver();
    await game.passTime(2000);
    await game.logInAgain();
    await fightBegins(game, 2302);
  },
);

// Here the report itself is lost and the line dies afterwards, so the client has to find out by
// other means that it should go on with 2302.
test('a run goes on after a victory whose report was given up before the line died', async () => {
  const game = await enterGame({ prepare: at(2301, 2300) });
  await challenge(game, 2301);
  game.loseNext(REPORT);
  fights().jumpOver();
  await lineDies(game);
  await game.logInAgain();
  await game.until(() => fights().isFighting && fights().passLv === 2302, 'The run has ended', MINUTE);
});

test('while the server has told nothing of the round, its screen makes nothing up', async () => {
  playServer();
  const game = await enterGame();
  // The getter is replaced, not the state behind it, so each reader of the service sees a round
  // that is unknown.
  const unknown = vi.spyOn(trial(), 'campInfo', 'get').mockReturnValue(undefined);
  await enterTrial(game);
  const { x_title, x_time1, x_time2, x_rankName, x_rankLevel } = await game.view('LianYuCampTrial');
  expect([x_title, x_time1, x_time2, x_rankName, x_rankLevel].map(({ text }) => text)).toEqual(['', '', '', '', '']);
  unknown.mockRestore();
});

test('a run stops at the end of its chapter, goes on when the player says so, and begins the chapter anew once it is lost', async () => {
  playServer();
  const game = await enterGame({ prepare: at(2305, 2304) });
  // Makes the fights end in the same way each time.
  vi.spyOn(Math, 'random').mockReturnValue(0.5);
  await challenge(game, 2305);
  // A victory within the chapter leads straight on; level 2306 then offers a buff, which is chosen
  // here.
  await fightLevel(game, 2305);
  await game.tap('选择');
  await fightLevel(game, 2306);
  await game.sees('第3层 第6关');
  // After the last level of chapter 3 the next level is already 2401, but no fight starts until
  // the player agrees.
  expect([fights().isFighting, info().getNowLevelId()]).toEqual([false, 2401]);
  await game.tap('下一层');
  let level = 2401;
  // Goes by the last report sent: the loop ends with the first one that doesn't name the player as
  // the winner.
  while (game.asked(REPORT).at(-1)?.winUserId === game.player.userId) {
    // Levels 3 and 6 offer a buff. The shortcut works in this chapter because 2400 is divisible by
    // 3; for 2306 it would fail, as 2306 % 3 is 2.
    if (level % 3 === 0) await game.tap('选择');
    await fightLevel(game, level++);
  }
  await game.sees('返回试炼');
  // A defeat at 2403 leaves `level` at 2404, so the last passed level is 2402, or `level - 2`. The
  // first check makes sure that at least 2401 was won.
  expect([level > 2402, info().getNowLevelId(), info().getEndPassId()]).toEqual([true, 2401, level - 2]);
  await game.tap('返回试炼');
  await game.view('LianYuCampTrial');
  // A defeat ends the run by its own report, so no separate message of leaving may follow.
  expect(game.asked(REPORT).filter(({ isQuit }) => isQuit)).toEqual([]);
});

test('who leaves after a victory leaves the run on the server', async () => {
  const game = await enterGame({ prepare: at(2206, 2205) });
  await openRun(game);
  await game.tap('选择');
  await fightLevel(game, 2206);
  await game.tap('确定', { within: await game.view('LianYuCampWin') });
  await game.view('LianYuCampTrial');
  // The victory is reported first, and closing its result sends the message of leaving.
  expect(game.asked(REPORT).map(({ isQuit }) => isQuit)).toEqual([0, 1]);
  // The victory had already moved the player to chapter 3, so going back to the start of the
  // chapter gives 2301 and not 2201.
  expect(info().getNowLevelId()).toBe(2301);
});

// No buff is chosen by hand here. The choices have to make themselves, which is why the waits
// below are so generous.
test('a run in the background passes the end of a chapter by itself, and leaves the player where he is', async () => {
  const game = await enterGame({ prepare: at(2205, 2204) });
  await challenge(game, 2205);
  await game.tap('goToOutBtn');
  await game.view('LianYuCampTrial');
  // The chapter row is redrawn behind the scenes: reaching level 6 of 6 proves that the open
  // screen follows the run.
  await game.until(() => game.texts().includes('挑战至第6关，共6关'), 'The screen stands still', 10 * MINUTE);
  await game.until(() => fights().passLv === 2301 && fights().isFighting, 'It stops', 20 * MINUTE);
  await game.view('LianYuCampTrial');
  // With a fight going on, the button returns to it and doesn't open the line-up.
  await game.tap('x_challengeBtn2');
  await game.sees('幽冥试炼 第3层 第1关');
});

describe('a run that the player leaves', () => {
  test('begins its chapter anew', async () => {
    const game = await enterGame({ prepare: at(2204, 2203) });
    await challenge(game, 2204);
    await game.passTime(3000);
    await game.tap('x_exitBtn');
    await game.tap('确定');
    // The result names the last level passed, 2203, while the next run starts at 2201.
    await game.sees('第2层 第3关');
    expect([info().getNowLevelId(), fights().isFighting]).toEqual([2201, false]);
    // The fight ends in the same moment in which the player leaves it. It isn't reported.
    trial().runs.fight({ randomSeed: 1, fightMap: '', winUserId: game.player.userId }, 2204);
    await game.tap('确定', { within: await game.view('LianYuCampWin') });
    // The only message is the one of leaving. Its other fields are fixed and don't describe the
    // fight, so even `passId` is 1 and not 2204.
    expect(game.asked(REPORT)).toEqual([{ randomSeed: 0, fightMap: '1', winUserId: 1, passId: 1, isQuit: 1 }]);
  });

  // A refused leave must change nothing: the same fight goes on, can be won, and leads to 2205.
  test('goes on when the server refuses', async () => {
    const game = await enterGame({ prepare: at(2204, 2203) });
    await challenge(game, 2204);
    game.refuseNext(REPORT);
    trial().runs.quit();
    await game.sees('操作失败');
    expect(fights().isFighting).toBe(true);
    await fightLevel(game, 2204);
    expect(info().getNowLevelId()).toBe(2205);
  });
});

describe('a run ends once', () => {
  test('also when the player leaves while a victory is being reported', async () => {
    const game = await enterGame({ prepare: at(2204, 2203) });
    await challenge(game, 2204);
    fights().jumpOver();
    // Leaves before the reply to the victory has arrived, so both messages are under way.
    trial().runs.quit();
    await game.sees('返回试炼');
    await game.passTime(3000);
    expect(game.asked(REPORT).map(({ isQuit }) => isQuit)).toEqual([0, 1]);
    // The victory still counts, so 2204 is passed, yet the next run begins at 2201 and no fight
    // for 2205 may start.
    expect([info().getNowLevelId(), info().getEndPassId(), fights().isFighting]).toEqual([2201, 2204, false]);
  });

  // Each row gives the act that ends the run and the last level passed afterwards. Only the
  // victory raises it to 2204; the others leave it at 2203.
  test.each([
    ['a victory', () => fights().jumpOver(), 2204],
    ['his leave', () => trial().runs.quit(), 2203],
    ['a defeat', loseFight, 2203],
    ['a defeat, before a refused leave,', leaveRefused, 2203],
  ])('also when the reply to %s is overdue', async (_, act, passed) => {
    const game = await enterGame({ prepare: at(2204, 2203) });
    await challenge(game, 2204);
    game.player.world.misbehave({ command: REPORT, mishap: 'lateReply' });
    act(game);
    await game.passTime(20_000);
    await game.tap('返回试炼');
    // The result has to vanish with a single tap. A second one would mean that the late reply
    // ended the run again.
    await game.seesNo('返回试炼');
    expect([info().getNowLevelId(), info().getEndPassId(), fights().isFighting]).toEqual([2201, passed, false]);
  });
});

test('a report that is refused ends the run, and the player hears why', async () => {
  const game = await enterGame({ prepare: at(2204, 2203) });
  await challenge(game, 2204);
  game.refuseNext(REPORT);
  fights().jumpOver();
  await game.sees('操作失败');
  await game.tap('返回试炼');
  await game.view('LianYuCampTrial');
  // Two messages with the same command: the refused report, and the leave that `fightError` sends
  // after it. The leave is accepted and puts the next level back to 2201.
  expect([game.asked(REPORT).length, info().getNowLevelId()]).toEqual([2, 2201]);
});

// The fight itself was won and counted; what fails is the request for the one after it.
test.each(['refusal', 'lateReply'] as const)(
  'without a next fight (%s) the run shows its result, and can go on',
  async (mishap) => {
    const game = await enterGame({ prepare: at(2204, 2203) });
    await challenge(game, 2204);
    // Set up only after the first fight has begun, so it strikes the request for 2205 and not the
    // one for 2204.
    game.player.world.misbehave({ command: 33398, mishap });
    fights().jumpOver();
    await game.passTime(20_000);
    await game.tap('返回试炼');
    await game.view('LianYuCampTrial');
    // One report means that the client didn't leave the run on the server.
    expect([fights().isFighting, game.asked(REPORT).length]).toEqual([false, 1]);
    // Because the run wasn't left, it resumes at 2205 and doesn't fall back to 2201.
    await challenge(game, 2205);
  },
);

// The limit is 60 seconds: after 57 nothing may have been sent, and after 60.5 the choice must
// have been made exactly once.
test('the choice of a buff takes a minute, and then makes itself', async () => {
  const game = await enterGame({ prepare: at(2203, 2202) });
  await openRun(game);
  await game.sees('BUFF选择');
  await game.passTime(57_000);
  expect(game.asked(BUFF)).toEqual([]);
  await game.passTime(3500);
  expect(game.asked(BUFF)).toHaveLength(1);
  await fightBegins(game, 2203);
});

describe('the last half hour of a round', () => {
  test('takes no challenge, and then the next camp opens', async () => {
    // The round ends on Sunday at 22:00, so this is 31 minutes before, and one more minute brings
    // the closed half hour.
    const game = await enterGame({ time: nextTime('sun 21:29', START) });
    await enterTrial(game);
    // Noted before the change of rounds, to be compared with the round that follows.
    const [open, next] = [info().id, info().getNextRace()];
    await game.passTime(MINUTE);
    await game.tap('x_challengeBtn2');
    await game.sees('已停止挑战');
    await game.passTime(30 * MINUTE);
    // The new round starts from nothing: another camp, no level passed, and open for fights again.
    expect([info().id, info().getEndPassId(), info().isChange]).toEqual([open + 1, 0, 2]);
    expect(next).toContain(info().race);
    expect(
      info()
        .getCampByTierAndType()
        .map(({ state }) => state),
    ).toEqual(['current', 'ahead', 'ahead', 'ahead']);
    // Allows one request or none, since the new state may also arrive without being asked for.
    expect(game.asked(33397).length).toBeLessThan(2);
    // Each round's ranking is requested once: the first as the screen opens, the second when the
    // new round is noticed.
    expect(game.asked(BOARD).map(({ type }) => type)).toEqual([open, open + 1]);
  });

  // The limit itself belongs to the closed time, so exactly 30 minutes give 1 and a millisecond
  // more gives 2. With 0 left the round is over and no longer counts as ending.
  test.each([
    [30 * MINUTE + 1, 2],
    [30 * MINUTE, 1],
    [1, 1],
    [0, 2],
  ])('with %d ms left has the state %d', async (left, isChange) => {
    await enterGame();
    expect(roundOf(2, TimeUtil.now() + left)?.isChange).toBe(isChange);
  });

  test('counts no fight that ends in it', async () => {
    const game = await enterGame({ time: nextTime('sun 21:29', START), prepare: at(2204, 2203) });
    // Starts the fight at about 21:29:40, while challenges are still taken; the next 20 seconds
    // carry it past 21:30.
    await game.passTime(40_000);
    await challenge(game, 2204);
    await game.passTime(20_000);
    fights().jumpOver();
    await game.sees('已停止挑战');
    await game.tap('返回试炼');
    await game.view('LianYuCampTrial');
    // Neither the fight nor a leave is sent once the round is closed.
    expect(game.asked(REPORT)).toEqual([]);
  });
});

test('a run ends with the fight that was reported just before the last half hour', async () => {
  const game = await enterGame({ time: nextTime('sun 21:29', START), prepare: at(2204, 2203) });
  await game.passTime(40_000);
  await challenge(game, 2204);
  // Moves the clock to one second before the closed half hour, so the report still goes out in
  // time.
  await game.passTime(info().nextStartTime - 30 * MINUTE - 1000);
  // The reply takes three seconds and arrives when the round is already closed.
  game.player.world.misbehave({ frame: 'delay', command: REPORT, ms: 3000 });
  fights().jumpOver();
  await game.passTime(4000);
  await game.sees('已停止挑战');
  await game.tap('返回试炼');
  // The victory counts, but no further fight is requested after the first, and no leave is sent.
  expect([info().getEndPassId(), game.asked(33398).length, game.asked(REPORT).length]).toEqual([2204, 1, 1]);
});

test('a round that is over is asked for once, and again when the screen opens', async () => {
  const game = await enterGame({ time: nextTime('sun 21:59', START) });
  // Two pushes of the state are lost, so the client never hears of the new round and has to keep
  // from asking every second.
  for (const frame of ['lose', 'lose'] as const) game.player.world.misbehave({ frame, command: 1000308 });
  await enterTrial(game);
  await game.passTime(2 * MINUTE);
  // Two minutes of ticks yield a single request, because the service marks that it has asked.
  expect(game.asked(33397)).toHaveLength(1);
  trial().cost();
  await enterTrial(game);
  // Opening the screen clears that mark. The second request gets through, and camp 3 follows camp
  // 2.
  expect([game.asked(33397).length, info().id]).toEqual([2, 3]);
});

// Heroes 206 and 205 alone are too few for the camp, as 105 isn't one of its own; with 202 the
// minimum of three is met.
test.each([
  ['1:206#3:205#4:105', 0],
  ['1:206#3:205#4:202', 1],
])('with %s, %d line-ups are saved for the underworld', async (formationMsg, times) => {
  const game = await enterGame({
    prepare(player) {
      // Without a support hero, only the player's own heroes can meet the minimum.
      lineups(player)[HeroDmblCMD.HEROFJZYSL] = { ...mainLineup(player), formationMsg, heroSupportId: 0 };
    },
  });
  await openRun(game);
  if (!times) await game.sees('至少需要上阵3名幽冥英雄');
  // A request for the first fight shows that the line-up was accepted; without one the run never
  // started.
  expect(game.asked(33398)).toHaveLength(times);
});

test('a friend’s hero fights for the camp', async () => {
  const game = await enterGame({ time: nextTime('mon 12:00', START) });
  const { support } = trial();
  // The hero must be of the open camp, or the automatic line-up would have less reason to take it.
  support.borrow(support.friendsHeroes().find(({ heroInfo }) => heroInfo.getRace() === info().id)!);
  await enterTrial(game);
  await game.tap('x_challengeBtn2');
  await game.tap('一键上阵');
  await game.tap('x_btnSave');
  await fightBegins(game, 3201);
  const { heroId } = support.loan!.hero;
  // The borrowed hero has to appear twice: in the saved line-up, and below among the fighters on
  // the field.
  expect(game.asked(33396)).toMatchObject([{ battleArray: expect.stringContaining(`:${heroId}`) }]);
  const fielded = fights().heroManager.getHerosByCamp(0, false);
  expect(fielded.map(({ data }) => data.heroId)).toContain(heroId);
});

test('first-clear awards are claimed once, and only those of levels that were passed', async () => {
  const game = await enterGame();
  const states = () => awardsOf(2).map((award) => trial().awardState(award));
  expect(states().slice(0, 5)).toEqual(['claimed', 'claimed', 'claimable', 'claimable', 'unreached']);
  // The fourth award is left out on purpose, so that something claimable remains for the last
  // check.
  const [, second, third, , fifth] = awardsOf(2);
  // Tries one already claimed, one claimable twice in a row, one not reached, and one of a camp
  // that isn't open. Only the claimable one may be requested, and only once.
  for (const award of [second!, third!, third!, fifth!, awardsOf(1)[0]!]) trial().getAward(award);
  await game.settle();
  expect(game.asked(33391).map(({ awardId }) => awardId)).toEqual([2106]);
  // Camp 2 keeps its dot because of the fourth award, while camp 1 has nothing to claim.
  expect([trial().getCampBsAwardRed(2), trial().getCampBsAwardRed(1)]).toEqual([true, false]);
});

test('with all levels passed the screen opens where something is left to claim, and takes no challenge', async () => {
  const game = await enterGame({
    prepare(player) {
      // The same id for both fields means that the last level is passed and there is no further
      // one.
      at(2406, 2406)(player);
      // These claims leave the first open award in chapter 2, so the screen must open there and
      // not at chapter 1 or 4.
      camp(player).claimed.push(2106, 2202, 2204);
    },
  });
  await enterTrial(game);
  await game.sees('第2层首通奖励');
  await game.tap('claimFrame');
  await game.closePopUp();
  // The claim redraws the screen but must not send the player to another chapter.
  await game.sees('第2层首通奖励');
  await game.tap('x_challengeBtn2');
  await game.sees('已通过本期全部关卡');
});

test('each camp has its ranking, also for impatient taps', async () => {
  const game = await enterGame();
  await enterTrial(game);
  await game.tap('x_clickDetails');
  // Taps through three camps without waiting for replies in between, so replies for camps no
  // longer chosen may still come in.
  for (const sign of ['x_class1', 'x_class3', 'x_class4']) await game.tap(sign);
  await game.settle();
  const first = trial().boardOf(4).getRankList()[0]!;
  // The last request must be for camp 4, and its rows are the ones on display.
  expect(game.asked(BOARD).at(-1)?.type).toBe(4);
  expect(game.texts()).toContain(first.score);
  // The main screen still shows the ranking of the open camp.
  await game.closePopUp();
  expect(game.texts().join()).toContain(trial().boardOf(2).getRankList()[0]!.name);
});

test('after weeks of sleep the round is the current one', async () => {
  const game = await enterGame({ prepare: at(2204, 2203) });
  await game.passTime(15 * DAY);
  // The old progress belongs to a round long gone: nothing is passed, and the present round still
  // has time left.
  expect([info().getEndPassId(), info().nextStartTime > 0]).toEqual([0, true]);
});

// The marks for levels 3, 6 and 10 lie at 152, 339 and 526. Level 2 fills two thirds of the first
// part, 101.3, and level 4 a third of the second, 152 + 187 / 3 = 214.3. An earlier chapter leaves
// the bar empty, a later one fills it.
test.each([
  [2, 2, 101.3],
  [2, 3, 152],
  [2, 4, 214.3],
  [2, 10, 526],
  [1, 10, 0],
  [3, 1, 526],
])('with chapter %d, level %d passed, the award bar of chapter 2 is filled by %d', (chapter, level, width) => {
  const awards = [3, 6, 10].map((it) => ({ chapter: 2, level: it }));
  expect(awardBarWidth(awards, 2, { chapter, level })).toBeCloseTo(width, 0);
});

// With a limit of 3, the camp's strongest are A, B and C; then E with 60 and D with 20 fill up
// regardless of camp, and F is left as support.
test.each([
  [3, true, 'ABCED', 'F'],
  [3, false, 'ABCED', undefined],
  [5, true, 'ABCDG', 'H'],
])('one key takes %d of the camp, then the strongest; a support hero: %s', (limit, isSupport, team, support) => {
  const hero = (name: string, power: number, race = 2) =>
    ({
      heroId: name.charCodeAt(0),
      userId: 1,
      name,
      getPower: () => power,
      getRace: () => race,
    }) as unknown as LineupHero & { name: string };
  const heroes = [hero('A', 50), hero('B', 40), hero('C', 30), hero('D', 20), hero('E', 60, 1), hero('F', 10, 1)];
  // Gives the camp six heroes, enough for five places and a support. H with 7 is then expected as
  // support before E with 60, who isn't of the camp.
  if (limit > 3) heroes.push(hero('G', 8), hero('H', 7));
  const chosen = getFiveHero(heroes, { camp: 2, limit, loan: undefined, isSupport, kept: undefined });
  expect([chosen.heroArr.map(({ name }) => name).join(''), chosen.hero?.name]).toEqual([team, support]);
});

// Each list keeps its own camp: the rank awards 3 and the level awards 4, while the ranking, where
// nothing was chosen, still follows the open camp.
test('the rankings and the awards open again as the player has left them', async () => {
  const game = await enterGame();
  for (const [view, ...choices] of [
    [makeView('LianYuInfernalCampRank'), 'x_btn2', 'x_class3'],
    [makeView('LianYuCampAward'), 'x_btn4'],
  ] as const) {
    await game.show(view);
    for (const choice of choices) await game.tap(choice);
    await game.closePopUp();
  }
  await game.show(makeView('LianYuInfernalCampRank'));
  // The second tab was left open, so the new panel has to start with the awards and not with the
  // ranking.
  expect((await game.view('LianYuInfernalCampRank')).x_awardBox.visible).toBe(true);
  expect((['board', 'bands', 'levels'] as const).map((list) => trial().campOf(list))).toEqual([info().id, 3, 4]);
});

test('the list of awards stays in its place after a claim, and another camp begins at the top', async () => {
  const game = await enterGame();
  await game.show(makeView('LianYuCampAward'));
  const view = await game.view('LianYuCampAward');
  const { scrollBar } = view.x_list1;
  await game.settle();
  scrollBar.value = 200;
  Message.send(MsgCMD.LIANYUTRIAL_CAMP_GET_AWARD);
  // A claim rebuilds the rows, yet the position must survive; only the change of camp below resets
  // it.
  expect(scrollBar.value).toBe(200);
  await game.tap(view.x_btn3);
  expect(scrollBar.value).toBe(0);
});
