import { cell, itemIcon, label } from '../../../kit/index.ts';

/** One thing of the cost of a level or a star. */
export default cell(244, 100, [
  itemIcon('x_propRT', { x: 4, y: 3 }),
  label('x_name', '烛龙残片', { style: 'heading', x: 108, y: 22 }),
  label('x_num', '120/3865', { style: 'good', x: 108, y: 56 }),
]);
