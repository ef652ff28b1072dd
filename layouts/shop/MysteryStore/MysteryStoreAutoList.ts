/*
 * One kind of goods with its award, name, discount and price, and a tick for automatic buying. The
 * strip is as wide as a single award of 84, so it holds just one.
 */
import { awardStrip, flatCell, label, placed, rowGround } from '../../kit/index.ts';
import { costLine } from '../../shared/cost.ts';
import { tickBox } from '../../shared/tickBox.ts';

export default flatCell(544, 116, [
  rowGround({ x: 0, y: 0, w: 544, h: 116 }),
  awardStrip('x_award', { size: 84, x: 16, y: 14, w: 84, sample: 1 }),
  label('x_name', '高级英雄召唤券', { style: 'heading', tone: 'quality3', x: 114, y: 22 }),
  label('x_rebate', '8折', { style: 'bad', x: 290, y: 24 }),
  costLine({ x: 112, y: 58 }),
  placed({ x: 384, y: 36 }, tickBox({ as: 'x_box', tick: 'x_tick', words: '自动购买' })),
]);
