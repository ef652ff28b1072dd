import { cell, dot, image, itemIcon, label } from '../../kit/index.ts';

/** An award over its place on the bar of points, with the points that it takes below. */
export default cell(
  88,
  128,
  [
    itemIcon('x_propRT', { x: 8, y: 4, scale: 0.77, touch: true }),
    image('x_draw', 'PublicImage/img_receiveed.png', { x: 2, y: 16, w: 84, hidden: true }),
    image('x_selImg', 'ActivTreasure/pointFrame.png', {
      kind: 'selection',
      x: 3,
      y: 0,
      w: 82,
      touch: true,
      hidden: true,
    }),
    dot('x_redImg', { top: -6, right: -4 }),
    label('x_numLab', '1000', { bold: true, color: '#ffffff', align: 'center', y: 106 }),
  ],
  'azure',
);
