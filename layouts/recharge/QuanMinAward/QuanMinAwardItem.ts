/*
 * Adds a progress figure to the shared pass row, here with a title.
 */
import { flatCell } from '../../kit/index.ts';
import { progress } from '../../shared/awardRow.ts';
import { passRow } from '../../shared/pass.ts';

export default flatCell(632, 150, [
  ...passRow({ title: '全服购买快速挂机特权100次', banded: true }),
  progress('x_t_num', '(495/300)'),
]);
