import { cell, label } from '../../../kit/index.ts';

/** The income of one hour. */
export default cell(586, 29, [
  label('x_date', '2026.06.12', { x: 24, y: 5 }),
  label('x_time', '23:00', { bold: true, x: 240, y: 5 }),
  label('x_income', '+128', { style: 'good', align: 'right', right: 24, y: 4, w: 140 }),
]);
