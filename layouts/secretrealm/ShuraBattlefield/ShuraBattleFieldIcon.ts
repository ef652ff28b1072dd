import { cell, image, itemIcon } from '../../kit/index.ts';

/** A thing that the player has received. */
export default cell(94, 94, [
  itemIcon('x_propRT', { x: 0, y: 0 }),
  image('x_reced', 'OnlineRewards/onlineRewards1.png', { kind: 'stamp', word: '已领取', x: 6, y: 28, w: 82 }),
]);
