/*
 * Lays out the season awards of one rank; the sign and its name share the centre line at x 66.
 */
import { awardStrip, cell, image, label, rowGround } from '../../kit/index.ts';

export default cell(648, 124, [
  rowGround({ left: 0, right: 0, top: 0, bottom: 0 }),
  image('x_icon', 'TeamArena/dan3.png', { kind: 'sign', sign: 'laurel-crown:gold', x: 30, y: 10, w: 72 }),
  label('x_iconName', '黄金', { style: 'strong', align: 'center', x: 16, y: 88, w: 100 }),
  awardStrip('x_list', { x: 146, y: 14, w: 480 }),
]);
