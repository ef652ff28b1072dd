/*
 * Keeps two counts for each run: payments by price in payMsgMap, and claims by award id in
 * recordMap. What can be claimed is always the difference of the two, limited by the row's num,
 * and is never stored. addNum raises the first count when a payment comes in, and buyAwardCall
 * sets the second from the server's reply. Both then send the message on which the page sorts its
 * list again.
 */
import { MsgCMD } from '../../../core/events.ts';
import { Message } from '../../../core/Message.ts';
import { getInstance, register } from '../../../core/registry.ts';
import { SocketControl } from '../../../core/SocketControl.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { ActivityService } from '../../../game/activity/ActivityService.ts';
import { countOf, withTextCount } from '../../../game/activity/tallies.ts';
import { MaterilDataManager } from '../../../game/bag/gains/MaterilDataManager.ts';
import { USEIngotMsg } from '../../../game/bag/gains/USEIngotMsg.ts';
import { SelfOpenId } from '../../../game/city/SelfOpenId.ts';
import { toRecharge } from '../../../game/recharge/toRecharge.ts';
import type { Replies, Requests, Row } from '../../../schema/types.ts';
import { ActivityCMD } from '../../../ui/activity/ActivityCMD.ts';
import { TipsControl } from '../../../ui/TipsControl.ts';
import { addViewMsg, ViewCMD } from '../../../ui/viewIds.ts';

const GET_AWARD = 22006;

export type SingleRow = Readonly<Row<'activitySingleConfig'>>;

/** Each payment of a certain price earns an award, a few times. */
export class DBCZService extends ActivityService<Replies[1000386]> {
  protected override readonly usualVersion = 1;

  constructor() {
    super(ActivityCMD.DBCZ, 'DBCZ', SelfOpenId.DBCZ);
    addViewMsg(ViewCMD.DBCZ, this);
  }

  /** A payment counts in every run. */
  addNum(price: number): void {
    for (const { activityId } of this.countingRuns()) {
      // A run without a state yet starts from an empty list, so its first payment is counted as 1.
      const { payMsgMap } = this.stateOf(activityId) ?? { payMsgMap: [] };
      this.setState(activityId, { payMsgMap: withTextCount(payMsgMap, price, countOf(payMsgMap, price) + 1) });
    }
    Message.send(MsgCMD.DBCZ_GET_AWARD);
  }
  getNumByPrice(price: number, activityId = this.activityId): number {
    return countOf(this.stateOf(activityId)?.payMsgMap, price);
  }

  #claims({ id }: SingleRow, activityId: number | undefined): number {
    return countOf(this.stateOf(activityId)?.recordMap, id);
  }
  /** How often an award can still be claimed in this run. */
  getLastGetNum(row: SingleRow, activityId = this.activityId): number {
    // With num 3 and 1 claim this gives 2. It stays at 0 if the claims exceed num.
    return Math.max(0, row.num - this.#claims(row, activityId));
  }
  /** How often an award can be claimed now, for payments that were made already. */
  getCanGetNum(row: SingleRow, activityId = this.activityId): number {
    // With 5 payments, 1 claim and num 3, 4 awards are earned but only 2 are left, so the result
    // is 2. Payments beyond the limit earn nothing.
    const earned = this.getNumByPrice(row.payNum, activityId) - this.#claims(row, activityId);
    return Math.min(Math.max(0, earned), this.getLastGetNum(row, activityId));
  }
  /** The awards, those that can be claimed first. */
  getSortArr(): SingleRow[] {
    const rows = this.rowsOf('activitySingleConfig');
    const isReady = (row: SingleRow) => this.getCanGetNum(row) > 0;
    // Both filters keep the order of the table, so rows change places only when their readiness
    // changes.
    return [...rows.filter(isReady), ...rows.filter((row) => !isReady(row))];
  }
  override redHandler(activityId = this.activityId): boolean {
    return this.rowsOf('activitySingleConfig', activityId).some((row) => this.getCanGetNum(row, activityId) > 0);
  }

  buyAward(row: SingleRow, count = 1): void {
    const request = { activityNum: this.activityId ?? 0, awardId: row.id, count };
    // The order matters: an award that is used up must be refused first, or the player would be
    // sent to pay for something that can't be claimed.
    if (!this.getLastGetNum(row)) TipsControl.show(T.DBCZ3);
    else if (!this.getCanGetNum(row)) toRecharge();
    else SocketControl.send(GET_AWARD, request, this.buyAwardCall, this);
  }
  buyAwardCall(
    { award, number }: Replies[typeof GET_AWARD],
    { awardId, activityNum, count }: Requests[typeof GET_AWARD],
  ): void {
    const row = this.rowsOf('activitySingleConfig', activityNum).find(({ id }) => id === awardId);
    // If the reply names no award, the gain is put together from the table: the row's award, count
    // times, joined by #. A count of 2 gives the award twice.
    MaterilDataManager.add(award || Array(count).fill(row?.award).join('#'), USEIngotMsg.DBCZ_ADD);
    const { recordMap } = this.stateOf(activityNum) ?? { recordMap: [] };
    // The number in the reply replaces the old count and isn't added to it, so it has to be the
    // total of claims for this award.
    this.setState(activityNum, { recordMap: withTextCount(recordMap, awardId, number) });
    // Has to follow setState, because the red dots depend on the new count of claims.
    getInstance('PanelControl').refreshRed();
    Message.send(MsgCMD.DBCZ_GET_AWARD);
  }
}
register('DBCZService', DBCZService);
