/** What one cast of a logic does: its hits, segment by segment and target by target, and then its buffs. */
import { isCrit } from '../chance.ts';
import { type HitEntry, hitEntry } from '../entries.ts';
import type { Actor } from '../FightActor.ts';
import type { FightHeroInfo } from '../FightHeroInfo.ts';
import type { FightHitInfo1 } from '../FightHitInfo1.ts';
import type { FightHitInfo2 } from '../FightHitInfo2.ts';
import { getTargetHero } from '../targets.ts';
import { BuffType, CastType, type Logic, LogicType, Occasion, type Skill } from '../vocabulary.ts';
import { canRise } from './aim.ts';
import { notify } from './buffEffects.ts';
import { landBuffs } from './buffLanding.ts';
import { critResistance, damageOf, isDodged, shareOfAttack } from './damage.ts';

type Units = readonly FightHeroInfo[];

/** Fills a record. `forced` are the targets of a strike out of turn. Without a target nothing happens. */
export function resolveCast(record: FightHitInfo1, logic: Logic, skill: Skill, forced?: Units): void {
  const caster = record.self;
  const { fight } = caster;
  // Only damage is turned on the forced targets; a heal or a buff logic of the same skill still
  // looks for its own. The living are picked anew for each logic, since an earlier one may have
  // killed some of them.
  const isForced = forced !== undefined && logic.type === LogicType.damage;
  const targets = isForced
    ? forced.filter((unit) => !unit.isDead() && !unit.isDevoured())
    : getTargetHero(logic, caster);
  record.targets = targets;
  caster.lastTargetHeros = targets;
  // The caller has already added the record, so it stays with its empty targets. `fireOnCast`
  // isn't reached, so `chosenBy` still stands, and the skill's next logic that finds a target
  // opens the skill instead.
  if (!targets.length) return;

  fireOnCast(record, logic, skill);
  fight.book.listsOf(logic).harm.forEach((harm, index) => {
    const segment = record.addSegment(index);
    for (const target of targets) hit(segment, logic, target, harm);
  });
  // Buffs and removals go with the last segment, so there has to be one by now, even for a logic
  // that deals no harm.
  const last = record.getInfos().at(-1)!;
  landBuffs(record, last, logic);
  if (logic.costBuff) last.costBuff(logic, caster, last.addBuffInfo);
  takeRemovals(last);
  if (record.opensSkill && logic.type === LogicType.damage) callAssistants(caster);
  record.field = fight.field();
}

/** The caster's layers that wait for this skill or this logic take effect first. */
function fireOnCast(record: FightHitInfo1, logic: Logic, skill: Skill): void {
  const caster = record.self;
  // `action` sets `chosenBy` for the caster's own turn, and the first record with targets uses it
  // up, so a skill of three logics fires `onCast` at most once. It is cleared before anything is
  // notified, or a cast set off by `onCast` could open the skill again.
  record.opensSkill = caster.fight.chosenBy === caster && logic.castType === CastType.action;
  if (record.opensSkill) caster.fight.chosenBy = undefined;
  if (!caster.buffArr.length) return;
  if (record.opensSkill) {
    notify(caster, 'onCast');
    record.pushBuffInfo(caster.showBuffByOccasion(Occasion.skillCast, skill.skillId));
  }
  record.pushBuffInfo(caster.showBuffByOccasion(Occasion.logicCast, logic.id));
}

function hit(segment: FightHitInfo2, logic: Logic, target: FightHeroInfo, harm: number): void {
  const caster = segment.self;
  // Checked anew for every target: what a hit sets off may kill the caster, and its remaining hits
  // are then dropped, unless it casts because of its death.
  if (caster.isDead() && logic.castType !== CastType.death) return;
  if (logic.type === LogicType.revive) revive(segment, target, harm);
  else if (target.isDead()) return;
  else if (logic.type === LogicType.damage) strike(segment, logic, target, harm);
  else if (logic.type === LogicType.heal) heal(segment, target, harm);
}

function heal(segment: FightHitInfo2, target: FightHeroInfo, harm: number): void {
  const entry = addEntry(segment, target);
  entry.hitNum = target.addHp(shareOfAttack(segment.self, harm), segment.self);
  close(entry);
}

function revive(segment: FightHitInfo2, target: FightHeroInfo, harm: number): void {
  // A target raised by an earlier segment is alive by now, so further segments pass it by.
  if (!target.isDead() || !canRise(target)) return;
  const entry = addEntry(segment, target);
  target.revive(shareOfAttack(segment.self, harm), segment.self);
  entry.isRevive = true;
  entry.hitNum = target.hp;
  close(entry);
}

/** One blow: dodge, critical hit, immunity, damage; then what the damage sets off. */
function strike(segment: FightHitInfo2, logic: Logic, target: FightHeroInfo, harm: number): void {
  const attacker = segment.self;
  const entry = addEntry(segment, target);
  if (!attacker.isLead && !target.hitArr.includes(attacker)) target.hitArr.push(attacker);
  entry.isDodge = isDodged(attacker, target);
  if (entry.isDodge) return;
  // Drawn before immunity is looked at, so a blocked blow can use up a random number too. Swapping
  // the two would shift the later draws of a fight with the same seed.
  entry.isCrit = isCrit(attacker.data, { icrit: critResistance(attacker, target) }, attacker.fight);
  entry.isBuff35 = blocks(target);
  if (entry.isBuff35) return;

  const damage = damageOf(attacker, target, harm, entry.isCrit);
  const isFollowedUp = segment.isAddHarm(logic, attacker, target, entry.isCrit);
  // With a damage of 255 and an `addHarm` of 30 this is 76, rounded down from 76.5.
  const followUp = isFollowedUp ? Math.floor((damage * logic.addHarm) / 100) : 0;
  const dealt = wound(entry, damage, followUp);

  // `dealt` is 0 if a pool took the blow, which then steals no life. The reactions below still
  // come; a dodged or blocked blow has returned before them.
  if (dealt && !attacker.isLead) {
    stealLife(entry, attacker, dealt);
    if (!attacker.isDead()) segment.showBuff31(target, attacker, -dealt, logic);
  }
  target.hitTunShi();
  if (entry.isCrit) notify(attacker, 'onCrit');
  notify(target, 'onHit');
}

/** Immunity to damage stops as many blows as its counter says; without one, all. */
function blocks(target: FightHeroInfo): boolean {
  // Counts the blow as it asks, so it must be called once per blow. The layer is looked up before
  // its counter drops, so the blow that uses up the last count is still stopped.
  const immunity = target.getBuffByType(BuffType.damageImmunity);
  if (immunity && immunity.disperseNum > 0) immunity.addDisperseNum(-1);
  return immunity !== undefined;
}

/** Shields take the damage first, then the hit points. Returns the damage; 0 if a pool of imprisonment took the rest. */
function wound(entry: HitEntry, damage: number, followUp: number): number {
  const { target } = entry;
  const total = damage + followUp;
  if (target.getBuffByType(BuffType.imprison)) {
    entry.addJinGuHd = target.addHdBuffHandler(target.addHdPercentum(-total));
    target.addJinGuHD(entry.addJinGuHd);
    close(entry);
    return 0;
  }
  entry.hitNum = -damage;
  // Subtracted from 0, since negating a `followUp` of 0 would give -0.
  entry.harm = 0 - followUp;
  // If `addHp` answers -70 to a total of 100, 30 count as absorbed.
  entry.absorbed = total + target.addHp(-total, entry.self);
  close(entry);
  return total;
}

function stealLife(entry: HitEntry, attacker: FightHeroInfo, damage: number): void {
  const percent = attacker.getBuffValByType(BuffType.lifeSteal, 'hp');
  if (percent <= 0) return;
  entry.xiXue = attacker.addHp(Math.floor((damage * percent) / 100), attacker);
  entry.selfHp = attacker.hp;
}

function addEntry(segment: FightHitInfo2, target: FightHeroInfo): HitEntry {
  const entry = hitEntry(segment.self, target);
  segment.hitInfo.push(entry);
  return entry;
}

/**
 * Reads the target as it is now, so it has to come after the change to its hit points. Dodged and
 * blocked blows skip it and keep what `hitEntry` filled in.
 */
function close(entry: HitEntry): void {
  entry.isDead = entry.target.isDead();
  entry.bars = entry.target.bars();
}

/** The layers that this cast has broken, dispelled or used up are seen to go with it. */
function takeRemovals(segment: FightHitInfo2): void {
  for (const unit of segment.self.fight.heroManager.onField) {
    if (!unit.removeBuffInfo.length) continue;
    segment.initRemoveBuffInfo(unit.removeBuffInfo);
    // A new array, because the segment was handed the old one and may still hold it.
    unit.removeBuffInfo = [];
  }
}

/**
 * Runs for the record that opens a skill, not for each logic. A strike through `beiYaoZhan` opens
 * none, so an assist made that way calls no further assistants.
 */
function callAssistants(attacker: Actor): void {
  for (const ally of attacker.fight.heroManager.onField) {
    if (ally !== attacker && ally.camp === attacker.camp) notify(ally, 'onAllyAttack', attacker);
  }
}
