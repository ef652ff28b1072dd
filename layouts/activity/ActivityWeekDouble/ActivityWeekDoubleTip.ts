/*
 * Asks for one of several awards. The list is 550 wide and packed in the middle of 568, which
 * leaves 9 on either side.
 */
import { button, hbox, label, list, popup } from '../../kit/index.ts';

export default popup({ title: { as: 'x_title', text: '提示' }, w: 640, foot: [button('x_okBtn', 'yellow', '确定')] }, [
  label('x_txLab', '请在以下奖励选择一个', { style: 'heading', align: 'center' }),
  hbox('', [list('x_list', { cell: 'ActivityWeekDouble/ActivityWeekDoubleSelIcon', rows: 1, w: 550, h: 110 })], {
    w: 568,
    pack: 'middle',
  }),
  label('x_txLab1', '点击选中物品显示道具详情', { style: 'minor', align: 'center' }),
]);
