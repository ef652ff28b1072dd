import { button, group, label, popup, row } from '../../kit/index.ts';
import { countPicker } from '../../shared/countPicker.ts';
import { itemHead, line } from '../../shared/itemHead.ts';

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
    group(
      [
        row(
          [
            button('x_minBtn', 'green', '最小', { small: true }),
            countPicker(260, 40),
            button('x_maxBtn', 'green', '最大', { small: true }),
          ],
          { centerX: 0, gap: 14 },
        ),
      ],
      { w: 568, h: 60 },
    ),
  ],
);
