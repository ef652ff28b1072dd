/*
 * A row that sets the sweeps of one dungeon, with buttons for least, one less, one more and most
 * around the number.
 */
import { button, cell, hbox, iconButton, image, label, rowGround } from '../../kit/index.ts';

/**
 * Shared by minus and plus so that they stay level. With a width of 40, minus ends at 366 and plus
 * starts at 438, each 4 away from the number, which runs from 370 to 434.
 */
const sign = { y: 27, w: 40, area: [52, 72] } as const;

/** How often one dungeon is swept. */
export default cell(612, 94, [
  rowGround({ left: 0, right: 0, top: 0, bottom: 0 }),
  image('x_img', 'DayCopy/DayCopyBtn0.png', { x: 14, y: 10, w: 74 }),
  hbox(
    '',
    [
      label('x_lab0', '扫荡', 'strong'),
      label('x_lab1', '12', { style: 'good', size: 24 }),
      label('x_lab2', '次', 'strong'),
    ],
    { x: 104, y: 34, gap: 6 },
  ),
  button('x_minBtn', 'green', '最小', { small: true, x: 222, y: 24, w: 92 }),
  iconButton('x_btn1', 'PublicImage/btn_count_sub.png', { kind: 'minusSign', x: 326, ...sign }),
  label('x_numLab', '12', { style: 'strong', size: 24, align: 'center', x: 370, y: 34, w: 64 }),
  iconButton('x_btn2', 'PublicImage/btn_count_add.png', { kind: 'plusSign', x: 438, ...sign }),
  button('x_maxBtn', 'green', '最大', { small: true, x: 504, y: 24, w: 92 }),
]);
