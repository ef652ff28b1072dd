import { cell, dot, image } from '../../kit/index.ts';

export default cell(
  104,
  104,
  [
    image('x_icon', 'image/PropIcon/props44.png', { x: 8, y: 8, w: 88, touch: true }),
    image('x_select', 'PublicImage/img_select.png', { x: 0, y: 0, w: 104, h: 104, hidden: true }),
    image('x_used', 'PublicImage/img_public_enable.png', { x: 6, y: 6, w: 32, hidden: true }),
    dot('x_red', { right: 0, top: 0 }),
  ],
  'azure',
);
