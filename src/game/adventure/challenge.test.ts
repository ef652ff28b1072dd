/*
 * Plays the idle adventure from the map to the outcome of a challenge: wins, a loss, auto mode, a
 * quiz, refusals, loot and clearance awards. Every test calls `standAt`, which enters the game at
 * a chosen checkpoint, opens the map and ends the countdown. From there `challenge` taps into a
 * fight and `fightItOut` skips to its end. The tests tap what the player would tap, then read the
 * services behind the views, and some of them put a changed service back afterwards.
 */
import { expect, test, vi } from 'vitest';
import { adventure } from '../../../standin/areas/adventure/progress.ts';
import { enterGame, playServer } from '../../../test/support/enterGame.ts';
import { MsgCMD } from '../../core/events.ts';
import { Message } from '../../core/Message.ts';
import { getInstance } from '../../core/registry.ts';
import { timer } from '../../engine/timer.ts';
import { FightCMD } from '../battle/FightCMD.ts';
import { GuideCMD } from '../guide/GuideCMD.ts';

/**
 * Looked up at each use and not kept in a constant, because every test enters the game anew
 * through `standAt`.
 */
const service = () => getInstance('AdService');
const manager = () => getInstance('AdManager');
const fight = () => getInstance('FightControl').getFightService(FightCMD.ADVENTURE);
const hub = () => getInstance('AdPanelControl').view!;
const LONG = 600_000;

/** On the idle map, with the countdown over. */
async function standAt(checkpoint: number, who: { as?: 'beginner'; level?: number; greeted?: boolean } = {}) {
  const game = await enterGame({
    ...who,
    prepare(player) {
      adventure(player).checkpoint = checkpoint;
    },
  });
  // A beginner for whom no level is given has one more button to tap before the map can be opened.
  if (who.as && !who.level) await game.tap('踏上仙途');
  await game.tap('adventureBtn');
  // While `t` is above 0 the challenge button only names the seconds left, so the tests that tap
  // it at once need it at 0.
  manager().t = 0;
  return game;
}
type Game = Awaited<ReturnType<typeof standAt>>;

/**
 * Needs a fight that is about to begin, whether from a tap or from auto mode. The fight is skipped
 * only once the battle screen is open, and `isFighting` is awaited after that, so that the wait
 * can't end before the fight has begun.
 */
async function fightItOut(game: Game): Promise<void> {
  await game.until(() => getInstance('FightControl').view?.isOpened, 'the battle screen', 10_000);
  fight().jumpOver();
  await game.until(() => !fight().isFighting, 'the end of the fight', LONG);
  await game.settle();
}

/**
 * The challenge button alone starts no fight; the second tap does, and without it the wait for the
 * battle screen would run out.
 */
async function challenge(game: Game): Promise<void> {
  await game.tap('x_challengeBtn');
  await game.tap('guide003');
  await fightItOut(game);
}

test('the beginner wins his first checkpoint, and the lane runs again once he is through the gate', async () => {
  const game = await standAt(1, { as: 'beginner', greeted: true });
  await challenge(game);
  expect([service().level, getInstance('UserDataModel').userLv]).toEqual([2, 2]);
  await game.tap('确定');
  // The flag falls once the way to the next checkpoint has been shown, so the new place name is
  // looked for only afterwards.
  await game.until(() => !manager().isChengeEvent);
  await game.sees('等级提升');
  await game.closePopUp();
  await game.sees('青竹林1-2');
  expect(hub().lane.getNpcArr()).toHaveLength(5);
});

test.each([
  ['stateBtn', 'FightStateUi'],
  ['x_fightExplain', 'FightExplain'],
] as const)('what %s has opened closes with the fight', async (button, popUp) => {
  // The steps of `challenge` are spelled out here, because the pop-up has to be opened between the
  // start of the fight and its end.
  const game = await standAt(51);
  await game.tap('x_challengeBtn');
  await game.tap('guide003');
  await game.until(() => fight().uiIsStart, 'No fight begins', 10_000);
  await game.tap(button);
  // Fetched while it is open: the same object must report afterwards that it was destroyed.
  const open = await game.view(popUp);
  await fightItOut(game);
  expect(open.destroyed).toBe(true);
  await game.sees('确定');
});

test('a loss changes nothing, and ends auto mode', async () => {
  const game = await standAt(50, { as: 'beginner', level: 30 });
  // Auto mode starts the fight by itself, so no tap on the challenge button follows.
  await game.tap('x_atuoBox');
  await fightItOut(game);
  // In order: still at checkpoint 50, auto mode off, no cleared checkpoint waiting to be left, and
  // no countdown before the next try.
  expect([service().level, service().isAuto, manager().isChengeEvent, manager().t]).toEqual([50, false, false, 0]);
});

test('auto mode goes through fights and a chest, and stops behind the last checkpoint', async () => {
  const game = await standAt(55);
  await game.tap('x_atuoBox');
  await fightItOut(game);
  await game.tap('确定');
  // The first fight is watched and its result confirmed by hand; the later ones have to run
  // without the battle screen in front.
  await game.until(() => fight().isFighting && fight().isQieChu, 'a fight in the background', LONG);
  await game.until(() => !service().isAuto, 'the end of auto mode', LONG);
  expect(service().level).toBe(-1);
  // The hub shows the way on only when no pop-up lies over it, so they are removed before the wait
  // for `isChengeEvent`.
  getInstance('ViewControl').removeSmallPanel();
  await game.until(() => !manager().isChengeEvent, 'the way on');
  await game.tap('已全部通关');
  await game.sees(/已通关全部关卡/);
  expect(manager().nextFight()).toBe(false);
});

test('in auto mode nobody waits for the player to choose a skill', async () => {
  const game = await standAt(55);
  // Set before auto mode is switched on, so that the fight starts with the player's own choice of
  // skills still in force.
  fight().isAuto = false;
  await game.tap('x_atuoBox');
  await game.until(() => fight().isFighting, 'the fight', LONG);
  const round = fight().round;
  // From round 1, for example, the fight has to reach round 3 or its end. One that waited for a
  // choice would do neither in 25 seconds.
  await game.until(() => fight().round > round + 1 || !fight().isFighting, 'the next rounds', 25_000);
});

test('auto mode that is watched goes on from the result, and past the introduction of a boss', async () => {
  const game = await standAt(49);
  await game.tap('x_atuoBox');
  await fightItOut(game);
  // Two wins are needed from 49: the first leads to the boss at 50, the second to 51.
  await game.until(() => service().level === 51, 'the boss to fall', LONG);
  expect(fight().isQieChu).toBe(false);
  // Otherwise auto mode would go on to further fights after the test.
  service().setAuto(false);
});

test('"next" after a fight leads to the stranger; a wrong answer sends nothing, the right one clears', async () => {
  const game = await standAt(43);
  await challenge(game);
  await game.tap('下一关');
  await game.until(() => manager().isClick);
  await game.closePopUp();
  const { x_problem1: first, x_problem3: last } = await game.view('AdAnswerPanelUi');
  // The answers fade in one after the other, so for a moment the first is more opaque than the
  // last.
  await game.until(() => first.alpha > last.alpha, 'the first answer');
  await game.tap('暴击');
  // Longer than the 500 ms for which the choice stays in sight, so the panel has closed and
  // cleared `isClick`.
  await game.passTime(600);
  expect([service().level, manager().isClick]).toEqual([44, false]);
  await game.tap('x_challengeBtn');
  await game.sees(/秒后可挑战/);
  await game.until(() => manager().t === 0, 'the countdown', 10_000);
  await game.tap('x_challengeBtn');
  // Closing the stranger's greeting is what opens the quiz.
  await game.closePopUp();
  await game.tap('速度');
  await game.sees('恭喜获得');
  expect(service().level).toBe(45);
});

test('what gets ready while the player looks at the idle map shows there', async () => {
  playServer();
  const chest = vi.spyOn(getInstance('SecretService'), 'getAwradIcon').mockReturnValue('3jieduan');
  const game = await standAt(50);
  expect(hub().x_secretMax.visible).toBe(false);
  chest.mockReturnValue('4jieduan');
  // No message tells the map of the new icon, so it has to notice by itself within this time.
  await game.passTime(5100);
  expect(hub().x_secretMax.visible).toBe(true);
});

test('the income on the idle map follows the VIP level that a payment brings', async () => {
  await standAt(50);
  const before = hub().x_awardLab1.text;
  getInstance('UserDataModel').vip += 2;
  Message.send(MsgCMD.TOP_UP_OK);
  // The message only schedules a redraw, which has to run before the text is compared.
  timer.flush();
  expect(hub().x_awardLab1.text).not.toBe(before);
});

test('the button says how long it refuses, also in auto mode', async () => {
  const game = await standAt(50);
  Object.assign(manager(), { t: 9 });
  service().isAuto = true;
  await game.passTime(1000);
  expect(hub().x_chaFloor.visible).toBe(true);
  await game.tap('x_challengeBtn');
  await game.sees(/秒后可挑战/);
  service().isAuto = false;
});

test('a new chapter begins behind its gate, with the bars back', async () => {
  const game = await standAt(40);
  await challenge(game);
  await game.tap('确定');
  await game.until(() => hub().x_chapterBox.visible);
  // The auto button stays hidden until the way into the new chapter has been shown.
  expect(hub().x_atuoBox.visible).toBe(false);
  await game.sees('第5章 望仙台');
  await game.until(() => !manager().isChengeEvent);
  await game.sees('望仙台5-1');
  await game.tap('mainCityBtn');
});

test('a checkpoint above the level of the player is not challenged', async () => {
  const game = await standAt(30, { as: 'beginner', level: 5 });
  await game.sees('快速挂机可获得大量');
  await game.sees('x_hand');
  // The label names the level that is needed, 17, while the player has 5. The tap must open
  // nothing.
  await game.tap('17级解锁');
  expect(manager().isClick).toBe(false);
});

// Only a refusal with a usable number moves the player: 37 and -1 are taken over. An unknown
// checkpoint, a missing number and an unrelated message leave him at 45.
test.each([
  ['关卡同步:37', 37],
  ['挑战不足:-1', -1],
  ['关卡同步:999', 45],
  ['关卡同步', 45],
  ['服务器繁忙:12', 45],
])('after the refusal "%s" the player stands at %d', async (text, level) => {
  playServer();
  await standAt(45);
  manager().failCall(text);
  expect(service().level).toBe(level);
  service().level = 45;
});

test('the lane drops loot into the chest, and leaves nothing behind', async () => {
  const game = await standAt(43);
  const { lane, x_effectViw } = hub();
  await game.until(() => x_effectViw.numChildren > 1, 'loot', 10_000);
  await game.passTime(30_000);
  expect(lane.getNpcArr().length).toBeGreaterThan(0);
  // Half a minute of play must not let walkers pile up.
  expect(lane.getNpcArr().length).toBeLessThan(10);
  await game.tap('mainCityBtn');
  expect([lane.getNpcArr().length, manager().starFight]).toEqual([0, false]);
});

// `num` counts cleared checkpoints since the row before. At level 2 one of the 3 for the first row
// is cleared, so 2 remain. At level 8 with rows 1 and 2 claimed, 7 are cleared and the second row
// ended at 6, so it is 1 of 4 and 3 remain. A row is reached only when the level is above its
// `barrier`: 3 is not enough, 4 is.
test.each([
  { level: 2, claimed: [], words: '2关', num: 1, isRed: false },
  { level: 3, claimed: [], words: '1关', num: 2, isRed: false },
  { level: 4, claimed: [], words: '领奖励', num: 3, isRed: true },
  { level: 8, claimed: [], words: '领奖励', num: 3, isRed: true },
  { level: 8, claimed: [1, 2], words: '3关', num: 1, isRed: false },
  { level: -1, claimed: [1, 2], words: '领奖励', num: 4, isRed: true },
])(
  'at checkpoint $level with $claimed claimed, the clearance icon says $words',
  async ({ level, claimed, ...shown }) => {
    await standAt(level, { as: 'beginner' });
    const clearance = getInstance('AdClearanceService');
    clearance.receiveId = claimed;
    expect({ words: clearance.getCleLab1(), num: clearance.getProgress()?.num, isRed: clearance.getRed() }).toEqual(
      shown,
    );
    clearance.receiveId = [];
  },
);

test('a claimed clearance award brings its hero and goes to the end of the list', async () => {
  playServer();
  const game = await standAt(7, { as: 'beginner' });
  await game.tap('x_cleImg1');
  // `nth` counts from 0: this is the second row, with barrier 6, which the list must then show
  // last.
  await game.tap('领取', { nth: 1 });
  expect(game.holds('306:7')).toBe(1);
  const clearance = getInstance('AdClearanceService');
  expect(clearance.getArr().at(-1)?.barrier).toBe(6);
  // The guide points at the first row.
  vi.spyOn(getInstance('PlotGuideService'), 'getGuidIndex').mockReturnValue(GuideCMD.GUID10150);
  expect(clearance.getArr()[0]?.barrier).toBe(40);
});
