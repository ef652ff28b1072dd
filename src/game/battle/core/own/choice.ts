/** Which skill a unit uses on its turn. */
import type { Actor } from '../FightActor.ts';
import type { FightHeroInfo } from '../FightHeroInfo.ts';
import { BuffType, CastType, type Logic, LogicType, type Skill } from '../vocabulary.ts';
import { canRise } from './aim.ts';

/** Automatic play keeps a healing until somebody is below this share of his hit points, in percent. */
const WORTH_HEALING = 80;

/** The recorded choice, the player's pick, the first skill of its order that is of use, or its normal attack. */
export function getAutoSkill(unit: FightHeroInfo, pick: Skill | undefined): Skill | undefined {
  const { fight, data, id, showSkillNum } = unit;
  const recorded = data.isSummon ? 0 : fight.getSelectSKillMap(id, showSkillNum);
  const chosen = recorded ? unit.getSkillById(recorded, 'id') : pick;
  if (chosen && isUsable(unit, chosen)) {
    fight.addSelectSkillInfo(id, chosen.id, showSkillNum);
    return chosen;
  }
  for (const entry of data.autofight) {
    const skill = unit.getSkillById(entry);
    if (skill && isUsable(unit, skill) && unit.isDueAutomatically(skill) && isOfUse(unit, skill)) return skill;
  }
  return unit.getPuGong();
}

/** The skills that an actor can choose from, usable now or not. */
export const activeSkillsOf = (actor: Actor): Skill[] => actor.data.skills.filter((skill) => isActive(actor, skill));

/** The mana that a skill costs this actor now. Buffs make it cheaper or free for units, never for a lead. */
export function priceOf(actor: Actor, { cost }: Skill): number {
  if (actor.isLead || !cost) return cost;
  if (actor.getBuffByType(BuffType.freeCasting)) return 0;
  const discount = actor.getBuffsByType(BuffType.cheaperSkills).reduce((sum, layer) => sum + layer.disperseNum, 0);
  return Math.max(cost - discount, 0);
}

/** Whether an actor can cast a skill on its turn, by hand or automatically. */
export function isUsable(actor: Actor, skill: Skill): boolean {
  if (actor.cooldownOf(skill) || priceOf(actor, skill) > actor.fight.heroManager.getUserByCamp(actor.camp).power)
    return false;
  if (!actor.data.skills.includes(skill) || !isActive(actor, skill)) return false;
  return actor.isLead || !isKeptToNormalAttack(actor) || skill === actor.getPuGong();
}

const isKeptToNormalAttack = (unit: FightHeroInfo): boolean =>
  Boolean(
    unit.getBuffByType(BuffType.silence) ??
      unit.getBuffByType(BuffType.taunt) ??
      unit.getBuffByType(BuffType.confusion),
  );

const logicsOf = ({ fight }: Actor, skill: Skill): readonly Logic[] => fight.book.getArrBySkillLogic(skill.skillLogic);
const isAction = ({ castType }: Logic): boolean => castType === CastType.action;
const isActive = (actor: Actor, skill: Skill): boolean => logicsOf(actor, skill).some(isAction);

/** A revival needs a fallen hero with a free place, a healing somebody who is hurt. */
function isOfUse(unit: FightHeroInfo, skill: Skill): boolean {
  const allies = (areDead: boolean) => unit.fight.heroManager.getHerosByCampAndIsDead(unit.camp, areDead);
  return logicsOf(unit, skill).some((logic) => {
    if (!isAction(logic)) return false;
    if (logic.type === LogicType.revive) return allies(true).some(canRise);
    return logic.type !== LogicType.heal || allies(false).some(({ hpPercent }) => hpPercent < WORTH_HEALING);
  });
}
