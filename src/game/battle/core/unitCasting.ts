/** How a unit pays for its skills and casts them. A lead differs in small ways that matter: `leadCasting.ts`. */
import type { FightBuffInfo } from './FightBuffInfo.ts';
import type { FightHeroInfo } from './FightHeroInfo.ts';
import { FightHitInfo1 } from './FightHitInfo1.ts';
import { getAutoSkill, priceOf } from './own/choice.ts';
import { isCanShowSkill, isOpen } from './own/gate.ts';
import { resolveCast } from './own/hit.ts';
import { BuffType, CastType, CERTAIN, type Logic, type Skill, SkillType } from './vocabulary.ts';

type Targets = readonly FightHeroInfo[];

/** A unit's ordinary action, with the player's pick or its own choice. False when it didn't act. */
export function action(unit: FightHeroInfo, pick: Skill | undefined): boolean {
  const { fight } = unit;
  unit.nowSkill = undefined;
  if (!unit.isCanAction() || !fight.isHaveEnemy(unit.camp)) return false;
  const skill = getAutoSkill(unit, pick);
  if (!skill) return false;
  unit.nowSkill = skill;
  fight.log.write(unit.logName, '释放技能', skill.id);
  skillCost(unit, skill);
  fight.chosenBy = unit;
  const hasLogics = shwoAllSkillLogic(unit, skill);
  fight.chosenBy = undefined;
  if (skill.cost > 0) showBuff29(unit);
  return hasLogics;
}

export function skillCost(unit: FightHeroInfo, skill: Skill): void {
  unit.startCooldowns(skill);
  const price = priceOf(unit, skill);
  if (price) unit.fight.heroManager.getUserByCamp(unit.camp).addPower(-price);
}

/** Fires a unit's logics of one cast type. True when one was cast. */
export function showByCastType(unit: FightHeroInfo, cast: number): boolean {
  const logics = unit.castTypeInfo.get(cast);
  if (!logics || !isOpen(unit, cast) || !unit.isCanAction() || unit.getFengYinBuff()) return false;
  if (unit.isDead() && cast !== CastType.death) return false;
  let hasCast = false;
  for (const logic of logics) {
    const skill = unit._bigSkillInfo.get(logic.id)!;
    if (cast === CastType.opening) unit.startCooldowns(skill);
    if (shwoOneSkillLogic(unit, logic, skill, cast)) hasCast = true;
  }
  // A revival that has failed is never tried again.
  if (unit.isDead() && cast === CastType.death) unit.castTypeInfo.delete(cast);
  return hasCast;
}

/** Offers every logic of a skill as an action. False when the skill has none. */
export function shwoAllSkillLogic(unit: FightHeroInfo, skill: Skill, targets?: Targets): boolean {
  const logics = unit.fight.book.getArrBySkillLogic(skill.skillLogic);
  for (const logic of logics) shwoOneSkillLogic(unit, logic, skill, CastType.action, 1, targets);
  return logics.length > 0;
}

/**
 * Casts one logic, as often as its skill type says. Extra attacks are attempted before the first one, so the last of
 * them is recorded first.
 */
export function shwoOneSkillLogic(
  unit: FightHeroInfo,
  logic: Logic,
  skill: Skill,
  cast: number,
  atkNum = 1,
  targets?: Targets,
): boolean {
  unit.atkNum = atkNum;
  if (atkNum <= layersThatRepeat(unit, logic).length) shwoOneSkillLogic(unit, logic, skill, cast, atkNum + 1, targets);
  else if (logic.skillType === SkillType.oncePerLayer) return false;
  if (!isCanShowSkill(logic, unit, cast)) return false;

  const record = new FightHitInfo1(unit, logic, skill);
  unit.fight.addInfo(record);
  resolveCast(record, logic, skill, targets);
  unit.fight.settleDeaths();

  if (logic.skillType === SkillType.repeating && logic.probability < CERTAIN)
    shwoOneSkillLogic(unit, logic, skill, cast, unit.atkNum + 1, targets);
  return true;
}

function layersThatRepeat(unit: FightHeroInfo, { skillType, castPar }: Logic): readonly FightBuffInfo[] {
  if (skillType === SkillType.normalAttack) return unit.getBuffsByType(BuffType.extraAttack);
  return skillType === SkillType.oncePerLayer ? unit.getBuffsById(castPar) : [];
}

/** Strikes the living among these targets with its normal attack, out of turn and for free. */
export function beiYaoZhan(unit: FightHeroInfo, targets: Targets): void {
  const living = targets.filter((target) => !target.isDead());
  if (!living.length || !unit.isCanAction() || unit.isDead()) return;
  const skill = unit.getPuGong();
  if (!skill) return;
  unit.nowSkill = skill;
  shwoAllSkillLogic(unit, skill, living);
}

/** Casts, for free, its own skill of the family that a layer names. */
export function showBuff44(unit: FightHeroInfo, { config }: FightBuffInfo): void {
  const skill = unit.getSkillById(Number(config.changeAction), 'skillId');
  if (skill) shwoAllSkillLogic(unit, skill);
  else unit.fight.log.write(unit.logName, '没有技能', config.changeAction);
}

/** A skill that costs mana sets off the curses on its caster: the more rounds one had left, the more it hurts. */
export function showBuff29(unit: FightHeroInfo): void {
  for (const curse of unit.getBuffsByType(BuffType.curse)) {
    const atk = curse.amounts.find(([key]) => key === 'atk')?.[1] ?? 0;
    const addHp = unit.addHp((atk / 100) * curse.lastRound, curse.self);
    curse.costBuff();
    // The curse is shown before the shields that it broke.
    unit.removeBuffInfo.unshift({ ...unit.removeBuffInfo.pop()!, addHp, isDead: unit.isDead() });
    unit.queueRemovals(unit);
  }
}
