import { flatCell, list, listGround, ownRowGround } from '../../kit/index.ts';
import { trialPlace } from '../../shared/trialRank.ts';

/** One of the first three, with the heroes who fought. */
export default flatCell(636, 226, [
  ownRowGround({ x: 0, y: 0, w: 636, h: 226 }),
  listGround({ x: 14, y: 108, w: 608, h: 102 }),
  ...trialPlace,
  list('x_list', { cell: 'Equip/EquipHeroList', rows: 1, gap: 8, x: 24, y: 112, w: 700, h: 110, scale: 0.84 }),
]);
