import { activityPanel, flatList, tabList, text } from '../../../kit/index.ts';

const also = { 'image/activity/material2.jpg': {}, 'image/activity/material3.jpg': {} };

/** Packs of materials, in tabs that open and close with the age of the server. */
export default activityPanel(
  {
    poster: { as: 'x_bg', path: 'MaterialGift/MaterialGift_1.jpg', also },
    offer: [
      text('材料礼包', { style: 'title', x: 26, y: 34 }),
      text('养成所需，一应俱全\n免费礼包每日可领', { style: 'strong', x: 26, y: 88 }),
    ],
    window: ['材料'],
  },
  [
    tabList('x_pageList', { words: ['英雄材料', '装备材料', '坐骑材料'], w: 690 }),
    flatList('x_list', { cell: 'Game2/MaterialGift/MaterialGiftItem', gap: 4 }),
  ],
);
