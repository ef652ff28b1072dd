/*
 * One currency: icon, amount and plus sign on a dark plate. Two cells and a gap of 4 make the 312
 * of the list in NavStuffBar.
 */
import { cell, darkPlate, image, label } from '../../kit/index.ts';

export default cell(
  154,
  38,
  [
    darkPlate({ as: 'x_bg', x: 10, y: 3, w: 140, h: 32, touch: true }),
    image('x_icon', 'image/smallIcon/smallIcon1_1.png', { x: 0, y: 0, w: 38 }),
    label('x_myNum', '3865.2万', { bold: true, align: 'center', valign: 'bottom', x: 34, y: 6, w: 86, h: 24 }),
    image('x_addIngot', 'PublicImage/img_addMoney.png', { kind: 'plusSign', x: 120, y: 5, touch: true }),
  ],
  'azure',
);
