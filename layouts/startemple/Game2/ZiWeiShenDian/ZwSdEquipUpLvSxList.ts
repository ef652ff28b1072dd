import { flatCell, image, label } from '../../../kit/index.ts';

const value = { bold: true, align: 'center', y: 7, w: 110 } as const;

/** An attribute of a piece, now and after its next step. */
export default flatCell(
  460,
  34,
  [
    image('x_sxImg', 'image/attIcon/hp.png', { x: 4, y: 2, scale: 0.8 }),
    label('x_sxName', '防御百分比', { x: 44, y: 7 }),
    label('x_sxValue', '12亿8650万', { ...value, x: 176 }),
    image('', 'PublicSource/arrow.png', { x: 298, y: 4, w: 26 }),
    label('x_sxValues', '12亿8650万', { ...value, tone: 'good', x: 338 }),
  ],
  'azure',
);
