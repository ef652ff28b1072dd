/*
 * Previews the awards of a draw with their odds, in four columns. The points stand in the foot,
 * next to the button that spends them.
 */
import { button, hbox, inset, label, popup, text } from '../../../kit/index.ts';
import { oddsList } from '../../../shared/drawResult.ts';

const points = [text('种族积分：', 'heading'), label('x_num', '12800/1000', { style: 'good', size: 22 })];

export default popup(
  {
    title: '奖励预览',
    w: 640,
    h: 580,
    foot: [hbox('', points, { gap: 8 }), button('x_btn', 'yellow', '招募', { dot: 'x_red' })],
  },
  [label('x_gainLab', '每次种族招募可获得100点积分'), inset(oddsList('x_list', { columns: 4 }), { pad: 36 })],
);
