/*
 * A price over its button, both 158 wide so that the words stay centred.
 */
import { flatCell, image, label } from '../../kit/index.ts';

export default flatCell(158, 54, [
  image('x_btn', 'LimitGift/LimitGift7.png', { x: 0, y: 0, w: 158, h: 54, touch: true }),
  label('x_lab', '648元', { size: 24, bold: true, color: '#ffffff', stroke: 3, align: 'center', x: 0, y: 14, w: 158 }),
]);
