import { cell, label } from '../../kit/index.ts';

/** A line in two colours. */
export default cell(
  452,
  20,
  [label('x_lab0', '赤焰血脉', { x: 0, y: 0 }), label('x_lab1', '全体攻击提升百分之八', { x: 112, y: 0, w: 340 })],
  'azure',
);
