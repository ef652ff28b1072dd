import { type Bars, removalEntry } from './entries.ts';
import type { Fight } from './Fight.ts';
import { type Actor, FightActor } from './FightActor.ts';
import { FightBuffInfo } from './FightBuffInfo.ts';
import { attributeRecord } from './FightNpcInfo.ts';
import { FIRST_MANA, MANA_FOR_A_BAR } from './own/turns.ts';
import { type LeadLook, type LeadSetup, NO_LOOK } from './setup.ts';
import {
  type BuffRecord,
  type Camp,
  LEAD_IDS,
  type Logic,
  type MainBuff,
  Occasion,
  type Skill,
  SkillKind,
} from './vocabulary.ts';

const MAX_MANA = 8;
/** Points that fill the action bar. */
export const FULL_BAR = 5;

const NO_BARS: Bars = { hp: 0, hd: 0, hdPercent: 0, jinGuHd: 0 };
const NOBODY = attributeRecord({});
/** Leads come after all units of their speed. */
const FIRST_SERIAL = 1_000_000;

/**
 * The lead of a camp: the player's own figure. It holds the camp's mana, and takes turns if it has skills. It stands
 * off the grid, and nothing can hit it. How it casts stands in `leadCasting.ts`.
 */
export class FightUserInfo extends FightActor {
  readonly isLead = true;
  readonly serial: number;
  readonly id: number;
  readonly position = 0;
  readonly logName: string;
  /** 0 where it stands for no player. */
  readonly userId: number;
  readonly look: LeadLook;
  readonly publicSkill: readonly Skill[];
  /** The lead has an active skill, so its turns fill the action bar. */
  readonly isCanaddAction: boolean;

  /** Mana, from which all skills of the camp are paid. */
  power: number;
  /** The action bar, 0 to 4, and how often it has been full. */
  actionNum: number;
  addPowerNum: number;

  constructor(fight: Fight, camp: Camp, { data = NOBODY, publicSkill = [], mana, userId, look }: LeadSetup) {
    super(fight, camp, data);
    this.serial = FIRST_SERIAL + camp;
    this.id = LEAD_IDS[camp];
    this.logName = `${camp}_${data.name || '主角'}`;
    this.userId = userId ?? 0;
    this.look = look ?? NO_LOOK;
    this.publicSkill = publicSkill;
    this.power = mana?.power ?? FIRST_MANA;
    this.actionNum = mana?.progressBar ?? 0;
    this.addPowerNum = mana?.addPowerNum ?? 0;
    this.data.skills = [...data.skills, ...publicSkill];
    this.isCanaddAction = this.data.skills.some(({ castType }) => castType === SkillKind.active);
    this.initShowCastType(this.data.skills);
  }

  /** A logic that two skills name is filed once, and belongs to the first. */
  initShowCastType(skills: readonly Skill[]): void {
    for (const skill of skills) {
      for (const logic of this.fight.book.getArrBySkillLogic(skill.skillLogic)) {
        if (!this._bigSkillInfo.has(logic.id)) this.fileLogic(logic, skill);
      }
    }
  }

  isHaveSkill(): boolean {
    return this.data.skills.length > 0;
  }
  isPublishSkill(skill: Skill): boolean {
    return this.publicSkill.includes(skill);
  }
  isDead(): boolean {
    return false;
  }
  bars(): Bars {
    return NO_BARS;
  }
  /** One of the lead's skills could be used now. Buffs play no part. */
  isCanAction(): boolean {
    return this.data.skills.some(
      (skill) => skill.castType !== SkillKind.passive && skill.cost <= this.power && !this.cooldownOf(skill),
    );
  }

  // Mana

  /** What doesn't fit is lost. */
  addPower(amount: number): void {
    this.power = Math.max(0, Math.min(MAX_MANA, this.power + amount));
    this.fight.log.write(this.logName, '法力', this.power);
  }
  /** Every full bar turns into mana. */
  addAction(points: number): void {
    this.actionNum = Math.max(0, this.actionNum + points);
    while (this.actionNum >= FULL_BAR) {
      this.addPower(this.getAddPowerNum());
      this.addPowerNum += 1;
      this.actionNum -= FULL_BAR;
    }
  }
  /** The mana that the next full bar gives. */
  getAddPowerNum(): number {
    return MANA_FOR_A_BAR;
  }
  txbwGetAddPowerNum(): number {
    return this.addPowerNum;
  }

  // Layers

  /** A lead bears one layer of each buff record: a second application starts it anew. */
  addBuff(record: BuffRecord, caster: Actor, mainBuff: MainBuff, logic: Logic | undefined): FightBuffInfo {
    const rounds = this.roundsOf(record);
    const [borne] = this.getBuffsById(record.id);
    const layer = borne ?? new FightBuffInfo(record, this, caster, mainBuff);
    if (!borne) layer.activation();
    if (!logic) return layer;
    layer.addNum(rounds, logic);
    if (!borne) this.buffArr = [...this.buffArr, layer].sort((a, b) => a.config.id - b.config.id);
    this.fight.log.write(this.logName, '添加buff', mainBuff.name);
    layer.showEffect(Occasion.added);
    return layer;
  }
  /** Called by the layer as it ends. */
  removeBuff(layer: FightBuffInfo): void {
    this.buffArr.splice(this.buffArr.indexOf(layer), 1);
    this.removeBuffInfo.push(removalEntry(layer, this));
  }
}
