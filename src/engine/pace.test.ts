/*
 * Counts the steps in ten seconds of frames: between 580 and 620 are right, whatever the screen's
 * rate.
 */
import { expect, test } from 'vitest';
import { makePace } from './pace.ts';

test.each([60, 75, 90, 120, 144])('the game runs as fast as elsewhere on a screen with %d frames a second', (rate) => {
  const isStep = makePace();
  const frames = Array.from({ length: 10 * rate }, (_, i) => 5000 + (i * 1000) / rate);
  const steps = frames.filter(isStep).length / 10;
  expect(Math.abs(steps - 60)).toBeLessThan(2);
});
