/*
 * Writes one record as a row, so names of different length leave no holes.
 */
import { cell, hbox, label, text } from '../../kit/index.ts';

export default cell(570, 26, [
  hbox(
    'x_HBox',
    [
      label('x_lab0', '六个字的名字', 'strong'),
      text('获得了', 'caption'),
      label('x_lab2', '白虎战魂', 'strong'),
      label('x_lab3', '×10'),
    ],
    { gap: 8, x: 12, centerY: 0 },
  ),
]);
