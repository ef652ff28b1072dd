import { flatCell, on } from '../../kit/index.ts';
import { awards, band, claimButton, cost, ground, limit, money, price, soldOut, title } from '../../shared/awardRow.ts';

/** A pack of the treasure hunt, for money or for its own currency. */
export default flatCell(690, 150, [
  ground(),
  band(),
  soldOut('x_draw'),
  on(claimButton('x_btn', ''), [price([...money, ...cost('x_icon', 'x_cost', true)])]),
  awards('x_award'),
  ...limit('x_xianGou', 'x_num', '0/1'),
  title('x_name', '寻宝补给礼包'),
]);
