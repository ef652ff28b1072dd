/*
 * Draws one soul slot as a tappable icon with level, name and dot. The selection frame and the
 * lock start hidden; the 98-wide frame leaves 7 around the 84-wide icon on all sides.
 */
import { cell, dot, image, label } from '../../kit/index.ts';

export default cell(
  112,
  116,
  [
    image('x_icon', 'image/PropIcon/props44.png', { x: 14, y: 7, w: 84, touch: true }),
    image('x_select', 'PublicImage/img_select.png', { x: 7, y: 0, w: 98, h: 98, hidden: true }),
    image('x_lockImg', 'PublicImage/img_unlock.png', { x: 34, y: 26, w: 44, hidden: true }),
    label('x_lvLab', '+60', { size: 18, bold: true, align: 'right', x: 20, y: 68, w: 72 }),
    label('x_name', '180级开启', { size: 18, bold: true, align: 'center', y: 95 }),
    dot('x_soulRed', { right: 4, top: 0 }),
  ],
  'scenery',
);
