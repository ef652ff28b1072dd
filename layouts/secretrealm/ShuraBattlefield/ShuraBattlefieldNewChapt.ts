import { digits, group, label, picture, popup } from '../../kit/index.ts';

/** The next chapter is open. */
export default popup({ title: '新章节开启', w: 640 }, [
  group(
    [
      picture('ShuraBattlefield/ShuraBattlefield_img28.png', { kind: 'prospect', x: 0, y: 0, w: 568, h: 220 }),
      digits('x_sBox1', 'x_sview1', 'd5z', { font: 'DISCOUNT', size: 44, x: 84, y: 88, w: 400, pack: 'middle' }),
      label('x_lab', '更强的对手与更丰厚的奖励正在等待', { align: 'center', y: 240, w: 568 }),
    ],
    { w: 568, h: 262 },
  ),
]);
