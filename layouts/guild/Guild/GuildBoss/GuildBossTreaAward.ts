/*
 * Shows the treasure won from the boss, with the draws left and a button that takes everything.
 */
import { awardStrip, button, hbox, inset, label, popup, row, space, text } from '../../../kit/index.ts';

/**
 * `space` takes up the free width of its row, which pushes the link x_more to the right end.
 */
export default popup(
  {
    title: '首领宝藏',
    h: 480,
    foot: [
      hbox('', [text('剩余抽取', 'caption'), label('x_numLab', '12', 'heading')], { gap: 8 }),
      button('x_btn', 'yellow', '全部领取', { dot: 'x_red' }),
    ],
  },
  [
    label('x_lab', '每击败一次首领，可抽取一次宝藏', { align: 'center' }),
    inset(awardStrip('x_list', { size: 90, rows: 2, pack: 'middle' })),
    row([space, label('x_more', '查看全部 >>', { style: 'strong', tone: 'caption', underline: true, touch: true })], {
      h: 24,
    }),
  ],
);
