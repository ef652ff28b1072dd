/*
 * Draws one attribute with its icon, name and gain; two cells fill the 528 of the list.
 */
import { cell, image, label } from '../../kit/index.ts';

export default cell(264, 50, [
  image('x_icon', 'PublicImage/attIcon/img_icon_atk.png', { x: 8, y: 11, w: 28 }),
  label('x_name', '全体生命', { size: 22, tone: 'caption', x: 44, y: 14 }),
  label('x_value', '+128600', { style: 'heading', tone: 'good', x: 146, y: 14 }),
]);
