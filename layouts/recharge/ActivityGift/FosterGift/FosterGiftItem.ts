import { box, flatCell, image, label } from '../../../kit/index.ts';
import { giftRow } from '../../../shared/goods.ts';

const listPrice = [
  label('x_costnum', '12800', { style: 'minor', align: 'center', x: 0, y: 0, w: 66 }),
  image('', 'PublicSource/redBar.png', { kind: 'redBar', x: 4, y: 8, w: 58, h: 3 }),
];

/** A pack with its list price, which is crossed out, over the price. */
export default flatCell(690, 150, [
  ...giftRow({ title: '培养礼包', names: { button: 'x_buyBtn' } }),
  box('x_listPrice', listPrice, { x: 584, y: 50 }),
]);
