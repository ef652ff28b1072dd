/*
 * One thing that can be shared, with its icon, mark, level and name. The selection frame is 102
 * wide against the icon's 94, so it stands out by 4 on every side.
 */
import { cell, image, label } from '../../kit/index.ts';

export default cell(110, 123, [
  image('x_icon', '', { x: 8, y: 4, w: 94, h: 94, touch: true, sample: 'image/HeroHead/hero12_5_3.png' }),
  image('x_mark', '', { x: 10, y: 6, w: 28, h: 28 }),
  label('x_lv', '200', { size: 18, bold: true, color: '#ffffff', stroke: 3, align: 'right', x: 46, y: 10, w: 50 }),
  image('x_selectImg', 'Chat/picked.png', { kind: 'selection', x: 4, y: 0, w: 102, h: 102, hidden: true }),
  label('x_name', '降龙尊者', { size: 18, bold: true, align: 'center', top: 104 }),
]);
