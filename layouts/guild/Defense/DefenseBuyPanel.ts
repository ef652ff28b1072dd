import { group, itemIcon, label } from '../../kit/index.ts';
import { buyDialog } from '../../shared/buyDialog.ts';

/** How many attack orders the player buys; each costs more than the last. */
export default buyDialog(
  group(
    [
      itemIcon('x_propRT', { x: 90, y: 0 }),
      label('x_now', '当前军令：128', { style: 'heading', x: 210, y: 18 }),
      label('x_left', '今日还可购买：10', { style: 'caption', x: 210, y: 56 }),
    ],
    { w: 568, h: 94 },
  ),
);
