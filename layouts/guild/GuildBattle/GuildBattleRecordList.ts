import { cell, label, richText, rowGround } from '../../kit/index.ts';

export default cell(626, 104, [
  rowGround({ x: 0, y: 0, w: 626, h: 104 }),
  label('x_time', '12月21日 16:05', { style: 'minor', x: 16, y: 12 }),
  richText('x_record', '我方一剑霜寒十四州挑战敌方今天也想飞升成功，现在公会星数为128星', {
    lines: 2,
    leading: 2,
    x: 16,
    y: 40,
    w: 594,
  }),
]);
