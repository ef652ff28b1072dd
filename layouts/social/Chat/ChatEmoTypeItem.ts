/*
 * One emoji group in the drawer's left column, marked as chosen by revealing a second ground of
 * the same size.
 */
import { cell, image, ownRowGround, rowGround } from '../../kit/index.ts';

const whole = { x: 0, y: 0, w: 82, h: 77 } as const;

export default cell(82, 77, [
  rowGround(whole),
  ownRowGround({ as: 'x_select', ...whole, hidden: true }),
  image('x_icon', 'image/Emoji/emoji0.png', { centerX: 0, top: 6, w: 60, touch: true }),
]);
