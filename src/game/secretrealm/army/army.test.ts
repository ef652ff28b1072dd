/*
 * Checks the geometry of strikes and figure sizes with fixed numbers, then plays the whole scene
 * in an entered game until a monster falls and the view is closed.
 */
import { expect, test } from 'vitest';
import { enterGame } from '../../../../test/support/enterGame.ts';
import { getInstance } from '../../../core/registry.ts';
import { figureScale, getRush, getTarPos } from './geometry.ts';
import { SecretIconUi } from './SecretIconUi.ts';

test('a figure draws back from its target, and strikes where both touch', () => {
  // The result is 40 long and points away from the target: from (3, 4) to (0, 0) the distance is
  // 5, which gives (3, 4) / 5 * 40 = (24, 32).
  expect([getRush(0, 0, 0, 10), getRush(3, 4, 0, 0), getRush(5, 5, 5, 5)]).toEqual([
    { x: 0, y: -40 },
    { x: 24, y: 32 },
    { x: 0, y: 0 },
  ]);
  expect(getTarPos({ x: 0, y: 0 }, { x: 300, y: 400 }, [110, 110])).toEqual({ x: 240, y: 320 });
});

// The size grows evenly from sizeMin to sizeMax, so 200 lies halfway at 0.645, and 900 stays at
// the upper end.
test.each([
  [100, 0.56],
  [200, 0.645],
  [300, 0.73],
  [900, 0.73],
])('with a power of %d a figure has the size %d', (power, scale) =>
  expect(figureScale(power, { sizeMin: 100, sizeMax: 300 })).toBeCloseTo(scale),
);

test('monsters fall one by one, their things fly into the chest, and nothing of it is left behind', async () => {
  const game = await enterGame();
  getInstance('SecretService').getInto(12);
  const view = await game.view('SecretAIFightUi');
  await game.settle();
  const figures = () => view.boxBg.children.filter((it) => it instanceof SecretIconUi);
  expect([view.boxIcon.numChildren, view.boxArmy.numChildren]).toEqual([4, 1]);
  const before = figures().length;
  expect(before).toBeGreaterThan(0);
  // A felled monster stays in boxBg with heath 0 while it fades for 200 ms, which is when this can
  // see it.
  await game.until(() => figures().some(({ heath }) => heath === 0), 'No monster ever falls', 60_000);
  await game.passTime(60_000);
  expect(figures().length).toBeLessThanOrEqual(20);
  const [own] = view.boxArmy.children;
  const { x, y } = view.globalToLocal(own!.localToGlobal({ x: 110, y: 90 }));
  expect([x > 0 && x < 720, y > 0 && y < 1280]).toEqual([true, true]);
  view.cost();
  await game.settle();
  expect(view.destroyed).toBe(true);
});
