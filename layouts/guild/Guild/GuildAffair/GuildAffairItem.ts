import { awardStrip, button, cell, image, label, rowGround } from '../../../kit/index.ts';

/** An errand of quality 4 is purple, as a thing of quality 3 is. */
const plate = (quality: number) => ({ kind: 'qualityPlate', quality: quality - 1 }) as const;
const others = [2, 3, 4, 5].map((quality) => [`Guild/affair${quality}.png`, plate(quality)] as const);

/** An errand: what it brings, how long it takes, and where it stands. */
export default cell(644, 130, [
  rowGround({ left: 0, right: 0, top: 0, bottom: 0 }),
  image('x_quality', 'Guild/affair1.png', {
    ...plate(1),
    also: Object.fromEntries(others),
    edges: '20,40,20,40',
    x: 8,
    y: 8,
    w: 300,
    h: 40,
  }),
  label('x_name', '护送灵石商队', {
    style: 'strong',
    size: 22,
    color: '#ffffff',
    stroke: 3,
    strokeColor: '#0f2336',
    x: 30,
    y: 17,
  }),
  awardStrip('x_awardList', { size: 66, x: 18, y: 54, w: 400 }),
  label('x_time', '12小时30分钟', { style: 'strong', align: 'center', x: 456, y: 28, w: 170 }),
  button('x_btn', 'blue', '开始', { small: true, x: 478, y: 62, dot: 'x_red' }),
  label('x_running', '进行中', { style: 'good', size: 22, align: 'center', x: 456, y: 74, w: 170, hidden: true }),
]);
