/*
 * Builds the month's sign-in panel from a poster, a header with the count and the sign button, and
 * a board of days. x_done starts hidden over the place of x_btn.
 */
import { activityPanel, button, flatList, group, hbox, image, inset, label } from '../../kit/index.ts';

const POSTER = 'MonthSign/MonthSignPoster.jpg';

const header = inset(
  group(
    [
      label('x_count', '本月已签到 31 天', { style: 'heading', x: 12, y: 4 }),
      hbox('', [label('x_lab1', '每月1日', 'good'), label('x_lab2', '重置签到次数', 'caption')], {
        gap: 4,
        x: 12,
        y: 36,
      }),
      button('x_btn', 'yellow', '签到', { right: 8, y: 4 }),
      image('x_done', 'Sign/sign1.png', { right: 36, y: 0, hidden: true }),
    ],
    { ground: 'silk' },
  ),
  { pad: 14, h: 90 },
);
/**
 * The negative gap makes the rows overlap: a cell is 170 high, so the next row starts 145 lower,
 * in the 25 pixels the cell leaves empty.
 */
const board = flatList('x_panel', { cell: 'MonthSign/MonthSignItem', columns: 5, gap: 4, gapY: -25 });

export default activityPanel(
  { poster: { as: 'x_bg', path: POSTER, also: { [POSTER]: { word: '日日签到，月月有礼' } } }, window: ['签到'] },
  [header, inset(board, { pad: 17 })],
);
