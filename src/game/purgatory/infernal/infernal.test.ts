/*
 * Plays the infernal trial through its views against a simulated server with a controllable clock,
 * and checks both what the player sees and which requests were sent. Most tests put the player
 * into a run at a chosen level with `inRunAt`, go on with `goOn`, wait with `fightBegins`, and
 * then cut the fight short or disturb the connection. The order matters: the world is prepared
 * before the game is entered, and a mishap is set just before the request that it should hit. The
 * remaining tests cover the turn of the week, the awards, the shop and the ranking.
 */
import { describe, expect, test, vi } from 'vitest';
import { DAY, MINUTE, type Player, rowsOf } from '../../../../standin/area.ts';
import { lineups, mainLineup } from '../../../../standin/areas/lineup/lineups.ts';
import { infernal, thisWeek } from '../../../../standin/areas/purgatory/infernal/trial.ts';
import { withBuff } from '../../../../standin/areas/purgatory/team.ts';
import { nextTime } from '../../../../standin/server/clock.ts';
import { enterGame, type Game, playServer, START } from '../../../../test/support/enterGame.ts';
import { getInstance, makeView } from '../../../core/registry.ts';
import { TimeUtil } from '../../../core/TimeUtil.ts';
import { TextInput } from '../../../engine/TextInput.ts';
import { FightCMD } from '../../battle/FightCMD.ts';
import { HeroDmblCMD } from '../../common/HeroDmblCMD.ts';
import { isWatching } from '../../common/verdict.ts';
import { firstClearLevels, gatheredAward } from './levels.ts';

const BUFF = 33363;
const FIGHT = 33367;
/**
 * Leaving a run goes out under this command, too. The tests tell the two apart by `isQuit`: 0 for
 * a fought level, 1 for a leave.
 */
const REPORT = 33368;
/**
 * These are functions because the services can be looked up only once a test has entered the game,
 * not while the module loads.
 */
const trial = () => getInstance('LianYuTrialService');
const progress = () => trial().progress;
const fights = () => getInstance('FightControl').getFightService(FightCMD.LIANYUTRIAL);

/** Puts the player into a run before this level. Every fifth level begins with a choice of buffs. */
const inRunAt = (level: number) => (player: Player) => {
  lineups(player)[HeroDmblCMD.HEROFJYJSL] = { ...mainLineup(player) };
  // `isChosen: false` leaves the choice of buffs still ahead. So a run at 15 opens with the
  // choice, while one at 13 goes straight to its fight.
  Object.assign(thisWeek(player), { run: { level, hp: {}, buff: 0, offer: [], isChosen: false } });
};
/**
 * Where this leads depends on the state. An open run goes on at once, but for a new run the test
 * must still tap `x_btnSave` before the first fight.
 */
async function goOn(game: Game): Promise<void> {
  await game.open('LianYuTrialService');
  await game.tap('x_challengeBtn');
}
/** Chooses a buff twice, `ms` after the time for it began, which is at the next full second after the fight message. */
async function chooseAt(game: Game, ms: number): Promise<void> {
  await game.sees('BUFF选择');
  const step = getInstance('LianYuTrialBuffService');
  // Rounds up to the next full second, and a time that is already full moves on by a whole one:
  // 5300 becomes 6000, and so does 5000.
  const began = step.getBuffTime + 1000 - (step.getBuffTime % 1000);
  // The game's time may differ from the system's, so the system clock is moved by the distance
  // between the wanted game time and `TimeUtil.now()`.
  vi.setSystemTime(Date.now() + began + ms - TimeUtil.now());
  // The second call must have no effect. The tests that use this helper count the requests and
  // would notice a duplicate.
  for (let times = 0; times < 2; times++) step.getSelectBuff(step.getBuffArr()[0]!);
  await game.settle();
}
async function fightBegins(game: Game, level: number): Promise<void> {
  // Waiting for the exact level makes a run that skips or repeats one fail here, with a message
  // that names the level.
  await game.until(() => fights().isFighting && fights().passLv === level, `Level ${level} isn't fought`, MINUTE);
  if (level % 10 === 0) {
    await game.sees('首领来袭');
    await game.closePopUp();
  }
  // `isFighting` is already true before the fight has started on screen, so callers that skip or
  // leave the fight need this second wait.
  await game.until(() => fights().uiIsStart, 'The fight never starts', MINUTE);
}
function loseFight(): void {
  playServer();
  // If the report of this fight fails, `Runs.fightError` asks `isWin()` which way to go. With
  // false it quits the run instead of stopping it as won.
  vi.spyOn(fights(), 'isWin').mockReturnValue(false);
  fights().jumpOver();
}
async function fightLevel(game: Game, level: number): Promise<void> {
  await fightBegins(game, level);
  fights().jumpOver();
  await game.settle();
}

// Each row lists only the values that the buff raises. They are laid over the unchanged fighter,
// so a buff that also touched another value would fail: for 助阵, 1000 becomes 1150 and 400 becomes
// 460, but `sp` must stay 100.
test.each([
  ['全体强攻', { atk: 1150 }],
  ['全体坚守', { def: 460 }],
  ['全体疾行', { sp: 120 }],
  ['助阵', { atk: 1150, def: 460 }],
])('%s acts as it says', (name, raised) => {
  const fighter = { atk: 1000, def: 400, sp: 100 };
  const { id } = rowsOf('talentConfig').find((row) => row.name === name)!;
  expect(withBuff(fighter, id)).toMatchObject({ ...fighter, ...raised });
});

test('a run goes from level to level, past a choice of buffs, until it is lost', async () => {
  playServer();
  const game = await enterGame();
  // Without luck, the fights always end the same way.
  vi.spyOn(Math, 'random').mockReturnValue(0.5);
  await goOn(game);
  await game.tap('x_btnSave');
  for (const level of [12, 13, 14]) await fightLevel(game, level);

  await game.sees('BUFF选择');
  expect(fights().isFighting).toBe(false);
  await game.tap('选择');
  await game.sees(/^全体.. \+\d+%?$/);
  // The level of the defeat isn't fixed here: the loop goes on until the run closes. Level 20 is a
  // multiple of five, so its choice has to be made before the fight can begin.
  for (let level = 15; progress().isRunOpen; level++) {
    if (level === 20) await game.tap('选择');
    await fightLevel(game, level);
  }
  await game.sees('战斗失败');
  // The lost level is the one above the best: after a defeat at 18, `todayPassLevel` is 17 and the
  // last report names 18. This holds only if the run gets at least as far as the week's earlier
  // best, because that value never sinks within a week.
  expect(game.asked(REPORT).at(-1)).toMatchObject({ isQuit: 0, passId: progress().todayPassLevel + 1 });
  await game.tap('确定');
  await game.view('LianYuTrial');
});

test('a level that is won again does not take back what the day has brought', async () => {
  const game = await enterGame();
  const { todayPassLevel: best } = progress();
  // Calls `won` directly, without a fight or a report. With a best of 17, winning 16 gives max(17,
  // 16) = 17.
  progress().won(best - 1);
  expect(progress().todayPassLevel).toBe(best);
  await game.logInAgain();
});

test.each([
  [REPORT, 'cutBefore'],
  [REPORT, 'cutAfter'],
  [FIGHT, 'cutBefore'],
  [FIGHT, 'cutAfter'],
] as const)('after a level, a run outlasts a lost connection (%d, %s)', async (command, mishap) => {
  const game = await enterGame({ prepare: inRunAt(12) });
  await goOn(game);
  await fightBegins(game, 12);
  // Set only once level 12 is being fought. Otherwise the mishap for `FIGHT` would hit the request
  // for level 12 instead of the one for 13.
  game.player.world.misbehave({ command, mishap });
  fights().jumpOver();
  await game.passTime(2000);
  await game.logInAgain();
  // Nothing is tapped after the login: the run has to resume by itself, with level 12 counted, and
  // in front of the player rather than in the background.
  await fightBegins(game, 13);
  expect(isWatching(FightCMD.LIANYUTRIAL)).toBe(true);
});

describe('a choice of buffs', () => {
  test('makes itself in time, with one of the first two, for the level that was asked for', async () => {
    const game = await enterGame({ prepare: inRunAt(15) });
    await goOn(game);
    await game.sees('BUFF选择');
    // The limit is 20 seconds. After 17 nothing may have been sent, and after 20.5 the choice must
    // have been made without the player.
    await game.passTime(17_000);
    expect(game.asked(BUFF)).toEqual([]);
    await game.passTime(3500);
    const [first, second] = getInstance('LianYuTrialBuffService').getBuffArr();
    expect(game.asked(BUFF)).toEqual([
      { passId: 15, buffId: expect.toSatisfy((id) => [first?.id, second?.id].includes(id)) },
    ]);
    await game.seesNo('BUFF选择');
    await fightBegins(game, 15);
  });

  test('counts up to the last moment', async () => {
    const game = await enterGame({ prepare: inRunAt(15) });
    await goOn(game);
    // One millisecond before the limit the choice still counts: one buff request and no report.
    // The next test shows that at exactly 20,000 it is too late.
    await chooseAt(game, 19_999);
    expect([game.asked(BUFF).length, game.asked(REPORT)]).toEqual([1, []]);
  });
  test('that comes too late ends the run, once', async () => {
    const game = await enterGame({ prepare: inRunAt(15) });
    await goOn(game);
    await chooseAt(game, 20_000);
    await game.sees('战斗失败');
    // No buff is requested, and in spite of two attempts the run is left just once. The `passId`
    // of 1 comes from the fixed values of `LEFT`, not from level 15.
    expect([game.asked(BUFF).length, game.asked(REPORT)]).toEqual([
      0,
      [expect.objectContaining({ isQuit: 1, passId: 1 })],
    ]);
  });

  test('that meets a lost connection is offered again when the player goes on', async () => {
    const game = await enterGame({ prepare: inRunAt(15) });
    await goOn(game);
    await game.sees('BUFF选择');
    game.player.world.misbehave('drop now');
    // A minute is far more than the 20 seconds for a choice. Time that runs out while the
    // connection is down must not count as being too late, or the run would be left.
    await game.passTime(MINUTE);
    await game.logInAgain();
    await game.passTime(5000);
    expect([game.asked(REPORT), progress().isRunOpen]).toEqual([[], true]);
    await goOn(game);
    await game.tap('选择');
    await fightBegins(game, 15);
  });

  test('whose answer is lost with the connection leaves the run open, too', async () => {
    const game = await enterGame({ prepare: inRunAt(15) });
    await goOn(game);
    game.player.world.misbehave({ command: BUFF, mishap: 'cutBefore' });
    await game.tap('选择');
    await game.logInAgain();
    // Gives a mistaken request to leave the time to show up before the reports are counted.
    await game.passTime(5000);
    expect([game.asked(REPORT), progress().isRunOpen]).toEqual([[], true]);
  });

  test('whose answer is late leaves it open, too', async () => {
    const game = await enterGame({ prepare: inRunAt(15) });
    await goOn(game);
    game.player.world.misbehave({ command: BUFF, mishap: 'lateReply' });
    await game.tap('选择');
    await game.passTime(15_000);
    expect([game.asked(REPORT), progress().isRunOpen]).toEqual([[], true]);
    // The test makes no second choice here; going on is enough to reach the fight of level 15.
    await goOn(game);
    await fightBegins(game, 15);
  });

  test('waits while the player types', async () => {
    const game = await enterGame({ prepare: inRunAt(14) });
    await goOn(game);
    await fightBegins(game, 14);
    fights().qieChu();
    const typing = vi.spyOn(TextInput, 'isTyping', 'get').mockReturnValue(true);
    // Ends level 14, so the choice for 15 is due next. It has to be held back for as long as
    // `isTyping` is true and must appear once that turns false.
    fights().jumpOver();
    await game.passTime(3000);
    await game.seesNo('BUFF选择');
    typing.mockReturnValue(false);
    await game.sees('BUFF选择');
  });

  test('that is refused says why and ends the run', async () => {
    const game = await enterGame({ prepare: inRunAt(15) });
    await goOn(game);
    // A refusal is a definite answer, unlike a lost or late one. That is why the run ends here,
    // while it stays open in the tests above.
    game.refuseNext(BUFF);
    await game.tap('选择');
    await game.sees('操作失败');
    await game.sees('战斗失败');
    expect(progress().isRunOpen).toBe(false);
  });
});

describe('when the server refuses', () => {
  test('a victory, the player hears of it, and the run goes on where the server has it', async () => {
    const game = await enterGame({ prepare: inRunAt(13) });
    await goOn(game);
    await fightBegins(game, 13);
    game.refuseNext(REPORT);
    fights().jumpOver();
    await game.sees('操作失败');
    // The player did win on his side, so `fightError` stops the run as a victory although the
    // server hasn't counted it. The server still has level 13, which is therefore fought again
    // before 14 comes.
    await game.sees('战斗胜利');
    await game.tap('确定');
    await game.view('LianYuTrial');
    await game.tap('x_challengeBtn');
    await fightLevel(game, 13);
    expect(progress().levelToFight).toBe(14);
  });

  test('that he leaves, the fight goes on', async () => {
    const game = await enterGame({ prepare: inRunAt(13) });
    await goOn(game);
    await fightBegins(game, 13);
    await game.tap('x_exitBtn');
    // Right after the start, the exit button doesn't bring up the question yet. Three seconds
    // later it does.
    await game.seesNo(/退出后/);
    await game.passTime(3000);
    // Leaving uses the report command, so this refusal hits the request to leave. The state that
    // is then asked for still has an open run, and the fight stays.
    game.refuseNext(REPORT);
    await game.tap('x_exitBtn');
    await game.tap('确定');
    await game.sees('操作失败');
    expect(fights().isFighting).toBe(true);
    await fightLevel(game, 13);
    expect(progress().levelToFight).toBe(14);
  });

  test.each(['refusal', 'lateReply'] as const)(
    'the next fight (%s), the run shows its result and can go on',
    async (mishap) => {
      const game = await enterGame({ prepare: inRunAt(13) });
      await goOn(game);
      await fightBegins(game, 13);
      // Level 13 is already being fought, so this hits the request for 14. The victory over 13
      // stands: the result is shown in `WinUi`, and the next challenge begins at 14.
      game.player.world.misbehave({ command: 33367, mishap });
      fights().jumpOver();
      await game.passTime(20_000);
      await game.tap('确定', { within: await game.view('WinUi') });
      await game.view('LianYuTrial');
      expect(fights().isFighting).toBe(false);
      await game.tap('x_challengeBtn');
      await fightBegins(game, 14);
    },
  );
});

test('the question whether to leave a run does not come back in the next one', async () => {
  const game = await enterGame({ prepare: inRunAt(13) });
  await goOn(game);
  await fightBegins(game, 13);
  await game.passTime(3000);
  await game.tap('x_exitBtn');
  await game.sees(/退出后/);
  // The run ends while the question is still open. A question that survived would turn up in the
  // next run, which begins at 12 again.
  loseFight();
  await game.tap('确定', { within: await game.view('LoseUi') });
  await goOn(game);
  await game.tap('x_btnSave');
  await fightBegins(game, 12);
  await game.seesNo(/退出后/);
});

describe('a run ends once', () => {
  test('also when the player leaves while the next choice of buffs is on its way', async () => {
    const game = await enterGame({ prepare: inRunAt(15) });
    await game.open('LianYuTrialService');
    // The delay begins only after the view is open, so that the player leaves while the answer to
    // his challenge is still under way.
    game.network.lag = 1000;
    await game.tap('x_challengeBtn');
    trial().runs.leave();
    await game.seesNo('BUFF选择');
    await game.sees('战斗失败');
    // Longer than the 20 seconds of a choice, so a choice that was still running unseen would have
    // sent its buff request by now.
    await game.passTime(25_000);
    expect([game.asked(BUFF), game.asked(REPORT).length]).toEqual([[], 1]);
  });

  test('also when he leaves while a victory is being reported', async () => {
    const game = await enterGame({ prepare: inRunAt(13) });
    await goOn(game);
    await fightBegins(game, 13);
    fights().jumpOver();
    trial().runs.leave();
    await game.sees('战斗失败');
    await game.passTime(3000);
    // The victory goes out first and the leave second. Leaving decides the result, so the player
    // sees a defeat although his last fight was won.
    expect(game.asked(REPORT)).toMatchObject([{ isQuit: 0 }, { isQuit: 1 }]);
    expect([progress().isRunOpen, fights().isFighting]).toEqual([false, false]);
  });

  // The last column is the level to fight afterwards. A victory over 13 leads to 14, while a leave
  // or a defeat sends the player back to the week's start level, 12.
  test.each([
    ['a victory', () => fights().jumpOver(), '战斗胜利', 14],
    ['his leave', () => trial().runs.leave(), '战斗失败', 12],
    ['a defeat', loseFight, '战斗失败', 12],
  ])('also when the reply to %s is overdue', async (_, act, words, next) => {
    const game = await enterGame({ prepare: inRunAt(13) });
    await goOn(game);
    await fightBegins(game, 13);
    game.player.world.misbehave({ command: REPORT, mishap: 'lateReply' });
    act();
    await game.passTime(20_000);
    await game.tap('确定', {
      within: await game.sees(words).then(() => game.view(words === '战斗胜利' ? 'WinUi' : 'LoseUi')),
    });
    // The result was closed once, so a second one, brought by the overdue reply, would be seen
    // here.
    await game.seesNo(words);
    expect([progress().levelToFight, fights().isFighting]).toEqual([next, false]);
  });
});

test('a run that was left as the connection broke is over', async () => {
  const game = await enterGame({ prepare: inRunAt(13) });
  await goOn(game);
  await fightBegins(game, 13);
  // The request to leave is lost with the connection, so the player sees the result only after the
  // login. The next run then starts at 12, not at 13.
  game.cutNext(REPORT);
  trial().runs.leave();
  await game.settle();
  await game.logInAgain();
  await game.tap('确定', { within: await game.view('LoseUi') });
  await goOn(game);
  await game.tap('x_btnSave');
  await fightBegins(game, 12);
});

test('a run that the player has left running goes on behind his back, past a choice of buffs', async () => {
  const game = await enterGame({ prepare: inRunAt(14) });
  await goOn(game);
  await fightBegins(game, 14);
  await game.tap('goToOutBtn');
  await game.sees('进行中：第14关');
  // Nobody skips this fight, so it runs its full length in the background and needs a much longer
  // limit than the others.
  await game.until(() => game.texts().includes('BUFF选择'), 'The run stands still', 10 * MINUTE);
  await game.tap('选择');
  await game.until(() => fights().isFighting && fights().passLv === 15, 'The next level never begins', MINUTE);
  await game.sees('进行中：第15关');
  // With a run under way, this button leads back into its fight instead of starting a new run.
  await game.tap('x_challengeBtn');
  await game.sees('第15关');
});

test('the shop sells what the highest level has unlocked', async () => {
  const game = await enterGame({ has: '1:1:500' });
  await game.open('LianYuTrialService');
  await game.tap('x_shopBtn');
  await game.sees('(17/20关)');
  const shop = getInstance('LimitShopInfernalService');
  // The highest level is 17. Commodity 4 is open and is requested; 5 needs level 20, so the player
  // gets a hint and no request is sent.
  for (const id of [4, 5]) shop.buy(id, 1);
  await game.sees('炼狱试炼通关20关');
  expect(game.asked(31313)).toMatchObject([{ shopId: 4, commodityId: 4 }]);
});

test('a fight that began yesterday ends the run without a report', async () => {
  const game = await enterGame({ time: nextTime('wed 23:59', START), prepare: inRunAt(13) });
  // 40 seconds before the fight and 20 within it add up to the minute that is left until midnight.
  // `Runs.report` then finds another day and leaves the run instead of reporting the fight, hence
  // the single request with `isQuit: 1`.
  await game.passTime(40_000);
  await goOn(game);
  await fightBegins(game, 13);
  await game.passTime(20_000);
  fights().jumpOver();
  await game.sees('已过零点，本次试炼自动结束');
  await game.settle();
  expect(game.asked(REPORT)).toMatchObject([{ isQuit: 1 }]);
});

test('with the week the levels and the pass awards begin anew', async () => {
  const game = await enterGame({ time: nextTime('sun 23:58', START), prepare: inRunAt(17) });
  expect([progress().startLevel, progress().openPassNum, progress().isRunOpen]).toEqual([12, 1, true]);
  infernal(game.player).history = 17;
  await game.passTime(3 * MINUTE);
  // Three minutes lead from Sunday 23:58 into Monday. With a highest level of 17 the new week
  // starts at 12 again, so the reset shows in the pass awards, which fall from 1 to 0, and in the
  // closed run.
  expect([progress().startLevel, progress().openPassNum, progress().isRunOpen]).toEqual([12, 0, false]);
});

// There are ten slots for pass awards. With nine used, one is still free and the challenge is
// marked; with ten, the player is told first that only the fixed award is left.
test.each([
  [9, '挑战'],
  [10, /继续挑战只能获得固定奖励/],
])('with %d pass awards earned, a challenge leads to %s', async (slots, words) => {
  const game = await enterGame({ prepare: (player) => void Object.assign(thisWeek(player), { slots }) });
  await goOn(game);
  await game.sees(words);
  expect(trial().getChallengeRed()).toBe(slots < 10);
});

// Tests the limit from both sides: six heroes may fight, while seven are stopped before a request
// is sent.
test.each([
  [6, 1],
  [7, 0],
])('for a team of %d, a fight is requested %d times', async (size, times) => {
  playServer();
  const game = await enterGame({ prepare: inRunAt(13) });
  vi.spyOn(trial().team, 'heroIds').mockReturnValue(Array.from({ length: size }, (_, i) => i + 1));
  trial().challenge();
  await game.settle();
  expect(game.asked(33367)).toHaveLength(times);
});

test('a page that has slept into a week finds it begun', async () => {
  const game = await enterGame({ time: nextTime('sun 12:00', START) });
  expect(progress().openPassNum).toBe(1);
  // A single frame spans the time from Sunday noon to Wednesday noon, so the renewal can't depend
  // on the page being awake at midnight.
  await game.passFrame(3 * DAY);
  await game.settle();
  expect([progress().startLevel, progress().todayPassLevel, progress().openPassNum]).toEqual([12, 0, 0]);
  await game.logInAgain();
});

test('once the last level is passed, nothing is left until the week ends', async () => {
  const game = await enterGame({ prepare: inRunAt(30) });
  await goOn(game);
  await game.tap('选择');
  await game.until(() => fights().isFighting, 'No fight begins', MINUTE);
  const { user_id: winUserId } = getInstance('UserDataModel');
  // Hands in a made-up victory, so the test doesn't depend on the team's strength. `fightCall`
  // recognises a win by `winUserId`, which must therefore be the player's own id.
  trial().runs.fight({ randomSeed: 1, fightMap: '', winUserId }, 30);
  await game.sees('已通过全部关卡');
  expect(trial().getChallengeRed()).toBe(false);
  fights().quit();
  trial().challenge();
  await game.sees('已通过全部关卡，请等待下周重置');
});

test('the open ranking follows what the player passes meanwhile', async () => {
  const game = await enterGame();
  const ranking = makeView('LianYuInfernalRank', trial().board);
  await game.show(ranking);
  expect(ranking.own.score.text).toBe('17关');
  // The rank stays the same and only the level changes. The view must follow the board that it was
  // given, without being opened again.
  trial().board.setRank(trial().board.rank, 18);
  expect(ranking.own.score.text).toBe('18关');
});

test('a first-clear award is claimed once, and only that of a level that was passed', async () => {
  const game = await enterGame();
  const states = () => firstClearLevels().map((row) => progress().firstClearState(row));
  expect(states()).toEqual(['claimed', 'claimed', 'claimable', 'unreached', 'unreached', 'unreached']);
  // Only the first claim of 15 may go out: 20 isn't passed yet, 10 is claimed already, and the
  // second 15 repeats the first.
  for (const level of [20, 10, 15, 15]) trial().claim(level);
  await game.settle();
  expect([game.asked(33369), progress().getFirstAwardRed()]).toEqual([[{ passId: 15, type: 2 }], false]);
});

test.each([
  ['the slots in use', { openPassNum: 2, startLevel: 12, topLevel: 13 }, 2, 0],
  ['all slots', { openPassNum: 10, startLevel: 12, topLevel: 21 }, 10, 0],
  ['three levels beyond them', { openPassNum: 10, startLevel: 1, topLevel: 13 }, 10, 3],
])('the awards of a week are those of %s', async (_, passed, slots, fixed) => {
  await enterGame();
  const award = gatheredAward(passed).split('#');
  // A level within the slots brings two entries, and one beyond them a single fixed one. Levels 1
  // to 13 with ten slots make 2 × 10 + 3 = 23 entries.
  expect(award).toHaveLength(2 * slots + fixed);
  expect(award.filter((it) => it === '2:1:5000')).toHaveLength(fixed);
});
