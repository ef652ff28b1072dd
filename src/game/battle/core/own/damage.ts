/** The numbers of a hit. `harm` is the strength of one segment in percent. */
import { passes } from '../chance.ts';
import type { Actor } from '../FightActor.ts';
import type { FightHeroInfo } from '../FightHeroInfo.ts';
import type { FightNpcInfo } from '../FightNpcInfo.ts';
import { BigType } from '../vocabulary.ts';

const CRITICAL = 1.5;

/** Takes a random number only if the target's dodge is above the attacker's hit. */
export function isDodged(attacker: Actor, target: FightHeroInfo): boolean {
  const percent = target.data.dodge - attacker.data.hit;
  return percent > 0 && passes(attacker.fight, percent * 100);
}

const leadOf = ({ fight, camp }: FightHeroInfo): FightNpcInfo => fight.heroManager.getUserByCamp(camp).data;

/** Against talismans, a unit is helped by its lead. */
export const critResistance = (attacker: Actor, target: FightHeroInfo): number =>
  target.data.icrit + (attacker.isLead ? leadOf(target).icrit : 0);

/** A whole number, at least 1. */
export function damageOf(attacker: Actor, target: FightHeroInfo, harm: number, isCrit: boolean): number {
  const atk = Math.max(attacker.data.atk, 1);
  const def = Math.max(target.data.def, 0);
  let damage = (((atk * atk) / (atk + def)) * harm) / 100;
  if (isCrit) damage *= CRITICAL + attacker.data.critiDamage / 100;
  // A unit's damage is points, a lead's is that of his talismans, in percent; so is what the other lead takes off.
  if (attacker.isLead) damage *= 1 + (attacker.data.damage - leadOf(target).mitigation) / 100;
  else damage += attacker.data.damage;
  damage += bonusOf(attacker, target) - target.data.mitigation;
  if (attacker.fight.isBetweenPlayers) damage *= 1 + (attacker.data.pvpDamage - target.data.pvpMitigation) / 100;
  return Math.floor(Math.max(damage, 1) + Math.max(attacker.data.trueDamage, 0));
}

function bonusOf(attacker: Actor, target: FightHeroInfo): number {
  let bonus = 0;
  for (const layer of attacker.getBuffsByBigType(BigType.damageBonus)) {
    const damage = layer.getDamage(target);
    // The bonus on the wounded divides by the buff's `disperseNum`, which may be 0.
    if (Number.isFinite(damage)) bonus += damage;
  }
  return bonus;
}

/** So many percent of an actor's attack, as a whole number: healings, revivals, shields, poison. */
export const shareOfAttack = (actor: Actor, percent: number): number =>
  Math.trunc((Math.max(actor.data.atk, 0) * percent) / 100) || 0;
