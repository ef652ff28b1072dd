import { flatCell } from '../../kit/index.ts';
import { giftRow } from '../../shared/goods.ts';

/** A pack of a ranking race, for money, for things or free. */
export default flatCell(
  690,
  150,
  giftRow({
    title: '冲榜助力礼包',
    names: {
      title: 'x_name',
      awards: 'x_award',
      limit: 'x_buyLab',
      flag: 'x_discountImg',
      discount: 'x_discountlab',
      button: 'x_btn',
      icon: 'x_buyIcon',
      price: 'x_payLab',
      dot: 'x_red',
      soldOut: 'x_draw',
    },
  }),
);
