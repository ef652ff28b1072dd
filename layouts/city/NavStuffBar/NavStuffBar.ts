import { image, list, view } from '../../kit/index.ts';

/** Title and currencies of a page, below the top bar. Code widens the list to the left, as its cells need it. */
export default view(
  [
    image('x_icon', '', { x: 12, y: 108, w: 200, h: 50, sample: 'Activity/activity_title61.png' }),
    list('x_list', {
      cell: 'NavStuffBar/NavStuffBarItem',
      rows: 1,
      gap: 4,
      x: 710,
      y: 112,
      anchor: [1, 0],
      w: 312,
      h: 38,
    }),
  ],
  { w: 720, h: 160 },
);
