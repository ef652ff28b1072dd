import { cell, label } from '../../kit/index.ts';

/** A talent and the level that unlocks it. */
export default cell(608, 30, [
  label('x_need', '附灵10级', { style: 'strong', x: 0, y: 5 }),
  label('x_text', '全体英雄生命提高10%，攻击提高10%', { style: 'strong', x: 110, y: 5 }),
]);
