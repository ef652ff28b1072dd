/*
 * Asks how many of an item to use: its head shows the stock and the cost per use, and a count row
 * stands below.
 */
import { button, group, label, popup } from '../../kit/index.ts';
import { countRow } from '../../shared/countPicker.ts';
import { itemHead, line } from '../../shared/itemHead.ts';

/**
 * The title is named because its text can change, while the labels of both buttons are fixed here.
 */
export default popup(
  {
    title: { as: 'x_title', text: '使用' },
    w: 640,
    foot: [button('x_btn1', 'blue', '取消'), button('x_btn2', 'yellow', '确定')],
  },
  [
    itemHead(
      line('持有数量', label('x_num', '12亿3456万', 'good')),
      label('x_costLab', '每次消耗 九转还魂丹 x30', 'minor'),
    ),
    group([countRow({ centerX: 0, centerY: 0 })], { w: 568, h: 60 }),
  ],
);
