import { cell, image, label } from '../../kit/index.ts';

/** An attribute that activation brings. */
export default cell(300, 38, [
  image('x_icon', 'PublicImage/attIcon/img_icon_atk.png', { x: 0, centerY: 0, w: 28 }),
  label('x_name', '暴击伤害', { tone: 'caption', x: 36, centerY: 0 }),
  label('x_value', '+12800', { style: 'good', x: 130, centerY: 0 }),
]);
