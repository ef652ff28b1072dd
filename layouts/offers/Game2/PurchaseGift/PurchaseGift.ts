import { activityPanel, flatList, group, tabList, text } from '../../../kit/index.ts';
import { claimRow } from '../../../shared/claimRow.ts';
import { timeLeft } from '../../../shared/timeLeft.ts';

/** Groups of gifts for money, each with an extra award for whoever has bought them all. */
export default activityPanel(
  {
    poster: 'PurchaseGift/giftPoster26.png',
    offer: [
      text('集齐一组礼包，\n再得额外大奖', { style: 'name', x: 26, y: 36 }),
      timeLeft('x_time', { x: 26, y: 130 }),
    ],
    window: ['直购'],
  },
  [
    tabList('x_tabList', { words: ['英雄好礼', '神兵好礼', '珍宝好礼'], w: 690 }),
    group(claimRow({ title: '集齐本组礼包，额外获得' }), { w: 690, h: 150, ground: 'silk' }),
    flatList('x_list', { cell: 'Game2/PurchaseGift/PurchaseGiftItem', gap: 4 }),
  ],
);
