/*
 * Lays out a 632 by 140 row: an icon on the left, a name above a three-line skill text, and a
 * small button on the right.
 */
import { button, cell, image, label, rowGround } from '../../../kit/index.ts';

export default cell(632, 140, [
  rowGround(),
  image('x_icon', 'image/appliance/machine2.png', { x: 16, y: 23, w: 94 }),
  label('x_name', '诸葛连弩', { style: 'name', tone: 'quality4', x: 126, y: 16 }),
  label('x_skill', '连弩齐射：万箭齐发，对随机四名敌人造成150%攻击的伤害。', {
    size: 18,
    lines: 3,
    x: 126,
    y: 50,
    w: 344,
  }),
  button('x_btn', 'yellow', '上阵', { small: true, right: 16, y: 47 }),
]);
