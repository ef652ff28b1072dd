/*
 * Tests how typing starts, reaches the node and ends. `beforeEach` stubs the visual viewport, then
 * `inputOnStage` taps the node, which opens `page.element`. From there a test acts on that element
 * and lets a timer step pass, since the node reads the typed text in such a step. `ended` gathers
 * the node's text at each `blur`, so it tells both how often typing ended and with what.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { haveKeyboard, page } from '../../test/support/typing.ts';
import { Stage } from './Stage.ts';
import { TextInput } from './TextInput.ts';
import { allowed } from './text/TypingField.ts';
import { passTime } from './timer.ts';

// What is too long is cut before the caret first: with room for five, 'old' after the caret stays
// and 'new-' shrinks to 'ne'. An emoji takes two of the length and is never split; a full-width ２
// becomes 2.
test.each([
  ['12345', 5, { maxChars: 3 }, '123', 3],
  ['new-old', 4, { maxChars: 5 }, 'neold', 2],
  ['ab😀', 4, { maxChars: 3 }, 'ab', 2],
  ['1a２-3½', 3, { numeric: true }, '123', 2],
  ['too long', 0, { maxChars: 3 }, 'too', 0],
] as const)('of %s with the caret at %i and %o stays %s', (text, caret, rules, left, caretLeft) => {
  const all = { numeric: false, maxChars: undefined, ...rules };
  expect(allowed({ text, caret }, all)).toEqual({ text: left, caret: caretLeft });
});

/** What the keyboard leaves of the page. */
let view = Object.assign(new EventTarget(), { height: 0 });
const viewBecomes = (height: number): void => {
  view.height = height;
  view.dispatchEvent(new Event('resize'));
};
beforeEach(() => {
  haveKeyboard();
  view = Object.assign(new EventTarget(), { height: 800 });
  vi.stubGlobal('visualViewport', view);
});
afterEach(() => void vi.unstubAllGlobals());

function inputOnStage(properties: Partial<TextInput> = {}) {
  const stage = new Stage();
  stage.scale = 2;
  const input = stage.addChild(Object.assign(new TextInput(), properties)).pos(100, 200).size(300, 40);
  const ended: string[] = [];
  input.on('blur', () => ended.push(input.text));
  const tap = (x: number, y: number) => {
    stage.fingerDown(x * 2, y * 2);
    stage.fingerUp(x * 2, y * 2);
  };
  // Touches are twice the stage's units because of its scale. This one falls into the box from
  // (100, 200) to (400, 240) and so begins the typing.
  tap(110, 210);
  const type = (text: string) => {
    page.element!.type(text);
    passTime(20);
  };
  return { stage, input, ended, tap, type };
}

test('an element lies over the node wherever it moves, and its text is the text of the node', () => {
  const { input, type } = inputOnStage();
  expect(page.element!.style.cssText).toContain('matrix(1,0,0,1,110,220)');
  input.y = 50;
  input.maxChars = 4;
  type('hello');
  expect(page.element!.style.cssText).toContain('matrix(1,0,0,1,110,70)');
  expect([input.text, page.element!.value]).toEqual(['hell', 'hell']);
  input.text = '';
  expect(page.element!.value).toBe('');
  input.destroy();
  expect(page.element).toBeUndefined();
});

test('what an input method is still composing counts when it is done, or when typing ends', () => {
  const { input, ended, tap, type } = inputOnStage();
  page.element!.happens('compositionstart');
  type('nihao');
  // This Enter only confirms composed letters, so it must not end the typing.
  page.element!.happens('keydown', { key: 'Enter', isComposing: true });
  expect([input.text, ended]).toEqual(['', []]);
  page.element!.happens('compositionend');
  type('你好');
  expect(input.text).toBe('你好');
  page.element!.happens('compositionstart');
  type('你好a');
  // Outside the node, while letters are still being composed: they must be taken over before
  // `blur`.
  tap(500, 900);
  expect(ended).toEqual(['你好a']);
});

test('the next digit takes the place of a number until the player puts the caret into it', () => {
  const { input } = inputOnStage({ numeric: true, text: '12' });
  const element = page.element!;
  expect(element.selected).toBe('12');
  const clicked = () => {
    // A browser moves the caret before it reports the click. The first click selects the whole
    // number again, the second leaves the caret.
    element.setSelectionRange(1, 1);
    element.happens('click');
    return element.selected;
  };
  expect([clicked(), clicked()]).toEqual(['12', '']);
  input.text = '30';
  expect(element.selected).toBe('30');
});

test.each<[string, (on: ReturnType<typeof inputOnStage>) => void]>([
  ['a press elsewhere', ({ stage }) => stage.fingerDown(0, 0)],
  ['Enter', () => page.element!.happens('keydown', { key: 'Enter' })],
  [
    'hiding it',
    ({ input }) => {
      input.visible = false;
      passTime(20);
    },
  ],
  [
    'putting the keyboard away',
    () => {
      for (const height of [500, 420, 500, 800]) viewBecomes(height);
    },
  ],
  ['leaving the stage', ({ input }) => void input.removeSelf()],
])('%s ends the typing once', (_, end) => {
  const on = inputOnStage();
  // Set without a timer step, so the text reaches the node only if `#end` reads the element once
  // more before `blur`.
  page.element!.value = 'last words';
  end(on);
  expect([on.ended, page.element]).toEqual([['last words'], undefined]);
});

test('who goes on to the next field types there, though the keyboard goes and comes back', () => {
  // The keyboard is already up when typing starts. Growing to 800 and shrinking again must not end
  // it; staying at 800 does.
  view.height = 500;
  const { ended } = inputOnStage();
  for (const height of [800, 500]) viewBecomes(height);
  expect(ended).toEqual([]);
  viewBecomes(800);
  expect(ended).toHaveLength(1);
});
