import { cell, image, label } from '../../kit/index.ts';

export default cell(94, 120, [
  image('x_icon', 'image/HeroHead/hero12_5_0.png', { x: 0, y: 0, w: 94, touch: true }),
  label('x_name', '降龙尊者', { size: 18, bold: true, align: 'center', x: 0, y: 98, w: 94 }),
]);
