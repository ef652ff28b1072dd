/*
 * Places an attack's time at 12 to 116 and its story at 128 to 628, both up to two lines.
 */
import { cell, label, richText, rowGround } from '../../kit/index.ts';

export default cell(644, 80, [
  rowGround({ x: 0, y: 0, w: 644, h: 80 }),
  label('x_time', '12月21日 16:05', { style: 'minor', align: 'center', lines: 2, x: 12, y: 18, w: 104 }),
  richText('x_record', '我方一剑霜寒十四州不自量力，挑战了敌方今天也想飞升，结果大败而归', {
    lines: 2,
    leading: 4,
    x: 128,
    y: 18,
    w: 500,
  }),
]);
