/*
 * Plays whole fights in an entered game and checks what the player sees of them: the battlefield,
 * the choice of skills, the results, and what goes on in the background. A test usually fills in
 * the row of `TYPE` with `useRow`, starts a fight with `watch` and lets time pass with `ends`. The
 * order matters, because the fight reads its mode from that row. The tests share the row and the
 * two teams, so the row is put back after each test and the teams are copied before a change. Some
 * tests open a result directly, without a fight.
 */
import { expect, onTestFinished, test, vi } from 'vitest';
import { Blow, State } from '../../../standin/areas/battle/effects.ts';
import { npcFighters, npcTeam } from '../../../standin/areas/battle/foes.ts';
import { enterGame, type Game, playServer } from '../../../test/support/enterGame.ts';
import { spotOf } from '../../../test/support/finder.ts';
import { haveKeyboard, page } from '../../../test/support/typing.ts';
import { getInstance, makeView } from '../../core/registry.ts';
import { Table } from '../../core/Table.ts';
import { TimeUtil } from '../../core/TimeUtil.ts';
import { TweenManager } from '../../core/TweenManager.ts';
import { readStored } from '../../engine/storage.ts';
import { BATTLE, CITY } from '../../ui/mainViews.ts';
import { stage } from '../../ui/stage.ts';
import type { FightBuffInfo } from '../battle/core/FightBuffInfo.ts';
import { FightHitInfo1 } from '../battle/core/FightHitInfo1.ts';
import type { Fighter } from '../battle/core/setup.ts';
import { BuffType } from '../battle/core/vocabulary.ts';
import { FightCMD } from '../battle/FightCMD.ts';
import { type FightType, fightTypeOf } from '../battle/fightTypes.ts';
import { getIsCjSmallPanel } from './results/campTrial.ts';
import { numberOf } from './unit/showSegment.ts';
import { getChangeActionEffectId } from './unit/skins.ts';
import { statesOf } from './unit/states.ts';

/** A type whose row each test fills in for itself. */
const TYPE = FightCMD.ATLAS;
/**
 * The game time in ms that `ends` grants a fight before it counts as stuck.
 */
const LONG = 600_000;
/**
 * Ms of one step where a test moves time frame by frame. It must divide 200 and 50, the times of
 * the taps below.
 */
const FRAME = 25;

/**
 * These are functions because the registry may be asked only once a test has entered its game.
 */
const fights = () => getInstance('FightControl');
const service = () => fights().getFightService(TYPE);
const viewType = () => getInstance('ViewControl').viewType;

/**
 * Makes fighters from the same rows that foes are made of, so both sides can be built alike.
 * Heroes get level 40, and `strength` sets how sure a side is to win.
 */
function team(heroIds: readonly number[], strength = 1, boss?: string): Fighter[] {
  const { rows, npc } = npcTeam({ firstId: 1, heroIds, lv: 40, strength, ...(boss && { boss }) });
  const fighters = npcFighters(npc, (id) => rows.find((row) => row.id === id));
  // The empty skills come first in the spread, so a fighter that brings its own keeps them.
  return fighters.map((it) => ({ allSkill: '', heroSkill: '', ...it }) as Fighter);
}
/**
 * Against `WEAK` this team has more heroes and six times the strength factor, 3 to 0.5. Tests that
 * need a victory rely on that, and the one that needs a defeat swaps the sides.
 */
const STRONG = team([206, 105, 205, 102, 304], 3);
const WEAK = team([204, 404], 0.5);

/** The row of the test's fight type, until the test ends. */
function useRow(row: FightType, onTestFinished: (undo: () => void) => void): void {
  // This is the very object that the game reads, so it is changed in place. A new object would go
  // unnoticed.
  const entered = fightTypeOf(TYPE);
  const before = { ...entered };
  // Skipping is allowed unless the test's own row says otherwise. Entries that the test doesn't
  // name stay as they were.
  Object.assign(entered, { canSkip: () => true, ...row });
  onTestFinished(() => {
    // Assigning the old values alone would leave behind the keys that the test has added, and the
    // next test would run with them.
    for (const key of Object.keys(entered)) Reflect.deleteProperty(entered, key);
    Object.assign(entered, before);
  });
}

/**
 * Starts a fight and returns its screen once it has settled. `isAuto` is set before the start, so
 * that it holds from the first action on. Note that `beginArena` takes the foes before the
 * player's own team. If a fight of the type is still running, that one is shown and both teams are
 * ignored.
 */
async function watch(game: Game, ours: Fighter[], theirs: Fighter[], isAuto = true) {
  service().isAuto = isAuto;
  fights().beginArena(TYPE, theirs, null, false, ours);
  const screen = await game.view('FightUi');
  await game.settle();
  return screen;
}
const ends = (game: Game) => game.until(() => !service().isFighting, 'The fight never ends', LONG);

// `test.for` hands over the test's context as a second argument, which `test.each` doesn't.
// `useRow` needs its `onTestFinished`.
test.for([
  { ours: [206, 105, 205, 102, 304], theirs: [503, 302, 405, 401, 406] },
  { ours: [101, 106, 104, 203, 502], theirs: [301, 506, 303, 504, 103] },
  { ours: [402, 202, 403, 305, 505], theirs: [204, 306, 501, 102, 201] },
])('between actions the bars equal the simulation, and nothing outlives the screen: $ours', async (sides, context) => {
  playServer();
  const game = await enterGame();
  useRow({}, context.onTestFinished);
  // With a fixed value each run of the fight takes the same course, so a failure can be repeated.
  vi.spyOn(Math, 'random').mockReturnValue(0.37);
  // Tweens, frame callbacks and timers that are alive. Whatever a battlefield leaves running shows
  // up here as a higher count.
  const running = () => [TweenManager.count, TimeUtil.upDateArr.size, TimeUtil.timerArray.size];
  // Lets the city come to rest, so that its opening animations don't raise the counts to compare
  // with.
  await game.passTime(5000);
  const before = running();
  fights().speed = 4;
  const screen = await watch(game, team(sides.ours), team(sides.theirs));
  const wrong: string[] = [];
  const compare = () => {
    // A unit without a sprite counts as wrong in both cases: for a dead one `sprite?.isDead` is
    // undefined, and for a living one no bar equals its `hp`.
    for (const unit of service().heroManager.onField) {
      const sprite = screen.spriteOf(unit);
      const isRight = unit.isDead() ? sprite?.isDead : !sprite?.isDead && sprite?.bars.hp === unit.hp;
      if (!isRight) wrong.push(`${unit.logName} in round ${service().round}`);
    }
  };
  // Both spies let the real methods run. They record which actions are played on the screen and
  // which are handed back to the simulation afterwards.
  const handedBack = vi.spyOn(service(), 'showHits');
  const played = vi.spyOn(fights(), 'heroShowSkill');
  // Takes the place of the choice of a skill. At this moment no action is under way, so bars and
  // simulation must agree; then the unit acts by itself and the fight goes on.
  vi.spyOn(fights(), 'refreshSkillUi').mockImplementation(() => {
    compare();
    service().notAutoHeroAction();
  });
  // `watch` has started the fight in automatic play. Turning it off makes the fight ask for a
  // choice, and so reach the comparison above.
  service().isAuto = false;

  await ends(game);
  compare();

  expect(wrong).toEqual([]);
  // Each record handed back is looked up among the played ones. The indices must be 0, 1, 2 and so
  // on: an action that is lost, doubled or out of order breaks the row, and an unknown one gives
  // -1.
  expect(handedBack.mock.calls.map(([record]) => played.mock.calls.findIndex(([it]) => it === record))).toEqual([
    ...played.mock.calls.keys(),
  ]);
  await game.tap('确定');
  await game.passTime(5000);
  expect(viewType()).toBe(CITY);
  // The first count, the tweens, may be up to 4 higher than before, as the city has animations of
  // its own. Frame callbacks and timers may not grow at all.
  for (const [i, count] of running().entries()) expect(count).toBeLessThanOrEqual(before[i]! + (i ? 0 : 4));
  expect(screen.destroyed).toBe(true);
});

test('by hand: a skill that costs too much is refused, a held one shows its tip, one that the finger leaves is spared, and after 30 seconds the fight plays itself', async (context) => {
  const game = await enterGame();
  // With a power of 0 the third skill can't be paid for.
  useRow({ mana: () => ({ power: 0, progressBar: 0, addPowerNum: 0 }), leadStaysOut: true }, context.onTestFinished);
  const { ui } = await watch(game, team([105]), team([204], 1), false);
  await game.sees('牛头');
  await game.sees('选择技能');

  await game.tap('guidSkill3');
  await game.sees('法力不足');
  // The finger slides 200 upwards off the button before it lifts, so the skill must not be cast.
  await game.hold(ui.skill1, 100, { y: -200 });
  await game.hold(ui.skill1, 700);
  // Longer than the 30 seconds after which the fight would play itself. While the tip is open, the
  // choice must still be waiting.
  await game.passTime(40_000);
  await game.closePopUp();
  expect(service().notAutoHero).toBeDefined();

  await game.tap('guidSkill1');
  // The prompt has to vanish first; otherwise the next line would be satisfied by the old choice
  // and not by the next unit's.
  await game.seesNo('选择技能');
  await game.sees('选择技能');
  // Now nothing is open and nobody chooses, so the same wait turns automatic play on.
  await game.passTime(30_000);
  expect(service().getIsAuto()).toBe(true);
  await ends(game);
});

// Taps one spot five times a second and measures how long each choice stays open. Too short means
// that a tap meant for one unit has chosen for the next; too long means that taps are being
// swallowed.
test('who taps steadily soon chooses for each unit, but for none that he has yet to see', async (context) => {
  const game = await enterGame();
  useRow({}, context.onTestFinished);
  fights().speed = 4;
  const { ui } = await watch(game, STRONG, team([503, 302, 405, 401, 406], 3), false);
  await game.sees('选择技能');
  const { x, y } = spotOf(ui.skill0)!;
  // Ms for which each choice was open, the newest first. The first entry is still being counted,
  // and a new 0 goes in front when the choice closes. Twelve entries therefore mean eleven
  // finished choices.
  const stood = [0];
  for (let time = 0; stood.length < 12; time += FRAME) {
    // The finger goes down every 200 ms and up 50 ms later, which is two frames.
    if (time % 200 === 0) stage.fingerDown(x, y);
    if (time % 200 === 2 * FRAME) stage.fingerUp(x, y);
    await game.passFrame(FRAME);
    if (ui.skillSp.visible) stood[0]! += FRAME;
    else if (stood[0]) stood.unshift(0);
  }
  // Drops the entry at the front, which belongs to no finished choice.
  const each = stood.slice(1);
  expect(Math.min(...each)).toBeGreaterThanOrEqual(100);
  expect(each.reduce((sum, ms) => sum + ms) / each.length).toBeLessThan(400);
  service().jumpOver();
});

// In both halves a waiting time passes that would otherwise turn automatic play on or end the
// fight: first the game sleeps for a minute, then the connection is gone for 40 seconds.
test('a choice outlasts a call, and a fight waits for a connection that is gone', async (context) => {
  const game = await enterGame();
  const report = vi.fn();
  useRow({ report }, context.onTestFinished);
  await watch(game, STRONG, WEAK, false);
  await game.sees('选择技能');
  // Kept to show afterwards that the same unit is still waiting for its choice.
  const { notAutoHero } = service();
  await game.sleep(60_000, { clockRuns: true });
  await game.settle();
  game.player.world.misbehave('drop now');
  await game.passTime(40_000);
  expect([service().notAutoHero, service().isAuto]).toEqual([notAutoHero, false]);

  // From here the fight could play to its end without the player. That `report` stays uncalled
  // shows that it waits for the connection, and after the login it must report once and not twice.
  service().isAuto = true;
  service().notAutoHeroAction();
  await game.passTime(40_000);
  expect(report).not.toHaveBeenCalled();
  await game.logInAgain();
  await ends(game);
  expect(report).toHaveBeenCalledOnce();
});

test('skipping is refused in the first moments, and then ends the fight at once', async (context) => {
  const game = await enterGame();
  useRow({}, context.onTestFinished);
  const screen = await watch(game, STRONG, WEAK, false);
  // `useRow` allows skipping, so the refusal comes from the time alone. 2600 ms later the same
  // button works.
  await game.tap('returnBtn');
  expect(service().isFighting).toBe(true);
  await game.passTime(2600);
  await game.tap('returnBtn');
  await game.view('WinUi');
  expect(screen.spriteOf(service().heroManager.getUserByCamp(0))).toBeDefined();
  await game.tap('hitInfoBtn');
  await game.sees('后羿');
});

// The records are made by hand and shown directly, which spares waiting for a buff to cast them.
// The ordinary skill goes first, while the light is still empty; after the big one a leftover
// could not be told from a mistake.
test('a big skill stands in the light, also when a buff casts it', async (context) => {
  const game = await enterGame();
  useRow({ leadStaysOut: true }, context.onTestFinished);
  const screen = await watch(game, team([105]), WEAK, false);
  await game.sees('选择技能');
  const hero = service().heroManager.getHerosByCamp(0)[0]!;
  for (const big of [0, 1]) {
    const skill = hero.data.skills.find(({ special, castType }) => special === big && castType !== 2)!;
    const [logic] = hero.fight.book.getArrBySkillLogic(skill.skillLogic);
    screen.showSKill(new FightHitInfo1(hero, logic, skill), true);
    expect(screen.spotlight.specialHero?.info).toBe(big ? hero : undefined);
  }
});

test('as a fight begins, the skill of the ridden mount shows its name', async (context) => {
  const game = await enterGame();
  useRow({}, context.onTestFinished);
  await watch(game, STRONG, WEAK);
  await game.sees(getInstance('MountService').getMountRideId()!.mountSkill!.name);
});

test('while a mode challenges on by itself, the button for automatic play says so and changes nothing', async (context) => {
  const game = await enterGame();
  // The mode decides here, so the tap may only explain itself and must leave `isAuto` as `watch`
  // has set it.
  useRow({ isContinuous: () => true }, context.onTestFinished);
  await watch(game, STRONG, team([204, 301, 402]), false);
  await game.tap('AutoFight');
  await game.sees('该玩法只能自动战斗');
  expect(service().isAuto).toBe(false);
});

test('the speed steps through 1, 2 and 4, and is kept for the player', async () => {
  await enterGame();
  // A fixed start, so that three steps lead through 2 and 4 back to 1, and the stored value is the
  // last of them.
  fights().speed = 1;
  const steps = [0, 1, 2].map(() => {
    fights().setSpeed();
    return fights().speed;
  });
  expect(steps).toEqual([2, 4, 1]);
  expect(readStored(`fightSpeed${getInstance('UserDataModel').user_id}`)).toBe('1');
});

test('a fight that is left runs on, is shown again by a second challenge, and its result leaves the player alone', async (context) => {
  const game = await enterGame();
  const wayBack = vi.fn();
  useRow({ wayBack, name: () => '演武' }, context.onTestFinished);
  await watch(game, team([206, 105, 102], 1.5), team([204, 301, 402]));
  await game.tap('goToOutBtn');
  expect([viewType(), service().isQieChu]).toEqual([CITY, true]);
  await game.passTime(4000);

  const { heroManager } = service();
  // Asks for a fight between other teams while the first one runs. The same `heroManager` proves
  // that the running fight is shown and no new one has begun.
  const screen = await watch(game, STRONG, WEAK);
  expect(service().heroManager).toBe(heroManager);
  // `sort` without a comparison orders numbers as text. That does no harm here, since both lists
  // are ordered alike.
  expect(screen.heros.map(({ bars }) => bars.hp).sort()).toEqual(heroManager.onField.map(({ hp }) => hp).sort());

  await game.tap('goToOutBtn');
  // Forgets the calls made by leaving the screen, so that the count below tells what the end of
  // the fight has done.
  wayBack.mockClear();
  await ends(game);
  await game.sees('当前战斗:演武');
  // Long enough for `closeByItself` to run out. Closing then goes through `endBackground`, which
  // resets `isQieChu` because no fight is running.
  await game.passTime(6000);
  await game.seesNo('当前战斗:演武');
  expect([service().isQieChu, wayBack.mock.calls.length]).toEqual([false, 0]);
});

test('a result closes behind its statistics, and the next fight goes on in the background', async (context) => {
  const game = await enterGame();
  useRow({ name: () => '演武' }, context.onTestFinished);
  await watch(game, STRONG, WEAK);
  await game.tap('goToOutBtn');
  await ends(game);
  await game.tap('hitInfoBtn');
  // Begins the next fight while the old result is still counting down. It isn't started with
  // `watch`, which would wait for a battlefield that doesn't open. When the result closes,
  // `endBackground` finds a fight running and leaves `isQieChu` true.
  fights().beginArena(TYPE, WEAK, null, false, STRONG);
  await game.passTime(6000);
  await game.seesNo('当前战斗:演武');
  expect([viewType(), service().isFighting, service().isQieChu]).toEqual([CITY, true, true]);
});

test('"next" starts the next fight, or leads back when the mode has none to give', async (context) => {
  const game = await enterGame();
  const nextFight = vi.fn().mockReturnValue(false);
  // Holds for the first call only. Afterwards the mock falls back to `false`, which stands for a
  // mode without a next fight.
  nextFight.mockImplementationOnce(() => {
    fights().beginArena(TYPE, WEAK, null, false, STRONG);
    return true;
  });
  useRow({ nextFight }, context.onTestFinished);
  await watch(game, STRONG, WEAK);
  await ends(game);
  await game.tap('下一关');
  expect([viewType(), service().isFighting]).toEqual([BATTLE, true]);
  await ends(game);
  await game.tap('下一关');
  expect(viewType()).toBe(CITY);
});

test('a tap on the result of a background fight stops the next one, which its button still starts', async (context) => {
  const game = await enterGame();
  const nextFight = vi.fn().mockReturnValue(false);
  useRow({ nextFight, isContinuous: () => true, name: () => '演武' }, context.onTestFinished);
  const winInBackground = async () => {
    await watch(game, STRONG, WEAK);
    await game.tap('goToOutBtn');
    await ends(game);
    await game.sees('自动挑战(2s)');
  };
  await winInBackground();
  await game.tap('x_paper');
  // More than the 2 seconds that were left, so the next fight would have begun by now. The result
  // is still open, as the tap has started the longer count to its closing.
  await game.passTime(3000);
  await game.sees('当前战斗:演武');
  await game.passTime(2000);
  await game.seesNo('当前战斗:演武');
  expect(nextFight).not.toHaveBeenCalled();

  await winInBackground();
  await game.tap('x_paper');
  await game.tap('下一关');
  // The count covers both rounds: nothing from the first, one call from the button in the second.
  expect(nextFight).toHaveBeenCalledOnce();
});

// The rows cover lines without an award, both together, more lines than usual, and an award alone.
test.each([
  { lines: ['积分 -12'], award: '' },
  { lines: ['积分 -12'], award: '1:1:5' },
  { lines: ['一', '二', '三', '四', '五'], award: '1:1:5' },
  { lines: [], award: '1:1:5' },
])('the ground of a defeat fits $lines, the award $award and the ways to grow', async ({ lines, award }) => {
  const game = await enterGame();
  useRow({ resultLines: () => lines }, onTestFinished);
  getInstance('ViewControl').addSmallPanel(makeView('LoseUi', undefined, TYPE, false, award));
  const { x_ground: ground, x_lines: words, x_list: strip, x_waysBox: ways } = await game.view('LoseUi');
  // The lowest block above the ways to grow: the award if there is one, otherwise the lines.
  const last = award ? strip : words;
  // 12 between that block and the ways, and 20 from the ways to the lower edge, however tall the
  // contents are.
  expect([ways.y - last.y - last.height, ground.y + ground.height - ways.y - ways.height]).toEqual([12, 20]);
  expect((lines.length ? words : strip).y - ground.y).toBe(20);
  if (lines.length && award) expect(strip.y).toBeGreaterThan(words.y + words.textHeight);
});

test('a win tells the lines of its mode between the experience and the award', async ({ onTestFinished }) => {
  const game = await enterGame();
  useRow({ resultLines: () => ['积分 +12'] }, onTestFinished);
  // The award holds no experience, and yet the bar has to be visible, with the lines directly
  // below it.
  getInstance('ViewControl').addSmallPanel(makeView('WinUi', '1:1:5', TYPE, false));
  const { x_expBox: exp, x_lines: lines, x_get: award } = await game.view('WinUi');
  expect([exp.visible, lines.y - exp.y - exp.height]).toEqual([true, 0]);
  expect(award.y).toBeGreaterThan(lines.y + lines.textHeight);
});

test('after a defeat in the background, taking a way to grow lets the next fight be seen', async (context) => {
  const game = await enterGame();
  useRow({}, context.onTestFinished);
  // The sides are swapped, so that the player loses.
  await watch(game, WEAK, STRONG);
  await game.tap('goToOutBtn');
  await ends(game);
  await game.tap('x_img1');
  await game.seesNo('战斗失败');
  // The fight is over when the result closes, so `endBackground` clears the mark and the next one
  // opens on the screen.
  expect(service().isQieChu).toBe(false);
});

test('the result of a fight in the background waits while the player types', async (context) => {
  const game = await enterGame();
  useRow({}, context.onTestFinished);
  await watch(game, STRONG, WEAK);
  await game.tap('goToOutBtn');
  await game.open('ChatControl');
  haveKeyboard();
  // The player must be typing before the fight ends, because `afterTyping` looks as soon as the
  // result is due. After that it looks again every 300 ms, so 2 seconds cover several looks.
  await game.tap('x_input');
  await ends(game);
  await game.passTime(2000);
  await game.seesNo('战斗胜利');
  page.element!.blur();
  await game.passTime(2000);
  await game.view('WinUi');
});

test('a boss is introduced, and the fight waits for the player', async (context) => {
  const game = await enterGame();
  useRow({}, context.onTestFinished);
  await watch(game, STRONG, team([204], 1, '山大王'));
  await game.view('BossInfoTipUi');
  // Without the pop-up several rounds would have time to pass. Round 0 shows that the fight hasn't
  // begun.
  await game.passTime(20_000);
  expect(service().round).toBe(0);
  await game.closePopUp();
  await ends(game);
});

// `isShow` alone means that another floor follows. With `isReturn` as well, `hasNextFloor` is
// false and the button leaves the run.
test.for([
  { result: { isShow: true }, button: '下一层', asks: 'getBuffAndFightMsg' },
  { result: { isShow: true, isReturn: true }, button: '返回试炼', asks: 'campFight' },
] as const)("the camp trial's result goes on or leaves the run: $button", async ({ result, button, asks }) => {
  playServer();
  const game = await enterGame();
  const trial = getInstance('PublicGame2Fun');
  // The stubbed method keeps the request from going out, and shows which way the button has taken.
  const asked = vi.spyOn(trial, asks).mockReturnValue(undefined);
  fights().beginArena(TYPE, WEAK, null, true, STRONG);
  getInstance('ViewControl').removeSmallPanel();
  await game.show(makeView('LianYuCampWin', '', result, TYPE, false));
  await game.tap(button);
  expect(asked).toHaveBeenCalledOnce();
});

test('the numbers over two neighbours keep apart, and stay on the screen', async (context) => {
  const game = await enterGame();
  useRow({}, context.onTestFinished);
  // Copies of the first two heroes, at positions 2 and 5. The shared team stays unchanged.
  const sideBySide = STRONG.slice(0, 2).map((it, i) => ({ ...it, positionAtt: 2 + 3 * i }));
  const screen = await watch(game, sideBySide, WEAK, false);
  screen.effects.floats.clear();
  const ours = screen.heros.filter(({ info }) => info.camp === 0).sort((a, b) => a.x - b.x);
  const { floats } = screen.effects;
  // A long number over a sprite at the left edge. Centred on x 20 it would stick out, so it has to
  // be moved inwards.
  floats.showNum(numberOf(-12_345_678, true), Object.assign(ours[0]!, { x: 20 }));
  const { x, width } = screen.numSp.children.at(-1)!;
  expect(x - width / 2).toBeGreaterThan(0);
  floats.clear();
  // Undoes the shift to x 20, so that the two sprites stand at their usual distance again.
  ours[0]!.goHome();
  for (const sprite of ours) floats.showNum(numberOf(-123_456), sprite);
  // The last two children are the new numbers, in the order of `ours`, from left to right. `x` is
  // the middle of a number, so half its scaled width reaches to each side.
  const [left, right] = screen.numSp.children
    .slice(-2)
    .map(({ x, width, scaleX }) => ({ x, half: (width * scaleX) / 2 }));
  expect(left!.x + left!.half).toBeLessThan(right!.x - right!.half);
});

// Needs no game, as the function only looks at its arguments. For a background win, `{}` gives
// false and `isNeedOpenWin: 1` gives true.
test('a camp trial that is left in the background still shows its result', () => {
  const won = { fightType: FightCMD.LIANYUTRIAL_CAMP, isWin: true, isQieChu: true, award: '', data: undefined };
  expect([{}, { isNeedOpenWin: 1 }].map((result) => getIsCjSmallPanel(won, result))).toEqual([false, true]);
});

test("the states' pop-up tells all of a unit's states, and a skin swaps only the effects that it names", async (context) => {
  const game = await enterGame();
  useRow({}, context.onTestFinished);
  const screen = await watch(game, team([105]), WEAK, false);
  await game.sees('选择技能');
  const archer = screen.heros.find(({ info }) => info.camp === 0)!;
  const names = ['甲', '乙', '丙', '丁', '戊', '己'];
  const layer = (name: string, text: string) =>
    ({ mainBuff: { name, icon: 'sign.png', text }, config: {} }) as FightBuffInfo;
  // Six states with a text, and one whose text is '0', which the pop-up must leave out.
  archer.layers = [...names.map((name) => layer(name, '增益')), layer('无言', '0')];
  await game.tap('stateBtn');
  expect(game.texts()).toEqual(expect.arrayContaining(names.map((name) => `${name}：增益`)));
  expect(game.texts().join()).not.toContain('无言');

  const { info } = archer;
  // A function, because it is asked before and after the skin is put on. Of the two effects the
  // skin replaces the fire and keeps the ice.
  const effects = () => [Blow.fire + 400, Blow.ice].map((id) => getChangeActionEffectId(info, info.data.action, id));
  expect(effects()).toEqual([Blow.fire + 400, Blow.ice]);
  Object.assign(info.data, { skin: Table.get('heroSkinConfig', 2002) });
  expect(effects()).toEqual([Blow.palm + 400, Blow.ice]);
});

test('an illusion comes with the first blow of its skill, and its camp bears its sign and effect and reads its text', async (context) => {
  // The test rewrites rows of the buff table, so it asks for tables of its own; other tests would
  // otherwise see the changes.
  const game = await enterGame({ hasOwnTables: true });
  useRow({ mana: () => ({ power: 5, progressBar: 0, addPowerNum: 0 }), leadStaysOut: true }, context.onTestFinished);
  const moons = Table.getAll('skillBuffConfig').filter(({ type, scope }) => type === BuffType.illusion && scope === 1);
  // Gives the illusions a text and an effect that can be recognised on the screen.
  for (const moon of moons) Object.assign(moon, { textShow: '月出', effect: State.rage });
  const screen = await watch(game, team([304]), team([204]), false);
  const shown = vi.spyOn(screen.effects, 'showBuff');
  await game.sees('选择技能');
  await game.tap('guidSkill3');
  await game.until(() => Boolean(screen.shadowSp.skin), 'The moon never rises', 5000);
  await game.sees('月出');
  const foe = screen.heros.find(({ info }) => info.camp === 1)!;
  // The foe has already lost health when the moon appears, so it came with the blow and not ahead
  // of it.
  expect(foe.bars.hp).toBeLessThan(foe.maxHp);
  const glowing = shown.mock.calls.filter(([{ config }]) => config.effect === State.rage);
  // One camp number and no more: the effect was shown once, on the player's side, and not on the
  // foe.
  expect(glowing.map(([, { info }]) => info.camp)).toEqual([0]);
  const inMoonlight = screen.heros.filter(({ signs }) => statesOf(signs).some(({ buff }) => buff.name === '满月'));
  expect(inMoonlight.map(({ info }) => info.camp)).toEqual([0]);
});

test.each([false, true])('while a story tells of a cleared checkpoint: %s, its result waits', async (isTold) => {
  playServer();
  const game = await enterGame();
  const story = vi.spyOn(getInstance('PlotGuideService'), 'setWinData').mockReturnValue(isTold);
  // Makes the fight count as won without playing it, so that `openWin` can be called directly.
  vi.spyOn(fights().getFightService(FightCMD.ADVENTURE), 'isWin').mockReturnValue(true);
  fights().openWin(FightCMD.ADVENTURE, '1:1:5');
  // The story is asked in both cases. Its answer decides whether the result opens now or is held
  // back.
  expect(story).toHaveBeenCalledWith('1:1:5', undefined);
  await (isTold ? game.seesNo('战斗胜利') : game.sees('战斗胜利'));
});
