/*
 * Lays out a row for one material, with its experience, the number chosen and buttons to take out
 * and put in. The number stands over the take-out button, both at x 350 and 120 wide.
 */
import { button, cell, label, rowGround } from '../../kit/index.ts';
import { materialTile } from '../../shared/relics.ts';

export default cell(622, 122, [
  rowGround({ touch: true }),
  materialTile({ x: 16, y: 14 }),
  label('x_name', '九霄雷音鼓+12', { style: 'name', tone: 'quality4', x: 128, y: 28 }),
  label('x_expLab', '强化经验', { style: 'caption', x: 128, y: 72 }),
  label('x_exp', '+12000', { style: 'good', x: 218, y: 72 }),
  label('x_num', '+100', { style: 'heading', tone: 'good', align: 'center', x: 350, y: 20, w: 120 }),
  button('x_noBtn', 'blue', '取出', { small: true, x: 350, y: 54, w: 120 }),
  button('x_okBtn', 'green', '放入', { small: true, x: 484, y: 54, w: 120 }),
]);
