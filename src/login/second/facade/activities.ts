/** Purchases, passes and events that run for a time. */
import type { Node } from '../../../engine/Node.ts';
import { blank, none, nothing, zero } from './answers.ts';

export const activities = {
  /** Puts the shortest time that is left on an activity's button. */
  lifeLongShowMinTime: none<Node, [button: Node]>(),
  /** A hero was recruited, also one whom the player has already. */
  refreshHeroWG: nothing<[heroId: number]>(),

  // Passes
  /** The hero memory's state is known: the hero pass has tasks for it. */
  firstYJTask: nothing(),

  // Boards and festivals
  dwV: none<object>(),
  setDwV: nothing<[by: number]>(),
  getDwGameWords: blank(),
  setDwTaskMsg: nothing<[condition: number, amount: number]>(),
  getDMXProp: zero(),
  setDMXProp: nothing<[by: number]>(),
  getDMXPropNum: zero<[id: number]>(),
  setDMXPropNum: nothing<[id: number, by: number]>(),
  getLuckBabyPropsMyNum: zero(),
  setLuckBabyPropsMyNum: nothing<[count: number]>(),

  // Hit points that a unit takes into its next fight
  getNowFireCityHp: zero<[heroId: number]>(),
  getTxbwInheritHp: (_heroId: number, _side: number, hp: number): number => hp,
};
