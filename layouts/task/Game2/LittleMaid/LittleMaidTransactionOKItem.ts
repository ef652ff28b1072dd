/*
 * Lays out a result row in which the award strip and the empty x_text share the room from x 146.
 */
import { awardStrip, cell, label, rowGround } from '../../../kit/index.ts';

export default cell(544, 100, [
  rowGround({ left: 0, right: 0, top: 0, bottom: 0 }),
  label('x_name', '竞技场点赞', { style: 'heading', x: 18, centerY: 0 }),
  awardStrip('x_list', { size: 72, x: 146, y: 13, w: 384 }),
  label('x_text', '', { style: 'minor', lines: 2, valign: 'middle', x: 146, y: 28, w: 380 }),
]);
