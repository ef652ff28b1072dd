import { afterEach, expect, test } from 'vitest';
import { Button } from '../engine/Button.ts';
import { passTime } from '../engine/timer.ts';
import { BtnScript } from './BtnScript.ts';
import { stage } from './stage.ts';

afterEach(() => stage.removeChildren());

test.each([
  ['turns into its opposite', ['穿戴', '卸下'], 200, 1],
  ['has been its opposite for long enough', ['穿戴', '卸下'], 600, 2],
  ['stays what it is', ['升级', '升级'], 200, 2],
  ['only counts down', ['挑战(3)', '挑战(2)'], 200, 2],
])('a button that %s: of two taps it takes as many as were meant', (_, [before = '', after = ''], pause, taken) => {
  const button = stage.addChild(new Button()).size(100, 50);
  button.addComponent(new BtnScript());
  button.label = before;
  let taps = 0;
  button.on('tap', () => {
    taps++;
    button.label = after;
  });
  for (let i = 0; i < 2; i++) {
    stage.fingerDown(50, 25);
    stage.fingerUp(50, 25);
    passTime(pause);
  }
  expect(taps).toBe(taken);
});
