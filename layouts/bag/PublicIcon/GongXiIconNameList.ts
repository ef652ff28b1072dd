import { cell, itemIcon } from '../../kit/index.ts';

export default cell(120, 133, [itemIcon('x_propRT', { x: 13, y: 6, touch: true, sample: { named: '九转还魂丹' } })]);
