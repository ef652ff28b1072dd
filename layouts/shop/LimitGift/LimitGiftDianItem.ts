/*
 * One dot of the stage's row, tappable over its whole 28.
 */
import { flatCell, image } from '../../kit/index.ts';

export default flatCell(28, 28, [
  image('x_img', 'LimitGift/LimitGift2.png', { x: 0, y: 0, w: 28, h: 28, touch: true }),
]);
