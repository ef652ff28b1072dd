/** Purchases, passes and events that run for a time. */
import type { Node } from '../../../engine/Node.ts';
import { none, nothing } from './answers.ts';

export const activities = {
  /** Puts the shortest time that is left on an activity's button. */
  lifeLongShowMinTime: none<Node, [button: Node]>(),
  /** A hero was recruited, also one whom the player has already. */
  refreshHeroWG: nothing<[heroId: number]>(),

  // Passes
  /** The hero memory's state is known: the hero pass has tasks for it. */
  firstYJTask: nothing(),
};
