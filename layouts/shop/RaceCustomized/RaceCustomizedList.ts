import { flatCell, group } from '../../kit/index.ts';
import { claimRow } from '../../shared/claimRow.ts';
import { giftRow } from '../../shared/goods.ts';

/** A tier of stars: the free award on the left, the gift for money on the right. */
export default flatCell(690, 150, [
  group(claimRow({ title: '10星' }), { x: 0, y: 0, w: 278, h: 150 }),
  group(giftRow({ title: '专属礼包' }), { x: 280, y: 0, w: 410, h: 150 }),
]);
