import { button, group, label, popup } from '../../kit/index.ts';
import { costLine } from '../../shared/cost.ts';

/** Offers a new board when the grand prizes are gone. */
export default popup(
  {
    title: { as: 'x_lab0', text: '提示' },
    foot: [button('x_qxBtn', 'blue', '取消'), button('x_okBtn', 'yellow', '刷新')],
  },
  [
    group(
      [
        label('x_lab1', '大奖已全部取走，\n是否刷新奖池，换上新的大奖？', {
          size: 24,
          align: 'center',
          lines: 2,
          left: 0,
          right: 0,
          y: 10,
        }),
        costLine({
          caption: '消耗',
          names: { box: 'x_costBox', icon: 'x_smIcon', amount: 'x_costNum' },
          words: '1/1',
          centerX: 0,
          y: 88,
        }),

        label('x_free', '本次免费', { style: 'good', align: 'center', left: 0, right: 0, y: 92, hidden: true }),
      ],
      { w: 488, h: 124 },
    ),
  ],
);
