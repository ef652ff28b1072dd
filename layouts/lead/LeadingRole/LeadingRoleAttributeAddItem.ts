/*
 * One attribute in a row: icon, name from 46, value from 146, both on the same line.
 */
import { cell, image, label } from '../../kit/index.ts';

export default cell(260, 38, [
  image('x_icon', 'PublicImage/attIcon/img_icon_atk.png', { x: 8, y: 4, w: 30 }),
  label('x_name', '主角攻击', { tone: 'caption', x: 46, y: 9 }),
  label('x_value', '+128650', { style: 'good', x: 146, y: 9 }),
]);
