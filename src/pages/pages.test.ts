/*
 * Checks the functions behind the pages in front of the game with plain values, so no browser is
 * needed: the arrival report, the size of the frame and the choice between frame, phone page and
 * warning. The last test reads files by paths relative to the working directory and so has to run
 * from the project's root.
 */
import { createHash } from 'node:crypto';
import { readFileSync } from 'node:fs';
import { expect, test } from 'vitest';
import { arrivalReport } from './arrival.ts';
import { blockFor, frameStyle, isPhone } from './frame.ts';

// In the third case the last uid wins, and what follows its second "=" is dropped. In the fourth,
// the escape is cut short and so stays as it came.
test.each([
  ['http://page/?uid=7&channel=a&subchid=b', { who: '7', channelid: 'a', subchid: 'b', extInfo: '' }],
  ['http://page/?subchid=undefined', { who: '', channelid: '', subchid: '' }],
  ['http://page/?uid=1&uid=%E4%BB%99=x', { who: '仙' }],
  ['http://page/?extInfo=a%26b%3Dc&uid=%E4%B', { extInfo: 'a&b=c', who: '%E4%B' }],
  ['http://page/', { who: '', type: 'arrive', deviceid: '0', appid: 'app' }],
])('the report of an arrival at %s', (address, expected) => {
  // Written and read again, as by the report service.
  const body = new URLSearchParams(arrivalReport(address, 'app').toString());
  expect(Object.fromEntries(body)).toMatchObject(expected);
});

// At 1000 x 800 the height is tighter: (800 - 48) / 640 = 1.175, which gives 423 x 752 and a
// margin of (800 - 752 - 16) / 2 = 16. At 376 x 2000 the width decides, with a factor of (376 -
// 16) / 360 = 1.
test('the frame fills the tighter side of the window and stands in the middle', () => {
  expect(frameStyle({ width: 1000, height: 800 })).toContain('margin:16px auto;');
  expect(frameStyle({ width: 1000, height: 800 })).toContain('width:423px;height:752px');
  expect(frameStyle({ width: 376, height: 2000 })).toContain('width:360px;height:640px');
});

const windows = { platform: 'Win32', hasWorkers: true };
test.each([
  [{ ...windows, userAgent: 'Chrome/130' }, '', false, undefined],
  [{ ...windows, userAgent: 'Chrome/130' }, '?phone=true', true, undefined],
  [{ ...windows, userAgent: 'Trident/7.0; rv:11.0' }, '', false, 'tip'],
  [{ ...windows, userAgent: 'MSIE 9.0' }, '', false, 'tip'],
  [{ ...windows, userAgent: 'old', hasWorkers: false }, '', false, 'tip'],
  [{ platform: 'Linux armv8l', userAgent: 'Android 14', hasWorkers: true }, '', true, undefined],
  [{ platform: 'iPhone', userAgent: 'iPhone; CPU iPhone OS 17 like Mac OS X', hasWorkers: true }, '', true, undefined],
] as const)('%o with "%s"', (browser, query, phone, block) => {
  expect([isPhone(browser, query, 'phone'), blockFor(browser, false)]).toEqual([phone, block]);
});
test('the old browser may play after a warning', () => {
  expect(blockFor({ ...windows, userAgent: 'Trident/7.0' }, true)).toBe('warning');
});

// A hash covers the exact text, so even a changed space in either script needs a new one in
// nginx.conf. The two have to stand there side by side in this order.
test('the policy in docs/nginx.conf allows the scripts that stand in the pages', () => {
  const read = (path: string) => readFileSync(path, 'utf8');
  const [, oldBrowser = ''] = /<script nomodule>(.*?)<\/script>/s.exec(read('desktop.html'))!;
  const hashes = [read('src/pages/waiting.js'), oldBrowser].map(
    (text) => `'sha256-${createHash('sha256').update(text).digest('base64')}'`,
  );
  expect(read('docs/nginx.conf')).toContain(hashes.join(' '));
});
