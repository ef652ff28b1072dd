import { flatCell, image, label, list, rowGround } from '../../../kit/index.ts';

/** What a band of places wins. The first three have a medal in place of the numbers. */
export default flatCell(636, 124, [
  rowGround({ as: 'Image1', x: 0, y: 0, w: 636, h: 124 }),
  image('x_rankImg', 'PublicImage/img_rank_1.png', { x: 66, y: 29, sample: false }),
  list('x_award', { cell: 'PublicIcon/PublicIconList', rows: 1, gap: 6, x: 208, y: 15, w: 404, h: 94 }),
  label('x_rankLab', '1', { size: 26, bold: true, align: 'center', x: 14, y: 49, w: 180, sample: '1001-2000' }),
]);
