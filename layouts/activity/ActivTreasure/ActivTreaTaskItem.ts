/*
 * Fits the shared claim row to this list by naming its parts, such as x_speed for the progress.
 */
import { cell } from '../../kit/index.ts';
import { claimRow } from '../../shared/claimRow.ts';

export default cell(
  632,
  150,
  claimRow({
    title: '在云游商人处购买 10 件商品',
    names: {
      title: 'x_name',
      progress: 'x_speed',
      awards: 'x_list',
      button: 'x_btn',
      dot: 'x_red',
      stamp: 'x_drawImg',
    },
  }),
);
