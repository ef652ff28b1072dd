import { button, group, hbox, label, popup, text } from '../../kit/index.ts';
import { costLine } from '../../shared/cost.ts';

/** Asks before a job is finished for ingots, or stopped. */
export default popup({ title: '提示', foot: [button('x_noBtn', 'blue', '取消'), button('x_okBtn', 'blue', '确定')] }, [
  group(
    [
      hbox('x_speedBox', [text('是否花费', { size: 24 }), costLine(), text('立即完成锻造？', { size: 24 })], {
        gap: 6,
        centerX: 0,
        centerY: 0,
      }),
      label('x_stopLab', '终止后，正在锻造的这一件将会损毁，其余材料退还。是否终止？', {
        size: 24,
        align: 'center',
        lines: 2,
        centerY: 0,
        w: 470,
        centerX: 0,
        hidden: true,
      }),
    ],
    { w: 488, h: 112 },
  ),
]);
