import { button, cell, image, label, rowGround } from '../../../kit/index.ts';

export default cell(622, 120, [
  rowGround({ w: 622, h: 120 }),
  image('x_icon', 'image/PropIcon/props44.png', { x: 16, y: 12 }),
  label('x_name', '祥云长命锁+10', { style: 'heading', x: 126, y: 26 }),
  label('x_att', '生命+128600   暴击伤害+12.5%', { x: 126, y: 66 }),
  label('x_wearer', '善财龙女穿戴中', { style: 'note', align: 'center', x: 462, y: 48, w: 150, sample: '' }),
  button('x_btn', 'yellow', '穿戴', { small: true, x: 474, y: 36, hidden: true, sample: true }),
]);
