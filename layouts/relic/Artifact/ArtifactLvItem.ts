import { cell, image } from '../../kit/index.ts';
import { materialTile } from '../../shared/relics.ts';

/** One of the five slots for what a relic is fed. */
export default cell(94, 94, [
  materialTile({ x: 0, y: 0 }),
  image('x_add', 'Equip/emptySlot.png', { kind: 'plusCell', x: 0, y: 0, touch: true, hidden: true }),
]);
