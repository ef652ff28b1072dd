/*
 * Checks how the stage is fitted into screens of different shapes, first as plain numbers and then
 * on the real stage.
 */
import { afterEach, expect, test } from 'vitest';
import { deploy } from '../core/deploy.ts';
import { stage } from '../ui/stage.ts';
import { fitInto, Main } from './Main.ts';

// The stage and `deploy` are shared, so each test must leave them at the design size.
afterEach(() => {
  stage.pos(0, 0).size(720, 1280);
  stage.scale = 1;
  deploy.scale = 1;
});

// For the first row, the scale is min(1080 / 720, 2340 / 1280) = 1.5. The screen is then 1560 high
// in stage units, 280 more than the design; half of that gives 1420, and 2340 - 1420 × 1.5 leaves
// y = 210.
test.each([
  ['a tall screen that gives half', { width: 1080, height: 2340 }, 0.5, { scale: 1.5, height: 1420, x: 0, y: 210 }],
  ['a tall screen that gives all', { width: 1080, height: 2340 }, 1, { scale: 1.5, height: 1560, x: 0, y: 0 }],
  ['a tall screen that gives nothing', { width: 1080, height: 2340 }, 0, { scale: 1.5, height: 1280, x: 0, y: 420 }],
  ['9 : 16', { width: 1080, height: 1920 }, 1, { scale: 1.5, height: 1280, x: 0, y: 0 }],
  ['a wide window', { width: 1600, height: 640 }, 1, { scale: 0.5, height: 1280, x: 620, y: 0 }],
])('%s', (_, screen, share, expected) => {
  expect(fitInto(screen, share)).toEqual(expected);
});

test('a window that was tall and is wide now shows all of the game again', () => {
  const screen = { width: 1080, height: 2340, onResize: () => {} };
  new Main(screen);
  let resizes = 0;
  const count = () => void resizes++;
  stage.on('resize', count);
  screen.onResize();
  expect([stage.height, resizes]).toEqual([1560, 1]);
  Object.assign(screen, { width: 1600, height: 640 });
  screen.onResize();
  // Nothing has changed since the last call, so no further event may come.
  screen.onResize();
  expect([stage.x, stage.y, stage.height, stage.scaleX, resizes]).toEqual([620, 0, 1280, 0.5, 2]);
  stage.off('resize', count);
});
