import { cell, digits, dot, image } from '../../kit/index.ts';

/** A hero's head, for rows in which heroes stand side by side. */
export default cell(110, 110, [
  image('x_icon', 'PublicImage/img_prop_default.png', {
    kind: 'emptyCell',
    x: 8,
    y: 8,
    w: 94,
    touch: true,
    sample: 'image/HeroHead/hero12_5_6.png',
  }),
  image('x_select', 'PublicImage/img_select.png', { x: 0, y: 0, w: 110, h: 110, hidden: true }),
  digits('x_lvBox', 'x_fntRunTime', '168', { x: 12, y: 14, w: 72, pack: 'end' }),
  image('x_support', 'PublicImage/img_support1.png', { x: 10, y: 62, w: 38, hidden: true }),
  dot('x_red', { right: 0, top: 0 }),
]);
