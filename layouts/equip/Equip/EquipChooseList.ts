import { button, cell } from '../../kit/index.ts';
import { pieceRow, wearerLabel } from '../../shared/equipment.ts';

/** A piece that can be put on. */
export default cell(636, 132, [
  ...pieceRow(),
  wearerLabel({ right: 20, y: 14 }),
  button('x_btn', 'yellow', '穿戴', { small: true, w: 108, right: 14, y: 56 }),
]);
