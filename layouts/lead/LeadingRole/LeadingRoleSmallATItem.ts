/*
 * One talent. Three such rows with gaps of 4 fill 104 pixels: 3 * 32 + 2 * 4.
 */
import { cell, label, picture } from '../../kit/index.ts';

export default cell(536, 32, [
  picture('LeadingRole/talent.png', { kind: 'goldSignal', x: 8, y: 5 }),
  label('x_name', '十二层圆满', { tone: 'caption', x: 40, y: 6 }),
  label('x_intro', '全体英雄攻击+1280，主角攻击+640', { bold: true, x: 150, y: 6 }),
]);
