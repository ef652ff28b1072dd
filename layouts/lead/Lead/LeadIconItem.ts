/*
 * A cell of 106 by 114 that holds nothing but the shared talisman slot.
 */
import { cell } from '../../kit/index.ts';
import { talismanSlot } from '../../shared/leadScreen.ts';

export default cell(106, 114, talismanSlot());
