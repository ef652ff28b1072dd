import { flatCell } from '../../kit/index.ts';
import { claimRow } from '../../shared/claimRow.ts';

const names = {
  title: 'x_name',
  progress: 'x_speed',
  awards: 'x_list',
  button: 'x_btn',
  dot: 'x_red',
  stamp: 'x_drawImg',
};

/** What a stage that is cleared brings back. */
export default flatCell(690, 150, claimRow({ title: '通关 第十二章 9-20', names }));
