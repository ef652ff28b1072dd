/*
 * Lays out an activity page with a slogan and a countdown over the poster and the goods below.
 * Three cells of 222 with two gaps of 12 fill 690.
 */
import { activityPanel, flatList, text } from '../../../kit/index.ts';
import { timeLeft } from '../../../shared/timeLeft.ts';

const path = 'DreamSource/poster.jpg';

/** Goods for things, in three columns. */
export default activityPanel(
  {
    poster: { as: '', path, also: { [path]: { kind: 'poster' } } },
    offer: [text('以梦为引，缘结珍宝', { style: 'name', x: 26, y: 52 }), timeLeft('x_time', { x: 26, y: 140 })],
    window: ['特权', '梦缘'],
  },
  [flatList('x_list', { cell: 'Game2/DreamSource/DreamSourceItem', columns: 3, gap: 12, gapY: 10 })],
);
