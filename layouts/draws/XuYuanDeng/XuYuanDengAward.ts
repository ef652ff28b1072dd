import { button, inset, label, list, popup } from '../../kit/index.ts';

/** The wish list of a lantern. */
export default popup(
  {
    title: { as: 'x_title', text: '紫莲灯心愿单' },
    w: 640,
    foot: [label('x_picks', '还可选择 12 份', 'heading'), button('x_btn', 'yellow', '领取')],
  },
  [inset(list('x_list', { cell: 'XuYuanDeng/XuYuanDengAwardItem', gap: 8, h: 480 }), { pad: 12 })],
);
