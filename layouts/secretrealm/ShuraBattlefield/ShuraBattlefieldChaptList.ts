/*
 * A row for one chapter: its picture and name, then its stars or the conditions for entering, and
 * a button to go there.
 */
import { button, cell, hbox, image, label, rowGround } from '../../kit/index.ts';

/**
 * Number 0 stands at y 66 and number 1 at 98, across the stars at 80, so both begin hidden.
 */
const need = (number: 0 | 1, words: string) =>
  hbox(
    `x_need${number}`,
    [
      image(`x_img${number}`, 'HeroDmbl/img_point_0.png', { w: 22 }),
      label(`x_lab${number}`, words, { size: 18, bold: true }),
    ],
    { gap: 8, x: 236, y: 66 + 32 * number, hidden: true },
  );

export default cell(616, 156, [
  rowGround({ left: 0, right: 0, top: 0, bottom: 0 }),
  image('x_bg', 'ShuraBattlefield/001.png', { x: 30, y: 14, h: 128 }),
  label('x_name', '第一章 血河渡', { style: 'name', x: 236, y: 20 }),
  hbox(
    'x_sBox',
    [image('', 'ShuraBattlefield/ShuraBattlefield_img11.png', { w: 30 }), label('x_num', '30/30', 'heading')],
    {
      gap: 8,
      x: 236,
      y: 80,
    },
  ),
  need(0, '主角达到80级'),
  need(1, '上一章通关并获得20星'),
  button('x_receive', 'blue', '前往', { small: true, right: 18, y: 54, dot: 'x_red' }),
]);
