/*
 * Checks the item icon as a player meets it: which node takes a tap, how large the count is drawn,
 * how a name is cut and when a count takes two lines. Each test builds its own icon between the
 * set-up and tear-down of a fake bag, and destroys it at the end.
 */
import { Rectangle, Texture } from 'pixi.js';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { beginBag, endBag, HERO, INGOT } from '../../../../test/support/FakeBag.ts';
import { getInstance } from '../../../core/registry.ts';
import { hitTest } from '../../../engine/hitTest.ts';
import { loader } from '../../../engine/Loader.ts';
import { stage } from '../../../ui/stage.ts';
import { numStyle, PropParsingTools } from '../items/PropParsingTools.ts';
import { PublicIconUi } from './PublicIconUi.ts';

beforeEach(beginBag);
afterEach(endBag);

test('neither the signs on a thing nor its light take the taps on its picture', () => {
  const icon = stage.addChild(new PublicIconUi());
  icon.initProp(new PropParsingTools(`${HERO}:8:40`));
  expect(icon.db?.parent).toBe(icon.x_mcBox);
  // Stretches the light over the tapped point, so that it would compete for the hit if it took
  // taps.
  icon.db!.size(94, 94);
  expect(hitTest(icon, { x: 47, y: 47 })).toBe(icon.x_icon);
  icon.destroy();
});

// With digits 14 wide, "50000" needs 70 of the 84 units of room: 84 / 70 = 1.2, below the 0.68 /
// 0.5 = 1.36 that "2000" reaches.
test.each([
  ['2000', 1, 1],
  ['2000', 0.5, 1.36],
  ['50000', 0.5, 1.2],
  ['1234567/9', 0.5, 0.67],
])('the count %s on an icon of scale %d is scaled by %d', async (count, iconScale, scale) => {
  vi.spyOn(loader, 'fetch').mockResolvedValue(new Response(''));
  const digit = new Texture({ source: Texture.WHITE.source, orig: new Rectangle(0, 0, 14, 20) });
  vi.spyOn(loader.decode, 'picture').mockResolvedValue(digit);
  const icon = new PublicIconUi();
  // Must come before the count is shown, which reads the scale only then.
  icon.scale = iconScale;
  icon.initProp(undefined, { count });
  await vi.waitFor(() => expect(loader.idle).toBe(true));
  expect(icon.x_numBox.scale * icon.x_numBox.children.at(-1)!.scale).toBeCloseTo(scale, 2);
  icon.destroy();
  vi.restoreAllMocks();
});

// Latin letters weigh less than Chinese characters, so eight of them still fit the limit of five.
test.each([
  ['降龙尊者', '降龙尊者'],
  ['降龙尊者碎片', '降龙尊者碎...'],
  ['Phoenix8', 'Phoenix8'],
])('below its icon, %s reads %s', (name, text) => {
  const icon = new PublicIconUi();
  icon.handleType2(name);
  expect(icon.x_name.text).toBe(text);
  icon.destroy();
});

test('what is held stands above what is needed, where both have no room in one line', () => {
  const icon = new PublicIconUi();
  // The holding changes first, because a record looks it up when it is made.
  getInstance('UserDataModel').getCurrencyById(INGOT).change(54_321);
  const [price] = PropParsingTools.PropParsingNotGroup(`${INGOT}:1:99999`, numStyle.heldOfAmount);
  icon.initProp(price);
  expect(icon.x_numBox1.visible).toBe(true);
  expect(icon.x_numBox1.y).toBeGreaterThanOrEqual(icon.x_numBox.y + icon.x_numBox.height);
  icon.destroy();
});
