import { cell, image, label } from '../../../kit/index.ts';

export default cell(140, 108, [
  image('x_icon', 'image/PropIcon/props44.png', { x: 30, y: 0, w: 80, touch: true }),
  label('x_num', '3865万/12万', { style: 'good', align: 'center', y: 86 }),
]);
