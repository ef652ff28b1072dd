import { flatCell, image, label } from '../../kit/index.ts';

/** What the run has brought so far, over the battle. */
export default flatCell(
  90,
  38,
  [
    image('x_icon', 'image/smallIcon/smallIcon1_2.png', { x: 2, y: 3, w: 38, scale: 0.8 }),
    label('x_num', '100000', { size: 18, bold: true, x: 34, y: 12, w: 62, outside: 'no amount is so long' }),
  ],
  'scenery',
);
