import { cell, dot, image, itemIcon, label } from '../../../kit/index.ts';

/** An award above its place on the bar for learned recipes, at the right end of its step. */
export default cell(
  136,
  96,
  [
    itemIcon('x_icon', { x: 68, y: 2, scale: 0.68, touch: true }),
    image('x_get', 'PublicImage/img_receiveed.png', { x: 60, y: 14, w: 78, hidden: true }),
    dot('x_red', { x: 114, y: -6 }),
    label('x_need', '12道', { size: 18, bold: true, align: 'center', x: 66, y: 68, w: 68 }),
  ],
  'azure',
);
