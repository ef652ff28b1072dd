/*
 * Lays out one day of the row, with its plate, chosen state, lock and dot.
 */
import { dot, flatCell, image, label, ownRowGround, rowGround } from '../../kit/index.ts';

/**
 * Shared by the plain ground, the chosen ground and the frame, so that they cover each other
 * exactly when shown.
 */
const plate = { x: 1, y: 6, w: 96, h: 54 };

export default flatCell(98, 62, [
  rowGround({ as: 'x_btn', ...plate, touch: true }),
  ownRowGround({ as: 'x_chosen', ...plate, hidden: true }),
  image('x_frame', 'TargetSevenDay/chosenDay.png', { kind: 'selection', ...plate, hidden: true }),
  label('x_day', '第10天', { bold: true, align: 'center', x: 1, y: 21, w: 96 }),
  image('x_lock', 'PublicImage/img_lock.png', { kind: 'lock', x: 72, y: 0, w: 24, hidden: true }),
  dot('x_red', { top: 0, right: 0 }),
]);
