import { cell, itemIcon, label, placed } from '../kit/index.ts';
import { countPicker } from '../shared/countPicker.ts';

/** One of the things that a box offers. */
export default cell(163, 160, [
  itemIcon('x_propRT', { x: 34, y: 0, touch: true, sample: { named: '九转还魂丹' } }),
  label('x_num', '', { style: 'good', align: 'center', x: 0, y: -24, w: 163, hidden: true, outside: 'above the icon' }),
  placed({ x: 4, y: 126 }, countPicker(155, 32)),
]);
