import { MsgCMD } from '../../../core/events.ts';
import { Message } from '../../../core/Message.ts';
import { getInstance } from '../../../core/registry.ts';
import { SocketControl } from '../../../core/SocketControl.ts';
import { Table } from '../../../core/Table.ts';
import type { Replies, Requests, Row } from '../../../schema/types.ts';
import { TipsControl } from '../../../ui/TipsControl.ts';
import { MaterilDataManager } from '../../bag/gains/MaterilDataManager.ts';
import { USEIngotMsg } from '../../bag/gains/USEIngotMsg.ts';
import { type ClaimState, claimableFirst, claimState } from '../../common/claimState.ts';
import { TaskDataMsg } from '../../common/conditions.ts';
import { moneyOf } from '../../common/packs.ts';
import { purchaseKind } from '../../task/growthPath/QianLongLiyingService.ts';
import type { FundKind } from './kinds.ts';

export interface FundPrompt {
  /** What the cleared checkpoints would have paid. */
  award: string;
  type: FundKind['type'];
}
declare module '../../../core/Message.ts' {
  interface EventData {
    SHOW_LEVEL_FUND_PANEL: FundPrompt;
  }
}

const DRAW_AWARD = 31813;
const TIP_NOT_BOUGHT = 171;

export type FundRow = Readonly<Row<'activityFundCpConfig'>>;

export const clearedCheckpoint = (): number => getInstance('LeadRealmService').getNumByType(TaskDataMsg.MAOXIAN_LEVEL);

/** A fund is bought once, and pays for each of its checkpoints that the player has cleared. */
export abstract class StageFund {
  readonly kind: FundKind;
  isBuy = false;
  /** The claimed rows. */
  drawArr: number[] = [];
  version = 2;

  constructor(kind: FundKind) {
    this.kind = kind;
  }

  /** Whether its tab shows. */
  abstract isOpen(): boolean;
  protected afterClaim?(): void;

  getMsgCall({ passFundAward, condition, version }: Replies[1000231]): void {
    this.drawArr = passFundAward.map(Number);
    this.isBuy = condition;
    this.version = version;
    this.#changed();
  }
  #changed(): void {
    getInstance('QianLongLiyingService').setIsGetCard(this.isBuy, purchaseKind.fund);
    Message.send(MsgCMD[this.kind.stateEvent]);
    getInstance('ActivityControl').refreshRed(this.kind.activity);
  }

  // ---- buying

  getIsBuy(): boolean {
    return this.isBuy;
  }
  get #topUpId(): number {
    return getInstance('GameConfigControl').getValToNum(this.kind.priceSetting);
  }
  /** Undefined if the tables lack the price. */
  getPrice(): number | undefined {
    return moneyOf(this.#topUpId);
  }
  buy(): void {
    if (!this.isBuy) getInstance('Pay').recharge(0, this.kind.orderType, this.#topUpId);
  }
  buyOkHandler(): void {
    this.isBuy = true;
    this.drawArr = [];
    this.#changed();
  }

  // ---- rows

  protected rows(): readonly FundRow[] {
    return Table.findArrByObj(this.kind.table, { version: this.version });
  }
  getIsDraw(id: number): boolean {
    return this.drawArr.includes(id);
  }
  /** The state that a row has once the fund is bought. */
  stateOf({ id, checkpointId }: FundRow): ClaimState {
    return claimState(clearedCheckpoint() >= checkpointId, this.getIsDraw(id));
  }
  getConfigArr(): FundRow[] {
    return claimableFirst(this.rows(), (row) => this.stateOf(row));
  }
  getRedPoint(row: FundRow): boolean {
    return this.isBuy && this.stateOf(row) === 'claimable';
  }
  setRedFcn(): boolean {
    return this.rows().some((row) => this.getRedPoint(row));
  }

  drawAward(row: FundRow): void {
    const claim = { awardId: row.id, type: this.kind.type };
    if (!this.isBuy) TipsControl.showById(TIP_NOT_BOUGHT);
    else if (this.getRedPoint(row)) SocketControl.send(DRAW_AWARD, claim, this.awardCall, this);
  }
  awardCall({ award }: Replies[typeof DRAW_AWARD], { awardId }: Requests[typeof DRAW_AWARD]): void {
    this.drawArr.push(awardId);
    Message.send(MsgCMD[this.kind.claimEvent]);
    getInstance('ActivityControl').refreshRed(this.kind.activity);
    // First, because opening another page closes the pop-up that shows the award.
    this.afterClaim?.();
    MaterilDataManager.add(award, USEIngotMsg.LEVEl_FUND_ADD);
  }

  // ---- the prompt after a fight

  /** Whether the fund would have paid for the checkpoint that was just cleared, but isn't bought. */
  getIsHaveFund(): boolean {
    return !this.isBuy && !this.drawArr.length && this.rows().some((row) => row.checkpointId === clearedCheckpoint());
  }
  addFundPanel(): void {
    const awards = this.rows().flatMap((row) => (row.checkpointId <= clearedCheckpoint() ? row.award : []));
    if (awards.length) Message.send(MsgCMD.SHOW_LEVEL_FUND_PANEL, { award: awards.join('#'), type: this.kind.type });
  }
}
