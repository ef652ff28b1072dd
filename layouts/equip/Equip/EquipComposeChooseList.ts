import { cell, image } from '../../kit/index.ts';
import { pieceRow, wearerLabel } from '../../shared/equipment.ts';

/** A piece that can be ticked. */
export default cell(636, 132, [
  ...pieceRow(),
  wearerLabel({ right: 20, y: 14 }),
  image('x_check', 'Equip/EquipImg8.png', { right: 36, y: 56, w: 48 }),
]);
