/*
 * Lays out one row of the detailed awards, with a centred caption at the left and a strip of
 * awards in the remaining width.
 */
import { awardStrip, cell, label, rowGround } from '../../../kit/index.ts';

/**
 * The caption ends at 12 + 130 = 142, so the strip, which starts at 154, stays 12 clear of it.
 */
export default cell(616, 128, [
  rowGround({ left: 0, right: 0, top: 0, bottom: 0 }),
  label('x_lab', '其他成员', { style: 'heading', align: 'center', x: 12, centerY: 0, w: 130 }),
  awardStrip('myList', { size: 84, left: 154, right: 12, centerY: 0 }),
]);
