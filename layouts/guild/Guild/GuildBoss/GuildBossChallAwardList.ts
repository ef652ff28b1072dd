/*
 * Makes one row of the damage awards, whose parts all come from claimRow.
 */
import { flatCell } from '../../../kit/index.ts';
import { claimRow } from '../../../shared/claimRow.ts';

export default flatCell(616, 150, claimRow({ title: '累计伤害达到 1286.5万' }));
