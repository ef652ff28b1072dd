import { awardStrip, button, group, inset, label, popup } from '../../../kit/index.ts';

export default popup(
  { title: '提示', foot: [button('x_noBtn', 'blue', '取消'), button('x_yesBtn', 'yellow', '确定')] },
  [
    label('x_text', '是否花费以下资源，购买所有勾选的商品？', { align: 'center' }),
    inset(
      group(
        [
          awardStrip('x_list', { pack: 'middle' }),
          label('x_free', '免费', { style: 'good', size: 28, align: 'center', y: 33, hidden: true }),
        ],
        { w: 0 },
      ),
    ),
  ],
);
