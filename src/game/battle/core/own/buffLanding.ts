/** Whether the buffs of a cast reach their targets. */
import { passes } from '../chance.ts';
import { type BuffEntry, buffEntry } from '../entries.ts';
import type { Actor } from '../FightActor.ts';
import type { FightHitInfo1 } from '../FightHitInfo1.ts';
import type { FightHitInfo2 } from '../FightHitInfo2.ts';
import { getSkillBuffs, getTargetByBuff } from '../targets.ts';
import { BigType, type BuffRecord, BuffTarget, BuffType, CastType, type Logic } from '../vocabulary.ts';
import { MAX_EXTRA_TURNS } from './turns.ts';

/** The most layers of a buff record on one bearer, and the most illusions. Otherwise extra attacks could breed more. */
const MAX_LAYERS = 10;

/** The buffs' entries go into `segment`, the last of `record`. */
export function landBuffs(record: FightHitInfo1, segment: FightHitInfo2, logic: Logic): void {
  const caster = record.self;
  const { fight } = caster;
  if (caster.isDead() && logic.castType !== CastType.death) return;
  for (const mainBuff of getSkillBuffs(logic, caster)) {
    for (const buff of fight.book.recordsOf(mainBuff)) {
      const targets = getTargetByBuff(buff, record.targets, caster);
      if (buff.type !== BuffType.illusion) {
        for (const target of targets) land(record, segment, logic, buffEntry(caster, target, buff, mainBuff, logic));
      } else if (targets.length && fight.illusions.huanjingBuff.length < MAX_LAYERS && lands(segment, buff, 0)) {
        segment.illusions.push(fight.illusions.add(buff, caster, mainBuff, logic));
      }
    }
  }
}

function land(record: FightHitInfo1, segment: FightHitInfo2, logic: Logic, entry: BuffEntry): void {
  const { self: caster, target, buff, mainBuff } = entry;
  if (!canBear(target, buff)) return;
  if (target.camp === caster.camp) {
    if (lands(segment, buff, 0)) apply(segment, entry);
    return;
  }
  const isControl = mainBuff.bigType === BigType.control;
  if (buff.target === BuffTarget.logicTargets && hasDodged(record, target)) entry.isShanBi = true;
  else if (isControl && target.getBuffByType(BuffType.controlImmunity)) entry.isMianYi = true;
  else if (target.getBuffByType(BuffType.shelter) || !lands(segment, buff, target.data.effectDodge)) resist(entry);
  else if (isControl && reflects(target)) {
    const reachesCaster = !caster.isLead && canBear(caster, buff);
    const sentBack = reachesCaster && segment.fanTanBuff(target, caster, buff, logic, mainBuff);
    if (sentBack) segment.addBuffToHero(sentBack);
    return;
  }
  apply(segment, entry);
}

/** The dead take nothing, except that a killing blow may still forbid their revival. */
function canBear(target: Actor, { id, type }: BuffRecord): boolean {
  if (target.buffArr.length >= MAX_LAYERS && target.getBuffsById(id).length >= MAX_LAYERS) return false;
  if (target.isDead()) return type === BuffType.noRevival;
  if (type !== BuffType.extraTurn) return true;
  const waiting = target.buffArr.filter((layer) => layer.type === type).length;
  // A lead gets no extra turns: all would have the same cast key, so a replay couldn't tell them apart.
  return !target.isLead && target.showSkillNum + waiting < MAX_EXTRA_TURNS;
}

function lands(segment: FightHitInfo2, buff: BuffRecord, effectDodge: number): boolean {
  const chance = segment.isCanAddBuff(buff, segment.self);
  return chance !== undefined && passes(segment.self.fight, chance / (1 + Math.max(effectDodge, 0) / 100));
}

function hasDodged(record: FightHitInfo1, target: Actor): boolean {
  const blows = record.getInfos().flatMap(({ hitInfo }) => hitInfo.filter((entry) => entry.target === target));
  return blows.length > 0 && blows.every(({ isDodge }) => isDodge);
}

/** A reflection works as often as its counter says; without one, always. */
function reflects(target: Actor): boolean {
  const mirror = target.getBuffByType(BuffType.reflectControl);
  if (mirror && mirror.disperseNum > 0) mirror.addDisperseNum(-1);
  return mirror !== undefined;
}

/** Notes that a buff was refused, with the same marks as when a shelter refuses a reflected buff. */
function resist(entry: BuffEntry): void {
  entry.isDiKang = true;
  entry.isRemove = true;
}

function apply(segment: FightHitInfo2, entry: BuffEntry): void {
  entry.bars = entry.target.bars();
  segment.addBuffInfo.push(entry);
  segment.addBuffToHero(entry);
}
