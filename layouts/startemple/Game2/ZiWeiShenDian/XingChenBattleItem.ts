import { flatCell, itemIcon } from '../../../kit/index.ts';
import { holdingRow } from '../../../shared/holdingRow.ts';

/** A piece that fits a place of the star map. */
export default flatCell(636, 116, holdingRow(itemIcon('x_icon', { touch: true })));
