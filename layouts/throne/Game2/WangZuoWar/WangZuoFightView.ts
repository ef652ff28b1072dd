import { darkPlate, image, numbered, view } from '../../../kit/index.ts';

const SEAL = 52;
const STEP = 80;

/** Over a battle of a series: how its fights have ended. It lies between the turn order and the heroes. */
export default view([
  darkPlate({ as: 'x_plate', centerX: 0, top: 176, w: 3 * STEP, h: 40 }),
  ...numbered('x_win', 3, (as, n) => image(as, 'WangZuoWar/wz_22.png', { centerX: (n - 2) * STEP, top: 170, w: SEAL })),
]);
