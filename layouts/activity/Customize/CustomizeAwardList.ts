/*
 * A prize with its chance below; the frame starts hidden, 8 outside the icon at the left and top.
 */
import { cell, image, itemIcon, label } from '../../kit/index.ts';

export default cell(110, 132, [
  itemIcon('x_icon', { x: 8, y: 8, touch: true }),
  image('x_selImg', 'Customize/prizeFrame.png', { kind: 'selection', x: 0, y: 0, w: 110, hidden: true }),
  label('x_chance', '12.25%', { size: 18, bold: true, align: 'center', y: 112 }),
]);
