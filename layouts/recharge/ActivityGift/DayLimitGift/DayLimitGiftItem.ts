import { flatCell, on } from '../../../kit/index.ts';
import { band, claimButton, fiveIcons, ground, limit, money, price, soldOut, title } from '../../../shared/awardRow.ts';

/** A pack of the day, for money or free. */
export default flatCell(690, 150, [
  ground(),
  band(),
  title('x_title', '每日直购'),
  ...fiveIcons,
  on(claimButton('x_buyBtn', '', { dot: 'x_red' }), [price(money)]),
  ...limit('x_lab1', 'x_lab2', '3/3'),
  soldOut('x_mask'),
]);
