import { dot, flatCell, image, itemIcon, label } from '../../../kit/index.ts';

/** A day of the fund. What can be taken has a frame, and a tap anywhere takes it. */
export default flatCell(162, 178, [
  image('x_bg', '128Fund/img_fund_01.png', { x: 0, y: 0, w: 162, h: 178, touch: true }),
  label('x_day', '第128天', { bold: true, align: 'center', x: 0, y: 12, w: 162 }),
  itemIcon('x_propRT', { x: 34, y: 40, touch: true }),
  label('x_name', '高级英雄召唤券', { size: 18, color: '#5b3769', align: 'center', x: 4, y: 146, w: 154 }),
  image('x_drawOk', 'PublicImage/img_select.png', { x: 27, y: 33, w: 108, hidden: true }),
  image('x_draw', 'PublicImage/img_receiveed.png', { x: 31, y: 57, hidden: true }),
  dot('x_red', { right: 2, top: 2 }),
]);
