/*
 * Who gained what, in a row that spaces its words by 8.
 */
import { cell, hbox, label } from '../../kit/index.ts';

export default cell(586, 22, [
  hbox(
    '',
    [
      label('x_name', '一剑霜寒十四州', 'strong'),
      label('x_lab', '获得', 'caption'),
      label('x_propName', '高级封将令*100', 'strong'),
    ],
    { gap: 8, x: 0, y: 1 },
  ),
]);
