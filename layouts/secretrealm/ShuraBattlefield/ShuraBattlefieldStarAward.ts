/*
 * One claim row whose awards, button and dot have names of their own.
 */
import { cell } from '../../kit/index.ts';
import { claimRow } from '../../shared/claimRow.ts';

export default cell(
  616,
  150,
  claimRow({ title: '本章达到30星', names: { awards: 'x_list', button: 'x_receive', dot: 'x_red' } }),
);
