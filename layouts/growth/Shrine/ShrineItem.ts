/*
 * Draws an item of 124 by 133 with icon, badge, number and name. The selection mark is one box,
 * hidden at first, so frame and tick switch together; the 60-wide tick sits 25 in from the
 * 110-wide frame's sides.
 */
import { box, cell, digits, image, label } from '../../kit/index.ts';

export default cell(124, 133, [
  image('x_icon', 'image/PropIcon/props44.png', { x: 15, y: 8, w: 94, touch: true }),
  image('x_badge', 'PublicImage/img_class_1.png', { x: 11, y: 4, w: 30 }),
  digits('x_numBox', 'x_fntRunTime', '200', { x: 44, y: 13, w: 60, pack: 'end' }),
  box(
    'x_selectImg',
    [
      image('', 'PublicImage/img_select.png', { x: 0, y: 0, w: 110, h: 110 }),
      image('', 'SetUser/tick.png', { kind: 'tick', x: 25, y: 25, w: 60 }),
    ],
    { x: 7, y: 0, hidden: true },
  ),
  label('x_name', '青铜长剑+12', { size: 18, bold: true, align: 'center', y: 109 }),
]);
