/*
 * A claim row for a number of turned cards, as large as the final row in the popup.
 */
import { flatCell } from '../../kit/index.ts';
import { claimRow } from '../../shared/claimRow.ts';

export default flatCell(632, 150, claimRow({ title: '累计翻牌 100 次' }));
