/*
 * A touchable item icon that fills its cell, for lists without names.
 */
import { flatCell, itemIcon } from '../../kit/index.ts';

export default flatCell(94, 94, [itemIcon('x_propRT', { touch: true })]);
