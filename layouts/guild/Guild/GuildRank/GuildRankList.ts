/*
 * Adds a centred duty label, 70 wide, to the shared rank row inside a 632 by 100 cell.
 */
import { cell, label } from '../../../kit/index.ts';
import { rankRow } from '../../../shared/rank.ts';

export default cell(632, 100, [
  ...rankRow({ room: 178 }),
  label('x_duty', '副会长', { style: 'strong', align: 'center', x: 394, y: 40, w: 70 }),
]);
