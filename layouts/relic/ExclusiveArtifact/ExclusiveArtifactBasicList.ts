import { cell, hbox, label } from '../../kit/index.ts';

/** An attribute, and what the next level adds. */
export default cell(340, 20, [
  hbox(
    '',
    [
      label('x_name', '暴击伤害', 'caption'),
      label('x_value', '12800', 'strong'),
      label('x_gain', '(升级+1200)', 'good'),
    ],
    {
      x: 0,
      y: 0,
      gap: 8,
    },
  ),
]);
