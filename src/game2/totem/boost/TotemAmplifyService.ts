import { clamp } from '../../../core/clamp.ts';
import { MsgCMD } from '../../../core/events.ts';
import { Message } from '../../../core/Message.ts';
import { isGiven, ParseData1 } from '../../../core/parse.ts';
import { playerData } from '../../../core/playerData.ts';
import { getInstance, register } from '../../../core/registry.ts';
import { SocketControl } from '../../../core/SocketControl.ts';
import { textSetting } from '../../../core/settings.ts';
import { Table } from '../../../core/Table.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { readStored, store } from '../../../engine/storage.ts';
import { MaterilDataManager } from '../../../game/bag/gains/MaterilDataManager.ts';
import { USEIngotMsg } from '../../../game/bag/gains/USEIngotMsg.ts';
import { heldCount } from '../../../game/bag/items/holdings.ts';
import { itemType } from '../../../game/bag/items/itemType.ts';
import { isTopRow } from '../../../game/common/rowChain.ts';
import { refreshRedDots } from '../../../game/hero/redDots.ts';
import type { Replies, Row, UserModel } from '../../../schema/types.ts';
import { BaseControl } from '../../../ui/BaseControl.ts';
import { TipsControl } from '../../../ui/TipsControl.ts';
import type { TalentPreview } from '../collection.ts';

export type BoostRow = Readonly<Row<'totemNucleusConfig'>>;

const LIANJINZENGFU = 200568;
/** The number that names the totems in `initPower`. */
const TOTEM_POWER = 15;
/** The props with which the boost is fed, in the order in which quick selection takes them. */
export const feedProps = [173, 174, 175] as const;
const MUTED = '0';

/** What the planned props would bring. */
interface Forecast {
  curr: BoostRow;
  next: BoostRow;
  /** How many levels the boost would gain. */
  lv: number;
  canExp: number;
}

const rows = (): readonly BoostRow[] => Table.getAll('totemNucleusConfig');
const held = (propId: number): number => heldCount(propId, itemType.prop);
/** The experience that one prop brings. */
export const feedValue = (propId: number): number =>
  Number(Table.findArrByObj('propsConfig', { id: propId })[0]?.award) || 0;

/** The alchemy boost: one level for all totems, which is fed with props. */
export class TotemAmplifyService extends BaseControl {
  readonly #state = playerData(() => ({
    totemAddLv: 0,
    totemAddExp: 0,
    /** How many of each prop the player plans to feed. */
    planned: new Map<number, number>(),
    /** How many levels the planned props would bring. */
    kuaiSuNum: 0,
    /** The props that quick selection leaves out. */
    spared: new Set<number>(),
  }));

  initInfo({ totemAdditionLv, totemAdditionExp }: Pick<UserModel, 'totemAdditionLv' | 'totemAdditionExp'>): void {
    Object.assign(this.#state, { totemAddLv: totemAdditionLv, totemAddExp: totemAdditionExp });
    getInstance('PowerUtil').initPower(TOTEM_POWER);
  }
  get totemAddLv(): number {
    return this.#state.totemAddLv;
  }
  getTotemExp(): number {
    return this.#state.totemAddExp;
  }
  getCurrLvConfig(): BoostRow | undefined {
    return rows().find(({ lv }) => lv === this.totemAddLv);
  }
  getNext({ nextId }: BoostRow): BoostRow | undefined {
    return rows().find(({ id }) => id === nextId);
  }
  /** The highest level that so much experience reaches. */
  getDataByExp(exp: number): BoostRow | undefined {
    return rows().findLast(({ cost }) => Number(cost) <= exp);
  }

  // ---- what the player plans to feed

  init(): void {
    this.#state.planned.clear();
  }
  getSelectNum(propId: number): number {
    return this.#state.planned.get(propId) ?? 0;
  }
  getPropStr(): string {
    const planned = feedProps.filter((propId) => this.getSelectNum(propId) > 0);
    return planned.map((propId) => `${propId}:${itemType.prop}:${this.getSelectNum(propId)}`).join('#');
  }
  /** Changes how many of a prop are planned, between 0 and what the player holds. */
  setSelectProp(propId: number, by: number): void {
    this.#state.planned.set(propId, clamp(this.getSelectNum(propId) + by, 0, held(propId)));
    this.#state.kuaiSuNum = this.getPropUpLv()?.lv ?? 0;
  }
  /** The player has changed how many of a prop he plans to feed. */
  plan(propId: number, by: number): void {
    this.setSelectProp(propId, by);
    Message.send(MsgCMD.TOTEMLIANJIN_SELNUM);
  }
  getPropUpLv(): Forecast | undefined {
    const canExp = feedProps.reduce((sum, propId) => sum + this.getSelectNum(propId) * feedValue(propId), 0);
    const [curr, next] = [this.getDataByExp(this.getTotemExp()), this.getDataByExp(this.getTotemExp() + canExp)];
    return this.getPropStr() && curr && next ? { curr, next, lv: next.lv - curr.lv, canExp } : undefined;
  }

  /** The props that quick selection may use. */
  get selCanPropIds(): number[] {
    return ParseData1(textSetting('totem_lv_props'));
  }
  isSelectProp(propId: number): boolean {
    return this.selCanPropIds.includes(propId) && !this.#state.spared.has(propId);
  }
  switchProp(propId: number): void {
    const { spared } = this.#state;
    if (!spared.delete(propId)) spared.add(propId);
    Message.send(MsgCMD.TOTEMLIANJIN_SEL);
  }

  isUseProp(): boolean {
    const row = this.getCurrLvConfig();
    return row !== undefined && !isTopRow(row) && feedProps.some((id) => held(id) > this.getSelectNum(id));
  }
  /** Plans props that raise the boost to the level after `level`. Each call without it aims one level higher. */
  kuaiSuXuanZe(level = this.totemAddLv + this.#state.kuaiSuNum): void {
    const row = this.isUseProp() ? rows().find(({ lv }) => lv === level) : undefined;
    if (!row) return;
    const target = this.getNext(row) ?? row;
    let need = Math.max(0, Number(target.cost) - this.getTotemExp());
    this.init();
    for (const propId of feedProps) {
      const value = feedValue(propId);
      if (need <= 0 || !this.isSelectProp(propId) || !value) continue;
      const count = Math.min(Math.ceil(need / value), held(propId));
      this.setSelectProp(propId, count);
      need -= count * value;
    }
    Message.send(MsgCMD.TOTEMLIANJIN_SELNUM);
  }
  /** The pop-up begins with nothing planned. */
  forgetPlan(): void {
    this.init();
    this.#state.kuaiSuNum = 0;
  }

  lianJinZengFu(): void {
    const row = this.getCurrLvConfig();
    const costProp = this.getPropStr();
    if (!row) return;
    if (isTopRow(row)) TipsControl.show(T.TOTEM5);
    else if (!costProp) TipsControl.show(T.TOTEM48);
    else SocketControl.send(LIANJINZENGFU, { costProp }, this.lianJinZengFuCall, this);
  }
  lianJinZengFuCall({ cost, totemAddLv, totemAddExp }: Replies[typeof LIANJINZENGFU]): void {
    MaterilDataManager.sub(cost, USEIngotMsg.TOTEMLIANJIN_SUB);
    Object.assign(this.#state, { totemAddLv, totemAddExp });
    getInstance('PowerUtil').refreshPower();
    this.forgetPlan();
    Message.send(MsgCMD.TOTEMLIANJIN);
    refreshRedDots();
  }

  // ---- talents

  #talents(): { lv: number; talent: number }[] {
    const all = rows().flatMap(({ lv, talentId }) =>
      isGiven(talentId) ? ParseData1(talentId).map((talent) => ({ lv, talent })) : [],
    );
    return all.filter(({ talent }, i) => all.findIndex((it) => it.talent === talent) === i);
  }
  getPreview(): TalentPreview[] {
    return this.#talents().map(({ lv, talent }) => ({ txt: T.LV, talent, lv, is: this.totemAddLv >= lv, max: 0 }));
  }
  /** The talents that are unlocked. */
  getAmplifyTalent(): number[] {
    return this.getPreview().flatMap(({ talent, is }) => (is ? [talent] : []));
  }

  // ---- red dot

  get #storageRedFlag(): string {
    return `TotemAmplifyUpRed${getInstance('UserDataModel').user_id}`;
  }
  /** Whether the player wants the red dot. */
  get isUpRed(): boolean {
    return readStored(this.#storageRedFlag) !== MUTED;
  }
  setTotemAmplifyUpRed(): void {
    store(this.#storageRedFlag, this.isUpRed ? MUTED : '1');
    Message.send(MsgCMD.TOTEMLIANJIN_RED);
    refreshRedDots();
  }
  /** The props that the player has are enough for the next level. */
  getRed(): boolean {
    const row = this.getCurrLvConfig();
    const next = row && this.getNext(row);
    if (!next || !this.isUpRed) return false;
    const exp = feedProps.reduce((sum, propId) => sum + held(propId) * feedValue(propId), this.getTotemExp());
    return exp >= Number(next.cost);
  }
}
register('TotemAmplifyService', TotemAmplifyService);
