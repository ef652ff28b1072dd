import { box, cell, hbox, image, label, rowGround } from '../../../kit/index.ts';

const column = (n: 1 | 2, x: number) =>
  hbox(
    `x_box${n}`,
    [
      image(`x_icon${n}`, 'PublicImage/attIcon/img_icon_atk.png', { w: 28 }),
      label(`x_name${n}`, '攻击:', 'caption'),
      label(`x_val${n}`, '1286500', { style: 'heading', tone: n === 2 ? 'good' : 'strong' }),
    ],
    { x, y: 5, gap: 8 },
  );

/** An attribute alone, or before and after a star. */
export default cell(600, 38, [
  rowGround({ as: 'x_bg', x: 0, y: 0, w: 600, h: 38 }),
  column(1, 40),
  column(2, 350),
  box('x_arrow', [image('', 'PublicSource/changeArrow.png', { kind: 'arrow', x: 0, y: 0, h: 26 })], { x: 290, y: 6 }),
]);
