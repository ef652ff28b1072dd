import { passes } from './chance.ts';
import { type BuffEntry, buffEntry, type HitEntry, hitEntry, isRefused, takeEffect } from './entries.ts';
import type { Actor } from './FightActor.ts';
import type { FightBuffInfo } from './FightBuffInfo.ts';
import type { FightHeroInfo } from './FightHeroInfo.ts';
import { type BuffRecord, BuffType, type Logic, LogicType, type MainBuff } from './vocabulary.ts';

/** When a hit is followed up, by the logic's `castAddType`. Its `addHarmBuff` is the buff or the percentage. */
export const FollowUp = {
  onCrit: 1,
  casterBears: 2,
  alwaysAndUsesUp: 3,
  targetBearsType: 4,
  targetBelow: 5,
  always: 6,
  targetAbove: 7,
  alwaysToo: 8,
} as const;

/** A logic with this `costBuffType` uses up buffs only if one of its own has landed. */
const ONLY_IF_LANDED = 2;

/** A hit segment: what the stage shows at one moment of an action, with the rules for its side effects. */
export class FightHitInfo2 {
  readonly self: Actor;
  /** Which element of the logic's `harm` this is. */
  readonly harmsI: number;
  readonly hitInfo: HitEntry[] = [];
  readonly addBuffInfo: BuffEntry[] = [];
  /** Ids of the buff records that decided something here. */
  readonly showBuffInfo: number[] = [];
  /** The illusions that have begun. */
  readonly illusions: FightBuffInfo[] = [];

  constructor(self: Actor, harmsI = 0) {
    this.self = self;
    this.harmsI = harmsI;
  }
  get isAddHuanJing(): boolean {
    return this.illusions.length > 0;
  }

  /** Whether a hit is followed up. Layers that last until they are triggered are used up by this. */
  isAddHarm(logic: Logic, caster: Actor, target: FightHeroInfo, isCrit: boolean): boolean {
    if (!logic.castAddType) return false;
    const value = Number(logic.addHarmBuff);
    switch (logic.castAddType) {
      case FollowUp.onCrit:
        return isCrit;
      case FollowUp.casterBears:
        return this.#trigger(caster.getBuffsById(value));
      case FollowUp.alwaysAndUsesUp:
        this.#trigger(target.getBuffsById(value));
        return true;
      case FollowUp.targetBearsType:
        return this.#trigger(target.getBuffsByType(value));
      case FollowUp.targetBelow:
        return target.hpPercent < value;
      case FollowUp.targetAbove:
        return target.hpPercent > value;
      default:
        return logic.castAddType === FollowUp.always || logic.castAddType === FollowUp.alwaysToo;
    }
  }
  #trigger(layers: readonly FightBuffInfo[]): boolean {
    for (const layer of layers) {
      if (!this.showBuffInfo.includes(layer.config.id)) this.showBuffInfo.push(layer.config.id);
      layer.survivalType2RemoveSelf();
    }
    return layers.length > 0;
  }

  /** Thorns send a share of `damage`, which is negative, back to the attacker. */
  showBuff31(bearer: FightHeroInfo, attacker: FightHeroInfo, damage: number, logic: Logic): void {
    if (logic.type !== LogicType.damage) return;
    for (const { config } of bearer.getBuffsByType(BuffType.thorns)) {
      if (!passes(bearer.fight, config.buffPro)) continue;
      const entry = hitEntry(attacker, attacker);
      entry.isFanTan = true;
      entry.hitNum = Math.ceil((config.hp * damage) / 100) || 0;
      entry.absorbed = attacker.addHp(entry.hitNum, bearer) - entry.hitNum;
      entry.isDead = attacker.isDead();
      entry.bars = attacker.bars();
      this.hitInfo.push(entry);
      if (entry.isDead) return;
    }
  }

  /** Sends a buff back to its caster, the `receiver`. Returns the entry to apply, unless that fails as well. */
  fanTanBuff(reflector: Actor, receiver: Actor, buff: BuffRecord, logic: Logic, main: MainBuff): BuffEntry | undefined {
    const entry = buffEntry(reflector, receiver, buff, main, logic);
    const shelter = receiver.getBuffByType(BuffType.shelter);
    const guard = shelter ?? receiver.getBuffByType(BuffType.controlImmunity);
    if (!guard) {
      entry.isFanTan = true;
      this.addBuffInfo.push(entry);
      return entry;
    }
    this.showBuffInfo.push(guard.config.id);
    if (!shelter) this.addBuffInfo.push({ ...entry, isMianYi: true });
    else if (reflector.camp !== receiver.camp)
      this.addBuffInfo.push({ ...entry, isRemove: true, isDiKang: true, buffInfo: shelter });
    return undefined;
  }

  /** The chance of a buff to land; undefined for an `effectHitAffect` that means nothing. */
  isCanAddBuff({ effectHitAffect, probability }: BuffRecord, caster: Actor): number | undefined {
    if (effectHitAffect === 1) return probability * (1 + caster.data.effectHit / 100);
    return effectHitAffect === 0 ? probability : undefined;
  }

  /** Uses up the layers of `bearer` that the logic names. They join its removals. */
  costBuff(logic: Logic, bearer: Actor, entries: readonly BuffEntry[]): void {
    const { book, log } = bearer.fight;
    if (logic.costBuffType === ONLY_IF_LANDED && entries.every((entry) => entry.isRemove || isRefused(entry))) {
      log.write(bearer.logName, '没有添加buff，不消耗');
      return;
    }
    for (const [id = 0, count = 0] of book.listsOf(logic).costBuff) {
      for (const layer of bearer.getBuffsById(id).slice(0, count)) {
        layer.costBuff();
        const removal = bearer.removeBuffInfo.find(({ buffInfo }) => buffInfo === layer);
        if (removal) Object.assign(removal, { self: this.self, skill: logic });
      }
    }
  }

  /** Puts the buff of an entry on its target, once, and notes what came of it. */
  addBuffToHero(entry: BuffEntry): void {
    if (isRefused(entry) || entry.isAddToHero) return;
    entry.isAddToHero = true;
    const layer = entry.target.addBuff(entry.buff, entry.self, entry.mainBuff, entry.skill);
    takeEffect(entry, layer);
    entry.addHd = layer.hd - layer.costHd;
    entry.bars = entry.target.bars();
  }

  /** Takes over removals. Their `bars` are those of this moment, not of the one in which the layer ended. */
  initRemoveBuffInfo(removals: readonly BuffEntry[]): void {
    for (const removal of removals) {
      removal.bars = removal.target.bars();
      this.addBuffInfo.push(removal);
    }
  }
}
