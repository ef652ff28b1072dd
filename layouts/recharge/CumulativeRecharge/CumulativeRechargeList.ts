import { flatCell } from '../../kit/index.ts';
import { claimRow } from '../../shared/claimRow.ts';

/** A milestone of paying or spending. */
export default flatCell(690, 150, claimRow({ title: '今日累计充值2000元' }));
