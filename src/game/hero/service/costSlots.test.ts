/*
 * Checks that `handleUpCostShow` colours and places one or two items around the middle of the
 * first plate, here 295 + 130 / 2 = 360.
 */
import { expect, test } from 'vitest';
import { enterGame } from '../../../../test/support/enterGame.ts';
import { Image } from '../../../engine/Image.ts';
import { RichText } from '../../../engine/RichText.ts';
import { handleUpCostShow } from './costSlots.ts';

const picture = (x: number, width: number) => Object.assign(new Image(), { x, width });

test('two items stand on either side of where one stands alone, each coloured by whether it suffices', async () => {
  await enterGame({ has: '2:1:250000#1:5:3' });
  const view = {
    x_costBg1: picture(295, 130),
    x_costIcon1: picture(295, 34),
    x_cost1: new RichText(),
    x_costBg2: picture(0, 130),
    x_costIcon2: picture(0, 34),
    x_cost2: new RichText(),
  };
  const { x_costBg1: first, x_costBg2: second } = view;

  handleUpCostShow(view, '2:1:5000#1:5:4');
  expect(view.x_cost1.markup).toBe('<font color="#009b04">25万</font>/5000');
  expect(view.x_cost2.markup).toBe('<font color="#ff0000">3</font>/4');
  expect(360 - (first.x + first.width)).toBeCloseTo(second.x - 360);
  expect(second.x).toBeGreaterThan(360);

  // The first call has moved the first plate to end at 354 and the second to start at 366. The
  // lone plate returns to 360 because the middle was stored for this same view object.
  handleUpCostShow(view, '1:5:1');
  expect([first.x + first.width / 2, second.visible, view.x_cost2.visible]).toEqual([360, false, false]);
});
