/*
 * Lets the player pick rewards from a box, with the number held and the number still to choose
 * above the grid.
 */
import { button, group, inset, label, list, popup, text } from '../../kit/index.ts';
import { itemHead, line } from '../../shared/itemHead.ts';

/**
 * Three cells of 163 and two gaps of 23 take 535 in width. Two rows take 340 of the 390 in height,
 * so the top of a third row shows.
 */
export default popup(
  { title: '奖励选择', w: 640, foot: [button('x_btn1', 'blue', '取消'), button('x_btn2', 'yellow', '确定')] },
  [
    itemHead(
      line('持有数量', label('x_num', '12亿3456万', 'good')),
      line('还可选择', label('x_left', '12亿3456万', 'strong')),
    ),
    inset(list('x_list', { cell: 'Pack/PackChooseList', columns: 3, gap: 23, gapY: 20, h: 390 }), { pad: 16 }),
    group([text('长按可快速选择', { style: 'minor', align: 'center', top: 0 })], { w: 568, h: 18 }),
  ],
);
