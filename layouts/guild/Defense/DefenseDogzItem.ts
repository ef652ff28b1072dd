import { button, cell, image, label, rowGround } from '../../kit/index.ts';

/** A beast of the guild, and what it guards. */
export default cell(644, 116, [
  rowGround({ x: 0, y: 0, w: 644, h: 116 }),
  image('x_icon', 'image/HeroHead/beast.png', {
    kind: 'item',
    sign: 'tiger-head:steel',
    x: 14,
    y: 12,
    w: 92,
    touch: true,
  }),
  label('x_name', '九天麒麟', { style: 'heading', x: 124, y: 26 }),
  label('x_lv', '120级', { style: 'caption', x: 124, y: 64 }),
  label('x_city', '驻守于凤鸣主城', { x: 196, y: 64 }),
  button('x_btn', 'blue', '驻守', { small: true, x: 498, y: 35 }),
]);
