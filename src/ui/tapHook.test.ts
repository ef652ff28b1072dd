/*
 * Taps one node at a time on the real stage and compares the sounds that reach the player, whether
 * they come from the button's script, its handler or the tap hook.
 */
import { afterEach, beforeAll, expect, test, vi } from 'vitest';
import { Button } from '../engine/Button.ts';
import { Image } from '../engine/Image.ts';
import { Label } from '../engine/Label.ts';
import type { Node } from '../engine/Node.ts';
import { soundPlayer } from '../engine/SoundPlayer.ts';
import { passTime } from '../engine/timer.ts';
import { BtnScript } from './BtnScript.ts';
import { Sound } from './Sound.ts';
import { stage } from './stage.ts';
import { hookTaps } from './tapHook.ts';

// Once for all cases: every call adds listeners to the shared stage, and a second set would play
// sounds twice.
beforeAll(hookTaps);
afterEach(() => {
  stage.removeChildren();
  vi.restoreAllMocks();
});

const button = (tapped = () => {}) => {
  const it = new Button().size(150, 50).on('tap', tapped);
  it.addComponent(new BtnScript());
  return it;
};
// The large picture is silent because its width of 400 isn't below 360, though its height is; the
// text is silent because of its kind.
test.each<[what: string, node: () => Node, sounds: string[]]>([
  ['a button', button, ['sound/btn.mp3']],
  ['a button with a sound of its own', () => button(() => Sound.playEffect('tupo')), ['sound/tupo.mp3']],
  ['a small picture', () => new Image().size(100, 100), ['sound/btn.mp3']],
  ['a large picture', () => new Image().size(400, 100), []],
  ['a text', () => new Label().size(100, 100), []],
])('a tap on %s is heard', (_, node, sounds) => {
  const play = vi.spyOn(soundPlayer, 'playEffect');
  stage.addChild(node()).mouseEnabled = true;
  passTime(1000);
  stage.fingerDown(20, 20);
  stage.fingerUp(20, 20);
  passTime(100);
  expect(play.mock.calls.flat()).toEqual(sounds);
});
