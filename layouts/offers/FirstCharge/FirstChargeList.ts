import { cell, image, itemIcon } from '../../kit/index.ts';

/** One thing of a gift. */
export default cell(94, 94, [
  itemIcon('x_propRT', { x: 0, y: 0, touch: true }),
  image('x_yiling', 'PublicImage/img_receiveed.png', { centerX: 0, centerY: 0, hidden: true }),
]);
