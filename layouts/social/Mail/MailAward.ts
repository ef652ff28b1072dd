/*
 * One attached item of a mail, with a tick that is revealed over the icon.
 */
import { cell, image, itemIcon } from '../../kit/index.ts';

export default cell(94, 94, [
  itemIcon('x_icon', { x: 0, y: 0, touch: true }),
  image('x_add', 'SetUser/tick.png', { kind: 'tick', centerX: 0, centerY: 0, w: 64, hidden: true }),
]);
