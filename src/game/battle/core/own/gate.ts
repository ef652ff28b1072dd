/** What stands before every cast of a logic. */
import { passes } from '../chance.ts';
import type { Actor } from '../FightActor.ts';
import { CastType, type Logic, SkillType } from '../vocabulary.ts';

/** The cast types that fire without having been raised. */
const castTypes: readonly number[] = [
  CastType.opening,
  CastType.beforeOwnAction,
  CastType.beforeOtherActs,
  CastType.beforeAllyActs,
  CastType.afterOpening,
];

/** A repeating strike ends here, however lucky its caster is. */
const MAX_STRIKES = 10;

export const isOpen = (actor: Actor, cast: number): boolean =>
  castTypes.includes(cast) || actor.castType.includes(cast);

/** An action offers all logics of its skill, the passive ones too; only those of the cast type at hand pass. */
export function isCanShowSkill(logic: Logic, caster: Actor, cast: number): boolean {
  if (logic.castType !== cast || (caster.isDead() && cast !== CastType.death)) return false;
  if (logic.skillType === SkillType.repeating) {
    if (caster.atkNum === 1) return true;
    if (caster.atkNum > MAX_STRIKES) return false;
  }
  return passes(caster.fight, logic.probability);
}
