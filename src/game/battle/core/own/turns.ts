/** Who acts first, how mana comes, and how long a fight may take. */
import type { Actor } from '../FightActor.ts';

export const MAX_ROUND = 15;
export const FIRST_MANA = 3;
export const MANA_FOR_A_BAR = 3;
/** For one unit in one round; without a limit, a skill that grants its caster a turn would never let the fight end. */
export const MAX_EXTRA_TURNS = 2;

/** The faster first; of equals the one that was made first, and leads last. */
export const sortHero = (a: Actor, b: Actor): number => b.data.sp - a.data.sp || a.serial - b.serial;

/** Every turn is a point on the camp's action bar, also one that is lost. A summon's isn't. */
export function fillActionBar(actor: Actor): void {
  const counts = actor.isLead ? actor.isCanaddAction : !actor.data.isSummon;
  if (counts) actor.fight.heroManager.getUserByCamp(actor.camp).addAction(1);
}
