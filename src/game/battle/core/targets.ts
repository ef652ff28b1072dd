/** Whom a logic and its buffs reach. Ours: the shapes of targets, in `own/aim.ts`. */
import { getRandomArr } from './chance.ts';
import type { Actor } from './FightActor.ts';
import type { FightHeroInfo } from './FightHeroInfo.ts';
import { getTargetByBuff1, getTargetByCamp } from './own/aim.ts';
import { sortHero } from './own/turns.ts';
import {
  type BuffRecord,
  BuffType,
  CastType,
  type Logic,
  LogicType,
  type MainBuff,
  otherCamp,
  type Skill,
} from './vocabulary.ts';

type Units = readonly FightHeroInfo[];

export function getTargetHero(logic: Logic, caster: Actor): Units {
  const { condition } = caster.fight.book.listsOf(logic);
  const targets = forcedTargets(logic, caster) ?? spliceScopeConditionTarget(getTargets(logic, caster), condition);
  return targets.filter((unit) => !unit.isDevoured());
}

/** Taunt and confusion decide whom a unit's own attack hits, whatever its shape and condition. */
function forcedTargets(logic: Logic, caster: Actor): Units | undefined {
  if (caster.isLead || logic.type !== LogicType.damage || logic.castType !== CastType.action) return undefined;
  const taunt = caster.getBuffByType(BuffType.taunt);
  if (taunt) {
    if (!taunt.self.isLead && !taunt.self.isDead()) return [taunt.self];
    taunt.costBuff();
    return [];
  }
  if (!caster.getBuffByType(BuffType.confusion)) return undefined;
  const { fight } = caster;
  const others = fight.heroManager.onField.filter((unit) => unit !== caster && !unit.isDead() && !unit.isDevoured());
  return getRandomArr(others, 1, fight);
}

/** Only damage seeks the other camp. */
export function getTargets(logic: Logic, caster: Actor): Units {
  switch (logic.type) {
    case LogicType.damage:
      return getTargetByCamp(logic, caster, otherCamp(caster.camp), false);
    case LogicType.buff:
    case LogicType.heal:
      return getTargetByCamp(logic, caster, caster.camp, false);
    case LogicType.revive:
      return getTargetByCamp(logic, caster, caster.camp, true).filter((unit) => !unit.data.isSummon);
    default:
      caster.fight.log.write(logic.id, '技能类型错误', logic.type);
      return [];
  }
}

/** By the kind of a scope condition, whether a target is kept. */
const conditions: Record<number, (unit: FightHeroInfo, value: number, count?: number) => boolean> = {
  1: (unit, type) => unit.getBuffByType(type) !== undefined,
  2: (unit, id, count) => count === undefined || unit.getBuffsById(id).length >= count,
  3: (unit, id) => unit.getBuffsById(id).length > 0,
  4: (unit, percent) => unit.hpPercent > percent,
  5: (unit, bigType) => unit.getBuffByBigType(bigType) !== undefined,
};

export function spliceScopeConditionTarget(units: Units, condition: readonly number[]): Units {
  if (!condition.length) return units;
  const [kind = 0, value = 0, count] = condition;
  const keeps = conditions[kind];
  return keeps ? units.filter((unit) => keeps(unit, value, count)) : units;
}

/** The main buffs of one cast: one of the logic's alternatives, and that of the caster's skill that the logic names. */
export function getSkillBuffs(logic: Logic, caster: Actor): readonly MainBuff[] {
  const { fight } = caster;
  const drawn = getRandomArr(fight.book.listsOf(logic).mainBuffs, 1, fight)[0] ?? [];
  const own = logic.skillBuffId && !caster.isLead ? caster.getSkillById(logic.skillBuffId, 'skillId') : undefined;
  return own ? [...drawn, ...fight.book.rows('buffConfig', [own.buffId])] : drawn;
}

/** In speed order. */
export function getTargetByBuff(record: BuffRecord, logicTargets: Units, caster: Actor): readonly Actor[] {
  if (record.type === BuffType.illusion) return caster.fight.heroManager.getHerosByCampAndIsDead(caster.camp);
  return getTargetByBuff1(record, logicTargets, caster)
    .filter((actor) => !actor.isDevoured())
    .sort(sortHero);
}

/**
 * The server's look-ahead for skills that revive: true only while a fallen hero shares its place with a living unit.
 * That is just where nobody can rise, so our choice of skill asks `canRise` instead.
 */
export function isCanShowFuhuo(skill: Skill, { fight, camp }: Actor): boolean {
  if (!fight.book.getArrBySkillLogic(skill.skillLogic).some(({ type }) => type === LogicType.revive)) return true;
  const units = fight.heroManager.getHerosByCamp(camp);
  const occupied = units.filter((unit) => !unit.isDead()).map(({ position }) => position);
  return units.some((unit) => unit.isDead() && !unit.data.isSummon && occupied.includes(unit.position));
}
