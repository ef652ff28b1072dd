/*
 * Small sheet with a player's name above two actions, befriending and blacklisting. The side
 * margins of 24 leave 252 of its 300 width for the name.
 */
import { button, column, label, on, sheet, view } from '../../kit/index.ts';

export default view([
  on(sheet({ as: 'x_box', x: 120, y: 400, w: 300, h: 230, touch: true }), [
    column(
      [
        label('x_name', 'S12.一剑霜寒十四州', { style: 'heading', align: 'center' }),
        button('x_btn1', 'yellow', '添加好友', { small: true, w: 170 }),
        button('x_btn2', 'blue', '加入黑名单', { small: true, w: 170 }),
      ],
      { left: 24, right: 24, top: 42, align: 'middle', gap: 16 },
    ),
  ]),
]);
