/*
 * Fills the shared claimRow, passing its own part names for the row.
 */
import { cell } from '../../kit/index.ts';
import { claimRow } from '../../shared/claimRow.ts';

export default cell(
  616,
  146,
  claimRow({
    title: '累计通关地狱难度 5 次',
    names: { title: 'x_name', progress: 'x_speed', awards: 'x_list', button: 'x_btn' },
  }),
);
