import { MINUTE } from '../../../core/calendar.ts';
import { clamp } from '../../../core/clamp.ts';
import { MsgCMD } from '../../../core/events.ts';
import { Message } from '../../../core/Message.ts';
import { ParseData } from '../../../core/parse.ts';
import { getInstance, register } from '../../../core/registry.ts';
import { SocketControl } from '../../../core/SocketControl.ts';
import { numberSetting, textSetting } from '../../../core/settings.ts';
import { Table } from '../../../core/Table.ts';
import { TimeUtil } from '../../../core/TimeUtil.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import type { RanSecretInfo, Replies, Requests, Row, SecretInfo, UserSecretInfo } from '../../../schema/types.ts';
import { TipsControl } from '../../../ui/TipsControl.ts';
import { type ChestStage, chestStage, SHORTEST_IDLE, vipBonus } from '../../adventure/idle/income.ts';
import { MaterilDataManager, silentForAssistant } from '../../bag/gains/MaterilDataManager.ts';
import { USEIngotMsg } from '../../bag/gains/USEIngotMsg.ts';
import { TaskDataMsg } from '../../common/conditions.ts';
import { checkCost } from '../../common/cost.ts';
import { nameWithServer } from '../../common/rankRow.ts';
import { GuideCMD, trigger } from '../../guide/GuideCMD.ts';
import { affairType } from '../../task/assistant/affairs.ts';
import { incomeBetween, sumOf } from './income.ts';
import { Occupation } from './Occupation.ts';

const GET_INTO = 30501;
const ONHOOK_AWARD = 30503;
const COST_PROP = 30507;

const TIP = { tooShort: 6, levelTooLow: 56 } as const;
/** The idle chest has a red dot once it holds so many of one thing. */
const WORTH_A_DOT = 20;

export type Realm = Readonly<Row<'secretConfig'>>;

/** The realm in which the player's army stands, and what it gathers there. */
export class SecretService {
  /** The realm that the player is in; 0 if he has entered none. */
  secretId = 0;
  /** Other players in the realm. */
  secret_usersInfo: readonly SecretInfo[] = [];
  /** What has gathered since the chest was last emptied. Between the server's reports it is an estimate. */
  secret_award = '';
  /** The guilds that hold the realms. */
  secretAllMap: readonly RanSecretInfo[] = [];
  /** The realm's points, and who holds them. */
  readonly occupation = new Occupation(this);

  /** When the chest was last emptied, and when the bonus item ends, in ms. */
  #since = 0;
  #bonusEnd = 0;
  /** The chest's content as the server last told it, and the minute of the idle time in which it did. */
  #reported = { award: '', minute: 0 };
  #countedMinute = 0;

  constructor() {
    TimeUtil.pushZeroPointFunction(() => this.occupation.load(), this);
  }

  /** Takes the pushed state. It always has the guilds and the bonus time; the rest is absent if it hasn't changed. */
  getMsgCall({ userSecret, secretAllMap, propAddition, deployModel }: Replies[1000206]): void {
    if (userSecret) this.#take(userSecret);
    this.secretAllMap = secretAllMap;
    this.#bonusEnd = TimeUtil.now() + propAddition;
    if (deployModel) this.occupation.setDefenseMsg(deployModel);
    if (!TimeUtil.timerArray.has(this)) TimeUtil.addTimer(this);
    this.occupation.load();
    Message.send(MsgCMD.SECRET_MSG);
  }
  #take({ secretId, secretAward, lastGetAwardTime }: UserSecretInfo): void {
    this.secretId = secretId;
    this.#since = lastGetAwardTime;
    this.#report(secretAward);
    // The server doesn't count this task by itself.
    if (secretId) getInstance('LeadRealmService').setTaskSpeed(TaskDataMsg.SECERT_CLASS, secretId);
  }

  // ---- realms

  get config(): Realm | null {
    return Table.get('secretConfig', this.secretId);
  }
  /** The highest realm that the player's level unlocks; 0 if there is none. */
  getMaxClass(): number {
    const { userLv } = getInstance('UserDataModel');
    return Math.max(0, ...Table.getAll('secretConfig').flatMap(({ id, openLv }) => (openLv <= userLv ? id : [])));
  }
  /** The name of the guild that holds a realm; "" if none does. */
  getName(secretId: number): string {
    const holder = this.secretAllMap.find((it) => it.secretId === secretId);
    return holder?.associationName ? nameWithServer({ serverId: holder.serverId, name: holder.associationName }) : '';
  }

  /** Enters a realm. During a fight for a point the player can't leave, because he wins it in the realm where he is. */
  getInto(secretId: number): void {
    const { openLv = 0 } = Table.get('secretConfig', secretId) ?? {};
    if (openLv > getInstance('UserDataModel').userLv) TipsControl.showById(TIP.levelTooLow, openLv);
    else if (secretId !== this.secretId && this.occupation.isFighting) TipsControl.show(T.SECRET_FIGHT_RUNS);
    else SocketControl.send(GET_INTO, { secretId }, this.getIntoCall, this);
  }
  getIntoCall({ userSecretModel, secretMap }: Replies[typeof GET_INTO], { secretId }: Requests[typeof GET_INTO]): void {
    if (!userSecretModel) return;
    this.#take(userSecretModel);
    this.secret_usersInfo = secretMap;
    this.occupation.showFirst();
    this.occupation.load();
    Message.send(MsgCMD.SECRET_MSG);
    getInstance('ViewControl').addPanel('SecretAIFightControl');
    getInstance('TaskService').secertOk(secretId);
  }

  // ---- the idle chest

  /** Minutes for which the chest gathers. Ours: the setting, and the VIP's extra minutes, as in the idle adventure. */
  get maxTime(): number {
    return numberSetting('secret_idle_time') + vipBonus('minutes');
  }
  /** Seconds since the chest was emptied, up to the cap. */
  get onhookTime(): number {
    if (!this.secretId) return 0;
    return clamp((TimeUtil.now() - this.#since) / 1000 || 0, 0, this.maxTime * 60);
  }
  get #minute(): number {
    return Math.floor(this.onhookTime / 60);
  }
  getAwradIcon(): ChestStage {
    return chestStage(this.onhookTime, this.maxTime * 60);
  }

  upDate(): void {
    if (!this.secretId) return;
    if (this.#minute > this.#countedMinute) this.getDebateAwrad();
    if (this.onhookTime >= this.maxTime * 60) Message.send(MsgCMD.ONHHOOK_AWARD);
  }
  /** Called each minute: adds what has gathered since the server last told the chest's content. */
  getDebateAwrad(): void {
    this.#countedMinute = this.#minute;
    const { award, minute } = this.#reported;
    const { guildBonus } = this.occupation;
    const income = incomeBetween(this.config?.award ?? '', [minute, this.#countedMinute], guildBonus, {
      until: Math.floor((this.#bonusEnd - this.#since) / MINUTE),
      percent: numberSetting('secret_prop_add'),
    });
    this.secret_award = sumOf(award, income);
    Message.send(MsgCMD.SECRET_MSG);
  }
  #report(award: string): void {
    this.#countedMinute = this.#minute;
    this.#reported = { award, minute: this.#countedMinute };
    this.secret_award = award;
  }

  onhoolAward(isTips = true): void {
    if (this.onhookTime >= SHORTEST_IDLE) {
      SocketControl.send(ONHOOK_AWARD, {}, this.onhoolAwardCall, this);
      return;
    }
    if (isTips) TipsControl.showById(TIP.tooShort);
    stepGuideOn();
  }
  onhoolAwardCall({ award }: Replies[typeof ONHOOK_AWARD]): void {
    this.#since = TimeUtil.now();
    this.#report('');
    MaterilDataManager.add(award, USEIngotMsg.SECRET_AWAED, silentForAssistant());
    Message.send(MsgCMD.SECRES_AWARD);
    stepGuideOn();
    Message.send(MsgCMD.MAID_TRANS_JKOK, { award, type: affairType.secretRealm });
  }

  // ---- the bonus item

  /** Ours: the setting with the item. */
  get bonusItem(): string {
    return textSetting('secret_prop');
  }
  /** Milliseconds for which the bonus item still works. */
  getPropAddTime(): number {
    return Math.max(0, this.#bonusEnd - TimeUtil.now());
  }
  costProp(propNum: number): void {
    if (propNum > 0 && checkCost(this.bonusItem, { times: propNum })) {
      SocketControl.send(COST_PROP, { propNum }, this.costPropCall, this);
    }
  }
  costPropCall({ cost, propAddition }: Replies[typeof COST_PROP]): void {
    MaterilDataManager.sub(cost, USEIngotMsg.SECRET_AWAED);
    // The item adds nothing to what has gathered before.
    this.getDebateAwrad();
    this.#report(this.secret_award);
    this.#bonusEnd = TimeUtil.now() + propAddition;
    Message.send(MsgCMD.SECRET_PROP);
  }

  // ---- red dots

  /** Whether the idle chest holds enough for a red dot. */
  gjRed(): boolean {
    return ParseData(this.secret_award).some(([, , num = 0]) => num >= WORTH_A_DOT);
  }
  /** Whether the player could fight for a point. */
  zlRed(): boolean {
    return this.secretId > 0 && this.occupation.mayChallenge;
  }
  allRed(): boolean {
    return this.gjRed() || this.zlRed();
  }
}
register('SecretService', SecretService);

/** Ends the guide's step that has led the player to the chest, even if the chest is still empty. */
function stepGuideOn(): void {
  const guide = getInstance('PlotGuideService');
  if (guide.getGuidIndex() !== GuideCMD.GUID1013) return;
  guide.changeSpeed(1);
  guide.changeTriggerByCMD(GuideCMD.GUID1013, trigger.guideOver);
  getInstance('GuideController').refreshGuide();
}
