/*
 * Material with its cost below; one cell fills the whole of `x_material`, 160 by 106.
 */
import { cell, image, label } from '../../kit/index.ts';

export default cell(160, 106, [
  image('x_icon', '', { x: 40, y: 0, w: 80, h: 80, touch: true, sample: 'image/PropIcon/prop2.png' }),
  label('x_cost', '1280万/20万', { style: 'good', align: 'center', x: 0, y: 83, w: 160 }),
]);
