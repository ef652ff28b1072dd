import { flatCell, image } from '../../../kit/index.ts';

/** The chest of a floor that was cleared today, with the grade of the fight. */
export default flatCell(144, 185, [
  image('x_img', 'ZiWeiShenDian/zwsdImg13.png', { x: 8, y: 62, w: 128, touch: true, name: 'dayChest' }),
  image('x_quality', 'ZiWeiShenDian/zwsdQuality4.png', { x: 44, y: 16, w: 80, scale: 0.7 }),
]);
