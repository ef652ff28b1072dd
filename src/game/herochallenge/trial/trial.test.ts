import { expect, test, vi } from 'vitest';
import { DAY } from '../../../../standin/area.ts';
import { enterGame, type Game, playServer } from '../../../../test/support/enterGame.ts';
import { getInstance } from '../../../core/registry.ts';
import { TimeUtil } from '../../../core/TimeUtil.ts';
import { ActivityCMD } from '../../../ui/activity/ActivityCMD.ts';
import { TipsControl } from '../../../ui/TipsControl.ts';
import { FightCMD } from '../../battle/FightCMD.ts';

const trial = () => getInstance('HeroTrialService');
const fightOf = (type: number) => getInstance('FightControl').getFightService(type);

/**
 * Opens the introduction, then turns to the difficulties with the challenge button. The awaited
 * text is the label of the second page, so later taps on the same button mean a fight.
 */
async function openTrial(game: Game): Promise<void> {
  const [id] = getInstance('AllActivityService').getActivityIdArr(ActivityCMD.HERO_TRIAL);
  getInstance('ActivityControl').openByAcitvityId(id!);
  await game.tap('x_challengeBtn');
  await game.sees('试炼剩余');
}
/**
 * Waits for the fight's view before jumping to the end of the fight.
 */
async function finish(game: Game, type: number): Promise<void> {
  await game.view('FightUi');
  fightOf(type).jumpOver();
}

test('the next difficulty is fought, passed, and leads on to the one after it', async () => {
  const game = await enterGame();
  await openTrial(game);
  expect(trial().getNpcData()).toMatchObject({ day: 3, difficulty: 2 });
  await game.tap('x_challengeBtn');
  // Saving the line-up is what starts the fight, through afterSave and challengePlan.
  await game.tap('x_btnSave');
  await finish(game, FightCMD.HERO_TRIAL);
  await game.sees('战斗胜利');
  await game.closePopUp();
  await game.view('HeroTrial');
  // The way back from a fight drops any choice, so the selection falls to the first difficulty not
  // yet passed: 3, after 2 was won.
  expect(trial().getNpcData()).toMatchObject({ difficulty: 3 });
  expect(game.asked(31817)).toHaveLength(1);
});

test('a victory in the last second of the trial is shown without a word about its end', async () => {
  playServer();
  const game = await enterGame();
  await openTrial(game);
  await game.tap('x_challengeBtn');
  await game.tap('x_btnSave');
  await game.view('FightUi');
  const run = trial().runOf()!;
  const { overTime } = run;
  // Ends the run after the fight has begun but before its result is reported. The spy is set up
  // afterwards, so it sees just the messages from the result on.
  run.overTime = TimeUtil.now() - 1;
  const tell = vi.spyOn(TipsControl, 'show');
  fightOf(FightCMD.HERO_TRIAL).jumpOver();
  await game.sees('战斗胜利');
  run.overTime = overTime;
  expect(tell.mock.calls).toEqual([]);
});

test('a recorded clear ends in its victory, and the choice stays', async () => {
  const game = await enterGame();
  await openTrial(game);
  // An explicit choice. Were it lost after the replay, getNpcData would fall back to the first
  // difficulty not passed.
  trial().setNpcId(301);
  await game.tap('x_recordBtn');
  await game.sees('最低战力通关');
  await game.tap('回放');
  await finish(game, FightCMD.HERO_TRIAL_RECORD);
  await game.sees('胜者');
  await game.closePopUp();
  await game.sees('最快通关');
  expect(trial().getNpcData()?.id).toBe(301);
});

test('midnight brings new bosses, and keeps what counts for the awards', async () => {
  const game = await enterGame();
  await openTrial(game);
  await game.tap('x_lookBtn');
  await game.tap('领取');
  await game.sees('恭喜获得');
  await game.passTime(DAY);
  expect(trial().getDataByDay()).toHaveLength(4);
  // Day 3 has become 4 and the passes of the day are gone, but the count of 6 for difficulty 3
  // stays, since midnight resets only the day, openPass and firstKill.
  expect([trial().getDay(), trial().getIsPass(301), trial().getPassNumById(3)]).toEqual([4, false, 6]);
});

// The limit is the boss's power less a percentage from the settings. These cases fix it at 10:
// 900,000 - 900,000 * 10 / 100 = 810,000. Exactly that is enough, one less isn't.
test.each([
  [809_999, undefined],
  [810_000, 304],
])('with a power of %d the red dot of a boss with 900,000 is on %s', async (power, expected) => {
  playServer();
  const game = await enterGame();
  await openTrial(game);
  vi.spyOn(getInstance('PowerUtil'), 'getPlayerPower').mockReturnValue(power);
  vi.spyOn(trial(), 'countNpcPower').mockReturnValue(900_000);
  // With the others passed, waitingOf gets as far as 304.
  vi.spyOn(trial(), 'getIsPass').mockImplementation((id) => id !== 304);
  expect(trial().waitingOf()?.id).toBe(expected);
  // Once the boss was tried, his dot is gone.
  trial().challengePlan(trial().getDataByDay().at(-1)!, trial().activityId ?? 0);
  expect(trial().waitingOf()).toBeUndefined();
});

test('a boss of yesterday is not fought today, nor one that is passed', async () => {
  const game = await enterGame();
  await openTrial(game);
  // The first is refused without a word because it is passed. The second is a row of day 3, which
  // the list of day 4 no longer includes, hence the message.
  const [passed, next] = trial().getDataByDay();
  const { activityId = 0 } = trial();
  trial().challengePlan(passed!, activityId);
  await game.passTime(DAY);
  trial().challengePlan(next!, activityId);
  await game.sees('重新选择难度');
  expect(fightOf(FightCMD.HERO_TRIAL).isFighting).toBe(false);
});

test('the page closes when the trial ends', async () => {
  const game = await enterGame();
  await openTrial(game);
  // Five days on from day 3 lies beyond the end of the run.
  await game.passTime(5 * DAY);
  await game.seesNo('试炼剩余');
});

test('the page that another window covers does not come back after the trial has ended', async () => {
  const game = await enterGame();
  await openTrial(game);
  await game.open('PackControl');
  await game.passTime(5 * DAY);
  getInstance('PackControl').cost();
  await game.settle();
  // The covered page doesn't hear the event, so this holds only because the service removes the
  // panel itself at midnight.
  expect(trial().view).toBeUndefined();
});
