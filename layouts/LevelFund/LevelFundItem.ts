/*
 * A row with awards on the left and a claim button on the right. The stamp starts hidden at almost
 * the button's place, so showing it calls for hiding the button.
 */
import { button, flatCell, flatList, image, label, rowGround } from '../kit/index.ts';

export default flatCell(690, 150, [
  rowGround(),
  flatList('x_list', { cell: 'PublicIcon/PublicIconList', rows: 1, gap: 4, x: 20, y: 46, w: 486, h: 94 }),
  image('x_drawImg', 'PublicImage/img_receiveed.png', { x: 548, y: 70, hidden: true }),
  button('x_btn', 'yellow', '领取', { small: true, x: 534, y: 72, dot: 'x_red' }),
  label('x_name', '通关 第十二章 9-20', { style: 'heading', x: 24, y: 14 }),
  label('x_speed', '(1680/1720)', { style: 'good', align: 'center', x: 520, y: 36, w: 156 }),
]);
