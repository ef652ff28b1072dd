import { MsgCMD } from '../../../core/events.ts';
import { Message } from '../../../core/Message.ts';
import { register } from '../../../core/registry.ts';
import { SocketControl } from '../../../core/SocketControl.ts';
import { textSetting } from '../../../core/settings.ts';
import { Table } from '../../../core/Table.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { inBackground } from '../../../engine/background.ts';
import type { Replies, Requests, Row } from '../../../schema/types.ts';
import { ActivityCMD } from '../../../ui/activity/ActivityCMD.ts';
import { fillIn, TipsControl } from '../../../ui/TipsControl.ts';
import { ActivityService } from '../../activity/ActivityService.ts';
import { countOf, isClaimed, withClaim } from '../../activity/tallies.ts';
import { MaterilDataManager } from '../../bag/gains/MaterilDataManager.ts';
import { USEIngotMsg } from '../../bag/gains/USEIngotMsg.ts';
import { type ClaimState, claimableFirst, claimState } from '../../common/claimState.ts';
import { checkCost } from '../../common/cost.ts';
import { type Limit, purchasesLeft } from '../../common/limit.ts';

const FEATURE = 244;
const STORE = 33092;
const BUY = 33093;
const VAULT = 33094;
const CLAIM = 33095;
/** One piece of the currency, "id:type:1". Ours: the setting. */
const coinSetting = (): string => textSetting('activity_baozang_store_coin');

export type StoreGoods = Readonly<Row<'activityBaozangStoreConfig'>>;
export type VaultAward = Readonly<Row<'activityBaozangAddConfig'>>;
/** The currencies of all versions. Each is the cost of its first goods; others may cost things of the bag as well. */
export function storeCoins(): string {
  const goods = Table.getAll('activityBaozangStoreConfig');
  const byVersion = new Map([...goods].reverse().map(({ version, cost }) => [version, cost]));
  return coinSetting() || [...byVersion.values()].join('#');
}

type StoreState = Replies[typeof STORE] & Pick<Replies[typeof VAULT], 'addBuyMsg'>;

export interface StoreLevel {
  storeLv: number;
  /** What has to be spent within this level, and below, what has been. */
  readNeedNum: number;
  readHaveNum: number;
}

/** A store with a currency of its own. Whatever is spent raises its level, which unlocks goods, and opens its vault. */
export class TreasureStoreService extends ActivityService<StoreState> {
  constructor() {
    super(ActivityCMD.TREASURE_STORE, 'TreasureStore', FEATURE);
    for (const event of [MsgCMD.ACTIVITY_RUNS, MsgCMD.FEATURE_OPENED, MsgCMD.LEVEL_RISEN]) Message.add(event, this);
  }

  // ---- what the server says

  getMsg(): void {
    SocketControl.fetch(STORE, this.detailMsgCall, this, { activityNum: this.activityId ?? 0 });
  }
  /** An amount of 0 means that the reply doesn't tell it, so the known amount stays. */
  detailMsgCall({ num, costNum, storeBuyMsg }: Replies[typeof STORE], { activityNum }: Requests[typeof STORE]): void {
    const known = this.stateOf(activityNum);
    this.setState(activityNum, {
      num: num || (known?.num ?? 0),
      costNum: costNum || (known?.costNum ?? 0),
      storeBuyMsg,
    });
    Message.send(MsgCMD.TREASURESTORE_GET_MSG);
    Message.send(MsgCMD.GOOD_NUM_REFRESH, -1);
  }
  getBackMsg(): void {
    SocketControl.fetch(VAULT, this.backMsgCall, this, { activityNum: this.activityId ?? 0 });
  }
  backMsgCall({ costNum, addBuyMsg }: Replies[typeof VAULT], { activityNum }: Requests[typeof VAULT]): void {
    this.toldOf(activityNum).renew();
    this.setState(activityNum, { costNum: costNum || (this.stateOf(activityNum)?.costNum ?? 0), addBuyMsg });
    Message.send(MsgCMD.TREASURESTORE_BACK_GET_MSG);
  }
  /** A run was announced, or opens for the player. Red dots need the vault's claims, which the server doesn't push. */
  recvMsg(): void {
    inBackground(() => this.fetchEach(VAULT, this.backMsgCall, this.untoldIds()));
  }

  // ---- the currency

  /** The currency of the run on view, as "id:type:1". */
  getPropInfo(): string {
    return coinSetting() || (this.getStoreArr()[0]?.cost ?? '');
  }
  getCostRmbNumber(activityId = this.activityId): number {
    return this.stateOf(activityId)?.costNum ?? 0;
  }

  // ---- levels

  /** The level that is being filled; the last one when all are. */
  getNowStoreLvArr(activityId = this.activityId): StoreLevel | undefined {
    const rows = this.rowsOf('activityBaozangLvConfig', activityId);
    const spent = this.getCostRmbNumber(activityId);
    const open = rows.findIndex(({ num }) => num > spent);
    const at = open < 0 ? rows.length - 1 : open;
    const row = rows[at];
    const before = rows[at - 1]?.num ?? 0;
    return row && { storeLv: row.storeLv, readNeedNum: row.num - before, readHaveNum: spent - before };
  }

  // ---- goods

  getStoreArr(activityId = this.activityId): readonly StoreGoods[] {
    return this.rowsOf('activityBaozangStoreConfig', activityId);
  }
  getBuyNum({ id }: StoreGoods, activityId = this.activityId): number {
    return countOf(this.stateOf(activityId)?.storeBuyMsg, id);
  }
  limitOf(goods: StoreGoods): Limit {
    return { bought: this.getBuyNum(goods), most: goods.num };
  }
  isUnlock({ type }: StoreGoods): boolean {
    return type <= (this.getNowStoreLvArr()?.storeLv ?? 0);
  }
  buy(goods: StoreGoods): void {
    const request = { activityNum: this.activityId ?? 0, reqId: goods.id };
    if (!this.isUnlock(goods)) TipsControl.show(fillIn(T.TREASURESTORE_LOCK, [goods.type]));
    else if (!purchasesLeft(this.limitOf(goods))) TipsControl.show(T.GOODS_SOLD_OUT);
    else if (checkCost(goods.cost)) SocketControl.send(BUY, request, this.getBuyCall, this);
  }
  getBuyCall(reply: Replies[typeof BUY], { activityNum }: Requests[typeof BUY]): void {
    const { award, cost, costNum, num, storeBuyMsg } = reply;
    if (award) MaterilDataManager.add(award, USEIngotMsg.TREASURESTORE);
    if (cost) MaterilDataManager.sub(cost, USEIngotMsg.TREASURESTORE);
    // After the award and the cost, because they change the count of coins too, and the reply holds the right one.
    this.setState(activityNum, { costNum, num, storeBuyMsg });
    Message.send(MsgCMD.TREASURESTORE_BUY);
  }

  // ---- the vault

  #vault(activityId = this.activityId): readonly VaultAward[] {
    return this.rowsOf('activityBaozangAddConfig', activityId);
  }
  stateOfAward({ id, num }: VaultAward, activityId = this.activityId): ClaimState {
    const isReached = this.getCostRmbNumber(activityId) >= num;
    return claimState(isReached, isClaimed(this.stateOf(activityId)?.addBuyMsg, id));
  }
  getStoreBuildArr(): VaultAward[] {
    return claimableFirst(this.#vault(), (row) => this.stateOfAward(row));
  }
  /** The first award of the vault that isn't reached yet, or else the last one. */
  getNextTargetBackInfo(): VaultAward | undefined {
    const rows = this.#vault();
    return rows.find(({ num }) => num > this.getCostRmbNumber()) ?? rows.at(-1);
  }
  getBackArrIsAllUnlock(): boolean {
    return this.#vault().every(({ num }) => num <= this.getCostRmbNumber());
  }
  getBackRed(activityId = this.activityId): boolean {
    return this.#vault(activityId).some((row) => this.stateOfAward(row, activityId) === 'claimable');
  }
  override redHandler(activityId = this.activityId): boolean {
    return this.getBackRed(activityId);
  }
  claimAward(row: VaultAward): void {
    if (this.stateOfAward(row) !== 'claimable') return;
    SocketControl.send(CLAIM, { activityNum: this.activityId ?? 0, reqId: row.id }, this.getBackBuyCall, this);
  }
  getBackBuyCall({ addBuyMsg, award }: Replies[typeof CLAIM], { activityNum, reqId }: Requests[typeof CLAIM]): void {
    if (award) MaterilDataManager.add(award, USEIngotMsg.TREASURESTORE);
    this.setState(activityNum, { addBuyMsg: addBuyMsg || withClaim(this.stateOf(activityNum)?.addBuyMsg, reqId) });
    Message.send(MsgCMD.TREASURESTORE_BACK_BUY);
  }
}
register('TreasureStoreService', TreasureStoreService);
