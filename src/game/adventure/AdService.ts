import { clamp } from '../../core/clamp.ts';
import { MsgCMD } from '../../core/events.ts';
import { Message } from '../../core/Message.ts';
import { getInstance, makeView, register } from '../../core/registry.ts';
import { SocketControl } from '../../core/SocketControl.ts';
import { numberSetting } from '../../core/settings.ts';
import { Table } from '../../core/Table.ts';
import { TimeUtil } from '../../core/TimeUtil.ts';
import { time } from '../../core/timeFormats.ts';
import type { Replies, Requests, Row } from '../../schema/types.ts';
import { BATTLE } from '../../ui/mainViews.ts';
import { TipsControl } from '../../ui/TipsControl.ts';
import { MaterilDataManager, SILENT } from '../bag/gains/MaterilDataManager.ts';
import { USEIngotMsg } from '../bag/gains/USEIngotMsg.ts';
import { FightCMD } from '../battle/FightCMD.ts';
import { TaskDataMsg } from '../common/conditions.ts';
import { atThisPrice, checkCost } from '../common/cost.ts';
import { GuideCMD, trigger } from '../guide/GuideCMD.ts';
import { ALL_CLEARED, type Checkpoint, lastCheckpoint } from './checkpoints.ts';
import { reportCleared, reportLogin, reportQuickIdle } from './feeds.ts';
import {
  type Allowance,
  type ChestStage,
  chestStage,
  QUICK_OFFERING,
  QUICK_PRIVILEGE,
  SHORTEST_IDLE,
  usesLeft,
  usesText,
  vipBonus,
} from './idle/income.ts';

declare module '../../core/Message.ts' {
  interface EventData {
    AD_TIME_REFRESH: { timeStr: string; prog: number };
  }
}

const CHECKPOINT_PRE_MINUTE = 32001;
const CHECKPOINT_GET_IDLE_AWARD = 32002;
const CHECKPOINT_RAPID = 32003;

const TIP = { tooShort: 6, noUses: 219 } as const;
const [FREE, PAID] = [1, 2];
const OF_PRIVILEGE = { free: 3, paid: 8 } as const;
const QUICK_FEATURE = 5;

/** Width of the full bar of the idle time. */
const TIME_BAR = 412;
/** Ticks between two checkpoints in auto mode. */
export const AUTO_WAIT = 3;
const NOT_COUNTING = -1;

/** Auto mode doesn't push another mode's fight off the screen. */
const isInOtherFight = (): boolean =>
  getInstance('ViewControl').viewType === BATTLE && getInstance('FightControl').nowFightType !== FightCMD.ADVENTURE;

/** How far the player has come in the idle adventure, and its income. */
export class AdService {
  /** The checkpoint that the player takes next, or `ALL_CLEARED`. */
  level = 1;
  maxLevel = 0;
  /** The server has told where the player stands. */
  fristMsg = false;
  /** The income that the server has banked so far. */
  onhookAward = '';
  /** The idle time runs from here, in ms. */
  lastGetAwardTime = Number.NaN;
  /** Free and paid quick idles used today. */
  freeNum = 0;
  costNum = 0;
  /** One checkpoint is challenged after the other. */
  isAuto = false;
  /** Ticks until auto mode challenges; -1: not counting. */
  autoT = NOT_COUNTING;
  /** A window covers the screen. */
  activityShow = false;
  isAdAwardUi = false;
  /** The minute of the idle time up to which the income was banked. */
  #bankedMinute = 0;

  init(): void {
    this.maxLevel = this.getLastLevel();
    this.fristMsg = false;
    if (!TimeUtil.zeroPointArr.has(this)) TimeUtil.pushZeroPointFunction(this.zeroRefresh, this);
  }

  getMsgCall(push: Replies[1000211]): void {
    if (!push.userCheckpointMsg) return;
    const { checkpointId, idleAward, lastGetAwardTime } = push.userCheckpointMsg;
    this.level = checkpointId;
    this.freeNum = push.freeRapidNum;
    this.costNum = push.expenditureRapidNum;
    this.#setIncome(idleAward, lastGetAwardTime);
    Message.send(MsgCMD.AD_REFRESH);
    this.fristMsg = true;
    if (!TimeUtil.timerArray.has(this)) TimeUtil.addTimer(this);
    reportLogin();
  }

  upDate(): void {
    Message.send(MsgCMD.AD_TIME_REFRESH, { timeStr: this.getTimeStr(), prog: this.getProg() });
    if (this.#idleMinute() > this.#bankedMinute) this.getDebateAwrad();
    if (this.autoT > NOT_COUNTING) this.#countAuto();
    getInstance('TowerService').upDate();
  }

  zeroRefresh(): void {
    this.freeNum = 0;
    this.costNum = 0;
    Message.send(MsgCMD.AD_REFRESH);
  }

  // ---- checkpoints

  /** `ALL_CLEARED` gives the last one. */
  getCheckpointById(id: number): Checkpoint | null {
    return id === ALL_CLEARED ? lastCheckpoint() : Table.get('checkpointConfig', id);
  }

  /** The checkpoint to take next; none when all are cleared. */
  getConfigByLv(): Checkpoint | null {
    return this.level === ALL_CLEARED ? null : this.getCheckpointById(this.level);
  }

  /** Where the player idles: at the next checkpoint, or behind the last. */
  getIdleConfig(): Checkpoint | null {
    return this.getCheckpointById(this.level);
  }

  getLastLevel(): number {
    return lastCheckpoint()?.id ?? 0;
  }

  /** The last checkpoint that is cleared; 0: none. */
  getCleared(): number {
    return this.level === ALL_CLEARED ? this.maxLevel : this.level - 1;
  }

  /** There is a next checkpoint, and the player has its level. */
  isCanChallenge(): boolean {
    const row = this.getConfigByLv();
    return row !== null && getInstance('UserDataModel').userLv >= row.lv;
  }

  /** Tells the other features that a checkpoint is cleared. */
  refreshTask(): void {
    reportCleared(this.getCleared());
  }

  // ---- auto mode

  /** The checkpoint that has to be cleared before auto mode can be switched on. */
  get auto_fight_checkpoint(): number {
    return numberSetting('auto_fight_checkpoint');
  }

  isCanAuto(): boolean {
    return this.isAuto && this.isCanChallenge() && !getInstance('PlotGuideService').getGuidForce();
  }

  setAuto(isOn: boolean): void {
    this.isAuto = isOn;
    this.autoT = isOn ? AUTO_WAIT : NOT_COUNTING;
    Message.send(MsgCMD.MAOXIAN_AUTO_SWITCH);
  }

  #countAuto(): void {
    const adventure = getInstance('AdManager');
    if (adventure.isFighting()) this.autoT = NOT_COUNTING;
    else if (!this.isCanAuto()) this.setAuto(false);
    else if (!isInOtherFight() && --this.autoT === NOT_COUNTING) adventure.clickChallenge();
  }

  // ---- idle income

  /** Minutes for which the income gathers, without those of a VIP. */
  get rapid_combat_time(): number {
    return numberSetting('rapid_combat_time');
  }

  /** The longest idle time, in seconds. */
  getSpeedTime(): number {
    return (this.rapid_combat_time + vipBonus('minutes')) * 60;
  }

  /** In seconds. */
  getOnhookTime(): number {
    const seconds = (TimeUtil.now() - this.lastGetAwardTime) / 1000 || 0;
    return clamp(seconds, 0, this.getSpeedTime());
  }

  getTimeStr(isForFont = true): string {
    return time(this.getOnhookTime() * 1000, isForFont);
  }

  getProg(): number {
    return (TIME_BAR * this.getOnhookTime()) / this.getSpeedTime() || 0;
  }

  getAwradIcon(): ChestStage {
    return chestStage(this.getOnhookTime(), this.getSpeedTime());
  }

  /** The chest is full, or a free quick idle is left. */
  getRed(): boolean {
    return this.getAwradIcon() === '4jieduan' || this.hasFreeQuickIdle();
  }

  /** The idle time in whole minutes. The last second of a minute counts as its end. */
  #idleMinute(): number {
    return Math.floor((this.getOnhookTime() + 1) / 60);
  }

  #setIncome(banked: string, since: number): void {
    this.onhookAward = banked;
    this.lastGetAwardTime = since;
    this.#bankedMinute = this.#idleMinute();
  }

  /** Has the server bank the income so far. */
  getDebateAwrad(): void {
    this.#bankedMinute = this.#idleMinute();
    SocketControl.send(CHECKPOINT_PRE_MINUTE, {}, this.#bankedCall, this);
  }

  #bankedCall({ idleAward }: Replies[32001]): void {
    this.onhookAward = idleAward;
    Message.send(MsgCMD.AD_REFRESH);
  }

  receiveOnhookTip(): void {
    getInstance('BountyService').warnOfFullTickets(() => this.receiveOnhook());
  }

  receiveOnhook(): void {
    if (this.getOnhookTime() >= SHORTEST_IDLE) {
      SocketControl.send(CHECKPOINT_GET_IDLE_AWARD, {}, this.receiveCall, this);
      return;
    }
    TipsControl.showById(TIP.tooShort);
    // The player has claimed a moment ago. The guide doesn't keep him here for the rest of the minute.
    getInstance('PlotGuideService').changeTriggerByCMD(GuideCMD.GUID1005, trigger.guideOver);
  }

  receiveCall({ award }: Replies[32002]): void {
    const timeStr = this.getTimeStr(false);
    const guide = getInstance('PlotGuideService');
    this.#setIncome('', TimeUtil.now());
    MaterilDataManager.add(award, USEIngotMsg.ONHOOK_PROFIT, SILENT);
    Message.send(MsgCMD.RECEIVE_ADAWARD);
    getInstance('ViewControl').addSmallPanel(makeView('AdAwardTipUi', { award, timeStr }), -1, false, true);
    getInstance('LeadRealmService').setTaskSpeed(TaskDataMsg.HANGUP_AWARD, 1);
    if (guide.getGuidForce()) Message.send(MsgCMD.COST_ARAW_GUAJIPANEL);
    guide.changeTriggerByCMD(GuideCMD.GUID1005, trigger.guideOver, true);
  }

  // ---- quick idle

  #allowance(kind: 'free' | 'paid'): Allowance {
    const key = kind === 'free' ? 'first_rapid_combat' : 'rapid_combat_frequency';
    return {
      base: numberSetting(key),
      ofEvent: getInstance('SacrificeNumService').getTypeIsHave(QUICK_OFFERING) ? numberSetting(`function_${key}`) : 0,
      ofPrivilege: this.hasPrivilege() ? OF_PRIVILEGE[kind] : 0,
      used: kind === 'free' ? this.freeNum : this.costNum,
    };
  }

  isQuickIdleOpen(isTip = false): boolean {
    return getInstance('OpenService').isCanOpen(QUICK_FEATURE, isTip);
  }

  hasFreeQuickIdle(): boolean {
    return this.isQuickIdleOpen() && this.getFreeNum() > 0;
  }

  hasPrivilege(): boolean {
    return getInstance('PrivilegedStoreService').isActivation(QUICK_PRIVILEGE);
  }

  getFreeNum(): number {
    return usesLeft(this.#allowance('free'));
  }

  getCostNum(): number {
    return usesLeft(this.#allowance('paid'));
  }

  getNumTxt(): string {
    return usesText(this.#allowance(this.getFreeNum() ? 'free' : 'paid'));
  }

  /** The price of the n-th paid quick idle of a day; the last price holds for all further ones. */
  getByNum(number: number): Readonly<Row<'rapidCombatConfig'>> | null {
    const rows = Table.getAll('rapidCombatConfig');
    return rows.find((row) => row.number === number) ?? rows.find(({ nextId }) => nextId === -1) ?? null;
  }

  /** What the next quick idle costs; empty while it is free. */
  getNextCost(): string {
    return this.getFreeNum() ? '' : (this.getByNum(this.costNum + 1)?.consume ?? '');
  }

  mopupTip(): void {
    if (!this.getFreeNum() && !this.getCostNum()) {
      TipsControl.showById(TIP.noUses);
      if (!this.hasPrivilege()) getInstance('ViewControl').addSmallPanel(makeView('AdTeQuanUi'));
      return;
    }
    if (!checkCost(this.getNextCost())) return;
    const mopup = atThisPrice(
      () => this.getNextCost(),
      () => this.mopup(),
    );
    getInstance('BountyService').warnOfFullTickets(mopup);
  }

  mopup(): void {
    const request = { type: this.getFreeNum() ? FREE : PAID, cost: this.getNextCost(), askedAt: TimeUtil.now() };
    SocketControl.send(CHECKPOINT_RAPID, request, this.receiveMopupCall, this);
  }

  receiveMopupCall({ award }: Replies[32003], { type, cost, askedAt }: Requests[32003] & { askedAt: number }): void {
    const today = Number(TimeUtil.isSameDay(askedAt));
    if (type === FREE) this.freeNum += today;
    else this.costNum += today;
    MaterilDataManager.add(award, USEIngotMsg.ONHOOK_MOPUP, SILENT);
    MaterilDataManager.sub(cost, USEIngotMsg.ONHOOK_MOPUP);
    if (!getInstance('PublicGame2Fun').isMaidRun()) {
      getInstance('ViewControl').addSmallPanel(
        makeView('AdAwardTipUi', { award, timeStr: this.getTimeStr(false), isKuaiSu: true }),
        -1,
        false,
        true,
      );
    }
    Message.send(MsgCMD.MOPUP_SUCCESS);
    reportQuickIdle(award);
  }
}
register('AdService', AdService);
