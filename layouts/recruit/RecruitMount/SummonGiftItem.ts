/*
 * Lays out one pack as a cell with the shared `giftRow`.
 */
import { flatCell } from '../../kit/index.ts';
import { giftRow } from '../../shared/goods.ts';

export default flatCell(632, 150, giftRow({ title: '648元礼包' }));
