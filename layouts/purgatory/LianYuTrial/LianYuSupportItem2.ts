import { button, flatCell } from '../../kit/index.ts';
import { lentHero } from '../../shared/lentHero.ts';

/** One of the player's heroes, who can be lent to friends. */
export default flatCell(636, 122, [
  ...lentHero(),
  button('x_btn', 'yellow', '派遣', { small: true, x: 549, y: 65, anchor: 0.5, dot: 'x_red' }),
]);
