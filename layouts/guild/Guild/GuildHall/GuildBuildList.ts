/*
 * Makes one line of today's builders, with the time at the right.
 */
import { flatCell, label } from '../../../kit/index.ts';

/**
 * Both sentences lie in the same place, so only one may be shown at a time.
 */
export default flatCell(620, 35, [
  label('x_name1', '一剑霜寒十四州 捐献元宝，建设了公会', { x: 8, y: 7, w: 460 }),
  label('x_name2', '一剑霜寒十四州 建设了公会', { x: 8, y: 7, w: 460, hidden: true }),
  label('x_time', '23小时前', { style: 'minor', align: 'right', x: 476, y: 8, w: 136 }),
]);
