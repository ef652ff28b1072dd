/*
 * Plays through pop-ups, toasts and windows in a faked game, moving time on by hand with
 * `passTime`. Tests begin a game, open things through its `views`, and then check which nodes lie
 * in `smallPanel` and in what order. `endGame` runs after each test, but a reason given to
 * `holdPopUps` stays in its module's list and outlasts it.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { beginGame, endGame, makeFeatures, TipA, TipB } from '../../test/support/FakeGame.ts';
import { haveKeyboard } from '../../test/support/typing.ts';
import { getInstance } from '../core/registry.ts';
import { TimeUtil } from '../core/TimeUtil.ts';
import { hitTest } from '../engine/hitTest.ts';
import { TextInput } from '../engine/TextInput.ts';
import { passTime } from '../engine/timer.ts';
import { LoadUtil } from './LoadUtil.ts';
import { BATTLE, CITY } from './mainViews.ts';
import { holdPopUps } from './popUpTurns.ts';
import { stage } from './stage.ts';
import { TipsControl } from './TipsControl.ts';
import { addViewMsg, openView, ViewCMD } from './viewIds.ts';
import type { BaseSmallPanel } from './views/BaseSmallPanel.ts';

const { names, features } = makeFeatures('totem', 'mail');
const frame = () => passTime(17);
const begin = () => {
  const views = beginGame();
  return { views, shown: () => views.smallPanel.children };
};
afterEach(endGame);

test('pop-ups that come by themselves wait for the guide, a fight, a reply, typing, and each other', () => {
  let isGuided = true;
  // Nothing takes this reason back, so `isGuided` has to be false at the end, or the queue would
  // stay held in later tests.
  holdPopUps(() => isGuided);
  const [early, first, second] = [new TipA(), new TipB(), new TipB()];
  getInstance('ViewControl').addSmallPanel(early, -1, true);
  const { views, shown } = begin();
  // 1000 ms is well over the 400 ms of calm that the queue asks for, so a pop-up that may come has
  // come by then. The count goes first, so one too many fails as well.
  const waits = (...popUps: BaseSmallPanel[]) => {
    passTime(1000);
    expect([shown().length, ...shown().map((it, i) => it === popUps[i])]).toEqual([
      popUps.length,
      ...popUps.map(() => true),
    ]);
  };
  waits();
  isGuided = false;
  // Each new obstacle is in place before time passes without the old one, so the queue finds no
  // gap between them.
  views.viewType = BATTLE;
  waits();
  views.viewType = CITY;
  LoadUtil.add(1);
  waits();
  haveKeyboard();
  const input = stage.addChild(new TextInput());
  input.emit('tap', { target: input, stageX: 0, stageY: 0 });
  LoadUtil.remove(1);
  waits();
  input.destroy();
  vi.unstubAllGlobals();
  waits(early);
  // The turn that makes nothing is skipped, and `second` comes in its place once `first` has
  // closed.
  for (const popUp of [first, undefined, second]) views.addInTurn(() => popUp);
  waits(early);
  const answer = new TipA();
  early.cost();
  // A pop-up that opens right after another was closed comes before those that wait.
  passTime(200);
  // Only 200 of the 400 ms are over, so `first` is still waiting.
  views.addSmallPanel(answer);
  waits(answer);
  isGuided = true;
  answer.cost();
  waits();
  isGuided = false;
  waits(first);
  first.cost();
  waits(second);
});

test('a second tap opens no second pop-up', () => {
  const { views, shown } = begin();
  const [first, second, meant, under] = [new TipA(), new TipA(), new TipA(), new TipB()];
  views.addSmallPanel(first);
  views.addSmallPanel(second);
  expect([shown(), second.destroyed]).toEqual([[first], true]);
  expect(getInstance('TipsControl').tips).toHaveLength(1);
  // The last argument lets a second pop-up of the same class through. Place 0 puts `under` below
  // the others.
  views.addSmallPanel(meant, -1, false, true);
  views.addSmallPanel(under, 0);
  expect(shown()).toEqual([under, first, meant]);
});

test('while a pop-up grows in, no tap reaches what lies below, and only it says how to close it', () => {
  const { views } = begin();
  const [lower, upper] = [new TipA(), new TipB()];
  views.addSmallPanel(lower);
  passTime(400);
  views.addSmallPanel(upper);
  frame();
  // The point lies on the mask of `lower`, yet the layer itself takes the tap until `upper` is
  // gone.
  expect(hitTest(stage, { x: 5, y: 5 })).toBe(views.smallPanel);
  expect([lower.backImg?.alpha, upper.backImg?.alpha]).toEqual([0, 1]);
  upper.cost();
  frame();
  expect([hitTest(stage, { x: 5, y: 5 }), lower.backImg?.alpha]).toEqual([lower.maskImg, 1]);
});

test.each([
  ['on the bottom bar', CITY, 'none', 1280 - 52],
  ['in a fight below the last row', BATTLE, 'none', 1280 - 340],
  ['on the bottom bar where a pop-up covers the fight', BATTLE, 'before', 1280 - 52],
  ['there also when the pop-up comes after it', BATTLE, 'after', 1280 - 52],
] as const)('a toast rests %s', (_, mainView, popUp, y) => {
  const { views } = begin();
  views.viewType = mainView;
  if (popUp === 'before') views.addSmallPanel(new TipA());
  TipsControl.show('元宝不足');
  // The toast is checked after 900 ms in all, and in the last case the pop-up comes halfway.
  // Precision -1 lets `y` be off by less than 5.
  passTime(450);
  if (popUp === 'after') views.addSmallPanel(new TipA());
  passTime(450);
  expect(getInstance('TipsControl').tips.at(-1)?.sp?.y).toBeCloseTo(y, -1);
});

test('a message leaves in time, also when a server with another clock has come', () => {
  begin();
  TipsControl.show('元宝不足');
  passTime(900);
  // The server's clock jumps back by a minute. A toast timed by it would still be there after the
  // 1900 ms of this test.
  TimeUtil.setServiceTime(TimeUtil.now() - 60_000);
  passTime(1000);
  expect(getInstance('TipsControl').tips).toEqual([]);
});

test('a window closes the pop-ups from which it was opened', () => {
  const { views, shown } = begin();
  views.addSmallPanel(new TipA());
  views.addPanel(names.mail);
  expect([shown(), features.mail.isShown]).toEqual([[], true]);
});

test('views of the second package open by number once they are there', () => {
  const { shown } = begin();
  // Nothing is registered under the number yet, so this call must pass without an error. Later, a
  // number can lead to a feature or to a pop-up's class.
  openView(ViewCMD.TOTEM);
  addViewMsg(ViewCMD.TOTEM, features.totem);
  addViewMsg(ViewCMD.HEROSUPPORTTIPPANEL, TipA);
  openView(ViewCMD.TOTEM);
  openView(ViewCMD.HEROSUPPORTTIPPANEL, { hero: 7 });
  expect([features.totem.isShown, shown()]).toMatchObject([true, [{ data: { hero: 7 } }]]);
});
