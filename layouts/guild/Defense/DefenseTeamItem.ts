import { button, cell, headIcon, label, rowGround } from '../../kit/index.ts';

/** A member with his team, and what it guards. */
export default cell(644, 128, [
  rowGround({ x: 0, y: 0, w: 644, h: 128 }),
  headIcon('x_icon', { x: 14, y: 16, w: 96 }),
  label('x_nameLab', '一剑霜寒十四州', { style: 'heading', x: 128, y: 30 }),
  label('x_power', '驻守于凤鸣主城', { x: 128, y: 72 }),
  button('x_btn', 'blue', '查看', { small: true, x: 498, y: 41 }),
]);
