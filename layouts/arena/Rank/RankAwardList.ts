import { button, cell, group, headIcon, label, listGround, text } from '../../kit/index.ts';
import { claimRow } from '../../shared/claimRow.ts';

/** A goal for the whole server, and who reached it first. */
export default cell(616, 216, [
  ...claimRow({ title: '本服任意一名玩家通过第20关', footRoom: 66 }),
  group(
    [
      listGround(),
      text('首位达成玩家', { style: 'caption', x: 14, y: 20 }),
      headIcon('x_head', { x: 146, y: 2, w: 58 }),
      label('x_name', '一剑霜寒十四州', { style: 'strong', x: 214, y: 20 }),
      button('x_lookBtn', 'blue', '查看', { small: true, x: 448, y: 8 }),
    ],
    { x: 12, y: 142, w: 592, h: 62 },
  ),
]);
