import { expect, test, vi } from 'vitest';
import { DAY, type Player } from '../../../../standin/area.ts';
import { stagedTrial as progress } from '../../../../standin/areas/daily/staged.ts';
import { enterGame, type Game } from '../../../../test/support/enterGame.ts';
import { getInstance } from '../../../core/registry.ts';
import { FightCMD } from '../../../game/battle/FightCMD.ts';
import { LineupEditor } from '../../../game/lineup/draft/LineupEditor.ts';
import { readSeats, SUPPORT_SLOT } from '../../../game/lineup/record.ts';
import { stagedTrial } from './DunJiaService.ts';
import { stagedLineup } from './lineup.ts';

const [TEAM_SAVE, RIVAL, REPORT, CHOICE, BUY] = [21101, 21103, 21104, 21108, 21109] as const;
/** The heroes of the veteran's main line-up, without the support hero. */
const TEAM = [206, 101, 105, 205, 102];

const battle = () => getInstance('FightControl').getFightService(FightCMD.QIMENDUNJIA);
/**
 * A player who has already used the day's entry on the easiest difficulty. `state` is spread last,
 * so a test can override these values too, as the one with `difficulty: 0` does.
 */
const climbed = (state: Partial<ReturnType<typeof progress>>) => ({
  prepare: (player: Player) => Object.assign(progress(player), { difficulty: 1, entries: 1, ...state }),
});

async function openMap(game: Game): Promise<void> {
  stagedTrial().enter();
  await game.view('DunJia');
  await game.settle();
}

test('a difficulty is chosen once a day; the first team is the main one, and goes on with its wounds', async () => {
  const game = await enterGame();
  stagedTrial().enter();
  await game.view('DunJiaStart');
  expect(stagedTrial().allRed()).toBe(true);
  stagedTrial().chooseDifficulty(2);
  await game.view('DunJia');
  // A second choice on the same day. The single CHOICE request below shows that this one never
  // left the client.
  stagedTrial().chooseDifficulty(3);
  await game.settle();
  expect([game.asked(CHOICE).length, stagedTrial().allRed()]).toEqual([1, false]);
  expect(
    stagedTrial()
      .team.getTeamHero()
      .map(({ heroId }) => heroId),
  ).toEqual(TEAM);

  // Level 2 can't be played before level 1, so this tap brings only a message.
  await game.tap('x_Img2');
  await game.sees('请先通过前面的关卡');
  await game.tap('x_Img1');
  // No luck in this fight, because the test needs somebody to be wounded.
  vi.spyOn(Math, 'random').mockReturnValue(0.5);
  await game.tap('挑战');
  await game.view('FightUi');
  battle().jumpOver();
  await game.sees('战斗胜利');
  // Five heroes a side, as `place:hit points` joined by `#`. The rival's places are negative, and
  // after a victory his heroes all stand at 0.
  expect(game.asked(REPORT)[0]).toMatchObject({
    myHeroHp: expect.stringMatching(/^(\d:\d+#?){5}$/),
    oHeroHp: expect.stringMatching(/^(-\d:0#?){5}$/),
  });
  await game.closePopUp();
  await game.view('DunJia');
  const { team, id } = stagedTrial();
  expect([id, team.getTeamHero().some((hero) => team.getHp(hero) < hero.hp)]).toEqual([2, true]);
});

test('who is too weak for a difficulty is asked first, as the choice holds for the day', async () => {
  const game = await enterGame();
  stagedTrial().enter();
  await game.view('DunJiaStart');
  await game.tap('x_initBtn3');
  // The question names both the power asked for and the difficulty, which is number 3 in the list
  // of names.
  await game.sees(/160万.*绝境/);
  await game.tap('取消');
  expect(game.asked(CHOICE)).toEqual([]);
  // No question comes this time: the veteran is strong enough for difficulty 2.
  await game.tap('x_initBtn2');
  await game.view('DunJia');
  expect(game.asked(CHOICE)).toMatchObject([{ difficulty: 2 }]);
});

test('after a refused first save the board has nobody whom it does not show', async () => {
  const game = await enterGame();
  // Has to be arranged before the trial is entered, so that it meets the first save of the team.
  game.refuseNext(TEAM_SAVE);
  stagedTrial().enter();
  await game.view('DunJiaStart');
  stagedTrial().chooseDifficulty(2);
  await game.settle();
  expect(stagedTrial().team.deployModel).toBeUndefined();
  // With no record, the editor falls back on the main line-up. Its support hero must not slip in,
  // since this board has no place to show one.
  const { slots } = new LineupEditor(stagedLineup).team;
  expect([slots.size, slots.has(SUPPORT_SLOT)]).toEqual([TEAM.length, false]);
});

test('a chest that was gone past comes first; it is passed by being opened, and sells each thing once', async () => {
  const game = await enterGame(climbed({ level: 5 }));
  await openMap(game);
  // The state says level 5, but the chest on level 4 is unopened and holds the player back at 4.
  expect([stagedTrial().id, stagedTrial().allRed()]).toEqual([4, true]);
  await game.tap('x_Img4');
  await game.sees('秘藏商店');
  expect([stagedTrial().id, stagedTrial().getShop1(104)]).toEqual([5, true]);
  // Opening the same chest again must not move the player on a second time.
  stagedTrial().levelMsg(4);
  await game.settle();
  expect(stagedTrial().id).toBe(5);
  const [offer] = stagedTrial().getShop(104);
  stagedTrial().buy(offer!);
  await game.sees('恭喜获得');
  // The offer is read afresh, so that it carries the purchase just made. No second request may
  // follow.
  stagedTrial().buy(stagedTrial().getShop(104)[0]!);
  await game.settle();
  expect([game.asked(BUY).length, stagedTrial().getShop(104)[0]!.isBought]).toEqual([1, true]);
});

// The two sides of the limit: one ingot short sends nothing, the exact price is enough.
test.each([
  [59, 0],
  [60, 1],
])('with %d ingots, goods for 60 are asked for %d times', async (ingots, times) => {
  const game = await enterGame({ ...climbed({ level: 5 }), has: `1:1:${ingots}` });
  stagedTrial().levelMsg(4);
  await game.settle();
  stagedTrial().buy(stagedTrial().getShop(104)[1]!);
  await game.settle();
  expect(game.asked(BUY)).toHaveLength(times);
});

test.each([
  [0, 0],
  [1, 1],
])('when the last hero has %d hit points, a fight is asked for %d times', async (hp, times) => {
  // The first hero gets `hp` and the other four are fallen, so he alone decides whether the team
  // can fight.
  const wounds = Object.fromEntries(TEAM.map((heroId, i) => [heroId, i ? 0 : hp]));
  const game = await enterGame(climbed({ hp: wounds }));
  await openMap(game);
  stagedTrial().targetFight();
  await game.settle();
  expect(game.asked(RIVAL)).toHaveLength(times);
});

// One entry a day: with none used the choice is sent, with one used it is held back.
test.each([
  [0, 1],
  [1, 0],
])('after %d entries, a difficulty is asked for %d times', async (entries, times) => {
  const game = await enterGame(climbed({ difficulty: 0, entries }));
  stagedTrial().chooseDifficulty(1);
  await game.settle();
  expect(game.asked(CHOICE)).toHaveLength(times);
});

test.each([
  [9, false],
  [10, true],
])('on level %d the map shows its upper half: %s', async (level, isUpper) => {
  // The chests must count as opened, or the player would be held back at level 4 as in the chest
  // test.
  const game = await enterGame(climbed({ level, opened: [104, 108] }));
  await openMap(game);
  await game.passTime(100);
  const { value, max } = (await game.view('DunJia')).x_panel.vScrollBar;
  // `max > 0` makes sure that there is something to scroll. If it were 0, top and bottom would be
  // the same and the second value would prove nothing.
  expect([max > 0, value]).toEqual([true, isUpper ? 0 : max]);
});

test('a lost fight leaves the level as it was, and its wounds on both sides', async () => {
  // Each hero starts with a single hit point, so that the fight is lost.
  const wounds = Object.fromEntries(TEAM.map((heroId) => [heroId, 1]));
  const game = await enterGame(climbed({ difficulty: 3, level: 3, hp: wounds, rivalHp: { 1: 7 } }));
  const count = vi.spyOn(getInstance('PublicGame2Fun'), 'refreshTotem');
  await openMap(game);
  await game.tap('x_Img3');
  // No luck in this fight, because the wounded heroes might win with it.
  vi.spyOn(Math, 'random').mockReturnValue(0.5);
  await game.tap('挑战');
  await game.view('FightUi');
  battle().jumpOver();
  await game.sees('战斗失败');
  await game.closePopUp();
  await game.view('DunJia');
  await game.settle();
  // Still on level 3, with nobody left to fight, and the totem was not refreshed.
  expect([stagedTrial().id, stagedTrial().team.canFight, count.mock.calls.length]).toEqual([3, false, 0]);
  // Unlike after a victory, the rival's heroes may have any number of hit points left.
  expect(game.asked(REPORT)[0]?.oHeroHp).toMatch(/^(-\d:\d+#?){5}$/);
});

test('a rival on view is gone when a fight in the background beats him', async () => {
  const game = await enterGame(climbed({}));
  await openMap(game);
  await game.tap('x_Img1');
  await game.tap('挑战');
  await game.view('FightUi');
  // Sends the fight to the background, where it can still be ended while the map is open.
  battle().qieChu();
  await openMap(game);
  await game.tap('x_Img1');
  await game.view('DunJIaChallenge');
  battle().jumpOver();
  await game.sees('战斗胜利');
  await game.closePopUp();
  // The level has moved on to 2, and the pop-up with the beaten rival has closed itself.
  expect([stagedTrial().id, getInstance('ViewControl').smallPanel.numChildren]).toEqual([2, 0]);
});

test('the strongest who are healthy step into the places of the fallen', async () => {
  const game = await enterGame(climbed({ hp: { 206: 0 } }));
  await openMap(game);
  const { team } = stagedTrial();
  const before = team.power;
  await game.tap('替换阵亡');
  // Power leaves out the fallen, so filling the empty place raises it. The team and the editor
  // must also arrive at the same sum.
  expect([team.power > before, team.power]).toEqual([true, new LineupEditor(stagedLineup).power]);
  const seats = readSeats(team.deployModel?.formationMsg);
  // The newcomer takes over the place of hero 206, and the other four stay where they were.
  expect(seats.map(([place]) => place)).toEqual([1, 3, 5, 7, 9]);
  expect(seats.slice(1).map(([, heroId]) => heroId)).toEqual(TEAM.slice(1));
  expect([team.canReplace, team.getTeamHero().some((hero) => team.isFallen(hero))]).toEqual([false, false]);
});

test('the hub tells how far the player is', async () => {
  const game = await enterGame(climbed({ level: 3 }));
  await game.open('TrialControl');
  const { caption, value } = (await game.view('TrialUi')).door3;
  expect([caption.text, value.text]).toEqual(['当前进度：', '第3关']);
});

test('a map that was hidden at midnight gives way to the hub when the player comes back', async () => {
  const game = await enterGame(climbed({ level: 3 }));
  await openMap(game);
  // Opens the line-up over the map, so that the day changes while the map is out of sight.
  await game.tap('调整阵型');
  await game.passTime(DAY);
  getInstance('PanelControl').selectControl?.cost();
  await game.view('TrialUi');
});

test('at midnight the map gives way to the hub, and everybody is healthy', async () => {
  const game = await enterGame(climbed({ level: 3, hp: { 206: 0 } }));
  await openMap(game);
  await game.passTime(DAY);
  await game.view('TrialUi');
  const { difficulty, entriesLeft, team } = stagedTrial();
  // Difficulty 0 means that none is chosen yet. `climbed` had used up the entry, so the 1 shows
  // that it was given back, and hero 206 no longer needs replacing.
  expect([difficulty, entriesLeft, team.canReplace]).toEqual([0, 1, false]);
});
