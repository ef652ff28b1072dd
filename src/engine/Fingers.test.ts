/*
 * Plays scripts of two fingers against a real `Fingers` and `Stage` and compares the buttons
 * tapped, in order, as a string of letters. `tapsOf` builds a new stage for each script and lets
 * timer time pass after every step, because the next finger in line gets its turn through the
 * timer. `onTap` and `frame` let single tests change what follows a tap and how long a step takes.
 */
import { expect, test, vi } from 'vitest';
import { Fingers } from './Fingers.ts';
import { Node } from './Node.ts';
import { errorSink } from './report.ts';
import { Stage } from './Stage.ts';
import { passTime, timer } from './timer.ts';

/** Where the fingers a and b lie. */
const places = { a: [50, 50], b: [50, 250] } as const;

/**
 * What two fingers tap on a stage with a button for each. "a0 A90" says that a comes down at 0 ms and goes up at 90;
 * "a>50" that it is dragged, "a~50" that it slides where that is forgiven, "a!50" that the system takes it away, and
 * "a?50" that nobody tells when it goes up.
 */
function tapsOf(script: string, onTap = (_stage: Stage): void => {}, frame = 17): string {
  const stage = new Stage();
  const fingers = new Fingers(stage);
  let tapped = '';
  for (const [name, [, y]] of Object.entries(places)) {
    const button = stage
      .addChild(new Node())
      .pos(0, y - 50)
      .size(100, 100);
    button.on('tap', () => {
      tapped += name;
      onTap(stage);
    });
    if (script.includes('~')) button.on('release', () => stage.forgiveSlip());
  }
  const down = new Set<string>();
  for (const [, letter, how, ms] of script.matchAll(/(\w)([>~?!]?)(\d+)/g)) {
    const name = letter!.toLowerCase() as 'a' | 'b';
    // After "a?50" the set is empty though `Fingers` has heard nothing, so the next finger comes
    // as primary, which tells it that the earlier one is lost.
    const isPrimary = !down.size;
    const pointer = { pointerId: name.charCodeAt(0), isPrimary, timeStamp: Number(ms) };
    const [x, y] = places[name];
    if (how === '!') fingers.gone(pointer);
    if (how === '>' || how === '~') fingers.move(pointer, x, y + 100);
    else if (how === '?' || how === '!' || letter !== name) down.delete(name);
    else down.add(name);
    if (!how) fingers[letter === name ? 'down' : 'up'](pointer, x, y);
    passTime(frame);
  }
  // One more frame, even where `frame` is 0, for a finger that still waits for the tap before it.
  passTime(17);
  return tapped;
}

// The limit of 300 ms decides between the second script and the fourth: b comes 220 ms after a and
// waits, so a still taps at 325; b at 400 makes the resting a give way.
test.each([
  ['thumbs that tap in turn', 'a0 b100 A110 a200 B210 b300 A310 B400', 'abab'],
  ['thumbs that tap in turn, and heavily', 'a0 b220 A325 a440 B545 b660 A765 B870', 'abab'],
  ['fingers that come down together', 'a0 b30 A80 B90', 'a'],
  ['a thumb while the other rests on the screen', 'a0 b400 B460 b600 B660 A900', 'bb'],
  ['a thumb while the other has just begun to rest', 'a0 b100 B160 A900', 'b'],
  ['one that comes down during a drag', 'a0 a>40 b100 A200 B250', ''],
  ['one that comes after a finger whose end was lost', 'a0 a?50 b100 B150 a300 A350', 'ba'],
  ['a thumb while the other one slides', 'a0 a~40 b100 A110 B200', 'ab'],
  ['a thumb whose neighbour was taken away', 'a0 b100 a!150 B200', 'b'],
  ['one that came during a drag that was taken away', 'a0 a>40 b100 B150 a!200 a300 A350', 'a'],
  ['one that came during a drag whose end was lost', 'a0 a>40 b100 a?120 B150 a300 A350', 'a'],
])('of %s, these taps count', (_, script, tapped) => {
  expect(tapsOf(script)).toBe(tapped);
});

test('the second thumb taps nothing that the tap of the first has covered', () => {
  // The cover is asked for during the tap of a, before `Fingers` asks to go on, so it is there
  // when b presses.
  const cover = (stage: Stage) => timer.callLater(stage, () => void stage.addChild(new Node()).size(720, 1280));
  expect(tapsOf('a0 b100 A110 B200', cover)).toBe('a');
});

// In the first script, the second a comes 30 ms after b and is dropped as part of the same grasp.
test.each([
  ['fingers that come down together are one, too', 'a0 A40 b100 a130 B180 A190', 'ab'],
  ['no tap waits for the finger before it, which stays', 'a0 A40 b110 a200 A250', 'aa'],
])('in a long frame %s', (_, script, tapped) => {
  // With 0 as `frame`, no timer time passes between the steps.
  expect(tapsOf(script, undefined, 0)).toBe(tapped);
});

test('a tap counts also if its event tells when the other thumb came down, as on iPhones', () => {
  // Both fingers come down at event time 0, but the page hears of them 100 ms apart, which is over
  // the 60 ms of one grasp.
  vi.spyOn(performance, 'now').mockReturnValueOnce(1000).mockReturnValueOnce(1100);
  expect(tapsOf('a0 b0 A110 B200')).toBe('ab');
});

test('a tap that fails holds up none of those that follow', () => {
  const failed = vi.spyOn(errorSink, 'report').mockImplementation(() => {});
  // The first tap of a sets the trap, and b falls into it. `findTapped` is put back before the
  // throw, so the next a counts.
  const failOnce = (stage: Stage) => {
    const { findTapped } = stage;
    stage.findTapped = () => {
      stage.findTapped = findTapped;
      throw new Error('no row');
    };
  };
  expect(tapsOf('a0 A50 b100 B150 a200 A250', failOnce)).toBe('aa');
  expect(failed).toHaveBeenCalledOnce();
});
