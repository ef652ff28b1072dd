/*
 * The player picks a hero here and confirms or cancels. Five cells fit beside each other: 5 × 106
 * + 4 × 3 = 542 of 544.
 */
import { button, flatList, inset, popup, text } from '../../kit/index.ts';

export default popup(
  { title: '选择英雄', w: 640, h: 720, foot: [button('x_noBtn', 'blue', '取消'), button('x_okBtn', 'yellow', '确定')] },
  [
    text('请选择一个英雄进行定制：', 'caption'),
    inset(
      flatList('x_list', {
        cell: 'RaceCustomized/RaceCustomizedChooseList',
        columns: 5,
        gap: 3,
        empty: '当前没有英雄达到可定制条件',
      }),
      { pad: 12 },
    ),
  ],
);
