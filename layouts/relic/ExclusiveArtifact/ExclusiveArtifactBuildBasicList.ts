import { cell, image, label } from '../../kit/index.ts';

/** An attribute before and after a level. */
export default cell(350, 37, [
  image('x_icon', 'PublicImage/attIcon/img_icon_atk.png', { x: 0, centerY: 0, w: 28 }),
  label('x_name', '暴击伤害', { tone: 'caption', x: 36, centerY: 0 }),
  label('x_value', '+12800', { style: 'strong', align: 'right', x: 120, centerY: 0, w: 88 }),
  image('x_arrow', 'PublicSource/changeArrow.png', { kind: 'arrow', x: 220, centerY: 0, h: 24 }),
  label('x_next', '+14000', { style: 'good', x: 256, centerY: 0 }),
]);
