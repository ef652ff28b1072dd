import { passes } from './chance.ts';
import type { Bars } from './entries.ts';
import type { Actor } from './FightActor.ts';
import type { FightHeroInfo } from './FightHeroInfo.ts';
import type { Attribute } from './FightNpcInfo.ts';
import { amountsOf, startLayer, takeEffect } from './own/buffEffects.ts';
import { BigType, type BuffRecord, BuffType, type Logic, type MainBuff, Occasion, Survival } from './vocabulary.ts';

/** Changes of attributes. One attribute may come several times. */
export type Amounts = readonly (readonly [Attribute, number])[];

const NONE: readonly never[] = [];

/** A layer: one buff record on one bearer. What each type does when it takes effect stands in `own/buffEffects.ts`. */
export class FightBuffInfo {
  readonly config: BuffRecord;
  readonly mainBuff: MainBuff;
  readonly type: number;
  readonly bigType: number;
  /** The bearer. Of an illusion, the unit that it worked on last. */
  target: Actor;
  /** The caster. */
  readonly self: Actor;
  /** The logic that added it. */
  skill: Logic | undefined = undefined;

  /** Count-downs left. */
  lastRound = 0;
  isRemove = false;
  /** How often a layer that builds up has added its amounts. */
  stacks = 0;
  /** A count, a share or a threshold, by type. */
  disperseNum: number;
  /** For a dispel by type: the type, and the chance. */
  readonly disperse_type: number;
  readonly disperseProbability: number;

  /** What the layer would add to its bearer's attributes, what it has added, and what a theft has moved. */
  amounts: Amounts = NONE;
  applied: Amounts = NONE;
  selfAddNum: Amounts = NONE;
  /** Shield left, and shield that was lost with the layer. */
  hd = 0;
  costHd = 0;
  /** The pool of an imprisonment. */
  jinGuHd = 0;

  /** What the last effect did: to hit points, mana and the action bar; whom it summoned; whether the bearer died. */
  addHp = 0;
  power = 0;
  addProgress_bar = 0;
  summonArr: readonly FightHeroInfo[] = NONE;
  summonHp = 0;
  isDead = false;
  barsAfter: Bars | undefined = undefined;

  constructor(config: BuffRecord, target: Actor, self: Actor, mainBuff: MainBuff) {
    this.config = config;
    this.mainBuff = mainBuff;
    this.type = config.type;
    this.bigType = mainBuff.bigType;
    this.target = target;
    this.self = self;
    const numbers = self.fight.book.listsOfBuff(config).disperseNum;
    const hasParts = numbers.length > 1;
    this.disperse_type = hasParts ? numbers[0]! : 0;
    this.disperseNum = numbers[hasParts ? 1 : 0]!;
    this.disperseProbability = numbers[2] ?? 0;
    if (config.occasion === Occasion.castersTurn || config.occasion === Occasion.castersAction)
      self.hasTurnBuffs = true;
    startLayer(this);
  }

  get name(): string {
    return `${this.config.id}${this.config.name}`;
  }
  get isDisperse(): boolean {
    return this.mainBuff.isDisperse !== 0;
  }

  /** Works out what the layer would add to its bearer's attributes. */
  activation(): void {
    this.amounts = amountsOf(this);
  }
  /** Starts the layer, or starts it anew, for so many count-downs. */
  addNum(rounds: number, skill: Logic | undefined): void {
    this.skill = skill;
    this.lastRound = rounds;
    this.costHd = 0;
    this.isRemove = false;
  }
  /** The layer takes effect, if this is its occasion. */
  showEffect(occasion: number): void {
    this.addHp = 0;
    this.power = 0;
    this.addProgress_bar = 0;
    this.summonArr = NONE;
    this.isDead = false;
    if (occasion === this.config.occasion) takeEffect(this);
    this.barsAfter = this.target.bars();
  }

  // Ending

  /** Counts down by one, if the layer counts by this time type. True when it has something to show. */
  nextRound(timeType: number): boolean {
    if (this.config.timeType !== timeType && this.type !== BuffType.illusion) return false;
    const fires = this.config.occasion === Occasion.countDown;
    if (fires) this.showEffect(Occasion.countDown);
    if (this.isRemove) return true;
    this.lastRound -= 1;
    if (this.lastRound <= 0) this.removeBuffHandler();
    return fires;
  }
  /** Ends the layer before its time. */
  costBuff(): void {
    this.lastRound = 0;
    this.removeBuffHandler();
  }
  survivalType2RemoveSelf(): void {
    if (this.config.survivalType === Survival.untilTriggered) this.costBuff();
  }
  /** Changes `disperseNum` where it is a count, and ends the layer when that runs out. */
  addDisperseNum(change: number): void {
    this.disperseNum += change;
    if (this.disperseNum <= 0) this.costBuff();
  }
  removeBuffHandler(): void {
    if (this.isRemove) return;
    this.isRemove = true;
    this.costHd = this.hd;
    this.hd = 0;
    this.removeVal();
    if (this.type === BuffType.illusion) this.self.fight.illusions.removeHJBuff(this);
    else this.target.removeBuff(this);
  }

  // Attributes

  /** Adds the layer's amounts to the bearer, once more. */
  addVal(): void {
    for (const [key, amount] of this.amounts) this.target.addAttribute(key, amount);
    this.applied = [...this.applied, ...this.amounts];
  }
  /** Takes off all that the layer has added, and gives back what it has stolen. */
  removeVal(): void {
    for (const [key, amount] of this.applied) this.target.addAttribute(key, -amount);
    for (const [key, amount] of this.selfAddNum) {
      this.self.addAttribute(key, amount);
      this.target.addAttribute(key, -amount);
    }
    this.applied = NONE;
    this.selfAddNum = NONE;
  }
  /** Rolls again whether the layer's attributes count. After a failed roll they don't until the next one. */
  refreshAddVal(): void {
    if (this.type !== BuffType.rerolledAttributes || this.target.isLead) return;
    this.removeVal();
    if (!passes(this.self.fight, this.config.buffPro)) return;
    this.activation();
    this.addVal();
  }

  // What single types can do

  /** A shield takes its part of `val`, which is negative, and returns the rest. `maxVal` is the damage that came in. */
  addHd(val: number, maxVal: number): number {
    let share = Math.max(val, -this.hd);
    if (this.type === BuffType.percentShield)
      share = Math.max(share, (maxVal * 100 * Number(this.config.disperseNum)) / 100);
    this.hd += share;
    if (this.hd <= 0) this.costBuff();
    return val - share;
  }

  /** The bonus that the layer's bearer deals to this target. The order of the arithmetic is the server's. */
  getDamage(target: FightHeroInfo): number {
    const { damage } = this.config;
    switch (this.type) {
      case BuffType.bonusOnControlled:
        return target.getBuffByBigType(BigType.control) ? damage : 0;
      case BuffType.bonusOnWounded:
        return Math.floor((target.maxHp - target.hp) / target.maxHp / (this.disperseNum * 100)) * damage;
      case BuffType.bonusOnHealthy:
        return target.hpPercent >= this.disperseNum ? damage : 0;
      default:
        return 0;
    }
  }

  /** A transformation gives its bearer other skills. */
  setTargetSkill(): void {
    if (this.type !== BuffType.transformation || this.target.isLead) return;
    const { data, fight } = this.target;
    data.skills = fight.book.skillsIn(this.config.disperseNum);
    data.showSkill = data.skills;
    data.autofight = data.skills.map(({ id }) => id);
    data.skillVal = 'id';
  }
}
