import { cell, label } from '../../kit/index.ts';

/** An attribute that all members gain. */
export default cell(260, 20, [
  label('x_name', '暴击伤害', { tone: 'caption', x: 0, y: 0 }),
  label('x_num', '+12800%', { style: 'good', align: 'right', right: 12, y: 0, w: 130 }),
]);
