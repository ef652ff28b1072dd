/*
 * Gives one talent its name, the star that unlocks it at the right, and up to two lines of effect.
 */
import { cell, label, rowGround } from '../../kit/index.ts';

export default cell(548, 100, [
  rowGround({ w: 548, h: 100 }),
  label('x_name', '灵珠护体·三重', { style: 'heading', x: 20, y: 14 }),
  label('x_need', '(15星解锁)', { style: 'strong', align: 'right', right: 20, y: 15, w: 140 }),
  label('x_text', '同位置英雄的生命提高10%，攻击提高10%', { size: 18, lines: 2, leading: 4, x: 20, y: 46, w: 508 }),
]);
