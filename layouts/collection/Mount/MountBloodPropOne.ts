/*
 * Draws one blood beside its two talents, names in one column and values in another.
 */
import { cell, image, label, numbered, rowGround } from '../../kit/index.ts';

/**
 * Gives a talent and its value the same height: 22 for the first line, 58 for the second.
 */
const lineY = (number: number): number => 22 + (number - 1) * 36;

export default cell(548, 106, [
  rowGround({ w: 548, h: 106 }),
  image('x_icon', 'image/SkillIcon/skill_icon1.png', { x: 14, y: 13, w: 76 }),
  image('x_lock', 'PublicImage/img_unlock.png', { x: 34, y: 31, w: 36, hidden: true }),
  label('x_name', '赤焰血脉', { style: 'heading', x: 104, y: 40 }),
  ...numbered('x_talent', 2, (as, n) => label(as, '上阵英雄攻击', { x: 250, y: lineY(n) })),
  ...numbered('x_value', 2, (as, n) => label(as, '+100%', { style: 'good', x: 440, y: lineY(n) })),
]);
