/*
 * Sets a bonus and its value side by side with a gap of 2.
 */
import { cell, hbox, label } from '../../kit/index.ts';

export default cell(135, 18, [
  hbox(
    'x_box',
    [
      label('x_name', '法宝暴伤', { size: 18, tone: 'minor' }),
      label('x_value', '123456', { size: 18, bold: true, tone: 'good' }),
    ],
    { gap: 2 },
  ),
]);
