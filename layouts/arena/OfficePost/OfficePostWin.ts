import { bar, cell, group, image, label } from '../../kit/index.ts';

/** The stars of the season, which stand in the win pop-up in place of awards. */
export default cell(540, 120, [
  group(
    [
      image('', 'PublicImage/img_big_star_1.png', { x: 36, y: 10, w: 56 }),
      bar('x_starBar', 334, { color: 'gold', x: 100, y: 26, h: 28 }),
      label('x_stars', '12/18', { style: 'heading', x: 452, y: 28 }),
      label('x_gain', '本次获得 1 星', { style: 'good', size: 22, align: 'center', x: 0, y: 80, w: 540 }),
    ],
    { x: 0, y: 0, w: 540, h: 120, ground: 'silk' },
  ),
]);
