import { flatCell } from '../../../kit/index.ts';
import { giftRow } from '../../../shared/goods.ts';

const names = {
  title: 'x_title',
  button: 'x_buyBtn',
  dot: 'x_red',
  price: 'x_payLab',
  icon: 'x_djqImg',
  limit: 'x_lab1',
  soldOut: 'x_mask',
};

/** A pack of the day, for money or free. */
export default flatCell(690, 150, giftRow({ title: '每日直购', names }));
