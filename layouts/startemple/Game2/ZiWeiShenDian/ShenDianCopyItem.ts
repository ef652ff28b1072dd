import { awardStrip, box, button, cell, image, label, rowGround, text } from '../../../kit/index.ts';

/** A floor with its grade, and the ways to its awards. */
export default cell(636, 132, [
  rowGround({ left: 0, right: 0, top: 0, bottom: 0 }),
  label('x_name', '第一百二十八重', { style: 'heading', x: 20, y: 14 }),
  awardStrip('x_awards', { size: 74, x: 18, y: 46, w: 340 }),
  box(
    'x_graded',
    [
      text('评级', { style: 'minor', align: 'center', x: 0, y: 0, w: 80 }),
      image('x_grade', 'ZiWeiShenDian/zwsdQuality1.png', { x: 10, y: 24, w: 60 }),
    ],
    { x: 384, y: 22, w: 80, h: 90 },
  ),
  box(
    'x_open',
    [
      button('x_fight', 'yellow', '挑战', { small: true, x: 0, y: 0 }),
      button('x_sweep', 'blue', '扫荡', { small: true, x: 0, y: 54 }),
    ],
    { x: 492, y: 16, w: 127, h: 100 },
  ),
  label('x_lock', '第一百二十七重\n达到甲级后开启', {
    style: 'minor',
    align: 'center',
    lines: 2,
    x: 440,
    y: 44,
    w: 186,
    hidden: true,
  }),
]);
