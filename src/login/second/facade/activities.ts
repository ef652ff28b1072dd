/** Purchases, passes and events that run for a time. */
import type { Node } from '../../../engine/Node.ts';
import { later, none } from './answers.ts';

export const activities = {
  /** Puts the shortest time that is left on an activity's button. */
  lifeLongShowMinTime: none<Node, [button: Node]>(),
  /** A hero was recruited, also one whom the player has already. */
  refreshHeroWG: later<[heroId: number]>(),

  // Passes
  /** The hero memory's state is known: the hero pass has tasks for it. */
  firstYJTask: later(),
};
