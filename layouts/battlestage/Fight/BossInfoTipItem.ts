/*
 * Lays out one skill of a boss: a square icon that takes touches, a mark in its corner, and the
 * name below.
 */
import { cell, image, label } from '../../kit/index.ts';

export default cell(106, 134, [
  image('x_icon', '', { x: 0, y: 0, w: 106, h: 106, touch: true, sample: 'image/SkillIcon/skill7.png' }),
  image('x_skillType', 'Hero/img_tips1.png', { x: 0, y: 0, w: 36 }),
  label('x_name', '雷动九天', { align: 'center', x: 0, y: 110, w: 106 }),
]);
