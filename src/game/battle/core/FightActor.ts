import type { Bars, BuffEntry } from './entries.ts';
import type { Fight } from './Fight.ts';
import type { FightBuffInfo } from './FightBuffInfo.ts';
import type { FightHeroInfo } from './FightHeroInfo.ts';
import { FightHitInfo1 } from './FightHitInfo1.ts';
import type { Attribute, FightNpcInfo } from './FightNpcInfo.ts';
import type { FightUserInfo } from './FightUserInfo.ts';
import { type BuffRecord, BuffType, type Camp, type Logic, type Skill, Survival, TimeType } from './vocabulary.ts';

/** Whoever takes turns: a unit on the grid or the lead of a camp. */
export type Actor = FightHeroInfo | FightUserInfo;

const NO_LAYERS: readonly FightBuffInfo[] = [];

/** What units and leads have in common: attributes, skills with their cooldowns, and buff layers. */
export abstract class FightActor {
  readonly fight: Fight;
  readonly camp: Camp;
  abstract readonly isLead: boolean;
  abstract id: number;
  abstract position: number;
  abstract logName: string;
  /** Its place in the order of creation. */
  abstract readonly serial: number;

  /** Buffs change these in place. */
  data: FightNpcInfo;
  /** The attributes that the actor started with. */
  notChangeData: Readonly<FightNpcInfo>;

  /** Its logics by cast type, ascending by id. */
  castTypeInfo = new Map<number, Logic[]>();
  /** By logic id, the skill that the logic belongs to. */
  _bigSkillInfo = new Map<number, Skill>();
  /** Cast types that the current action has raised. */
  castType: number[] = [];
  /** By skill row id, rounds until it may be cast, and until automatic play takes it again. */
  skillCD = new Map<number, number>();
  autoSkillCD = new Map<number, number>();
  nowSkill: Skill | undefined = undefined;
  /** Which attempt of the current logic this is, from 1. */
  atkNum = 1;
  /** The actor has had its step in the opening pass. */
  hasOpened = false;
  /** Extra turns taken in this round. */
  showSkillNum = 0;
  /** Whom its last logic reached. */
  lastTargetHeros: readonly FightHeroInfo[] = [];

  /** In the order in which they were added; of a lead, ascending by buff record. */
  buffArr: FightBuffInfo[] = [];
  /** Removals that are in no record yet. */
  removeBuffInfo: BuffEntry[] = [];
  /** The actor has cast a layer that takes effect when its turn comes. */
  hasTurnBuffs = false;

  /** Damage dealt, healing done and damage taken in the whole fight. */
  allAtkNum = 0;
  allAddHpNum = 0;
  allHitNum = 0;

  constructor(fight: Fight, camp: Camp, data: Readonly<FightNpcInfo>) {
    this.fight = fight;
    this.camp = camp;
    this.data = { ...data };
    this.notChangeData = data;
  }

  /** 0 on the left of the screen, 1 on the right. */
  get side(): Camp {
    return this.fight.sideOf(this.camp);
  }

  abstract isDead(): boolean;
  /** What its bars show now. */
  abstract bars(): Bars;

  addAttribute(key: Attribute, amount: number): void {
    if (amount === 0) return;
    this.data[key] += amount;
    this.fight.log.write(this.logName, key, amount);
    if (key === 'sp') this.fight.heroManager.sortBySp();
  }

  // Skills

  getSkillById(id: number, column = this.data.skillVal): Skill | undefined {
    return this.data.skills.find((skill) => skill[column] === id);
  }

  startCooldowns({ id, cd, autofightCd }: Skill): void {
    if (cd) this.skillCD.set(id, cd + 1);
    if (autofightCd) this.autoSkillCD.set(id, autofightCd + 1);
  }
  refreshCD(): void {
    countDown(this.skillCD);
    countDown(this.autoSkillCD);
  }
  /** Rounds until the skill may be cast again. */
  cooldownOf(skill: Skill): number {
    return this.skillCD.get(skill.id) ?? 0;
  }
  /** Automatic play also waits for its own cooldown, and for the buff that the skill needs. */
  isDueAutomatically(skill: Skill): boolean {
    return !this.autoSkillCD.has(skill.id) && (!skill.needBuff || this.getBuffsById(skill.needBuff).length > 0);
  }

  protected fileLogic(logic: Logic, skill: Skill): void {
    const logics = this.castTypeInfo.get(logic.castType) ?? [];
    const behind = logics.findIndex(({ id }) => id > logic.id);
    logics.splice(behind < 0 ? logics.length : behind, 0, logic);
    this.castTypeInfo.set(logic.castType, logics);
    this._bigSkillInfo.set(logic.id, skill);
  }

  // Finding layers. `isQuSan` asks for those that can be dispelled, and then a seal plays no part.

  getFengYinBuff(): FightBuffInfo | undefined {
    return this.buffArr.find(({ type }) => type === BuffType.seal);
  }
  /** A seal hides the layer from those queries that look at each layer by itself. */
  isSuppressed(layer: FightBuffInfo): boolean {
    return layer.config.isSeal === 1 && this.getFengYinBuff() !== undefined;
  }

  /** Under a seal it still finds the layers that can't be sealed. */
  getBuffByType(type: number, isQuSan = false): FightBuffInfo | undefined {
    for (const layer of this.buffArr) {
      if (layer.type === type && (isQuSan ? layer.isDisperse : !this.isSuppressed(layer))) return layer;
    }
    return undefined;
  }
  /** Under a seal it finds nothing at all, and neither do the queries by big type. */
  getBuffsByType(type: number, isQuSan = false): readonly FightBuffInfo[] {
    return this.#layers('type', type, isQuSan);
  }
  getBuffByBigType(bigType: number, isQuSan = false): FightBuffInfo | undefined {
    return this.#layers('bigType', bigType, isQuSan)[0];
  }
  getBuffsByBigType(bigType: number, isQuSan = false): readonly FightBuffInfo[] {
    return this.#layers('bigType', bigType, isQuSan);
  }
  #layers(key: 'type' | 'bigType', value: number, isQuSan: boolean): readonly FightBuffInfo[] {
    let found: FightBuffInfo[] | undefined;
    for (const layer of this.buffArr) {
      if (layer[key] !== value || (isQuSan && !layer.isDisperse)) continue;
      found ??= [];
      found.push(layer);
    }
    return found && (isQuSan || !this.getFengYinBuff()) ? found : NO_LAYERS;
  }
  /** The sum of a column of the buff records. */
  getBuffValByType(type: number, key: Attribute | 'hp'): number {
    let sum = 0;
    for (const layer of this.buffArr) if (layer.type === type && !this.isSuppressed(layer)) sum += layer.config[key];
    return sum;
  }
  /** By the id of the buff record. */
  getBuffsById(id: number): FightBuffInfo[] {
    return this.buffArr.filter(({ config }) => config.id === id);
  }
  isDevoured(): boolean {
    return this.getBuffByType(BuffType.devoured) !== undefined;
  }

  /** The rounds that a new layer lasts on this bearer. */
  protected roundsOf({ survivalType, time, survivalBuffId }: BuffRecord): number {
    if (survivalType === Survival.roundsByLayers) return this.getBuffsById(survivalBuffId).length;
    return survivalType === Survival.rounds ? time : 0;
  }

  // Occasions and count-downs. These return the layers that took effect, for the stage.

  /** Fires the layers that wait for the cast of this skill family or logic. */
  showBuffByOccasion(occasion: number, skillId: number): FightBuffInfo[] {
    return this.#fire(occasion, ({ config }) => config.occasionSkill === skillId);
  }
  /** Fires the layers that `hero` cast. */
  showBuffByOccasionAndHero(occasion: number, hero: Actor): FightBuffInfo[] {
    return this.#fire(occasion, ({ self }) => self === hero);
  }
  #fire(occasion: number, isMeant: (layer: FightBuffInfo) => boolean): FightBuffInfo[] {
    const layers = this.buffArr.filter((layer) => layer.config.occasion === occasion && isMeant(layer));
    for (const layer of layers) layer.showEffect(occasion);
    return layers;
  }

  /**
   * `hero` has acted. The walk goes by index over the live list, so the layer behind one that ends is passed over:
   * the server counts the same way.
   */
  buffNextRoundByHero(hero: Actor, fired: FightBuffInfo[] = []): FightBuffInfo[] {
    for (let index = 0; index < this.buffArr.length; index++) {
      const layer = this.buffArr[index]!;
      if (layer.target === hero && layer.nextRound(TimeType.bearersAction)) fired.push(layer);
      if (layer.self === hero && layer.nextRound(TimeType.castersAction)) fired.push(layer);
    }
    return fired;
  }

  /** The end of its action: the layers that it bears count down, then those that it cast on other units. */
  heroOverShowBuff(this: Actor, units: readonly FightHeroInfo[]): FightBuffInfo[] {
    const fired = this.buffNextRoundByHero(this);
    this.queueRemovals(this);
    for (const unit of units) {
      if (unit === this) continue;
      unit.buffNextRoundByHero(this, fired);
      unit.queueRemovals(this);
    }
    return fired;
  }

  /** Makes a record of the layers that it has lost, to be played on `actor`. */
  queueRemovals(actor: Actor): void {
    if (!this.removeBuffInfo.length) return;
    this.fight.addInfo(FightHitInfo1.initRemoveBuffInfo(actor, this.removeBuffInfo));
    this.removeBuffInfo = [];
  }
}

function countDown(cooldowns: Map<number, number>): void {
  if (!cooldowns.size) return;
  for (const [id, rounds] of cooldowns) {
    if (rounds > 1) cooldowns.set(id, rounds - 1);
    else cooldowns.delete(id);
  }
}
