/*
 * One icon button that fills its cell of 100 by 100.
 */
import { cell, iconButton } from '../../kit/index.ts';

export default cell(100, 100, [
  iconButton('x_img1', '', { x: 0, y: 0, w: 100, h: 100, sample: 'image/activity/way3.png' }),
]);
