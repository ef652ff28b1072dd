import { flatCell, group } from '../../../kit/index.ts';
import { claimRow } from '../../../shared/claimRow.ts';
import { giftRow } from '../../../shared/goods.ts';

const ROW = { w: 690, h: 150, ground: 'silk' } as const;

/** A number of recruits: its free gift, and the one for money. */
export default flatCell(690, 304, [
  group(claimRow({ title: '累计招募南华老仙10次' }), { ...ROW, x: 0, y: 0 }),
  group(giftRow(), { ...ROW, x: 0, y: 154 }),
]);
