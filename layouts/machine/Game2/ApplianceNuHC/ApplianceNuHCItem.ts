import { flatCell, image, label, rowGround } from '../../../kit/index.ts';

/** A part that can be made. */
export default flatCell(208, 176, [
  rowGround({ as: 'x_ground', x: 0, y: 0, w: 208, h: 176, touch: true }),
  image('x_icon', 'image/appliance/part13.png', { x: 57, y: 12, w: 94 }),
  label('x_name', '紫金机簧', { bold: true, tone: 'quality5', align: 'center', x: 0, y: 114, w: 208 }),
  label('x_num', '可合成 128', { size: 18, tone: 'good', align: 'center', x: 0, y: 142, w: 208 }),
  image('x_select', 'Equip/EquipSelecImg.png', { x: 48, y: 3, w: 112, hidden: true, sample: false }),
]);
