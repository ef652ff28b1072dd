/*
 * A claim row with just a title; the shared row settles its names.
 */
import { flatCell } from '../../kit/index.ts';
import { claimRow } from '../../shared/claimRow.ts';

export default flatCell(690, 150, claimRow({ title: '在锻坊打造 10 件装备' }));
