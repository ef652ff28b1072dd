/*
 * Takes its size from `PAGE_TILE`, so cell and tile change together.
 */
import { flatCell } from '../../kit/index.ts';
import { goodsTile, PAGE_TILE } from '../../shared/goods.ts';

export default flatCell(PAGE_TILE.w, PAGE_TILE.h, goodsTile());
