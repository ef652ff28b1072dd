import { button, cell, image, itemIcon, label, on, rowGround } from '../../../kit/index.ts';
import { costLine } from '../../../shared/cost.ts';

/** Goods on a page of the discount cart. Below 163, the cells beside it may overlap it. */
export default cell(140, 273, [
  rowGround({ as: 'x_bg', x: 0, y: 0, w: 140, h: 172, touch: true }),
  itemIcon('x_propRT', { x: 31, y: 8, scale: 0.83, touch: true }),
  label('x_name', '高级英雄召唤券', { size: 18, bold: true, align: 'center', x: 4, y: 92, w: 132 }),
  on(button('x_btn', 'yellow', '', { small: true, w: 116, h: 40, x: 12, y: 120 }), [
    costLine({ centerX: -4, centerY: -3, words: '12800' }),
  ]),
  label('x_inCart', '已加入', { style: 'good', align: 'center', x: 4, y: 130, w: 132, hidden: true }),
  image('x_soldOut', 'PublicImage/img_sellout.png', { centerX: 0, y: 121, h: 40, hidden: true }),
]);
