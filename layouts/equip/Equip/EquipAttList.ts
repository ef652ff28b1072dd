/*
 * Lays out an icon, a name and a value in one short row.
 */
import { cell, hbox, image, label } from '../../kit/index.ts';

const parts = [
  image('x_icon', 'image/attIcon/atk.png', { w: 24 }),
  label('x_name', '暴击伤害'),
  label('x_value', '+11.25%', 'good'),
];

/** One attribute of a piece. */
export default cell(200, 28, [hbox('', parts, { gap: 4, x: 0, y: 2 })]);
