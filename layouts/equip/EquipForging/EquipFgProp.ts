import { cell, image, itemIcon, label } from '../../kit/index.ts';

/** A place for an ingredient. */
export default cell(112, 146, [
  label('x_name', '添加物', { size: 18, tone: 'caption', align: 'center', y: 0 }),
  image('x_add', 'Equip/emptySlot.png', { kind: 'plusCell', x: 9, y: 24, touch: true }),
  itemIcon('x_propRT', { x: 9, y: 24, sample: { item: 'image/PropIcon/props9.png', count: '' } }),
  label('x_num', '38亿/2000', { size: 18, bold: true, tone: 'good', align: 'center', y: 124 }),
]);
