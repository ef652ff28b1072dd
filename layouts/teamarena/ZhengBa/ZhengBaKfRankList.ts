import { box, cell, iconButton, label } from '../../kit/index.ts';
import { RANK_ROW, rankRow } from '../../shared/rank.ts';

/** A player in the ranking. The best can be liked. */
export default cell(RANK_ROW.w, RANK_ROW.h, [
  ...rankRow({ room: 190 }),
  box(
    'x_likeBox',
    [
      iconButton('x_like', 'ArenaUi/Sheet/img_jjc_zan1.png', { centerX: 0, top: 0, w: 40, area: [72, 72] }),
      label('x_likeNum', '99999', { size: 18, bold: true, tone: 'caption', align: 'center', top: 46 }),
    ],
    { right: 132, centerY: 0, w: 72, h: 68, ground: 'silk' },
  ),
]);
