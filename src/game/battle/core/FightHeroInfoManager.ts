import type { Fight } from './Fight.ts';
import type { Actor } from './FightActor.ts';
import type { FightBuffInfo } from './FightBuffInfo.ts';
import { FightHeroInfo } from './FightHeroInfo.ts';
import type { FightNpcInfo } from './FightNpcInfo.ts';
import { FightUserInfo } from './FightUserInfo.ts';
import { clearForReuse, getSummonPosition, initSummon } from './own/summons.ts';
import { sortHero } from './own/turns.ts';
import type { UnitSetup } from './setup.ts';
import { BuffType, type Camp, GRID, SUPPORT_POSITION } from './vocabulary.ts';

type ByCamp<T> = Record<Camp, T>;
const byCamp = <T>(value: (camp: Camp) => T): ByCamp<T> => ({ 0: value(0), 1: value(1) });

/** Damage dealt, healing done and damage taken. */
export interface Tallies {
  atk: number;
  addHp: number;
  hit: number;
}

/** The roster of one fight: who is in it, where they stand and whose turn comes next. */
export class FightHeroInfoManager {
  /** Every unit that was made, in that order. The dead stay. */
  readonly arr: FightHeroInfo[] = [];
  /** The leads, by camp. */
  readonly userInfo: readonly [FightUserInfo, FightUserInfo];
  /**
   * The speed order: the units on the field, dead or alive, and the leads that have skills. It is replaced and never
   * changed, so a walk over it isn't upset by a change of speed, and records can keep it.
   */
  spArr: readonly Actor[] = [];
  /** The speed order without the leads. */
  onField: readonly FightHeroInfo[] = [];
  /** Who has had a turn in this round. */
  readonly roundHero = new Set<Actor>();
  /** The last boss among the enemies. */
  readonly bossInfo: Readonly<FightNpcInfo> | undefined;
  /** By camp, whether the support hero has entered. */
  readonly isAddZhuZhan = [false, false];

  /** Written when the fight ends: "heroId:position:hp" and "heroId:hp" of all but summons, joined by "#". */
  hpInfo = byCamp(() => '');
  hpInfo1 = byCamp(() => '');
  allHitInfo = byCamp((): Tallies => ({ atk: 0, addHp: 0, hit: 0 }));

  readonly #fight: Fight;
  /** By cast type, those of the speed order who have logics of it. */
  readonly #listeners = new Map<number, readonly Actor[]>();

  constructor(fight: Fight) {
    const { leads, units } = fight.setup;
    this.#fight = fight;
    this.userInfo = [new FightUserInfo(fight, 0, leads[0]), new FightUserInfo(fight, 1, leads[1])];
    this.bossInfo = units.findLast(({ camp, data }) => camp === 1 && data.isBoss)?.data;
    for (const unit of units) this.#createHero(unit);
    this.#rebuildOrder();
  }

  #createHero({ camp, position, data, hp }: UnitSetup): void {
    if ((data.nowHp ?? data.hp) === 0) return;
    const unit = this.#make(camp, position, data);
    if (hp !== undefined) unit.hp = hp;
  }
  #make(camp: Camp, position: number, data: Readonly<FightNpcInfo>): FightHeroInfo {
    const unit = new FightHeroInfo(this.#fight, this.arr.length, camp, position, data);
    this.arr.push(unit);
    return unit;
  }

  // Who is there

  getUserByCamp(camp: Camp): FightUserInfo {
    return this.userInfo[camp];
  }
  /** The lead on the left (0) or on the right (1) of the screen. */
  getUserOn(side: Camp): FightUserInfo {
    return this.userInfo[this.#fight.campOn(side)];
  }
  /** In speed order, dead or alive. */
  getHerosByCamp(camp: Camp, withSummons = true): FightHeroInfo[] {
    return this.onField.filter((unit) => unit.camp === camp && (withSummons || !unit.data.isSummon));
  }
  /** In speed order, without the devoured. */
  getHerosByCampAndIsDead(camp: Camp, isDead = false, withSummons = true): FightHeroInfo[] {
    return this.onField.filter(
      (unit) =>
        unit.camp === camp && unit.isDead() === isDead && (withSummons || !unit.data.isSummon) && !unit.isDevoured(),
    );
  }
  /** Whether a living unit stands there. */
  isTaken(camp: Camp, position: number): boolean {
    return this.arr.some((unit) => unit.camp === camp && unit.position === position && !unit.isDead());
  }
  listenersTo(cast: number): readonly Actor[] {
    let listeners = this.#listeners.get(cast);
    if (!listeners) {
      listeners = this.spArr.filter(({ castTypeInfo }) => castTypeInfo.has(cast));
      this.#listeners.set(cast, listeners);
    }
    return listeners;
  }

  /** The camp that has won, once the other has nobody left who lives or is about to rise. A tie goes to camp 1. */
  getWinner(): Camp | undefined {
    if (this.#isOut(0)) return 1;
    return this.#isOut(1) ? 0 : undefined;
  }
  #isOut(camp: Camp): boolean {
    for (const unit of this.arr) if (unit.camp === camp && !unit.isDead2()) return false;
    return true;
  }

  // Turns

  /** Called whenever a speed changes. */
  sortBySp(): void {
    this.#setOrder(this.spArr);
  }
  #rebuildOrder(): void {
    const units = this.arr.filter(({ position }) => position !== SUPPORT_POSITION);
    this.#setOrder([...units, ...this.userInfo.filter((lead) => lead.isHaveSkill())]);
  }
  #setOrder(actors: readonly Actor[]): void {
    this.spArr = actors.toSorted(sortHero);
    this.onField = this.spArr.filter((actor) => !actor.isLead);
    this.#listeners.clear();
  }

  heroIsOver(actor: Actor): boolean {
    return this.roundHero.has(actor);
  }

  /** Whose turn it is: extra turns first, then by speed. Nobody's when the round is over. */
  getNextHero(): Actor | undefined {
    const again = this.#takeExtraTurn();
    if (again) return again;
    for (const actor of this.spArr) {
      if (this.roundHero.has(actor)) continue;
      this.roundHero.add(actor);
      // The buffs that count a dead unit's actions go on counting.
      if (actor.isDead()) this.#fight.endAction(actor);
      else if (actor.isLead || actor.summonIsCanShow()) return actor;
      else return this.getNextHero();
    }
    return undefined;
  }
  #takeExtraTurn(): Actor | undefined {
    for (const actor of this.spArr) {
      const layer = actor.getBuffByType(BuffType.extraTurn);
      if (!layer || (!actor.isLead && !actor.summonIsCanShow())) continue;
      layer.costBuff();
      actor.showSkillNum += 1;
      this.roundHero.add(actor);
      return actor;
    }
    return undefined;
  }

  /** The start of a round. From the second on everything counts down; returns the layers that took effect. */
  roundOver(round: number): FightBuffInfo[] {
    this.roundHero.clear();
    if (round < 2) return [];
    const fired: FightBuffInfo[] = [];
    for (const unit of [...this.arr]) if (!unit.isDead()) fired.push(...unit.nextRound());
    for (const lead of this.userInfo) lead.refreshCD();
    return fired;
  }

  // Who comes later

  /** The units that `summoner` brings onto the field with a row of `skillSummonConfig`. */
  summonHero(id: number, summoner: Actor): FightHeroInfo[] {
    const row = this.#fight.book.tables.get('skillSummonConfig', id);
    if (!row) return [];
    const data = initSummon(row, summoner);
    const units = getSummonPosition(row, summoner).map((position) => this.#summonAt(position, data, summoner));
    this.#rebuildOrder();
    return units;
  }
  /** Where a dead summon of the same row lies, that unit is used again. */
  #summonAt(position: number, data: Readonly<FightNpcInfo>, summoner: Actor): FightHeroInfo {
    const { camp } = summoner;
    const before = this.arr.find(
      (it) => it.camp === camp && it.position === position && it.data.isSummon && it.data.heroId === data.heroId,
    );
    if (before) {
      clearForReuse(before);
      before.init(position, data);
    }
    const unit = before ?? this.#make(camp, position, data);
    // A summon that brings itself back still belongs to whoever summoned it first.
    if (unit !== summoner) unit.summonParent = summoner;
    this.#fight.illusions.addHjToNewHero(unit);
    this.#fight.log.write(summoner.logName, '召唤', unit.logName);
    return unit;
  }

  /**
   * Once a hero of its camp has fallen, the support hero takes the lowest place that nobody holds; dead heroes keep
   * theirs. A unit without a place of its own on the grid, such as the support hero, uses up the highest free one.
   */
  showZhuZhanHero(camp: Camp): FightHeroInfo | undefined {
    const units = this.arr.filter((unit) => unit.camp === camp && !(unit.data.isSummon && unit.isDead()));
    const support = units.find(({ position }) => position === SUPPORT_POSITION);
    if (!support || !units.some((unit) => unit.isDead())) return undefined;
    const free = [...GRID];
    for (const { position } of units) free.splice(free.indexOf(position), 1);
    if (free[0] === undefined) return undefined;
    support.position = free[0];
    this.isAddZhuZhan[camp] = true;
    this.#rebuildOrder();
    this.#fight.illusions.addHjToNewHero(support);
    return support;
  }

  // What modes and pop-ups read at the end

  refreshHpInfo(): void {
    const text = (entry: (unit: FightHeroInfo) => string) => this.#listed(({ data }) => !data.isSummon, entry);
    this.hpInfo = text(({ data, position, hp }) => `${data.heroId}:${position}:${hp}`);
    this.hpInfo1 = text(({ data, hp }) => `${data.heroId}:${hp}`);
  }
  /** "id:hp" of every unit, summons too, in whole numbers from 0. */
  getHpMsg(): ByCamp<string> {
    return this.#listed(
      () => true,
      ({ id, hp }) => `${id}:${Math.floor(Math.max(hp, 0))}`,
    );
  }
  #listed(isListed: (unit: FightHeroInfo) => boolean, entry: (unit: FightHeroInfo) => string): ByCamp<string> {
    return byCamp((camp) =>
      this.arr
        .filter((unit) => unit.camp === camp && isListed(unit))
        .map(entry)
        .join('#'),
    );
  }

  /** Sums up each camp, every total to at least 1, and then credits the summoners with what their summons did. */
  refreshAllHitInfo(): void {
    this.allHitInfo = byCamp((camp) => {
      const actors = [...this.arr.filter((unit) => unit.camp === camp), this.userInfo[camp]];
      const total = (tally: (actor: Actor) => number) =>
        Math.max(Math.abs(actors.reduce((sum, actor) => sum + tally(actor), 0)), 1);
      return {
        atk: total((actor) => actor.allAtkNum),
        addHp: total((actor) => actor.allAddHpNum),
        hit: total((actor) => actor.allHitNum),
      };
    });
    for (const unit of this.arr) unit.summonNumToParent();
  }
}
