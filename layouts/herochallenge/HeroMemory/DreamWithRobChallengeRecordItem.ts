import { button, cell, headIcon, label, rowGround } from '../../kit/index.ts';
import { replay } from '../../shared/replay.ts';

/** One of the player's fights in the dream. */
export default cell(616, 114, [
  rowGround({ left: 0, right: 0, top: 0, bottom: 0 }),
  headIcon('x_headIcon', { x: 16, centerY: -1, w: 84 }),
  label('x_name', '一剑霜寒十四州', { style: 'heading', x: 116, y: 18 }),
  label('x_power', '挑战关卡: 12', { style: 'strong', x: 116, y: 50 }),
  label('x_time', '12月28日 20:36', { size: 18, tone: 'caption', x: 116, y: 78 }),
  button('x_btn1', 'blue', '战报', { small: true, right: 104, centerY: 0 }),
  replay('x_btn2', { right: 20, centerY: -4, w: 66 }),
]);
