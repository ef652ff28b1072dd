/*
 * Taps one spot twice with the stage's finger, lets engine time pass after each tap, and counts
 * the taps that reach a handler. In the first table the tapped button sets its own label; in the
 * second it destroys itself, so the second tap meets what lay beneath it.
 */
import { afterEach, beforeAll, expect, test } from 'vitest';
import { Button } from '../engine/Button.ts';
import { Image } from '../engine/Image.ts';
import { passTime } from '../engine/timer.ts';
import { BtnScript } from './BtnScript.ts';
import { stage } from './stage.ts';
import { hookTaps } from './tapHook.ts';

beforeAll(hookTaps);
afterEach(() => {
  stage.removeChildren();
  // Puts a second between two tests, so that the last tap of one is long past when the next
  // begins.
  passTime(1000);
});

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

test.each([
  ['another button', '删除', 200, 0],
  ['a thing without words', '', 200, 0],
  ['another button, after a moment in which it can be read', '删除', 400, 1],
  ['the same button of the next row', '领取', 200, 1],
])('a button goes as it is tapped, and in its place lies %s', (_, words, pause, taken) => {
  // Added first and of the same size, so it lies wholly under `front` and can be tapped only once
  // that is gone.
  const behind = stage.addChild(words ? new Button() : new Image()).size(100, 50);
  const front = stage.addChild(new Button()).size(100, 50);
  for (const it of [behind, front]) if (it instanceof Button) it.addComponent(new BtnScript());
  if (behind instanceof Button) behind.label = words;
  front.label = '领取';
  let taps = 0;
  behind.on('tap', () => taps++);
  front.on('tap', () => front.destroy());
  for (let i = 0; i < 2; i++) {
    stage.fingerDown(50, 25);
    stage.fingerUp(50, 25);
    passTime(pause);
  }
  expect(taps).toBe(taken);
});
