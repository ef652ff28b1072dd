import { passes } from './chance.ts';
import { type Bars, removalEntry } from './entries.ts';
import type { Fight } from './Fight.ts';
import { type Actor, FightActor } from './FightActor.ts';
import { FightBuffInfo } from './FightBuffInfo.ts';
import { FightHitInfo1 } from './FightHitInfo1.ts';
import type { FightNpcInfo } from './FightNpcInfo.ts';
import {
  BigType,
  type BuffRecord,
  BuffType,
  type Camp,
  CastType,
  type Logic,
  LogicType,
  type MainBuff,
  Occasion,
  type Skill,
  SkillType,
  SUPPORT_POSITION,
  TimeType,
} from './vocabulary.ts';

/** Layers of these types keep their bearer from acting, and from casting what is triggered. */
const STOPS: ReadonlySet<number> = new Set([
  BuffType.stun,
  BuffType.freeze,
  BuffType.polymorph,
  BuffType.sleep,
  BuffType.devoured,
]);

/** The chance that a hit on a devourer frees its prey: 15%. */
const RELEASE_CHANCE = 1500;

/** A unit: a hero, an NPC or a summon. How it casts its skills stands in `unitCasting.ts`. */
export class FightHeroInfo extends FightActor {
  readonly isLead = false;
  readonly serial: number;
  /** Its first position, negative in camp 1. A summon may share it with a dead unit. */
  id = 0;
  /** 1 to 9; the support hero waits at 10 and then moves onto the grid. */
  position = 0;
  logName = '';

  /** Falls below 0 with the last blow. */
  hp = 0;
  maxHp = 0;
  starHp = 0;
  /** A summon whose time is up. */
  _isDead = false;

  /** Who summoned it. Its tallies count for him, unless the tutorial has brought it. */
  summonParent: Actor | undefined = undefined;
  isGuidSummon = false;
  /** The layers with which it holds others devoured. */
  nowTunShiInfo: FightBuffInfo[] = [];
  /** The units that have struck it in the current action. */
  hitArr: FightHeroInfo[] = [];

  constructor(fight: Fight, serial: number, camp: Camp, position: number, data: Readonly<FightNpcInfo>) {
    super(fight, camp, data);
    this.serial = serial;
    this.init(position, data);
  }

  /** Also called to use a dead summon again, after `clearForReuse`. */
  init(position: number, data: Readonly<FightNpcInfo>): void {
    if (this.notChangeData !== data) this.#becomeAnew(data);
    this.position = position;
    this.id = this.camp === 0 ? position : -position;
    this.logName = `${this.camp}_${position}_${data.name}`;
    this.maxHp = Math.floor(data.hp);
    this.hp = Math.floor(data.nowHp ?? this.maxHp);
    this.starHp = this.hp;
    const isOwnSupport = position === SUPPORT_POSITION && this.camp === 0;
    this.initShowCastType(isOwnSupport ? [...data.skills, ...(this.fight.setup.supportSkills ?? [])] : data.skills);
  }
  #becomeAnew(data: Readonly<FightNpcInfo>): void {
    this.data = { ...data };
    this.notChangeData = data;
    this._isDead = false;
    this.isGuidSummon = false;
    this.removeBuffInfo = [];
    this.nowTunShiInfo = [];
    for (const map of [this.castTypeInfo, this._bigSkillInfo, this.skillCD, this.autoSkillCD]) map.clear();
    this.setInfoToInit();
  }

  /** If two skills name the same logic, it is filed twice, and belongs to the later skill. */
  initShowCastType(skills: readonly Skill[]): void {
    for (const skill of skills) {
      for (const logic of this.fight.book.getArrBySkillLogic(skill.skillLogic)) this.fileLogic(logic, skill);
    }
  }

  /** Its normal attack: the first skill made only of normal attacks and damage. */
  getPuGong(): Skill | undefined {
    return this.data.skills.find(({ skillLogic }) =>
      this.fight.book
        .getArrBySkillLogic(skillLogic)
        .every(({ skillType, type }) => skillType === SkillType.normalAttack || type === LogicType.damage),
    );
  }

  /** Forgets what the last action did to the unit. */
  setInfoToInit(): void {
    if (this.castType.length) this.castType = [];
    if (this.hitArr.length) this.hitArr = [];
  }

  // How it stands

  isDead(): boolean {
    return this.hp <= 0 || this._isDead;
  }
  /** Dead, and with no revival of its own pending. */
  isDead2(): boolean {
    if (!this.isDead()) return false;
    return !(this.castType.includes(CastType.death) && this.castTypeInfo.get(CastType.death)?.length);
  }
  isCanAction(): boolean {
    for (const layer of this.buffArr) if (STOPS.has(layer.type) && !this.isSuppressed(layer)) return false;
    return this.summonIsCanShow();
  }
  /** False for a summon that still has to wait. */
  summonIsCanShow(): boolean {
    return !this.data.isSummon || this.data.summonActionCd <= 0;
  }
  get hpPercent(): number {
    return (this.hp / this.maxHp) * 100;
  }
  bars(): Bars {
    const bars = { hp: this.hp, hd: 0, hdPercent: 0, jinGuHd: 0 };
    for (const layer of this.buffArr) {
      if (layer.type === BuffType.shield) bars.hd += layer.hd;
      else if (layer.type === BuffType.percentShield) bars.hdPercent += layer.hd;
      else bars.jinGuHd += layer.jinGuHd;
    }
    return bars;
  }

  // Hit points and shields

  /** Damage, which is negative, passes the shields first; healing stops at the maximum. Returns the change. */
  addHp(num: number, from: Actor): number {
    if (this.isDead()) return 0;
    const change = num < 0 ? Math.ceil(this.addHdBuffHandler(this.addHdPercentum(num))) || 0 : this.#healable(num);
    this.hp += change;
    this.fight.log.write(this.logName, 'hp', change);
    if (num >= 0) from.allAddHpNum += change;
    else {
      from.allAtkNum -= num;
      this.allHitNum -= num;
    }
    if (this.isDead()) this.fight.fallen.push(this);
    return change;
  }
  /** Brings the unit back with so many hit points. */
  revive(hp: number, by: Actor): void {
    this.hp = Math.min(Math.max(hp, 1), this.maxHp);
    by.allAddHpNum += this.hp;
    this.fight.log.write(this.logName, '复活', this.hp);
  }
  #healable(num: number): number {
    return Math.max(Math.min(Math.floor(num), this.maxHp - this.hp), 0);
  }

  /** What is left of a change after the ordinary shields, of which the newest takes it first. */
  addHdBuffHandler(num: number): number {
    return this.#throughShields(BuffType.shield, num);
  }
  /** What is left of a change after the percentage shields. */
  addHdPercentum(num: number): number {
    return this.#throughShields(BuffType.percentShield, num);
  }
  #throughShields(type: number, num: number): number {
    let left = num;
    for (let index = this.buffArr.length - 1; index >= 0 && left < 0; index--) {
      const layer = this.buffArr[index]!;
      if (layer.type === type && !this.isSuppressed(layer)) left = layer.addHd(left, num);
    }
    return left;
  }
  /** Feeds the oldest pool of imprisonment. One that falls below 0 ends, and the rest goes to the next. */
  addJinGuHD(num: number): void {
    const layer = this.getBuffByType(BuffType.imprison);
    if (!layer) return;
    layer.jinGuHd += num;
    if (layer.jinGuHd >= 0) return;
    layer.costBuff();
    this.addJinGuHD(layer.jinGuHd);
  }

  // Devouring

  /** The unit has been hit, and may have to let go of its prey. */
  hitTunShi(): void {
    if (this.nowTunShiInfo.length && passes(this.fight, RELEASE_CHANCE)) this.removeTunShiInfo();
  }
  /** Frees its prey, also of all that came with being devoured. */
  removeTunShiInfo(): void {
    for (const layer of [...this.nowTunShiInfo]) {
      layer.costBuff();
      for (const other of layer.target.getBuffsByBigType(BigType.devour)) other.costBuff();
    }
  }

  // Layers

  /** A second application of a buff record is a second layer. */
  addBuff(record: BuffRecord, caster: Actor, mainBuff: MainBuff, logic: Logic | undefined): FightBuffInfo {
    const layer = new FightBuffInfo(record, this, caster, mainBuff);
    layer.activation();
    layer.addNum(this.roundsOf(record), logic);
    this.buffArr.push(layer);
    this.fight.log.write(this.logName, '添加buff', record.id);
    layer.showEffect(Occasion.added);
    return layer;
  }

  /** Called by the layer as it ends. */
  removeBuff(layer: FightBuffInfo): void {
    this.buffArr.splice(this.buffArr.indexOf(layer), 1);
    this.removeBuffInfo.push(removalEntry(layer));
    this.fight.log.write(this.logName, '删除buff', layer.config.id);
    if (layer.type === BuffType.transformation) this.#endTransformation();
    if (layer.type === BuffType.devoured && !layer.self.isLead)
      layer.self.nowTunShiInfo = layer.self.nowTunShiInfo.filter((held) => held !== layer);
  }
  #endTransformation(): void {
    const [other] = this.getBuffsByType(BuffType.transformation);
    const { skills, autofight, skillVal } = this.notChangeData;
    if (other) other.setTargetSkill();
    else Object.assign(this.data, { skills, autofight, skillVal });
  }
  removeAllBuff(): void {
    for (const layer of [...this.buffArr]) layer.costBuff();
  }

  /** Counts down from the newest layer to the oldest, and returns those that took effect. */
  buffNextRound(timeType: number): FightBuffInfo[] {
    return this.buffArr.toReversed().filter((layer) => !layer.isRemove && layer.nextRound(timeType));
  }

  /** Its step at the start of every round from the second on, while it lives. */
  nextRound(): FightBuffInfo[] {
    this.showSkillNum = 0;
    this.refreshCD();
    const fired = this.buffNextRound(TimeType.round);
    if (this.data.isSummon) this.#age();
    return fired;
  }
  #age(): void {
    this.data.summonActionCd -= 1;
    if (this.data.summonNum === -1) return;
    this.data.summonNum -= 1;
    if (this.data.summonNum > 0) return;
    this._isDead = true;
    this.removeTunShiInfo();
    const record = new FightHitInfo1(this);
    record.expired = this;
    this.fight.addInfo(record);
  }

  /** Hands a summon's tallies to its summoner. */
  summonNumToParent(): void {
    const parent = this.summonParent;
    if (!parent || this.isGuidSummon) return;
    for (const tally of ['allHitNum', 'allAddHpNum', 'allAtkNum'] as const) {
      parent[tally] += this[tally];
      this[tally] = 0;
    }
  }
}
