/*
 * Draws an equipment slot of 100 by 100 whose icon starts as a plus sign and takes taps, with
 * name, star and dot laid over it.
 */
import { cell, dot, image, label } from '../../../kit/index.ts';

export default cell(
  100,
  100,
  [
    image('x_icon', 'PublicImage/img_big_add.png', { x: 6, y: 8, w: 86, h: 86, touch: true }),
    label('x_name', '长命锁', { size: 18, bold: true, align: 'center', x: 6, y: 70, w: 86 }),
    label('x_star', '+10', { size: 18, bold: true, x: 12, y: 14 }),
    dot('x_red', { right: 0, top: 0 }),
  ],
  'scenery',
);
