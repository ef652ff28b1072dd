/*
 * Shows one cost as a tappable icon with the amounts centred below it.
 */
import { cell, image, label } from '../../../kit/index.ts';

export default cell(220, 108, [
  image('x_icon', 'image/PropIcon/props44.png', { x: 70, y: 0, w: 80, touch: true }),
  label('x_num', '38亿6498万/80000', { style: 'good', align: 'center', y: 86 }),
]);
