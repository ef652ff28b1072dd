/*
 * One step towards a post. The note overlaps the stars from x 160, and the done label overlaps the
 * button at 472, so showing one of a pair means hiding the other.
 */
import { button, cell, label, rowGround } from '../../kit/index.ts';
import { starRow } from '../../shared/gallery.ts';

export default cell(616, 68, [
  rowGround(),
  label('x_name', '1星难度', { style: 'heading', x: 24, y: 22 }),
  starRow('x_stars', 34, { x: 160, y: 15 }),
  label('x_takeNote', '战胜防守阵容即可就任', { style: 'caption', x: 160, y: 23, hidden: true }),
  label('x_finTxt', '已完成', { style: 'good', size: 22, align: 'center', x: 472, y: 22, w: 127, hidden: true }),
  button('x_btn', 'yellow', '挑战', { small: true, x: 472, y: 11, dot: 'x_red' }),
]);
