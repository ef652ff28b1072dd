/*
 * The rules, then the prizes: five cells of 110 take 550, and the pad of 9 makes it 568.
 */
import { inset, label, list, popup, text } from '../../kit/index.ts';

export default popup({ title: '规则说明', w: 640, h: 560 }, [
  label('x_rules', '每日可免费召唤一次。累计召唤达到100次必得本期定制英雄，获得后重新计数；活动结束后次数清零。', {
    lines: 3,
  }),
  text('招募列表', 'heading'),
  inset(list('x_list', { cell: 'Customize/CustomizeAwardList', columns: 5, gapY: 6 }), { pad: 9 }),
]);
