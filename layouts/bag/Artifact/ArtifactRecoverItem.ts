/*
 * A relic that can be ticked, with its level and the experience it gives. The tick has the same
 * place and size as the check box, so showing or hiding it marks the choice without moving
 * anything.
 */
import { cell, digits, image, label, rowGround } from '../../kit/index.ts';

export default cell(622, 122, [
  rowGround({ as: 'x_bg', w: 622, h: 122, touch: true }),
  image('x_icon', 'image/PropIcon/props42.png', { x: 16, y: 14 }),
  digits('x_lvBox', 'x_lvRunTime', '12', { x: 106, y: 18, w: 84, anchor: [1, 0], pack: 'end' }),
  label('x_name', '九霄雷音鼓+12', { style: 'name', tone: 'quality4', x: 128, y: 28 }),
  label('x_expLab', '强化经验', { style: 'caption', x: 128, y: 72 }),
  label('x_exp', '+12000', { style: 'good', x: 218, y: 72 }),
  image('x_box', 'SetUser/checkBox.png', { kind: 'checkBox', x: 544, y: 37, w: 48, touch: true }),
  image('x_tick', 'SetUser/tick.png', { kind: 'tick', x: 544, y: 37, w: 48, hidden: true }),
]);
