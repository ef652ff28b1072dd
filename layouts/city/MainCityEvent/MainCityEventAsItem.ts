/*
 * One answer to choose, with a hidden hook at its right; four rows with gaps of 6 fill the 266 of
 * `x_award2`.
 */
import { cell, image, label, rowGround } from '../../kit/index.ts';

export default cell(452, 62, [
  rowGround({ as: 'x_bg', x: 0, y: 0, w: 452, h: 62, touch: true }),
  label('x_lab', '海内存知己，天涯若比邻', { style: 'heading', align: 'center', x: 56, y: 19, w: 340, touch: true }),
  image('x_hook', 'Adventure/Answer/adAnImg7.png', { x: 398, y: 10, w: 40, hidden: true }),
]);
