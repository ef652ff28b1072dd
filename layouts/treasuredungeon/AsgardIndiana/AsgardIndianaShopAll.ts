import { flatList, hbox, image, inset, label, popup, row, space, text } from '../../kit/index.ts';
import { GOODS_TILE } from '../../shared/goods.ts';

/** All goods that merchants have shown the player in this round. */
export default popup({ title: '仙宫商店', w: 704, h: 980 }, [
  row(
    [
      hbox(
        'x_HBox',
        [image('x_icon', 'image/PropIcon/smallIcon1_1.png', { w: 34 }), label('x_lab1', '12865', 'heading')],
        { gap: 6 },
      ),
      space,
      hbox('', [text('商品总数:', 'caption'), label('x_num', '12', 'heading')], { gap: 6 }),
    ],
    { w: 632, h: 36 },
  ),
  inset(
    flatList('x_list', {
      cell: 'AsgardIndiana/AsgardIndianaShopList',
      columns: 3,
      gap: 1,
      gapY: 8,
      w: 3 * GOODS_TILE.w + 2,
      empty: '暂无商品信息，先去拜访仙宫中的商人吧',
    }),
    { pad: 9 },
  ),
]);
