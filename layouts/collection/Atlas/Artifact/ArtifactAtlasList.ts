/*
 * One relic in the row below the chosen one: picture, grey mask, frame, source and name.
 */
import { cell, image, label } from '../../../kit/index.ts';

/**
 * For words that lie on the picture itself, where a dark outline keeps them readable.
 */
const outlined = { size: 18, bold: true, color: '#ffffff', stroke: 4, strokeColor: '#0f2336' } as const;

/**
 * The frame reaches 5 beyond the picture on each side.
 */
export default cell(112, 125, [
  image('x_icon', 'image/PropIcon/relic1.png', { x: 9, y: 5, w: 94, touch: true }),
  image('x_mask', 'PublicImage/img_mask_grey.png', { x: 9, y: 5, w: 94, h: 94 }),
  image('x_select', 'PublicImage/img_select.png', { x: 4, y: 0, w: 104, h: 104 }),
  label('x_tujing', '珍宝商店', { ...outlined, align: 'center', x: 7, y: 74, w: 98 }),
  label('x_name', '九霄雷音鼓', { size: 18, bold: true, align: 'center', x: 0, y: 106, w: 112 }),
]);
