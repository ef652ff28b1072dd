/*
 * Checks how `HeadUi` picks a frame, hands on taps and places a moving frame. Mocks put into
 * `instanceArr` take the place of the services that `initHead` asks, so no player has to be signed
 * in. The stage and the mock's calls are shared by the tests and are cleared after each.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { instanceArr } from '../../core/registry.ts';
import { stage } from '../../ui/stage.ts';
import { HeadUi } from './HeadUi.ts';

const getMyHeadBorderIcon = vi.fn(() => ({ source: 'frame.png', isImg: true }));
instanceArr.set('UserDataModel', { getMyHeadBorderIcon });

afterEach(() => {
  stage.removeChildren();
  getMyHeadBorderIcon.mockClear();
});

// `asked` lists the calls for a frame. Frame 0 is still asked for when there is a head, but not
// when a ground picture marks an empty place.
test.each([
  ['the first frame for those who chose none', ['man.png', 0], [[0]]],
  ['the chosen frame', ['man.png', 7], [[7]]],
  ['no frame where nobody is', ['', 0, false, undefined, undefined, 'question.png'], []],
])('a head has %s', (_, head, asked) => {
  new HeadUi().initHead(...(head as [string, number]));
  expect(getMyHeadBorderIcon.mock.calls).toEqual(asked);
});

test('a head that is used again calls only its new owner, and lets taps through when it has none', () => {
  const [first, second, below] = [vi.fn(), vi.fn(), vi.fn()];
  const head = stage.addChild(new HeadUi());
  head.size(94, 94);
  const tap = () => {
    stage.fingerDown(40, 40);
    stage.fingerUp(40, 40);
  };
  head.initHead('man.png', 1, true, first, first);
  head.initHead('girl.png', 1, true, second, second);
  tap();
  head.initHead('girl.png', 1, false);
  // Listens only from here on, so that the first tap can't count for `below`.
  stage.once('tap', below);
  tap();
  expect([first, second, below].map((it) => it.mock.calls.length)).toEqual([0, 1, 1]);
});

test('a moving frame lies where its table says, in its own size', () => {
  const getSelfAvaterBorderPosById = () => ({ x: -47, y: -94 });
  instanceArr.set('SelfAvaterBorderService', { getSelfAvaterBorderPosById });
  getMyHeadBorderIcon.mockReturnValueOnce({ source: 'wings.json', isImg: false });
  const head = new HeadUi();
  head.size(100, 100);
  head.initHead('man.png', 13);
  // Child 3 is the film, added after ground, head and frame. Its scale is 84 / 94, about 0.89,
  // which puts x at 8 - 42 = -34 and y at 8 - 84 = -76.
  const film = head.getChildAt(3);
  // The head is 84 wide, and begins at 8.
  expect([film?.x, film?.y, film?.scaleX].map((it) => Math.round(it! * 100))).toEqual([-3400, -7600, 89]);
});
