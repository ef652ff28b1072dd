import { flatCell } from '../../kit/index.ts';
import { claimRow } from '../../shared/claimRow.ts';

/** What a combat power brings, in a pop-up. */
export default flatCell(632, 150, claimRow({ title: '战力达到1286.5万' }));
