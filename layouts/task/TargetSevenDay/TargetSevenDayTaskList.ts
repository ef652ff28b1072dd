/*
 * Lays out one task as a claim row, plus a line that starts empty.
 */
import { flatCell, label } from '../../kit/index.ts';
import { claimRow } from '../../shared/claimRow.ts';

export default flatCell(690, 150, [
  ...claimRow({ title: '在锻坊打造 10 件紫色装备' }),
  label('x_later', '', { bold: true, tone: 'minor', align: 'center', right: 14, y: 84, w: 156 }),
]);
