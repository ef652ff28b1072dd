/*
 * Puts a suit's condition at the left and its effect from x 170.
 */
import { cell, label } from '../../../kit/index.ts';

export default cell(496, 30, [
  label('x_condition', '6件达到10星', { style: 'strong', x: 0, y: 5 }),
  label('x_text', '全体英雄生命+12800', { style: 'strong', x: 170, y: 5 }),
]);
