/** The guides of the first chapters, and what they find when the next checkpoint is no fight. */
import { expect, test } from 'vitest';
import { enterGame } from '../support/enterGame.ts';
import { beLed, newcomer } from './newcomer.ts';

/** In ms. */
const lag = 200;

// Each row holds a guide's number and the stations of its way, in order and joined by spaces. A
// station may come twice, as guide030 does in guide 14.
test.each([
  [1, 'adventure guide001 guide010 guide003'],
  [2, 'adventure guide001 guide003'],
  [3, 'adventure guide001 guide003'],
  [4, 'guide006 guideHero'],
  [5, 'adventure guide016 guide017'],
  [6, 'guide011 guideGoods'],
  [7, 'guide014 guide015'],
  [8, 'adventure guide001 guide003'],
  [9, 'guide006 guideHero adventure guide001 guide003'],
  [10, 'adventure guide018 guideTask'],
  [11, 'guide020'],
  [12, 'guide022 guideArena guide023 guide024 guide025'],
  [13, 'guide026 guide032 guide033 guide034 guide035 guide036'],
  [14, 'guide026 guide027 guide028 guide003 guideWin cityBtn guide029 guide030 guide037 guide030'],
  [15, 'adventure guide004 guideClearance'],
  [17, 'guidSkill1'],
])('the hand of guide %i leads to its end', async (number, way) => {
  // The same lesson prepares the newcomer and then leads them, so the state of the game and the
  // expected guide agree.
  const lesson = { number, lag };
  const led = await beLed(await enterGame(newcomer(lesson)), lesson);
  // Way and forgotten are compared together, so a failure shows both at once.
  expect([led.way.join(' '), led.forgotten]).toEqual([way, []]);
});

// The two ways differ only in "guideAnswer guide001", which the quiz puts before the chest. Both
// end at guide003, as guide 3 does without a mishap.
test.each([
  ['quiz', 'guideWin adventure guide001 guideAnswer guide001 guideChest guide001 guide003'],
  ['chest', 'guideWin adventure guide001 guideChest guide001 guide003'],
] as const)('the guide to the next fight leads past a %s', async (mishap, way) => {
  const lesson = { number: 3, place: 'checkpoint', mishap, lag } as const;
  const led = await beLed(await enterGame(newcomer(lesson)), lesson);
  expect(led.way.join(' ')).toBe(way);
});
