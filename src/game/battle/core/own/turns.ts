/** Who acts first, how mana comes, and how long a fight may take. */
import type { Actor } from '../FightActor.ts';

export const MAX_ROUND = 15;
export const FIRST_MANA = 3;
export const MANA_FOR_A_BAR = 3;
/** For one unit in one round; without a limit, a skill that grants its caster a turn would never let the fight end. */
export const MAX_EXTRA_TURNS = 2;

/** Sorts the fastest first. Of equals, the unit that was made first comes first, and a lead last. */
export const sortHero = (a: Actor, b: Actor): number => b.data.sp - a.data.sp || a.serial - b.serial;

/**
 * A turn gives the camp's action bar a point, even if the actor could do nothing. Turns of summons and of leads without
 * an active skill give none.
 */
export function fillActionBar(actor: Actor): void {
  const counts = actor.isLead ? actor.isCanaddAction : !actor.data.isSummon;
  if (counts) actor.fight.heroManager.getUserByCamp(actor.camp).addAction(1);
}
