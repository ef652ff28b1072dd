import { afterEach, beforeEach, expect, test } from 'vitest';
import { beginBag, endBag, HERO } from '../../../../test/support/FakeBag.ts';
import { hitTest } from '../../../engine/hitTest.ts';
import { stage } from '../../../ui/stage.ts';
import { PropParsingTools } from '../items/PropParsingTools.ts';
import { fitting } from './countText.ts';
import { PublicIconUi } from './PublicIconUi.ts';

beforeEach(beginBag);
afterEach(endBag);

test('neither the signs on a thing nor its light take the taps on its picture', () => {
  const icon = stage.addChild(new PublicIconUi());
  icon.initProp(new PropParsingTools(`${HERO}:8:40`));
  expect(icon.db?.parent).toBe(icon.x_mcBox);
  icon.db!.size(94, 94);
  expect(hitTest(icon, { x: 47, y: 47 })).toBe(icon.x_icon);
  icon.destroy();
});

test.each([
  ['2000', 1, 1],
  ['2000', 0.5, 1.36],
  ['50000', 0.5, 1.28],
  ['1234567/9', 0.5, 0.74],
])('the count %s on an icon of scale %d is scaled by %d', (text, iconScale, scale) => {
  expect(fitting(text, iconScale)).toBeCloseTo(scale, 1);
});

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
