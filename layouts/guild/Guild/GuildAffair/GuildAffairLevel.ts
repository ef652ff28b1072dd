/*
 * Sets the present level beside the next one, each with its bonus, above the progress in
 * experience and the cost of the upgrade.
 */
import { bar, box, button, group, inset, label, picture, popup, text } from '../../../kit/index.ts';
import { costLine } from '../../../shared/cost.ts';

/**
 * Returns three parts that form one column 180 wide, to be spread into a group. With x = 12 the
 * column ends at 192, the arrow takes 208 to 240, and the second column starts at 256, so 16 stays
 * free on both sides of the arrow.
 */
const level = (name: string, bonus: string, words: string, sample: string, x: number) => [
  label(name, words, { style: 'heading', align: 'center', x, y: 0, w: 180 }),
  text('事务奖励', { style: 'caption', align: 'center', x, y: 36, w: 180 }),
  label(bonus, sample, { style: 'good', size: 24, align: 'center', x, y: 64, w: 180 }),
];

/**
 * The numbers of x_expLab lie on the bar, so the label has to come after it in the group.
 */
export default popup({ title: '事务等级', foot: [button('x_btn', 'yellow', '升级', { dot: 'x_red' })] }, [
  inset(
    group(
      [
        ...level('x_now', 'x_nowAdd', '12级', '+60%', 12),
        picture('Guild/arrow.png', { kind: 'arrow', x: 208, y: 30, w: 32 }),
        ...level('x_next', 'x_nextAdd', '13级', '+65%', 256),
      ],
      { w: 448, h: 94 },
    ),
  ),
  group(
    [
      bar('x_prog', 420, { x: 30, y: 0, h: 28, color: 'gold' }),
      label('x_expLab', '12800/20000', {
        size: 18,
        bold: true,
        color: '#ffffff',
        stroke: 3,
        align: 'center',
        x: 30,
        y: 5,
        w: 428,
      }),
    ],
    {
      w: 488,
      h: 32,
    },
  ),
  box('x_costBox', [costLine({ caption: '升级消耗', words: '3865万/12万', centerX: 0, y: 0 })], { w: 488, h: 36 }),
]);
