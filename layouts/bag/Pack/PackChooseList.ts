import { cell, itemIcon, placed } from '../../kit/index.ts';
import { countPicker } from '../../shared/countPicker.ts';

/** One of the things that a box offers. */
export default cell(163, 160, [
  itemIcon('x_propRT', { x: 34, y: 0, touch: true, sample: { named: '九转还魂丹' } }),
  placed({ x: 4, y: 126 }, countPicker(155, 32)),
]);
