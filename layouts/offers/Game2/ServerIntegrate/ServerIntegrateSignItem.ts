import { awardStrip, cell, label, rowGround } from '../../../kit/index.ts';
import { claimEnd } from '../../../shared/claimRow.ts';

/** The gift of a day. Its neighbours lie over its edges by 11. */
export default cell(189, 250, [
  rowGround({ x: 8, y: 3, w: 173, h: 244 }),
  label('x_day', '第7天', { style: 'heading', align: 'center', x: 8, y: 20, w: 173 }),
  awardStrip('x_list', { x: 14, y: 66, w: 161, size: 70, pack: 'middle', sample: 2 }),
  ...claimEnd({}, 34),
]);
