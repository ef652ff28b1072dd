import { cell, hbox, label } from '../../kit/index.ts';

export default cell(135, 18, [
  hbox(
    'x_box',
    [
      label('x_name', '法宝暴伤', { size: 16, tone: 'minor' }),
      label('x_value', '123456', { size: 16, bold: true, tone: 'good' }),
    ],
    { gap: 6 },
  ),
]);
