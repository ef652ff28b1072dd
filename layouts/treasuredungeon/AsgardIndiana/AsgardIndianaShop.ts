import { flatList, inset, label, popup } from '../../kit/index.ts';
import { GOODS_TILE } from '../../shared/goods.ts';

/** The goods of one merchant. */
export default popup({ title: { as: 'x_lab', text: '神秘商人' }, w: 704, h: 692 }, [
  label('x_text1', '奇珍异宝，每件仅售一次', { align: 'center', w: 632 }),
  inset(
    flatList('x_list', {
      cell: 'AsgardIndiana/AsgardIndianaShopList',
      columns: 3,
      gap: 1,
      gapY: 8,
      w: 3 * GOODS_TILE.w + 2,
      empty: '没有商品',
    }),
    { pad: 9 },
  ),
]);
