import { cell, list } from '../../kit/index.ts';

/** The bloods of one group; code centres the list. */
export default cell(640, 114, [
  list('x_list', { cell: 'Mount/MountBloodOne', rows: 1, gap: 12, x: 2, y: 0, w: 636, h: 114 }),
]);
