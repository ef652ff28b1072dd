/*
 * Popup for choosing the pieces to spend, with the same cell as the conversion list; three rows
 * with gaps take 384 of its 392.
 */
import { button, flatList, inset, popup } from '../../../kit/index.ts';

export default popup(
  { title: { as: 'x_title', text: '选择消耗的装备' }, w: 640, foot: [button('x_okBtn', 'yellow', '确定')] },
  [
    inset(
      flatList('x_list', {
        cell: 'Game2/ZiWeiShenDian/ZwSdConvertItem',
        columns: 5,
        gap: 12,
        h: 392,
        empty: '没有可以转换的装备',
      }),
      { pad: 12 },
    ),
  ],
);
