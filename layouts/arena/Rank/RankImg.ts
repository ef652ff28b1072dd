import { cell, darkPlate, headIcon, image, label, on, rowGround, text } from '../../kit/index.ts';

/** The board of one hero, mount or talisman, with its first player. */
export default cell(316, 200, [
  rowGround({ left: 0, right: 0, top: 0, bottom: 0, touch: true }),
  image('x_icon', 'image/HeroHead/hero12_5_6.png', { x: 16, y: 14, w: 88 }),
  label('x_title', '降龙尊者', { style: 'name', x: 118, y: 26 }),
  text('点击查看榜单', { style: 'minor', x: 118, y: 64 }),
  on(darkPlate({ x: 12, y: 108, w: 292, h: 78 }), [
    headIcon('x_head', { x: 6, y: 4, w: 70 }),
    label('x_name', '一剑霜寒十四州', { bold: true, tone: 'title', x: 84, y: 12, w: 198 }),
    label('x_value', '评分: 1286万', { size: 18, x: 84, y: 45 }),
  ]),
]);
