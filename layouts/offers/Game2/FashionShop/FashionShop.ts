/*
 * Lays out an activity page with two fixed lines over the poster; each cell of its list holds four
 * garments.
 */
import { activityPanel, flatList, text } from '../../../kit/index.ts';

const path = 'FashionShop/poster.jpg';

/** Skins of heroes. */
export default activityPanel(
  {
    poster: { as: '', path, also: { [path]: { kind: 'poster' } } },
    offer: [
      text('霓裳羽衣，各展风华', { style: 'name', x: 26, y: 52 }),
      text('点击画像，先睹为快', { style: 'strong', x: 26, y: 104 }),
    ],
    window: ['特权', '时装'],
  },
  [flatList('x_list', { cell: 'Game2/FashionShop/FashionShopItem', gap: 6 })],
);
