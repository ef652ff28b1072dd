import { button, group, hbox, headIcon, image, label, numbered, type Part } from '../../../kit/index.ts';
import { awards, caption, resultPopup, statistics } from '../../../shared/fightResult.ts';

const side = (n: 1 | 2, x: number): Part[] => [
  headIcon(`x_head${n}`, { x: x + 70, y: 0, w: 100 }),
  label(`x_name${n}`, 'S12.云海听风孤客', { style: 'heading', align: 'center', x, y: 108, w: 240 }),
  hbox('', [label(`x_points${n}`, '积分 12860', 'strong'), label(`x_change${n}`, '+36', 'good')], {
    x: x + 40,
    y: 140,
    gap: 8,
  }),
];

/** How a challenge has ended: the three fights, the points of both sides, and the award. */
export default resultPopup({ title: '挑战结束', foot: [button('btn', 'blue', '确定')] }, [
  group([caption('三队战果'), statistics('hitInfoBtn')], { w: 568, h: 44 }),
  group(
    [
      ...side(1, 0),
      ...numbered('x_win', 3, (as, n) => image(as, 'WangZuoWar/wz_22.png', { x: 202 + 56 * (n - 1), y: 28, w: 52 })),
      ...side(2, 328),
    ],
    { w: 568, h: 166 },
  ),
  caption('获得奖励'),
  awards(),
]);
