import { cell, hbox, label, vbox } from '../../kit/index.ts';

/** What somebody has said beside the bets of a contest, below his name. */
export default cell(620, 54, [
  vbox(
    '',
    [
      hbox('x_who', [
        label('x_server', 'S12.', { size: 18, bold: true, tone: 'good' }),
        label('x_name', '云海听风孤客：', { size: 18, tone: 'caption', bold: true }),
      ]),
      label('x_words', '今晚的比赛很有悬念，押哪一边好呢', { w: 608 }),
    ],
    { left: 6, top: 0, w: 608, h: 54, gap: 6, pack: 'middle' },
  ),
]);
