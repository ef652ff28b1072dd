/*
 * Checks that a coloured line gives names back exactly as typed, even when they hold the format's
 * own signs, and that text without a leading colour stays plain.
 */
import { expect, test } from 'vitest';
import { colouredLine, markupOfLine, wordsOfLine } from './colouredLine.ts';

test.each(['#ff0000:掌门', '领奖::href=1', 'a<br/>b', '12:30', '"><font size="90">', '&num;&amp;&lt;'])(
  'the name %s shows letter for letter, in one colour and without a link',
  (name) => {
    const line = colouredLine(['恭喜', { player: name }], 'chat');
    expect(wordsOfLine(line)).toBe(`恭喜${name}`);
    // The pattern skips closing tags, so exactly two colours may open: one for the words, one for
    // the player.
    expect(markupOfLine(line).match(/<[^/][^>]*>/g)).toEqual(['<font color="#414f64">', '<font color="#16702d">']);
  },
);

test("a server's notice is coloured only when it begins with a colour", () => {
  expect(wordsOfLine('12:30 开放 #1 <秘境>')).toBe('12:30 开放 #1 <秘境>');
  expect(markupOfLine('#98ff6a:青萝')).toBe('<font color="#98ff6a">青萝</font>');
});
