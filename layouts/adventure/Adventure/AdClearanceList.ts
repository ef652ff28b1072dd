/*
 * Makes one row of the clearance awards from the shared claim row, under this list's own names.
 */
import { flatCell } from '../../kit/index.ts';
import { claimRow } from '../../shared/claimRow.ts';

export default flatCell(
  636,
  150,
  claimRow({ title: '通关第5关', names: { title: 'x_txLab1', progress: 'x_txLab2', button: 'x_btn' } }),
);
