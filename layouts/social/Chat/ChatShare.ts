/*
 * Popup for choosing something to share, with four tabs above a single list. Five cells of 110
 * with gaps of 6 take 574.
 */
import { button, inset, list, popup, tabs } from '../../kit/index.ts';

export default popup(
  {
    title: '分享',
    w: 640,
    h: 760,
    tabs: tabs('x_btn', ['英雄', '道具', '装备', '圣物']),
    foot: [button('x_shareBtn', 'yellow', '分享')],
  },
  [
    inset(list('x_list', { cell: 'Chat/ChatShareItem', columns: 5, gap: 6, gapY: 10, empty: '没有可以分享的' }), {
      pad: 13,
    }),
  ],
);
