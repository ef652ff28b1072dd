/*
 * Asks whether gear of a valued quality is still to be chosen, with cancel before confirm in the
 * foot.
 */
import { button, popup, richText } from '../kit/index.ts';

export default popup(
  {
    title: { as: 'x_title', text: '提示' },
    foot: [button('x_btn1', 'blue', '取消'), button('x_btn2', 'yellow', '确定')],
  },
  [
    richText('x_html', '该品质的装备较为珍贵，是否仍要选择？', {
      ...{ size: 24, color: '#2f3534', align: 'center', lines: 3, w: 480, centerX: 0 },
    }),
  ],
);
