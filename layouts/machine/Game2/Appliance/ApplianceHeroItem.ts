import { cell, image } from '../../../kit/index.ts';
import { garrisonHero } from '../../../shared/garrisonHero.ts';

/** A hero who may garrison the machine; the mark says that he will. */
export default cell(94, 94, [
  ...garrisonHero(),
  image('x_tick', 'SetUser/tick.png', { kind: 'tick', x: 44, y: 44, w: 48, hidden: true }),
]);
