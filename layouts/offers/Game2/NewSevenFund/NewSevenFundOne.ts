import { cell, dot, image, itemIcon, label, rowGround } from '../../../kit/index.ts';

/** A day of the fund. What can be taken has a frame, and a tap anywhere takes it. */
export default cell(174, 253, [
  rowGround({ as: 'x_bg', x: 3, y: 3, w: 168, h: 247, touch: true }),
  label('x_day', '第7天', { style: 'heading', align: 'center', x: 0, y: 24, w: 174 }),
  itemIcon('x_propRT', { x: 40, y: 72, touch: true }),
  image('x_draw', 'NewSevenFund/nsf4.png', {
    kind: 'selection',
    x: 33,
    y: 65,
    w: 108,
    hidden: true,
    also: { 'NewSevenFund/nsf6.png': { kind: 'selection' } },
  }),
  label('x_name', '高级英雄召唤券', { size: 18, align: 'center', x: 6, y: 188, w: 162 }),
  label('x_received', '已领取', { style: 'good', align: 'center', x: 0, y: 216, w: 174, hidden: true }),
  dot('x_red', { right: 2, top: 2 }),
]);
