/*
 * The shared talisman slot with a minus sign, hidden at first, over its upper right part.
 */
import { cell, image } from '../../kit/index.ts';
import { talismanSlot } from '../../shared/leadScreen.ts';

export default cell(106, 114, [
  ...talismanSlot(),
  image('x_off', 'Lead/img_lead_minus.png', { kind: 'minusSign', x: 76, y: 0, hidden: true }),
]);
