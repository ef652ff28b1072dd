/*
 * One partner in the strip of private chats, with a selection ground, a red dot and a closing
 * button. The button is drawn 28 wide but takes touches over 44 by 44.
 */
import { cell, dot, headIcon, iconButton, label, ownRowGround, rowGround } from '../../kit/index.ts';

const whole = { x: 0, y: 0, w: 140, h: 128 } as const;

export default cell(140, 128, [
  rowGround({ as: 'x_bg', ...whole, touch: true }),
  ownRowGround({ as: 'x_selectImg', ...whole, hidden: true }),
  headIcon('x_head', { centerX: 0, top: 8, w: 80 }),
  label('x_name', '一剑霜寒十四州', { style: 'strong', size: 18, align: 'center', top: 94 }),
  dot('x_red', { top: 6, right: 108 }),
  iconButton('x_closeBtn', 'Chat/closePartner.png', { kind: 'minusSign', right: 4, top: 4, w: 28, area: [44, 44] }),
]);
