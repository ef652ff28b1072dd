/*
 * Checks how a word or a configured colour resolves to six digits, and how a whole page is
 * rendered.
 */
import { expect, test } from 'vitest';
import { getDefalutColor, getTxtColor, gongLueGetHtmlByText } from './pageText.ts';

test.each([
  ['铜币', '111111'],
  ['&nbsp;&nbsp;元宝', '111111'],
  ['冒险', 'cccccc'],
  ['元宝树', 'aaaaaa'],
])('"%s" is written in %s', (word, colour) => {
  expect(getTxtColor(word, [[' 元宝@铜币 ', ' 111111'], ['冒险']], 'aaaaaa', 'cccccc')).toBe(colour);
});

test.each([
  ['#12345678', '123456'],
  ['12345', 'aaaaaa'],
  ['', 'aaaaaa'],
])('the configured colour "%s" gives %s', (given, colour) => expect(getDefalutColor('#aaaaaa', given)).toBe(colour));

test('a page becomes coloured text whose own signs cannot break it', () => {
  const page = '20,8,aaaaaa,cccccc\r\n元宝\r\n*标题\r\n12:00得|元宝\r\n';
  // The heading's 24 is the page's size 20 plus 4; the colon in 12:00 turns full-width because a
  // plain one separates the fields.
  expect(gongLueGetHtmlByText(page)).toBe('2f6a88:标题:24#<br>#aaaaaa:12：00得#cccccc:元宝#<br>');
});
