import { MsgCMD } from '../../../core/events.ts';
import { Message } from '../../../core/Message.ts';
import { getInstance, register } from '../../../core/registry.ts';
import { SocketControl } from '../../../core/SocketControl.ts';
import type { Replies, Requests, Row } from '../../../schema/types.ts';
import { ActivityCMD } from '../../../ui/activity/ActivityCMD.ts';
import { ActivityService } from '../../activity/ActivityService.ts';
import { isClaimed } from '../../activity/tallies.ts';
import { MaterilDataManager } from '../../bag/gains/MaterilDataManager.ts';
import { USEIngotMsg } from '../../bag/gains/USEIngotMsg.ts';
import { type ClaimState, claimState } from '../../common/claimState.ts';

/** The card flop's feature: the gifts open with it. */
const FEATURE = 249;
const CLAIM = 33124;
const giftKind = { stage: 1, final: 2 } as const;

export type CardGift = Readonly<Row<'activityLuckilyAwardConfig'>>;

/** Gifts for the number of cards that were turned in the flop, and a last one when all of them are reached. */
export class LuckyCardGiftService extends ActivityService<Replies[33123]> {
  constructor() {
    super(ActivityCMD.LUCKYCARDGIFT, 'LuckyCardGift', FEATURE);
    Message.add(MsgCMD.ACTIVITY_STATE, this);
  }
  /** The state of a run has come. */
  recvMsg(): void {
    this.#changed();
  }
  #changed(): void {
    Message.send(MsgCMD.LUCKYCARDGIFT_RED);
    getInstance('LuckyCardService').refreshAll();
  }

  /** The run of the open pop-up, which may have ended; otherwise the one that is running. */
  getActivityId(): number {
    return (this.view?.stage && this.view.activityId) || (this.openIds()[0] ?? 0);
  }
  getNum(activityId = this.getActivityId()): number {
    return this.stateOf(activityId)?.num ?? 0;
  }
  /** The card flop has turned cards. */
  addNum(count: number): void {
    const activityId = this.getActivityId();
    if (!activityId) return;
    this.setState(activityId, { num: this.getNum(activityId) + count });
    this.#changed();
  }

  getAwardArr(activityId = this.getActivityId()): CardGift[] {
    return this.rowsOf('activityLuckilyAwardConfig', activityId).filter(({ type }) => type === giftKind.stage);
  }
  getMaxConfig(activityId = this.getActivityId()): CardGift | undefined {
    return this.rowsOf('activityLuckilyAwardConfig', activityId).find(({ type }) => type === giftKind.final);
  }
  /** How many gifts are reached, without the last one, which needs all of them. */
  getMinAllNum(activityId = this.getActivityId()): number {
    return this.getAwardArr(activityId).filter((row) => this.stateOfGift(row, activityId) !== 'unreached').length;
  }
  stateOfGift(row: CardGift, activityId = this.getActivityId()): ClaimState {
    const count = row.type === giftKind.final ? this.getMinAllNum(activityId) : this.getNum(activityId);
    return claimState(count >= row.needNum, isClaimed(this.stateOf(activityId)?.awardMsg, row.id));
  }
  getRedPoint(): boolean {
    const activityId = this.getActivityId();
    const gifts = [...this.getAwardArr(activityId), this.getMaxConfig(activityId)];
    return gifts.some((row) => row && this.stateOfGift(row, activityId) === 'claimable');
  }
  override redHandler(): boolean {
    return this.getRedPoint();
  }

  drawAward(row: CardGift): void {
    if (this.stateOfGift(row) !== 'claimable') return;
    SocketControl.send(CLAIM, { awardId: row.id, activityNum: this.getActivityId() }, this.drawAwardCall, this);
  }
  drawAwardCall({ award, awardMsg }: Replies[typeof CLAIM], { activityNum }: Requests[typeof CLAIM]): void {
    this.setState(activityNum, { awardMsg });
    MaterilDataManager.add(award, USEIngotMsg.LUCKYCARDGIFT_ADD);
    this.#changed();
  }
}
register('LuckyCardGiftService', LuckyCardGiftService);
