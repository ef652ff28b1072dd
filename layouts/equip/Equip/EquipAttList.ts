import { cell, hbox, label } from '../../kit/index.ts';

/** One attribute of a piece. */
export default cell(200, 28, [
  hbox('', [label('x_name', '暴击伤害'), label('x_value', '+11.25%', 'good')], { gap: 6, x: 0, y: 4 }),
]);
