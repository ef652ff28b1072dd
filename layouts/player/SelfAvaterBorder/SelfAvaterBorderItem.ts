/*
 * Lays the picture, the words and the marks for each state into one cell. The marks are hidden at
 * first, so a plain cell needs none of them. The frame of the selected cell starts at -3 and is 6
 * larger each way: 146 + 6 = 152 and 188 + 6 = 194.
 */
import { box, cell, dot, image, label, rowGround } from '../../kit/index.ts';

/**
 * The anchor makes this the middle of the picture, and 73 is half of 146. The image and the box
 * share it, so either sort lands in the same place: 112 high, from 14 to 126, clear of the name at
 * 132.
 */
const PICTURE = { x: 73, y: 70, anchor: 0.5 } as const;

/** An avatar frame, or a chat bubble. */
export default cell(146, 188, [
  rowGround({ as: 'x_iconBg', left: 0, right: 0, top: 0, bottom: 0, touch: true }),
  image('x_icon', '', { ...PICTURE, w: 112, h: 112, sample: 'image/frame/frameimage4.png' }),
  box('x_mcBox', [], { ...PICTURE, w: 112, h: 112 }),
  label('x_name', '云海仙踪', { size: 18, bold: true, align: 'center', top: 132 }),
  label('x_time', '剩29天23小时', { style: 'note', align: 'center', top: 158 }),
  image('x_mask', 'PublicImage/img_black_mask80.png', { left: 4, top: 4, w: 138, h: 174, alpha: 0.14, hidden: true }),
  image('x_tj', 'PublicImage/img_suo.png', { x: 8, y: 8, w: 30, hidden: true }),
  image('x_rigthSelect', 'PublicImage/public_dress.png', { right: 6, top: 6, w: 34, hidden: true }),
  image('x_select', 'PublicImage/img_select.png', {
    left: -3,
    top: -3,
    w: 152,
    h: 194,
    hidden: true,
    outside: 'it lies round the cell',
  }),
  dot('x_red', { right: -8, top: -8 }),
]);
