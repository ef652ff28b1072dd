import { cell, times } from '../../../kit/index.ts';
import { totemTile } from '../../../shared/totems.ts';

/** Two totems of the collection. */
export default cell(
  720,
  334,
  times(2, (i) => totemTile({ field: `tile${i + 1}`, light: 'B', x: 20 + i * 350, y: 0, w: 330, h: 322, size: 200 })),
  'scenery',
);
