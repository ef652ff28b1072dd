import { cell, image, label } from '../../kit/index.ts';

/** What the buffs add to one attribute. */
export default cell(
  160,
  30,
  [
    image('x_icon', 'PublicImage/attIcon/img_icon_atk.png', { x: 4, y: 0, w: 30 }),
    label('x_lab1', '攻击', { bold: true, x: 40, y: 5 }),
    label('x_lab2', '+50%', { style: 'good', x: 90, y: 5 }),
  ],
  'azure',
);
