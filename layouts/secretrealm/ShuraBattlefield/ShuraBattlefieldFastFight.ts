import { awardStrip, button, column, hbox, inset, label, popup } from '../../kit/index.ts';

/** A quick fight: what it brings, and how many are left. */
export default popup({ title: '快速战斗', foot: [button('x_okBtn', 'yellow', '快速战斗', { w: 190 })] }, [
  column(
    [
      inset(
        column([label('x_lab1', '战斗奖励', 'heading'), awardStrip('x_list', { size: 80, rows: 2, w: 440 })], {
          gap: 14,
        }),
        {
          pad: 18,
          w: 488,
        },
      ),
      label('x_lab2', '总星数越高，快速战斗奖励越丰富', { style: 'minor', align: 'center', w: 488 }),
      hbox('', [label('x_sy', '剩余次数:', 'caption'), label('x_synum', '3', 'heading')], { gap: 8, x: 180 }),
    ],
    { gap: 14 },
  ),
]);
