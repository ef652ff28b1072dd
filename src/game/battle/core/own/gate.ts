/** The tests that every cast of a logic has to pass. */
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

/** How often a repeating strike hits at most, however lucky its caster is. */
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
