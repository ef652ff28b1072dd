/*
 * Checks line breaking, heights, shrinking, whole emoji and tapped links, partly through typeset
 * itself and partly through Label and RichText. The expected numbers rest on the width table in
 * font.ts, where an ideograph is as wide as the font size: 20 units at size 20.
 */
import { expect, test } from 'vitest';
import { Label } from '../Label.ts';
import { RichText } from '../RichText.ts';
import { Stage } from '../Stage.ts';
import { beginningOf } from './letters.ts';
import { fitted, type TextStyle, typeset } from './typeset.ts';

const PLAIN: Omit<TextStyle, 'size'> = {
  face: 'text',
  bold: false,
  italic: false,
  color: '#ffffff',
  stroke: 0,
  strokeColor: '#000000',
  underline: false,
};

/**
 * The text is assigned last, when size, wrapping and width are already in place.
 */
const label = (text: string, set: Partial<Label> = {}): Label =>
  Object.assign(new Label(), { fontSize: 20, wordWrap: true, ...set, text });

// In the second case the comma stays with 雄, and that pair of 40 units needs a line of its own. In
// the fourth, an "a" is 11.2 wide, so five fit into 60. The last break opens an empty third line.
test.each([
  ['between ideographs', '英雄升级', 60, 2],
  ['not before a closing mark', '英雄，升级', 40, 3],
  ['between words', 'level up now', 80, 2],
  ['inside a word that is wider than the box', 'aaaaaaaaaaaa', 60, 3],
  ['at line breaks', '英雄\n升级\n', 200, 3],
])('a line is broken %s', (_, text, width, lines) => {
  expect(label(text, { width }).lineCount).toBe(lines);
});

test('the height is known as soon as the text is set', () => {
  const description = label('', { width: 100, leading: 8 });
  description.text = '一二三四五六七八';
  // Five ideographs fit into 100, which makes two lines: 20 + 8 + 20 = 48.
  expect([description.lineCount, description.textHeight]).toEqual([2, 48]);
});

test.each([
  ['left', 0],
  ['center', 10],
  ['right', 20],
] as const)('a line that is too long for its room is written smaller: %s', (align, x) => {
  const style = { ...PLAIN, size: 20 };
  const set = typeset([{ text: '一二三四五六七八\n一二三四', style }], { leading: 0, align, room: 100 });
  // The first line is 160 wide, so it shrinks by 100 / 160 = 0.625 to size 12.5 and moves down by
  // half the lost height, 3.75. The second fits and keeps its style.
  expect(set.pieces.map((line) => fitted(line, 100, align))).toMatchObject([
    { x: 0, y: 3.75, width: 100, style: { size: 12.5 } },
    { x, y: 20, width: 80, style },
  ]);
});

test('an emoji of several code points stays whole', () => {
  const style = { ...PLAIN, size: 20 };
  const set = typeset([{ text: '云👨‍👩‍👧‍👦云👍🏽', style }], { leading: 0, align: 'left', wrapAt: 40 });
  expect(set.pieces.map(({ text, width }) => [text, width])).toEqual([
    ['云👨‍👩‍👧‍👦', 40],
    ['云👍🏽', 40],
  ]);
  // The family emoji takes 11 units of string length, from 1 to 12, so a cut at 11 drops it whole.
  expect([0, 1, 11, 12].map((length) => beginningOf('云👨‍👩‍👧‍👦云', length))).toEqual(['', '云', '云', '云👨‍👩‍👧‍👦']);
});

test('a label grows only up to its greatest width', () => {
  const widths = ['一二三', '一二三四五六七八'].map((text) => label(text, { wordWrap: false, maxWidth: 100 }).width);
  expect(widths).toEqual([60, 100]);
});

test('rich text changes colour within a line and tells which link was tapped', () => {
  const stage = new Stage();
  const text = stage.addChild(new RichText());
  text.width = 200;
  text.markup = '前往<font color="#ff0000" href="7">通天塔</font>&lt;五层&gt;<br/>完';
  expect([text.lineCount, text.textWidth]).toEqual([2, 162]);
  const links: string[] = [];
  text.on('link', (link) => links.push(link));
  // The link covers x 40 to 100, so only the middle tap hits it.
  for (const x of [10, 50, 150]) {
    stage.fingerDown(x, 10);
    stage.fingerUp(x, 10);
  }
  expect(links).toEqual(['7']);
});
