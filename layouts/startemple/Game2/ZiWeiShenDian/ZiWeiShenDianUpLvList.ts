import { flatCell, image, label } from '../../../kit/index.ts';

/** What the level of a star map adds to one attribute. */
export default flatCell(
  320,
  34,
  [
    image('Image1', 'ZiWeiShenDian/zwsdFloor5.png', { x: 0, y: 0, w: 320, h: 34, alpha: 0.01 }),
    image('x_sxImg', 'image/attIcon/hp.png', { x: 4, y: 2, scale: 0.8 }),
    label('x_sxName', '生命', { x: 44, y: 7, sample: '防御百分比' }),
    label('x_sxValue', '0', { bold: true, align: 'center', x: 180, y: 7, w: 130, sample: '12亿8650万' }),
  ],
  'azure',
);
