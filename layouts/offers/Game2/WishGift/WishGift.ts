/*
 * Lays out an activity page whose poster has a half figure, a name, a count of recruits and a
 * countdown over it. The hero is a part of its own, so it can change without the poster.
 */
import { activityPanel, flatList, image, label } from '../../../kit/index.ts';
import { timeLeft } from '../../../shared/timeLeft.ts';

/**
 * Also the key that marks this picture as an empty poster.
 */
const path = 'WishGift/poster.jpg';

/** Gifts for recruiting the hero on the poster. */
export default activityPanel(
  {
    poster: { as: '', path, also: { [path]: { kind: 'emptyPoster' } } },
    offer: [
      image('x_hero', 'halfimage102.png', { kind: 'halfFigure', x: 500, y: 8, h: 178 }),
      label('x_name', '南华老仙', { style: 'name', x: 26, y: 30 }),
      label('x_count', '本期已招募 128 次', { style: 'strong', x: 26, y: 84 }),
      timeLeft('x_time', { x: 26, y: 140 }),
    ],
    window: ['定制', '心愿'],
  },
  [flatList('x_list', { cell: 'Game2/WishGift/WishGiftItem', gap: 8 })],
);
