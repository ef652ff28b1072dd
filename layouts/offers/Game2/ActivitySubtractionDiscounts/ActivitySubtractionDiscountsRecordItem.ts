/*
 * Gives a record one line of small text in a low cell.
 */
import { cell, label } from '../../../kit/index.ts';

export default cell(570, 26, [
  label('x_lab', '2024年04月05日  06:07:08  购买了高级英雄召唤券*10', { size: 18, x: 4, y: 4 }),
]);
