import { button, inset, list, popup } from '../../kit/index.ts';

/** What a chest sells. */
export default popup(
  { title: { as: 'x_lab0', text: '秘藏商店' }, w: 704, h: 714, foot: [button('x_okBtn', 'blue', '关闭')] },
  [inset(list('x_list', { cell: 'DunJia/DunJiaMysteriousList', columns: 3, gap: 4 }), { pad: 6 })],
);
