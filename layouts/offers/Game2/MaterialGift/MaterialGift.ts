import { activityPanel, flatList, tabList, text } from '../../../kit/index.ts';

const also = { 'image/activity/material2.jpg': {}, 'image/activity/material3.jpg': {} };

/** Packs of materials, in tabs that open and close with the age of the server. */
export default activityPanel(
  {
    poster: { as: 'x_bg', path: 'MaterialGift/MaterialGift_1.jpg', also },
    offer: [
      text('养成所需，一应俱全', { style: 'name', x: 26, y: 52 }),
      text('免费礼包，记得常来领取', { style: 'strong', x: 26, y: 104 }),
    ],
    window: ['材料'],
  },
  [
    tabList('x_pageList', { words: ['英雄材料', '装备材料', '坐骑材料'], w: 690 }),
    flatList('x_list', { cell: 'Game2/MaterialGift/MaterialGiftItem', gap: 4 }),
  ],
);
