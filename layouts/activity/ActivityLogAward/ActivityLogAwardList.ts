/*
 * A claim row that gives names but no title of its own; the title goes by x_timeLab and the
 * progress by x_timeLab1.
 */
import { flatCell } from '../../kit/index.ts';
import { claimRow } from '../../shared/claimRow.ts';

export default flatCell(
  690,
  150,
  claimRow({
    names: {
      title: 'x_timeLab',
      progress: 'x_timeLab1',
      awards: 'x_list',
      button: 'x_btn',
      dot: 'x_dayRed',
      stamp: 'x_getImg',
    },
  }),
);
