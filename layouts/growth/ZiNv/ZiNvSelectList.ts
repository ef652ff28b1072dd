/*
 * Lays out one child to choose, with the hero it follows and its talent. The talent text ends at x
 * 456, 22 short of the button, so a wider text would run into it.
 */
import { button, cell, image, label, rowGround } from '../../kit/index.ts';

export default cell(624, 130, [
  rowGround({ w: 624, h: 130 }),
  image('x_icon', 'image/HeroHead/hero4_5_0.png', { x: 16, y: 16 }),
  label('x_name', '善财龙女', { style: 'heading', x: 126, y: 22 }),
  label('x_hero', '随行:降龙尊者', { style: 'note', x: 250, y: 25 }),
  label('x_talent', '天赋：同位置英雄的生命提高10%，攻击提高10%', {
    size: 18,
    tone: 'caption',
    lines: 2,
    leading: 5,
    x: 126,
    y: 60,
    w: 330,
  }),
  button('x_btn', 'yellow', '上阵', { small: true, x: 478, y: 40 }),
]);
