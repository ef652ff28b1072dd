import { MsgCMD } from '../../../core/events.ts';
import { Message } from '../../../core/Message.ts';
import { getInstance, register } from '../../../core/registry.ts';
import { SocketControl } from '../../../core/SocketControl.ts';
import { Table } from '../../../core/Table.ts';
import { TimeUtil } from '../../../core/TimeUtil.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import type { FactionBossInfo, Replies } from '../../../schema/types.ts';
import { TipsControl } from '../../../ui/TipsControl.ts';
import { MaterilDataManager } from '../../bag/gains/MaterilDataManager.ts';
import { USEIngotMsg } from '../../bag/gains/USEIngotMsg.ts';
import { canPay, checkCost } from '../../common/cost.ts';
import { OrderType } from '../../common/orders.ts';
import { type Attributes, noAttributes } from '../../hero/power/attributes.ts';
import { isMember } from '../hall/membership.ts';
import { type BonusLine, bonusLines } from './attributes.ts';
import { type BeastRow, GuildDogzInfo, isFree, levelsOf, unlockType } from './GuildDogzInfo.ts';

const MSG = 31735;
const UNLOCK = 31736;
const EAT = 31737;

const STILL_EATING = 218;
/** Seconds after which the next feeding may begin, though the last one is still unanswered. */
const PATIENCE = 11;
const FIRST_BEAST = 1;
/** The number that names the beasts in `initPower`. */
const POWER_SOURCE = 28;

/** The beasts of the guild: every member may unlock and feed them, and all members profit. */
export class GuildDogzService {
  /** The unlocked beasts, as the server tells them. It doesn't tell of a free one until that was fed. */
  dogzsInfo: FactionBossInfo[] = [];
  /** All beasts, in the order in which they are shown. */
  dogzArrs: GuildDogzInfo[] = [];
  /** The beast on the screen. */
  selectDogz: BeastRow | null = null;
  /** Whether the push and the reply of the last feeding have come. Only then may the next begin. */
  btnFangDou: [isPushed: boolean, isAnswered: boolean] = [true, true];
  lastTime = 0;
  /** The bonus of all beasts with which the player's power was last computed, as JSON. */
  #lastBonus = '';

  constructor() {
    TimeUtil.addTimer(this, PATIENCE);
    Message.add(MsgCMD.GUILD_MSGALL, this);
  }
  /** The player may have joined a guild or left it. */
  recvMsg(): void {
    this.#countAnew();
  }
  #countAnew(): void {
    const bonus = JSON.stringify(isMember() && this.getBonus());
    if (bonus === this.#lastBonus) return;
    this.#lastBonus = bonus;
    getInstance('PowerUtil').initPower(POWER_SOURCE);
  }
  upDate(now: number): void {
    if (now - this.lastTime >= PATIENCE * 1000) this.btnFangDou = [true, true];
  }

  // ---- the roster

  getMsg(): void {
    if (isMember()) SocketControl.send(MSG, {}, ({ factionBoss }) => this.getMsgCall(factionBoss), this);
  }
  getMsgCall(list: readonly FactionBossInfo[]): void {
    this.setMsg(list);
  }
  /** Takes the beasts that come with what the server tells of the guild. */
  setMsg(list: readonly FactionBossInfo[] | undefined): void {
    if (!list) return;
    // These may be the beasts of another guild than before, so nothing is taken over from the last roster.
    this.dogzArrs = [];
    this.dogzsInfo = list.map(({ bossId, bossLv, bossExp }) => ({ bossId, bossLv, bossExp }));
    this.selectDogz =
      this.getDogzs()[0]?.config ?? Table.getAll('factionBossConfig').find(({ id }) => id === FIRST_BEAST) ?? null;
    this.#countAnew();
    if (this.selectDogz) Message.send(MsgCMD.GUILDDOGZ_MSG);
  }

  /** Makes the roster from the design table and what the server has told. */
  getDogzs(): GuildDogzInfo[] {
    const beasts = Table.getAll('factionBossConfig').flatMap((config) => {
      const state = this.getUnlockBoss(config.id);
      const row = levelsOf(config.id).at(state?.bossLv ?? 0);
      if (!row) return [];
      const beast = new GuildDogzInfo(row, config, state);
      beast.lastLv = this.getDogz(config.id)?.lastLv ?? beast.lastLv;
      return [beast];
    });
    this.dogzArrs = this.sortDogzs(beasts);
    return this.dogzArrs;
  }
  /** Beasts that can be unlocked now, the unlocked ones, the others. */
  sortDogzs(beasts: readonly GuildDogzInfo[]): GuildDogzInfo[] {
    const groups: [ready: GuildDogzInfo[], unlocked: GuildDogzInfo[], locked: GuildDogzInfo[]] = [[], [], []];
    for (const beast of beasts) {
      const unlock = beast.getUnlockTxt();
      if (!unlock) continue;
      const isReady = unlock.isMoneyCanUnlock && unlock.isPropCanUnlock;
      groups[beast.isUnlocked ? 1 : isReady ? 0 : 2].push(beast);
    }
    return groups.flat();
  }
  getDogz(id: number): GuildDogzInfo | null {
    return this.dogzArrs.find(({ config }) => config.id === id) ?? null;
  }
  getUnlockBoss(id: number): FactionBossInfo | undefined {
    return this.dogzsInfo.find(({ bossId }) => bossId === id);
  }
  /** A beast's place in the roster, from 0, also if the roster was made anew since. */
  getSouYin({ config: { id } }: GuildDogzInfo): number {
    return this.dogzArrs.findIndex(({ config }) => config.id === id);
  }

  /** Changes a beast in place, so that it keeps its place in the roster. */
  setDogz({ bossId, bossLv, bossExp }: FactionBossInfo): void {
    const beast = this.getDogz(bossId);
    if (beast) {
      Object.assign(beast, { exp: bossExp, lv: bossLv });
      const row = levelsOf(bossId).at(bossLv);
      if (row) beast.setAtt(row);
    }
    const known = this.getUnlockBoss(bossId);
    if (known) Object.assign(known, { bossLv, bossExp });
    else this.dogzsInfo.push({ bossId, bossLv, bossExp });
  }

  // ---- what the beasts give to the members

  /** The sum of the beasts' realms; null without a roster. */
  getBonus(): Attributes | null {
    if (!this.dogzArrs.length) return null;
    return this.dogzArrs.reduce((sum, beast) => beast.getBonus(sum), noAttributes());
  }
  getBonusInfo(): BonusLine[] {
    const bonus = this.getBonus();
    return bonus ? bonusLines(bonus, true) : [];
  }

  // ---- red dots

  red(bossId: number): boolean {
    if (!this.dogzArrs.length) this.getDogzs();
    const beast = this.getDogz(bossId);
    if (!beast) return false;
    const price = beast.getUpLvCost()?.cost;
    if (beast.isUnlocked) return price !== undefined && !isFree(price) && canPay(price);
    const unlock = beast.getUnlockTxt();
    return unlock !== undefined && !isFree(unlock.cost) && unlock.isMoneyCanUnlock && unlock.isPropCanUnlock;
  }
  allRed(): boolean {
    return isMember() && this.dogzArrs.some(({ config }) => this.red(config.id));
  }

  // ---- unlocking

  unLock(bossId: number): void {
    const unlock = this.#known(bossId)?.getUnlockTxt();
    if (!unlock?.cost || !isMember(true)) return;
    if (unlock.type === unlockType.purchase) getInstance('Pay').recharge(bossId, OrderType.guildBeast, unlock.need);
    else if (!unlock.isMoneyCanUnlock) TipsControl.show(T.GUILD_DOGZ3);
    else if (checkCost(unlock.cost)) SocketControl.send(UNLOCK, { bossId }, this.unLock1Call, this);
  }
  unLock1Call({ cost, factionBossListModel }: Replies[typeof UNLOCK]): void {
    if (!factionBossListModel) return;
    MaterilDataManager.sub(cost, USEIngotMsg.GUILDDOGZ_UNLOCK);
    this.#add(factionBossListModel);
    getInstance('PowerUtil').refreshPower();
    Message.send(MsgCMD.GUILDDOGZ_UNLOCK_SELF);
  }
  /** The player has paid money for a beast. */
  buyOkHandler(bossId: number): void {
    this.unLock1Call({ cost: '', factionBossListModel: { bossId, bossLv: 0, bossExp: 0 } });
  }
  unLockCall(model: FactionBossInfo): void {
    this.#add(model);
    Message.send(MsgCMD.GUILDDOGZ_UNLOCK);
  }
  #add(model: FactionBossInfo): void {
    if (model.bossId > 0 && !this.getUnlockBoss(model.bossId)) this.dogzsInfo.push(model);
    this.getDogzs();
  }

  // ---- feeding

  eat(bossId: number): void {
    const beast = this.#known(bossId);
    if (!beast || !isMember(true)) return;
    const progress = beast.getUpLvCost();
    if (!progress) console.warn('获取神兽升级数据错误');
    else if (progress.needExp <= 0) TipsControl.show(T.GUILD_DOGZ6);
    else if (!checkCost(progress.cost)) return;
    else if (this.btnFangDou.includes(false)) TipsControl.showById(STILL_EATING);
    else {
      this.btnFangDou = [false, false];
      this.lastTime = TimeUtil.now();
      SocketControl.send(EAT, { bossId }, this.eat1Call, this, this.eatFailed);
    }
  }
  eat1Call({ cost, factionBossListModel }: Replies[typeof EAT]): void {
    this.btnFangDou[1] = true;
    MaterilDataManager.sub(cost, USEIngotMsg.GUILDDOGZ_EAT);
    if (factionBossListModel) this.setDogz(factionBossListModel);
    Message.send(MsgCMD.GUILDDOGZ_EAT_SELF);
  }
  eatFailed(text: string): void {
    this.btnFangDou = [true, true];
    TipsControl.show(text, true);
  }
  /** A member has fed a beast, perhaps the player himself. */
  eatCall(model: FactionBossInfo): void {
    this.setDogz(model);
    this.btnFangDou[0] = true;
    const beast = this.getDogz(model.bossId);
    if (beast && beast.lastLv < beast.lv) {
      getInstance('PowerUtil').refreshPower(false);
      beast.lastLv = beast.lv;
    }
    Message.send(MsgCMD.GUILDDOGZ_EAT);
  }

  /** The same push tells of unlocking and of feeding: a beast that was locked is unlocked now, any other was fed. */
  pushCall({ model }: Replies[888988]): void {
    if (!model) return;
    if (this.getDogz(model.bossId)?.isUnlocked) this.eatCall(model);
    else this.unLockCall(model);
  }

  #known(bossId: number): GuildDogzInfo | null {
    const beast = this.getDogz(bossId);
    if (!beast) console.warn('获取神兽信息错误');
    return beast;
  }
}
register('GuildDogzService', GuildDogzService);
