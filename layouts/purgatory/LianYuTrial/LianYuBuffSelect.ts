/*
 * Offers buffs in a row, with a countdown below.
 */
import { flatList, hbox, label, popup, text } from '../../kit/index.ts';

/**
 * Three cells of 180 and two gaps of 14 make 568.
 */
export default popup({ title: 'BUFF选择', w: 640 }, [
  flatList('x_list', { cell: 'LianYuTrial/LianYuBuffSelectItem', rows: 1, gap: 14, w: 568, h: 274 }),
  hbox(
    'x_timeBox',
    [text('(自动选择倒计时:', 'caption'), label('x_time', '20秒', { bold: true, tone: 'bad' }), text(')', 'caption')],
    { gap: 4, centerX: 0 },
  ),
]);
