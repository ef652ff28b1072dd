import { afterEach, expect, test, vi } from 'vitest';
import { channel } from '../core/channel.ts';
import { TweenManager } from '../core/TweenManager.ts';
import { loader } from '../engine/Loader.ts';
import { Node } from '../engine/Node.ts';
import { RichText } from '../engine/RichText.ts';
import { passTime } from '../engine/timer.ts';
import { TipsControl } from './TipsControl.ts';
import { Tools } from './Tools.ts';

// Spies sit on shared objects such as `TipsControl` and `loader`, so one left in place would
// answer in the next test too.
afterEach(() => void vi.restoreAllMocks());

/**
 * Copies the values, because comparing the node with itself after a motion would always succeed.
 */
const placeOf = ({ x, y, pivotX, pivotY, scaleX, alpha, mouseEnabled }: Node) => ({
  x,
  y,
  pivotX,
  pivotY,
  scaleX,
  alpha,
  mouseEnabled,
});

function windowOnParent(): Node {
  const parent = new Node();
  parent.size(720, 1280);
  const node = parent.addChild(new Node());
  node.size(400, 200).pos(100, 300);
  return node;
}

test('a window grows out of its middle and ends as it was', () => {
  const node = windowOnParent();
  const before = placeOf(node);
  Tools.backIn(node);
  passTime(100);
  // The left edge plus half the scaled width must stay at 100 + 400 / 2 = 300 at every scale.
  // Touches are off while the window grows.
  expect([node.edge('x') + (node.width * node.scaleX) / 2, node.mouseEnabled]).toEqual([300, false]);
  // Starting again halfway must not take the half-grown state for the resting place.
  Tools.backIn(node);
  passTime(160);
  expect(placeOf(node)).toEqual(before);
});

test('a window that was closed while it grew is whole when it opens again', () => {
  const node = windowOnParent();
  const before = placeOf(node);
  Tools.backIn(node);
  passTime(50);
  // Removing the tween leaves the node partly scaled, with nothing left to finish it. The next
  // `backIn` has to recover the full place.
  TweenManager.removeByTarget(node);
  Tools.backIn(node);
  passTime(300);
  expect(placeOf(node)).toEqual(before);
});

test('a node that vanished calls back, and one without a place does so at once', () => {
  const told: unknown[] = [];
  const gone = (node: unknown) => told.push(node);
  const node = windowOnParent();
  Tools.backOut(node, told, gone);
  expect(told).toEqual([]);
  passTime(80);
  node.removeSelf();
  // No time passes after this call, so the second entry proves that a node without a parent is
  // reported synchronously.
  Tools.backOut(node, told, gone);
  expect(told).toEqual([node, node]);
});

test('floating goes up and down around the place of the node', () => {
  const node = windowOnParent();
  node.centerY = 40;
  // An amplitude of 10 around 40 swings between 30 and 50, and the node jumps to 30 before any
  // time passes. A precision of 0 allows a difference of less than 0.5.
  Tools.floatEffect(node, 10);
  expect(node.centerY).toBe(30);
  passTime(1140);
  expect(node.centerY).toBeCloseTo(50, 0);
  passTime(1140);
  expect(node.centerY).toBeCloseTo(30, 0);
  passTime(200 + 570);
  expect(node.centerY).toBeCloseTo(40, 0);
});

test('a value stands behind its caption', () => {
  const caption = windowOnParent();
  const value = new Node();
  value.size(50, 20);
  value.anchorX = 0.5;
  Tools.setPositionByLast(caption, value);
  // The caption ends at 100 + 400 = 500. The value's left edge must land there despite its anchor:
  // setting x to 500 alone would leave the edge at 475.
  expect([value.edge('x'), value.edge('y')]).toEqual([500, 300]);
});

test.each<[string, [ownColour?: boolean, kind?: 1 | 2 | 3 | 4], string]>([
  ['ff0000:红#无色', [], '<font color="#ff0000">红</font>无色'],
  ['#00ff00:绿:\n#2f3534:a<b&c', [], '<font color="#00ff00">绿</font><br/><font color="#2f3534">a&lt;b&amp;c</font>'],
  ['ff0000:红', [true], '<font>红</font>'],
  ['009b04:前往::href=1', [], '<font color="#009b04" href="1">前往</font>'],
  ['009b04:前往::href=1" size="90', [], '<font color="#009b04" href="1&quot; size=&quot;90">前往</font>'],
  ['00ff00:一<br>二\n:::<br/>', [false, 4], '<font color="#00ff00">一<br/>二</font><br/>'],
  ['2f3534:大:24', [false, 2], '<font color="#2f3534" size="24">大</font>'],
  ['2f3534:远:\u00a0\u00a0', [false, 3], '<font color="#2f3534">远</font>\u00a0\u00a0'],
])('coloured text %j', (source, options, markup) => {
  // The rows cover a missing colour, a leading `#`, line breaks, and escaping. A quote inside
  // `href` must become `&quot;`, or the text could add attributes of its own. The third field is a
  // size in the row of kind 2, but plain text after the words in that of kind 3.
  expect(Tools.getHtmlText(source, ...options)).toBe(markup);
});

test('a rich text takes the width of its words, and an empty text leaves it alone', () => {
  const element = new RichText();
  // `$&` has a special meaning in a replacement string: it would put `{0}` back. The value must
  // arrive literally.
  Tools.setHtmlTextShow(element, 'ff0000:{0}，你好', 20, '414f64', 300, true, false, 1, true, { '{0}': '$&' });
  expect(element.markup).toContain('$&，你好');
  expect(element.color).toBe('#414f64');
  expect(element.width).toBe(element.textWidth);
  const { markup } = element;
  Tools.setHtmlTextShow(element, '', 30, 'ffffff');
  expect([element.markup, element.fontSize]).toEqual([markup, 20]);
});

test('names are checked for their characters and their length', () => {
  const byId = vi.spyOn(TipsControl, 'showById').mockImplementation(() => {});
  const show = vi.spyOn(TipsControl, 'show').mockImplementation(() => {});
  expect(['云阙9a', '', 'a b', 'a_b'].map((name) => Tools.judgeStr(name, true))).toEqual([true, true, false, false]);
  expect(byId).not.toHaveBeenCalled();
  Tools.judgeStr('a b');
  expect(byId.mock.calls).toEqual([[206]]);
  // The results fit a Chinese character counting as two: 4, 3, 12 and 14 against the range 4 to
  // 12.
  const lengths = ['云阙', 'abc', '一二三四五六', '一二三四五六七'].map((name) => Tools.getNameLength(name));
  expect(lengths).toEqual([true, false, true, false]);
  expect(show).not.toHaveBeenCalled();
  Tools.getNameLength('abc', true);
  expect(show).toHaveBeenCalledWith('请输入4-12位字符');
  expect(Tools.getStrLength('ab云')).toBe(2.2);
  expect(Tools.extractText('ff0000:攻击#ffffff:提升#。')).toBe('攻击提升。');
});

test('banned words never reach the channel, which decides about the rest', async () => {
  const asked: string[] = [];
  const answers: [string, boolean][] = [];
  const check = (content: string) => Tools.searchBanWords(content, (...answer) => answers.push(answer));
  channel.texts = {
    wordsVerify(text, done) {
      asked.push(text);
      done(text, text !== 'odd');
    },
  };
  const fetched = vi.spyOn(loader, 'fetch').mockImplementation(async () => new Response('坏话\r\n\r\nbad,worse\n'));
  // Both calls come before the list has loaded, so they return false whatever the text, and their
  // verdicts reach the callback later. They share one fetch.
  expect([check('说坏话'), check('hello')]).toEqual([false, false]);
  await vi.waitFor(() => expect(answers).toHaveLength(2));
  // The return value tells whether the text got past the list, not what the channel decided: `odd`
  // gives true although the channel refuses it. `Bad` passes because case counts.
  expect([check('odd'), check('no worse'), check('Bad')]).toEqual([true, false, true]);
  expect(fetched).toHaveBeenCalledOnce();
  expect(asked).toEqual(['hello', 'odd', 'Bad']);
  // A banned text is answered with an empty string. `hello` passing also shows that the blank line
  // in the list is no entry, since an empty word is contained in every text.
  expect(answers).toEqual([
    ['', false],
    ['hello', true],
    ['odd', false],
    ['', false],
    ['Bad', true],
  ]);
  // Dropping the loaded list forces a new fetch. When that fails, the channel alone decides.
  loader.release('SDKRes/mgck.txt');
  vi.spyOn(console, 'warn').mockImplementation(() => {});
  fetched.mockImplementation(async () => new Response('', { status: 404 }));
  check('without a list');
  await vi.waitFor(() => expect(answers.at(-1)).toEqual(['without a list', true]));
});

test('the line between two points', () => {
  // The diagonal lies at 45 degrees, and the offset of 90 makes it 135.
  expect(Tools.getDataByPosition({ x: 0, y: 0 }, { x: 3, y: 3 }, 90).rotation).toBeCloseTo(135);
  expect(Tools.getDataByPosition({ x: 4, y: 3 }, { x: 0, y: 0 })).toMatchObject({ length: 5 });
  expect(Tools.getDataByPosition({ x: 1, y: 1 }, { x: 1, y: 1 })).toEqual({ rotation: 0, length: 0 });
  expect(Tools.collisionTets(0, 0, 50, 50, 49, 49, 50, 50)).toBe(true);
  // Boxes that merely touch at x = 50 don't collide; an overlap of 1 does.
  expect(Tools.collisionTets(0, 0, 50, 50, 50, 0, 50, 50)).toBe(false);
});
