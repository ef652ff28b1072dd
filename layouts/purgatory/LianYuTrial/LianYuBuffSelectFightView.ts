import { awardStrip, box, darkPlate, flatList, hbox, label, on, text, view } from '../../kit/index.ts';
import { fightExit } from '../../shared/fightExit.ts';

const small = { size: 18, bold: true } as const;
/** Between the heroes and the choice of a skill. */
const band = { bottom: 294, w: 348, h: 64 } as const;

/** Over the battle of a run: the level and the chosen buff at the top, awards below the heroes. */
export default view([
  on(darkPlate({ centerX: 45, top: 168, w: 450, h: 34 }), [
    hbox(
      '',
      [
        label('x_levelLab', '幽冥试炼 第12层 第10关', { ...small, tone: 'title' }),
        hbox('x_buffBox', [text('BUFF:', small), label('x_buffLab', '全体暴击 +15%', { ...small, tone: 'good' })], {
          gap: 6,
        }),
      ],
      { centerX: 0, centerY: 0, gap: 12 },
    ),
  ]),
  box(
    'x_awardBox',
    [
      on(darkPlate({ x: 0, y: 0, w: band.w, h: band.h }), [
        text('今日累计奖励', { ...small, x: 12, y: 6 }),
        flatList('x_awardList', {
          cell: 'LianYuTrial/LianYuBuffSelectFightItem',
          rows: 1,
          gap: 14,
          x: 8,
          y: 25,
          w: 334,
          h: 38,
        }),
      ]),
    ],
    { ...band, left: 8 },
  ),
  box(
    'x_nextBox',
    [
      on(darkPlate({ x: 0, y: 0, w: band.w, h: band.h }), [
        label('x_nextLab', '第128关首通奖励', { ...small, x: 12, y: 22 }),
        awardStrip('x_list', { size: 52, pack: 'end', right: 8, y: 6, w: 172, sample: 3 }),
      ]),
    ],
    { ...band, right: 8 },
  ),
  fightExit(),
]);
