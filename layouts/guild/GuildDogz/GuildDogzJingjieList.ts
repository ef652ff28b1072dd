import { cell, richText } from '../../kit/index.ts';

/** A realm of a beast, and the level at which it begins. */
export default cell(
  128,
  24,
  [richText('x_breaDes', '<font color="#8ee88f">10级</font> 初醒', { align: 'center', x: 0, y: 2, w: 128 })],
  'azure',
);
