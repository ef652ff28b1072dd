import { cell, dot, image } from '../../../kit/index.ts';
import { garrisonHero } from '../../../shared/garrisonHero.ts';

/** A place in a garrison. */
export default cell(94, 94, [
  ...garrisonHero(),
  image('x_add', 'PublicImage/img_big_add.png', { x: 21, y: 21, w: 52, hidden: true }),
  dot('x_red', { right: -6, top: -6 }),
]);
