import { awardStrip, box, darkPlate, flatList, label, on, text, view } from '../../kit/index.ts';
import { fightExit } from '../../shared/fightExit.ts';

const small = { size: 18, x: 12 } as const;

/** Over the battle of a run: where it stands, at the left edge between the turn order and the heroes. */
export default view([
  on(darkPlate({ x: 8, top: 174, w: 212, h: 36 }), [
    label('x_levelLab', '第128关', { bold: true, tone: 'title', align: 'center', top: 8 }),
  ]),
  box(
    'x_buffBox',
    [
      on(darkPlate({ x: 0, y: 0, w: 212, h: 32 }), [
        text('BUFF', { ...small, bold: true, tone: 'good', y: 7 }),
        label('x_buffLab', '全体暴击', { size: 18, align: 'right', right: 12, y: 7, w: 130 }),
      ]),
    ],
    { x: 8, top: 212 },
  ),
  box(
    'x_awardBox',
    [
      on(darkPlate({ x: 0, y: 0, w: 212, h: 112 }), [
        text('今日累计奖励', { ...small, bold: true, y: 8 }),
        flatList('x_awardList', {
          cell: 'LianYuTrial/LianYuBuffSelectFightItem',
          columns: 2,
          x: 10,
          y: 30,
          w: 196,
          h: 78,
        }),
      ]),
    ],
    { x: 8, top: 246 },
  ),
  box(
    'x_nextBox',
    [
      on(darkPlate({ x: 0, y: 0, w: 212, h: 92 }), [
        label('x_nextLab', '第128关首通奖励', { ...small, bold: true, y: 8 }),
        awardStrip('x_list', { size: 50, x: 10, y: 32, w: 194, sample: 3 }),
      ]),
    ],
    { x: 8, top: 360 },
  ),
  fightExit(),
]);
