import { button, list, popup } from '../../../kit/index.ts';

/** The player chooses the number that the die will show. */
export default popup(
  { title: '选择点数', foot: [button('x_cancel', 'blue', '取消'), button('x_qianWang', 'yellow', '确定')] },
  [list('x_list', { cell: 'Game2/BigRisk/BigRiskTipsItem', columns: 3, gap: 40, x: 60, w: 368, h: 232 })],
);
