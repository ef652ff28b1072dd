/*
 * Holds the level of the core and of its skills, and derives from them what other parts of the
 * game use: attributes for heroes, room for garrisons and talents for machines. Both kinds of
 * growth run alike: check, send one request, store the level from the reply, then finish in a
 * common step that books the cost and tells the views. Levels change only through what the server
 * sends, never ahead of it.
 */
import { MsgCMD } from '../../../core/events.ts';
import { type EventId, Message } from '../../../core/Message.ts';
import { ParseData } from '../../../core/parse.ts';
import { playerData } from '../../../core/playerData.ts';
import { getInstance, register } from '../../../core/registry.ts';
import { SocketControl } from '../../../core/SocketControl.ts';
import { Table } from '../../../core/Table.ts';
import { MaterilDataManager } from '../../../game/bag/gains/MaterilDataManager.ts';
import { USEIngotMsg } from '../../../game/bag/gains/USEIngotMsg.ts';
import { canPay, checkCost } from '../../../game/common/cost.ts';
import { isTopRow, rowChain } from '../../../game/common/rowChain.ts';
import { refreshRedDots } from '../../../game/hero/redDots.ts';
import type { Replies, Row } from '../../../schema/types.ts';
import { BaseControl } from '../../../ui/BaseControl.ts';
import { TipsControl } from '../../../ui/TipsControl.ts';
import { addViewMsg, ViewCMD } from '../../../ui/viewIds.ts';
import { MACHINES } from '../ApplianceService.ts';
import { NO_STRENGTH, type Strength } from '../parts.ts';

export type CoreRow = Readonly<Row<'applianceNucleusConfig'>>;
export type CoreSkillRow = Readonly<Row<'applianceNucleusSkillConfig'>>;

const LEVEL_UP = 34001;
const SKILL_UP = 34002;
const TIP_CORE_TOO_LOW = 308;

/**
 * The rows of the core's levels: at() gives the row of a level, and step() the one whose cost
 * leads onward, or null if there is no step.
 */
const levels = () => rowChain('applianceNucleusConfig', {});
const skillRow = (type: number, lv: number): CoreSkillRow | null =>
  Table.findByObj('applianceNucleusSkillConfig', { type, lv });

/** The core that all machines share. Its levels strengthen every hero, its skills the machines. */
export class ApplianceNucleusService extends BaseControl {
  readonly #state = playerData(() => ({
    nucleusLv: 0,
    /** The level of each skill. */
    skills: new Map<number, number>(),
  }));

  constructor() {
    super('ApplianceNucleusView', MACHINES);
    addViewMsg(ViewCMD.APPLIANCENUCLEUSVIEW, this);
  }

  /**
   * Takes the whole state at once, the level as a number and the skills as text.
   */
  getMsgCall(nucleusLv: number, skills: string): void {
    this.#state.nucleusLv = nucleusLv;
    this.handleSkill(skills);
  }
  handleSkill(text: string): void {
    // Entries are "type:level" joined by "#", so "1:2#3:1" puts skill 1 at level 2 and skill 3 at
    // level 1. Entries without a level are dropped.
    const learnt = ParseData(text).filter((pair) => pair.length >= 2);
    // The map is replaced, not merged, so the text has to name every learnt skill.
    this.#state.skills = new Map(learnt.map(([type = 0, lv = 0]) => [type, lv]));
  }

  // ---- levels

  get nucleusLv(): number {
    return this.#state.nucleusLv;
  }
  getConfig(): CoreRow | null {
    return levels().at(this.nucleusLv);
  }
  /** The next level; null at the highest one. */
  getNextConfig(): CoreRow | null {
    return Table.get('applianceNucleusConfig', this.getConfig()?.nextId ?? 0);
  }
  /** The attributes that every hero gets. */
  getAppNucleAtt(): Strength {
    // Without a row for the level, NO_STRENGTH stands in, so callers needn't check for null.
    return this.getConfig() ?? NO_STRENGTH;
  }
  /**
   * Tells whether the red dot is due; nucleusUpLv makes its own check before it sends.
   */
  canUpLv(): boolean {
    const step = levels().step(this.nucleusLv);
    return step !== null && canPay(step.cost);
  }

  // ---- skills

  getdefaultSkill(): readonly CoreSkillRow[] {
    // The rows of level 0 double as the list of all skills, so unlearnt ones appear too.
    return Table.findArrByObj('applianceNucleusSkillConfig', { lv: 0 });
  }
  /** The row of a skill at its level. */
  getSkillConfig(type: number): CoreSkillRow | null {
    // A skill that the server hasn't named counts as level 0 and gets that row, whose cost and
    // needLv apply to learning it.
    return skillRow(type, this.#state.skills.get(type) ?? 0);
  }
  getSkillList(): CoreSkillRow[] {
    return this.getdefaultSkill().flatMap(({ type }) => this.getSkillConfig(type) ?? []);
  }
  getSkillOneRed(type: number): boolean {
    const row = this.getSkillConfig(type);
    // needLv is the core level needed for leaving this row, so a row with needLv 5 qualifies from
    // core level 5 on.
    return row !== null && !isTopRow(row) && row.needLv <= this.nucleusLv && canPay(row.cost);
  }
  getSkillRed(): boolean {
    return this.getdefaultSkill().some(({ type }) => this.getSkillOneRed(type));
  }
  /**
   * Goes by the server's entries rather than the full list, so skills that it hasn't named add
   * nothing.
   */
  #learntRows(): CoreSkillRow[] {
    return [...this.#state.skills].flatMap(([type, lv]) => skillRow(type, lv) ?? []);
  }
  /** How many machines a hero may garrison. */
  getHeroDefendNum(): number {
    // Starts at 1, the place a hero has without any skill. Negative numbers count as 0: values of
    // 1, -1 and 2 give 1 + 1 + 0 + 2 = 4.
    return this.#learntRows().reduce((sum, { enterNum }) => sum + Math.max(0, enterNum), 1);
  }
  /** The talents that the core adds to those of each machine. */
  getAppNucleTalent(): number[] {
    // A talentId of 0 means no talent and is left out by the empty array.
    return this.#learntRows().flatMap(({ talentId }) => talentId || []);
  }

  override redHandler(): boolean {
    return this.isCanOpen() && (this.canUpLv() || this.getSkillRed());
  }

  // ---- growing, one step at a time

  get #isGrowing(): boolean {
    // One request at a time for both kinds. Until the reply, the level and the paid cost aren't
    // booked, so a second tap would be checked against old numbers.
    return SocketControl.mayStillAnswer(LEVEL_UP) || SocketControl.mayStillAnswer(SKILL_UP);
  }
  nucleusUpLv(): void {
    const step = levels().step(this.nucleusLv);
    if (!this.#isGrowing && step && checkCost(step.cost)) {
      SocketControl.send(LEVEL_UP, null, this.nucleusUpLvCall, this);
    }
  }
  nucleusUpLvCall({ cost, applianceNucleusLv }: Replies[typeof LEVEL_UP]): void {
    // The level is stored before #grown, because the views that hear its event read the level back
    // at once.
    this.#state.nucleusLv = applianceNucleusLv;
    this.#grown(cost, MsgCMD.APPLIANCENUCLEUSCLASSUP);
  }
  nucleusUpSkill(type: number): void {
    const row = this.getSkillConfig(type);
    // These cases end silently; only a core level that is too low gets a tip, with the level
    // needed.
    if (this.#isGrowing || !row || isTopRow(row)) return;
    if (row.needLv > this.nucleusLv) TipsControl.showById(TIP_CORE_TOO_LOW, row.needLv);
    else if (checkCost(row.cost)) SocketControl.send(SKILL_UP, { type }, this.nucleusUpSkillCall, this);
  }
  nucleusUpSkillCall({ cost, applianceNucleusSkill }: Replies[typeof SKILL_UP]): void {
    this.handleSkill(applianceNucleusSkill);
    this.#grown(cost, MsgCMD.APPLIANCENUCLEUSSKILLUP);
  }
  /**
   * The last step of both replies. The cost is booked before the event goes out, and the red dots
   * come last, since they depend on both the level and what the player can pay.
   */
  #grown(cost: string, event: EventId): void {
    MaterilDataManager.sub(cost, USEIngotMsg.APPLIANCENUCLEUSSUB);
    getInstance('PowerUtil').refreshPower();
    Message.send(event);
    refreshRedDots();
  }
}
register('ApplianceNucleusService', ApplianceNucleusService);
