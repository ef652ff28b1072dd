/*
 * An icon with its chance below, which x_name holds.
 */
import { cell, itemIcon, label } from '../../kit/index.ts';

export default cell(94, 118, [
  itemIcon('x_propRT', { x: 0, y: 0, touch: true }),
  label('x_name', '12.25%', { size: 18, bold: true, align: 'center', y: 99 }),
]);
