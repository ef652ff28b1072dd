import { dot, flatCell, image, itemIcon, label } from '../../kit/index.ts';

/** A day of the fund. Its ground is golden when a tap on it takes the thing. */
export default flatCell(165, 190, [
  image('x_bg', 'SevenFund/img_7_fund_6.png', {
    x: 0,
    y: 0,
    w: 165,
    h: 190,
    touch: true,
    sample: 'SevenFund/img_7_fund_3.png',
  }),
  label('x_day', '第七天', { style: 'heading', align: 'center', x: 0, y: 14, w: 165 }),
  itemIcon('x_propRT', { x: 35, y: 48, touch: true }),
  label('x_name', '高级英雄召唤券', { size: 18, align: 'center', x: 4, y: 154, w: 157 }),
  image('x_draw', 'PublicImage/img_receiveed.png', { x: 32, y: 64, hidden: true }),
  dot('x_red', { right: 2, top: 2 }),
]);
