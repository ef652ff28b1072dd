/*
 * Lays out one round's grand prize, with the current-round ground, claim button and received stamp
 * as parts over the plain row.
 */
import { button, cell, dot, image, itemIcon, label, on, ownRowGround, piece, rowGround } from '../../../kit/index.ts';

const whole = { left: 0, right: 0, top: 0, bottom: 0 } as const;
/**
 * Passes each builder the name for its part, so stamp, button and dot follow the shared claim
 * naming.
 */
const node = piece('claim');

/** The grand prize of a round. */
export default cell(150, 204, [
  rowGround(whole),
  ownRowGround({ as: 'x_now', ...whole }),
  label('x_name', '第12轮', { style: 'heading', align: 'center', top: 12 }),
  itemIcon('x_prop', { x: 30, y: 44, w: 90, touch: true }),
  node('stamp', (as) => image(as, 'PublicImage/img_receiveed.png', { centerX: 0, top: 60, hidden: true })),
  on(
    node('button', (as) => button(as, 'yellow', '领取', { small: true, w: 118, centerX: 0, bottom: 12 })),
    [node('dot', dot)],
  ),
]);
