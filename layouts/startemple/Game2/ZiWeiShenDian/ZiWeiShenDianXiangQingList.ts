import { flatCell, headIcon, image, label, rowGround } from '../../../kit/index.ts';
import { replay } from '../../../shared/replay.ts';

/** Who cleared a floor of the temple among the first, and when. */
export default flatCell(636, 116, [
  rowGround(),
  image('x_rankImg', 'PublicImage/img_rank_1.png', { x: 14, y: 25, sample: false }),
  label('x_rankLab', '100', { size: 26, bold: true, align: 'center', x: 8, y: 45, w: 88 }),
  headIcon('x_head', { x: 108, y: 12, w: 92 }),
  label('x_name', '云中君子安', { style: 'heading', x: 216, y: 47 }),
  label('x_time', '2025-12-30  23:59:59', { lines: 2, align: 'center', x: 395, y: 34, w: 120 }),
  replay('x_btn', { x: 552, y: 20 }),
]);
