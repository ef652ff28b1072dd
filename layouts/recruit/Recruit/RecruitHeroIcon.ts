import { cell, itemIcon, label } from '../../kit/index.ts';

/** A thing with its chance. */
export default cell(112, 128, [
  itemIcon('x_icon', { x: 9, y: 4 }),
  label('x_name', '12.25%', { style: 'strong', align: 'center', y: 103 }),
]);
