import { flatCell, image, itemIcon } from '../../kit/index.ts';

/** A thing that a level brings; its stamp says that it was taken. */
export default flatCell(94, 94, [
  itemIcon('x_propRT', { x: 0, y: 0, touch: true }),
  image('x_reced', 'OnlineRewards/onlineRewards1.png', { x: 0, y: 19, w: 94, touch: true, hidden: true }),
]);
