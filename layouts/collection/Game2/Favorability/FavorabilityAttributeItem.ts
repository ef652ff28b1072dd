import { cell, label } from '../../../kit/index.ts';

/** A talent and the total level that unlocks it. */
export default cell(528, 36, [
  label('x_need', '总好感20级', { style: 'strong', x: 20, y: 8 }),
  label('x_text', '上阵英雄生命+2%', { style: 'strong', x: 180, y: 8 }),
]);
