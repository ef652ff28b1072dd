/*
 * One past challenge: the player, the result, the time and a button for the report, over a single
 * row of hero icons that ends at 96 + 104 = 200 of 212.
 */
import { button, cell, headIcon, label, list, rowGround } from '../../kit/index.ts';

export default cell(616, 212, [
  rowGround(),
  headIcon('x_headIcon', { x: 16, y: 12, w: 80, touch: true }),
  label('x_name', '一剑霜寒十四州', { style: 'heading', x: 108, y: 24, w: 190 }),
  label('x_power', '战力:1286万', { style: 'caption', x: 108, y: 58, w: 190 }),
  label('x_result', '夺位成功', { style: 'good', x: 310, y: 25 }),
  label('x_time', '12月28日 20:36', { style: 'minor', x: 310, y: 59 }),
  button('x_btn', 'blue', '战报', { small: true, x: 472, y: 28 }),
  list('x_list', { cell: 'HeroDmbl/HeroIconIteam', rows: 1, x: 14, y: 96, w: 588, h: 104 }),
]);
