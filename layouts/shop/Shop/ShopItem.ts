/*
 * One card of goods, with cell and content sized from GOODS_CARD.
 */
import { flatCell } from '../../kit/index.ts';
import { GOODS_CARD, goodsCard } from '../../shared/goods.ts';

export default flatCell(GOODS_CARD.w, GOODS_CARD.h, goodsCard());
