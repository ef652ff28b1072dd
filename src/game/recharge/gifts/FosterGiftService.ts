/*
 * Sells packs that are paid for with things instead of money. The activity's state holds two lists
 * of counts, one for each day and one for the whole run, and a row's kind of limit picks the list.
 * A purchase is checked here, sent to the server, and counted when the reply comes. Each change is
 * announced, so that the page reads the packs again.
 */
import { MsgCMD } from '../../../core/events.ts';
import { Message } from '../../../core/Message.ts';
import { register } from '../../../core/registry.ts';
import { SocketControl } from '../../../core/SocketControl.ts';
import { Table } from '../../../core/Table.ts';
import { TimeUtil } from '../../../core/TimeUtil.ts';
import type { Replies, Requests, Row } from '../../../schema/types.ts';
import { ActivityCMD } from '../../../ui/activity/ActivityCMD.ts';
import { ActivityService } from '../../activity/ActivityService.ts';
import { countOf, withTextCount } from '../../activity/tallies.ts';
import { USEIngotMsg } from '../../bag/gains/USEIngotMsg.ts';
import { checkCost } from '../../common/cost.ts';
import { isSoldOut, type Pack, packOf, soldOutLast, takePack } from '../../common/packs.ts';

const FEATURE = 213;
const ACTIVITY_FOSTER_BAG_BUY = 31848;

/** The list of the state that counts a kind of limit: 1 for each day, 5 for the run. Other kinds never sell out. */
const countLists: Partial<Record<number, 'fosterBagBuyNumMap1' | 'fosterBagBuyNumMap2'>> = {
  1: 'fosterBagBuyNumMap1',
  5: 'fosterBagBuyNumMap2',
};

type FosterRow = Readonly<Row<'activityFosterConfig'>>;
export interface FosterPack extends Pack {
  /** The cost before the discount. */
  listPrice: string;
}

/** Discounted packs that cost things. */
export class FosterGiftService extends ActivityService<Replies[31847]> {
  constructor() {
    super(ActivityCMD.FOSTER_GIFT, 'FosterGiftUi', FEATURE);
    TimeUtil.pushZeroPointFunction(this.#newDay, this);
  }

  /**
   * Empties only the daily counts, in every open activity. Those for the run must survive
   * midnight, or sold-out packs would be on sale again.
   */
  #newDay(): void {
    for (const activityId of this.openIds()) this.setState(activityId, { fosterBagBuyNumMap1: [] });
    Message.send(MsgCMD.FOSTER_GIFT);
  }

  /** The packs, those on sale first. */
  getArr(): FosterPack[] {
    return soldOutLast(this.rowsOf('activityFosterConfig').map((row) => this.#packOf(row)));
  }
  #packOf(row: FosterRow): FosterPack {
    // A kind without a list becomes 0, in line with `getBuyNum`, which returns 0 for it. For
    // example, kind 3 has no list, so its pack gets kind 0 and no purchases; kind 5 stays 5 and
    // counts in the second list.
    const limitationType = countLists[row.limitationType] ? row.limitationType : 0;
    const pack = packOf({ ...row, name: row.text, cost: row.price, topUpId: 0, limitationType }, this.getBuyNum(row));
    return { ...pack, listPrice: row.showPrice };
  }
  getBuyNum({ id, limitationType }: FosterRow): number {
    const list = countLists[limitationType];
    return list ? countOf(this.stateOf()?.[list], id) : 0;
  }

  buy(awardId: number): void {
    const pack = this.getArr().find(({ id }) => id === awardId);
    // Nothing is sent for a pack that isn't on offer, is sold out, or costs things that
    // `checkCost` turns down.
    if (!pack || isSoldOut(pack) || (pack.price.kind === 'things' && !checkCost(pack.price.cost))) return;
    SocketControl.send(ACTIVITY_FOSTER_BAG_BUY, { activityNum: this.activityId ?? 0, awardId }, this.buyCall, this);
  }
  /**
   * The activity comes from the request, so the count lands in the one the pack was bought from,
   * even if another is current by then.
   */
  buyCall(reply: Replies[typeof ACTIVITY_FOSTER_BAG_BUY], request: Requests[typeof ACTIVITY_FOSTER_BAG_BUY]): void {
    const { awardId, activityNum } = request;
    takePack(reply, USEIngotMsg.FOSTER_GIFT, USEIngotMsg.FOSTER_GIFT);
    // Finds the list by the same rule as `getBuyNum`. An unknown row counts as kind 0, which has
    // no list, so its purchase leaves the state alone.
    const list = countLists[Table.get('activityFosterConfig', awardId)?.limitationType ?? 0];
    const counts = (list && this.stateOf(activityNum)?.[list]) ?? [];
    // The number comes from the server's reply and isn't added up here.
    if (list) this.setState(activityNum, { [list]: withTextCount(counts, awardId, reply.buyNum) });
    Message.send(MsgCMD.FOSTER_GIFT);
  }
}
register('FosterGiftService', FosterGiftService);
