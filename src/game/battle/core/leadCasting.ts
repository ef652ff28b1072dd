/** How a lead chooses, pays for and casts its skills. Where this differs from a unit's way, the server's does too. */
import { FightHitInfo1 } from './FightHitInfo1.ts';
import type { FightUserInfo } from './FightUserInfo.ts';
import { isCanShowSkill, isOpen } from './own/gate.ts';
import { resolveCast } from './own/hit.ts';
import { BuffType, CastType, type Logic, type Skill, SkillType } from './vocabulary.ts';

/** False when it can't act. Its turn may also pass without a cast, when the rotation finds nothing. */
export function action(lead: FightUserInfo, pick: Skill | undefined): boolean {
  const { fight } = lead;
  if (!lead.isCanAction() || !fight.isHaveEnemy(lead.camp)) return false;
  const skill = getAutoSkill(lead, pick);
  if (!skill) return true;
  lead.nowSkill = skill;
  // No buff lowers a lead's cost.
  lead.addPower(-skill.cost);
  lead.startCooldowns(skill);
  lead.castType = [];
  fight.log.write(lead.logName, '释放技能', skill.id);
  fight.chosenBy = lead;
  for (const logic of fight.book.getArrBySkillLogic(skill.skillLogic))
    shwoOneSkillLogic(lead, logic, skill, CastType.action, 1);
  fight.chosenBy = undefined;
  return true;
}

/** A recorded choice or a pick is taken without a look at mana and cooldowns. */
export function getAutoSkill(lead: FightUserInfo, pick: Skill | undefined): Skill | undefined {
  const chosen = lead.getSkillById(lead.fight.getSelectSKillMap(lead.id, 0), 'id') ?? pick;
  if (!chosen) return nextInRotation(lead);
  lead.fight.addSelectSkillInfo(lead.id, chosen.id, 0);
  return chosen;
}

/**
 * The first skill that can be used behind the one that the lead used last. If the list ends with that one, or with an
 * entry that has no skill, the search goes on at the top. Otherwise the turn may pass without a skill, and the next
 * turn starts at the top.
 */
function nextInRotation(lead: FightUserInfo): Skill | undefined {
  const previous = lead.nowSkill;
  const skills = lead.data.autofight.map((id) => lead.getSkillById(id));
  if (previous && !skills.includes(previous)) return undefined;
  lead.nowSkill = undefined;
  const entries = [...skills.entries()];
  const start = previous ? skills.indexOf(previous) + 1 : 0;
  const wraps = start === skills.length || !skills.at(-1);
  const isSilenced = lead.getBuffByType(BuffType.silence) !== undefined;
  for (const [place, skill] of [...entries.slice(start), ...(wraps ? entries : [])]) {
    if (!skill) continue;
    if (isSilenced && place > 0) return undefined;
    if (!lead.cooldownOf(skill) && skill.cost <= lead.power && lead.isDueAutomatically(skill)) return skill;
  }
  return undefined;
}

/** True when it has logics of this cast type, whether or not one was cast. Nothing can stop a lead from trying. */
export function showByCastType(lead: FightUserInfo, cast: number): boolean {
  const logics = lead.castTypeInfo.get(cast);
  if (!logics || !isOpen(lead, cast)) return false;
  for (const logic of logics) shwoOneSkillLogic(lead, logic, lead._bigSkillInfo.get(logic.id)!, cast);
  return true;
}

/** Extra attacks come after the first. A triggered cast has no `atkNum`, and makes none. */
function shwoOneSkillLogic(lead: FightUserInfo, logic: Logic, skill: Skill, cast: number, atkNum?: number): void {
  lead.atkNum = atkNum ?? 1;
  if (!isCanShowSkill(logic, lead, cast)) return;
  const record = new FightHitInfo1(lead, logic, skill);
  resolveCast(record, logic, skill);
  lead.fight.addInfo(record);
  lead.fight.settleDeaths();

  if (logic.skillType !== SkillType.normalAttack) return;
  lead.castType.push(CastType.afterLeadAttack);
  if (atkNum !== undefined && atkNum <= lead.getBuffsByType(BuffType.extraAttack).length)
    shwoOneSkillLogic(lead, logic, skill, cast, atkNum + 1);
}
