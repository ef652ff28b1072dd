/*
 * One line of the odds: the name from the left, the chance flush right.
 */
import { cell, label } from '../../kit/index.ts';

export default cell(
  448,
  22,
  [
    label('x_name', '九转还魂丹x10万:', { size: 22, x: 0, y: 0 }),
    label('x_value', '12.34%', { size: 22, bold: true, align: 'right', right: 0, top: 0, w: 100 }),
  ],
  'azure',
);
