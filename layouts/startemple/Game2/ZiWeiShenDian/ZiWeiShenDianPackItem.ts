import { flatCell, image, itemIcon } from '../../../kit/index.ts';

/** A piece for the star map, with its name. */
export default flatCell(94, 120, [
  itemIcon('x_icon', { x: 0, y: 0, w: 94, h: 120, sample: { named: '九天玄铁盘', count: '' } }),
  image('x_touchIcon', '', { x: 0, y: 0, w: 94, h: 120, touch: true }),
]);
