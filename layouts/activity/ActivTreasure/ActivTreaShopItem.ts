import { flatCell } from '../../kit/index.ts';
import { giftRow } from '../../shared/goods.ts';

/** A pack of the treasure shop. */
export default flatCell(
  690,
  150,
  giftRow({
    title: '宝库补给礼包',
    names: {
      title: 'x_name',
      awards: 'x_award',
      limit: 'x_xianGou',
      button: 'x_btn',
      icon: 'x_icon',
      price: 'x_payLab',
      soldOut: 'x_draw',
    },
  }),
);
