import { button, inset, label, list, popup } from '../../../kit/index.ts';

/** Room for what every shop of the assistant takes. */
const costs = list('x_list', { cell: 'Game2/LittleMaid/LittleMaidPropItem', columns: 3, gap: 4, h: 190 });

export default popup(
  { title: '提示', foot: [button('x_noBtn', 'blue', '取消'), button('x_yesBtn', 'yellow', '确定')] },
  [label('x_text', '是否花费以下资源，购买所有勾选的商品？', { align: 'center' }), inset(costs, { as: 'x_ground' })],
);
