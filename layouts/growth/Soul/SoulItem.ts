/*
 * Lays out one soul with its icon, name, power and attribute at the left. The wearer's words start
 * at y 20 and the button at 46, stacked in one column at the right.
 */
import { button, cell, image, label, rowGround } from '../../kit/index.ts';

export default cell(622, 122, [
  rowGround({ w: 622, h: 122 }),
  image('x_icon', 'image/PropIcon/props42.png', { x: 16, y: 14 }),
  label('x_name', '白虎战魂+60', { style: 'heading', x: 126, y: 18 }),
  label('x_power', '战力:128600', { style: 'caption', x: 126, y: 49 }),
  label('x_att', '生命+128600   暴击伤害+12.5%', { size: 18, x: 126, y: 79 }),
  label('x_wearer', '降龙尊者穿戴中', { style: 'note', align: 'center', x: 462, y: 20, w: 150 }),
  button('x_okBtn', 'yellow', '穿戴', { small: true, x: 474, y: 46 }),
]);
