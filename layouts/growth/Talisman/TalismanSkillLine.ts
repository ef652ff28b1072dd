/*
 * Shows a star and what the skill does at it. The x_now ground covers the plain one exactly and
 * starts hidden, ready to mark a row.
 */
import { cell, label, ownRowGround, rowGround } from '../../kit/index.ts';

export default cell(548, 96, [
  rowGround({ w: 548, h: 96 }),
  ownRowGround({ as: 'x_now', w: 548, h: 96, hidden: true }),
  label('x_need', '5星', { style: 'heading', tone: 'caption', x: 20, y: 34 }),
  label('x_text', '飞剑斩向随机两名敌人，造成130%攻击的伤害；之后有一半的机会再斩最虚弱的敌人。', {
    size: 18,
    lines: 3,
    leading: 5,
    valign: 'middle',
    x: 84,
    y: 14,
    w: 446,
  }),
]);
