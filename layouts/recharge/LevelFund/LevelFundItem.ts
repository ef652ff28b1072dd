import { flatCell } from '../../kit/index.ts';
import { awards, band, claimButton, claimed, ground, progress, title } from '../../shared/awardRow.ts';

/** What a stage that is cleared brings back. */
export default flatCell(690, 150, [
  ground(),
  band(),
  awards('x_list'),
  claimed('x_drawImg'),
  claimButton('x_btn', '领取', { dot: 'x_red' }),
  title('x_name', '通关 第十二章 9-20'),
  progress('x_speed', '(1680/1720)'),
]);
