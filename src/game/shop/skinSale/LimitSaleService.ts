/*
 * Tracks, for each run of a skin sale, which skins were bought and which free awards were drawn,
 * and starts both actions. Both tallies, `skinMsg` and `freeAward`, sit in the state of the run,
 * found by its activity id. A purchase goes from `planBuySkin` through `buy` to the payment and
 * comes back through `buyOkHandler`. An award goes to the server with `drawAward` and comes back
 * in `drawAwardCall`. Both return paths set the state first and send their message after it, so
 * that a listener already reads the new tally.
 */
import { MsgCMD } from '../../../core/events.ts';
import { Message } from '../../../core/Message.ts';
import { getInstance, makeView, register } from '../../../core/registry.ts';
import { SocketControl } from '../../../core/SocketControl.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import type { Replies, Requests, Row } from '../../../schema/types.ts';
import { ActivityCMD } from '../../../ui/activity/ActivityCMD.ts';
import { TipsControl } from '../../../ui/TipsControl.ts';
import { ActivityService } from '../../activity/ActivityService.ts';
import { isClaimed, withClaim } from '../../activity/tallies.ts';
import { MaterilDataManager } from '../../bag/gains/MaterilDataManager.ts';
import { USEIngotMsg } from '../../bag/gains/USEIngotMsg.ts';
import { OrderType } from '../../common/orders.ts';
import { ownsSkin } from '../../hero/skins/ownsSkin.ts';

export type SaleRow = Readonly<Row<'skinLimitedSaleConfig'>>;

const FEATURE = 251;
const DRAW_FREE_AWARD = 33351;

/** Sells hero skins for money, each once in a run, with a free award for each. */
export class LimitSaleService extends ActivityService<Replies[33339]> {
  constructor() {
    super(ActivityCMD.LIMIT_SALE, 'LimitSaleView', FEATURE);
  }

  getIsBuy(id: number, activityId: number): boolean {
    return isClaimed(this.stateOf(activityId)?.skinMsg, id);
  }
  getIsFreeAward(id: number, activityId: number): boolean {
    return isClaimed(this.stateOf(activityId)?.freeAward, id);
  }
  /** The skins, with those first that the player hasn't bought yet. */
  getDataArr(activityId: number): SaleRow[] {
    // As numbers, false is 0 and true is 1. The sort is stable, so rows with the same flag keep
    // their order: if only the first of 1, 2, 3 is bought, the result is 2, 3, 1.
    const isBought = ({ id }: SaleRow) => Number(this.getIsBuy(id, activityId));
    return this.rowsOf('skinLimitedSaleConfig', activityId).toSorted((a, b) => isBought(a) - isBought(b));
  }
  override redHandler(activityId = 0): boolean {
    // The dot depends on the free awards alone, bought or not. A run without rows has none.
    return this.rowsOf('skinLimitedSaleConfig', activityId).some(({ id }) => !this.getIsFreeAward(id, activityId));
  }

  /** Buys a skin, but asks first if the player has it already. */
  planBuySkin(row: SaleRow, activityId: number): void {
    const pay = () => this.buy(row, activityId);
    // A skin bought in this run skips the question, because `buy` then only tells that none is
    // left.
    if (this.getIsBuy(row.id, activityId) || !ownsSkin(row.skinId)) pay();
    else getInstance('ViewControl').addSmallPanel(makeView('LimitSaleTipPanel', pay));
  }
  buy({ id, topUpId }: SaleRow, activityId: number): void {
    if (this.getIsBuy(id, activityId)) TipsControl.show(T.SHOP_NO_BUY_NUM);
    else getInstance('Pay').recharge(id, OrderType.skinSale, topUpId, activityId);
  }
  buyOkHandler(activityId: number, id: number): void {
    // Nothing is fetched after a payment: the id is added to the tally that is here.
    this.setState(activityId, { skinMsg: withClaim(this.stateOf(activityId)?.skinMsg, id) });
    Message.send(MsgCMD.LIMIT_SALE_SELECT);
  }

  drawAward(awardId: number, activityNum: number): void {
    if (this.getIsFreeAward(awardId, activityNum)) return;
    SocketControl.send(DRAW_FREE_AWARD, { activityNum, awardId }, this.drawAwardCall, this);
  }
  drawAwardCall(
    { award, freeAward }: Replies[typeof DRAW_FREE_AWARD],
    request: Requests[typeof DRAW_FREE_AWARD],
  ): void {
    // Here the reply brings the tally itself, which replaces the old one. The run and the award
    // are read from the request, so a late reply still reaches the run it was asked for.
    MaterilDataManager.add(award, USEIngotMsg.LIMITSALEFREE_ADD);
    this.setState(request.activityNum, { freeAward });
    Message.send(MsgCMD.LIMITSALEFREEAWARD, request.awardId);
  }
}
register('LimitSaleService', LimitSaleService);
