/** Purchases, passes and events that run for a time. */
import type { Node } from '../../../engine/Node.ts';
import { later, none } from './answers.ts';

export const activities = {
  /** Puts the shortest time that is left on an activity's button. */
  lifeLongShowMinTime: none<Node, [button: Node]>(),
  /** Tells that a hero was recruited, even one whom the player has already. */
  refreshHeroWG: later<[heroId: number]>(),

  // Passes
  /** Tells that hero memory's state is known, for which the hero pass has tasks. */
  firstYJTask: later(),
};
