/*
 * One notice on the wall, with the player's head, message, price and a button to propose. A second
 * ground of the same size, hidden at first, marks a row as the player's own.
 */
import { button, cell, headIcon, label, ownRowGround, rowGround } from '../../kit/index.ts';
import { costLine } from '../../shared/cost.ts';

const all = { left: 0, right: 0, top: 0, bottom: 0 } as const;

export default cell(610, 128, [
  rowGround(all),
  ownRowGround({ as: 'x_own', ...all, hidden: true }),
  headIcon('x_head', { x: 12, y: 16, w: 94 }),
  label('x_name', 'S12.一剑霜寒十四州', { style: 'heading', x: 116, y: 14 }),
  label('x_text', '愿得一人心，白首不相离。', {
    size: 18,
    lines: 3,
    leading: 5,
    touch: true,
    x: 116,
    y: 46,
    w: 324,
  }),
  costLine({ caption: '彩礼:', words: '1314', right: 18, y: 14 }),
  button('x_btn', 'blue', '求婚', { small: true, right: 16, y: 62 }),
]);
