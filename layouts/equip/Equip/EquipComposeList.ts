import { cell, dot, image, itemIcon } from '../../kit/index.ts';

/** A kind of divine weapon that can be made. */
export default cell(110, 110, [
  itemIcon('x_propRT', { x: 8, y: 8, touch: true, sample: { item: 'image/PropIcon/props46.png', count: '' } }),
  image('x_select', 'PublicImage/img_select.png', { x: 0, y: 0, w: 110, h: 110, hidden: true }),
  dot('x_red', { right: 0, top: 0 }),
]);
