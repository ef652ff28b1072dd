import { button, column, itemIcon, label, popup } from '../../kit/index.ts';

/** Asks whether vouchers are to pay in place of money. */
export default popup(
  {
    title: { as: 'x_titLab', text: '提示' },
    foot: [button('x_notBtn', 'blue', '否'), button('x_okBtn', 'yellow', '是')],
  },
  [
    column(
      [
        label('x_lab1', '当前拥有代金券12800张，是否使用代金券购买?', {
          size: 22,
          lines: 2,
          align: 'center',
          valign: 'middle',
        }),
        itemIcon('x_propRT', { touch: true }),
        label('x_hint', '选择“否”则支付648元', { style: 'minor', align: 'center' }),
      ],
      { align: 'middle' },
    ),
  ],
);
