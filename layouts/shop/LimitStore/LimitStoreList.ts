/*
 * A gift of the store, built wholly by the shared giftRow.
 */
import { flatCell } from '../../kit/index.ts';
import { giftRow } from '../../shared/goods.ts';

export default flatCell(690, 150, giftRow({ title: '超值开服礼包  价值12800元宝' }));
