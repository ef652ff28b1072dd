/*
 * Fills the shared pass page for the totems: its row cell, poster, heading and offer. The offer's
 * parts have fixed places, and the bar stands beside the level on the same line.
 */
import { bar, label, text } from '../../../kit/index.ts';
import { passPage } from '../../../shared/pass.ts';
import { timeLeft } from '../../../shared/timeLeft.ts';

export default passPage({
  cell: 'Game2/TTZL/TTZLItem',
  poster: 'TTZL/passPoster6.png',
  offer: [
    text('图腾有灵，步步有赏', { style: 'name', x: 26, y: 22 }),
    label('x_show', '解锁即享 12 倍回报，价值 12800 元宝', { style: 'heading', tone: 'title', x: 26, y: 58 }),
    label('x_lv', '当前等级 28', { style: 'heading', x: 26, y: 92 }),
    bar('x_bar', 240, { color: 'gold', label: 'x_barLab', words: '12800/13000', x: 180, y: 93 }),
    timeLeft('x_time', { x: 26, y: 122 }),
    label('x_source', '前往跨服天梯，每胜一场 +20', {
      style: 'good',
      size: 22,
      underline: true,
      x: 26,
      y: 152,
      touch: true,
    }),
  ],
  heading: '战令等级',
  window: ['图腾'],
});
