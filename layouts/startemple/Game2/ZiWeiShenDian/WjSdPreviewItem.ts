import { awardStrip, flatCell, image, label, rowGround } from '../../../kit/index.ts';

/** What the temple's boss gives at one of his levels. */
export default flatCell(636, 136, [
  rowGround({ as: 'Image1', x: 0, y: 0, w: 636, h: 136 }),
  image('Image2', 'PublicSource/listTitle.png', { kind: 'goldTag', x: 14, y: 6, w: 260, h: 30 }),
  label('x_title', '首领等级达到1级', { bold: true, x: 30, y: 11, sample: '首领等级达到120级' }),
  awardStrip('x_awardList', { size: 84, gap: 12, x: 30, y: 42, w: 580 }),
]);
