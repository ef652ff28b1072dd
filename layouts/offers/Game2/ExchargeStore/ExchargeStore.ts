/*
 * Lays out an activity page with a slogan and a countdown over the poster.
 */
import { activityPanel, flatList, text } from '../../../kit/index.ts';
import { timeLeft } from '../../../shared/timeLeft.ts';

/**
 * Used twice, so that the entry in also matches the poster.
 */
const path = 'ExchargeStore/poster.jpg';

/** Goods for the currency of the activity. */
export default activityPanel(
  {
    poster: { as: '', path, also: { [path]: { kind: 'poster' } } },
    offer: [text('集仙符，换珍宝', { style: 'name', x: 26, y: 52 }), timeLeft('x_time', { x: 26, y: 140 })],
    window: ['限时', '兑换'],
  },
  [flatList('x_list', { cell: 'Game2/ExchargeStore/ExchargeStoreItem', columns: 3, gap: 12, gapY: 12 })],
);
