import { cell, itemIcon, label } from '../../../kit/index.ts';

/** A treasure and its chance. */
export default cell(100, 120, [
  itemIcon('x_icon', { x: 5, y: 2, w: 90 }),
  label('x_num', '12.34%', { size: 18, align: 'center', x: 0, y: 98, w: 100 }),
]);
