import { awardStrip, cell, label, rowGround } from '../../kit/index.ts';

/** What one layer has given. */
export default cell(536, 136, [
  rowGround({ left: 0, right: 0, top: 0, bottom: 0 }),
  label('x_lab1', '第30层奖励', { style: 'heading', x: 18, y: 14 }),
  awardStrip('x_list', { size: 76, x: 18, y: 46, w: 500 }),
]);
