/*
 * Lays out one 220 by 48 choice, with a touch box that covers the whole cell.
 */
import { box, cell, image, label } from '../../../kit/index.ts';

export default cell(220, 48, [
  box('x_area', [], { x: 0, y: 0, w: 220, h: 48, touch: true }),
  label('x_name', '免费+购买2次', { color: '#ffffff', x: 14, y: 14 }),
  image('x_check', 'SetUser/tick.png', { kind: 'tick', right: 10, y: 7, w: 34 }),
]);
