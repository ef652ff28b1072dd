import { cell, list } from '../../kit/index.ts';

/** The bloods of one group; code centres the list. */
export default cell(640, 114, [
  list('x_list', { cell: 'Mount/MountBloodOne', rows: 1, gap: 8, x: 0, y: 0, w: 640, h: 114 }),
]);
