/** The guides after those of the first chapters. */
import { expect, test } from 'vitest';
import { enterGame } from '../support/enterGame.ts';
import { beLed, newcomer } from './newcomer.ts';

/** In ms. */
const lag = 200;

// Each row holds a guide's number and the names tapped on its way, in order, joined by spaces.
// Guide 38 belongs to a fight: beLed lets that guide run out once first, and only the taps after
// that count.
test.each([
  [18, 'guide046 guideGate guideTower guide003'],
  [20, 'guide026 guide050 guide051'],
  [21, 'adventure guide004 guideClearance cityBtn guide053 guide054'],
  [22, 'adventure guide059 guide060 guide061 guide062'],
  [23, 'guide065'],
  [24, 'guide026 guide066 guide067'],
  [25, 'guide026 guide068 guide069'],
  [26, 'guide026 guide070'],
  [27, 'guide026 guide071 guide072'],
  [31, 'guide075 guide076'],
  [32, 'guide026 guide077'],
  [33, 'guide022 guideArena guide023 guide024 guide025'],
  [34, 'guide022 guideArena guide023 guide024 guide025'],
  [35, 'guide078 heroCard guideGift'],
  [36, 'guide065 guide081 guide083'],
  [37, 'guide006 guideHero'],
  [38, 'AutoFight'],
])('the hand of guide %i leads to its end', async (number, way) => {
  const lesson = { number, lag };
  const led = await beLed(await enterGame(newcomer(lesson)), lesson);
  // An empty second entry means that no tapped button relied on a locked feature that the guide's
  // steps don't wait for.
  expect([led.way.join(' '), led.forgotten]).toEqual([way, []]);
});
