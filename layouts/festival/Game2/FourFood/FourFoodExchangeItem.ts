/*
 * One fragment for sale, drawn as the shared goods tile at that tile's own size.
 */
import { flatCell } from '../../../kit/index.ts';
import { GOODS_TILE, goodsTile } from '../../../shared/goods.ts';

export default flatCell(GOODS_TILE.w, GOODS_TILE.h, goodsTile({ title: '桂花糖藕羹' }));
