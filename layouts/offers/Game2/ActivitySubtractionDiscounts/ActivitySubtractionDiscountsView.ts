import { button, cell, image, itemIcon, label, rowGround } from '../../../kit/index.ts';
import { costLine } from '../../../shared/cost.ts';

/** Goods on a page of the discount cart. Its neighbours may cover the lower half. */
export default cell(140, 273, [
  rowGround({ as: 'x_bg', x: 0, y: 0, w: 140, h: 273, touch: true }),
  itemIcon('x_propRT', { x: 23, y: 14, touch: true }),
  label('x_name', '高级英雄召唤券', { size: 18, bold: true, align: 'center', x: 4, y: 112, w: 132 }),
  costLine({ centerX: 0, y: 132, words: '12800' }),
  button('x_btn', 'yellow', '加入', { small: true, w: 112, x: 14, y: 206 }),
  label('x_inCart', '已加入', { style: 'good', align: 'center', x: 4, y: 218, w: 132, hidden: true }),
  image('x_soldOut', 'PublicImage/img_sellout.png', { centerX: 0, y: 206, h: 44, hidden: true }),
]);
