/*
 * Takes its whole content from claimRow, giving just the title.
 */
import { flatCell } from '../../kit/index.ts';
import { claimRow } from '../../shared/claimRow.ts';

export default flatCell(616, 150, claimRow({ title: '通过第5章获得' }));
