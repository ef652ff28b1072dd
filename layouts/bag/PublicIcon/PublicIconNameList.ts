/*
 * A touchable item icon with 26 of height left below it for the name.
 */
import { cell, itemIcon } from '../../kit/index.ts';

export default cell(94, 120, [itemIcon('x_propRT', { y: 0, touch: true, sample: { named: '九转还魂丹' } })]);
