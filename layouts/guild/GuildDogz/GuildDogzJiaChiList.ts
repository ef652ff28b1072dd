import { cell, label, rowGround } from '../../kit/index.ts';

/** What a realm grants. */
export default cell(618, 64, [
  rowGround({ x: 0, y: 0, w: 618, h: 60 }),
  label('x_name', '混元无极', { style: 'heading', align: 'center', x: 8, y: 19, w: 150 }),
  label('x_txt', '生命+120000 攻击+36000 暴击+12% 命中+8%', {
    size: 18,
    lines: 2,
    leading: 4,
    valign: 'middle',
    x: 172,
    y: 6,
    w: 436,
    h: 46,
  }),
]);
