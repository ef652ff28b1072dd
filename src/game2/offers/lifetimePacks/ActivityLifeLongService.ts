import { MsgCMD } from '../../../core/events.ts';
import { fromTables } from '../../../core/fromTables.ts';
import { Message } from '../../../core/Message.ts';
import { playerData } from '../../../core/playerData.ts';
import { getInstance, makeView, register } from '../../../core/registry.ts';
import { SocketControl } from '../../../core/SocketControl.ts';
import { Table } from '../../../core/Table.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import type { Node } from '../../../engine/Node.ts';
import { ActivityService } from '../../../game/activity/ActivityService.ts';
import { countOf, withTextCount } from '../../../game/activity/tallies.ts';
import { MaterilDataManager } from '../../../game/bag/gains/MaterilDataManager.ts';
import { USEIngotMsg } from '../../../game/bag/gains/USEIngotMsg.ts';
import { OrderType } from '../../../game/common/orders.ts';
import { buyPack, isFree, type Pack, packPrice, soldOutLast } from '../../../game/common/packs.ts';
import { EntranceClock } from '../../../game/shop/gifts/EntranceClock.ts';
import { setFunByName } from '../../../login/second/PublicGame2Fun.ts';
import type { Replies, Requests, Row } from '../../../schema/types.ts';
import { ActivityCMD } from '../../../ui/activity/ActivityCMD.ts';
import { fillIn } from '../../../ui/TipsControl.ts';
import { addViewMsg, ViewCMD } from '../../../ui/viewIds.ts';

const FEATURE = 276;
const DRAWFREEAWARD = 33705;

type LifetimeRow = Readonly<Row<'activityLifetimeConfig'>>;

/** The packs of one open run. The tier is named after the level of its first pack. */
export interface Tier {
  lv: number;
  activityId: number;
}

/** Packs that levels unlock, each for sale a few times in a run. The pop-up shows all open runs as tiers. */
export class ActivityLifeLongService extends ActivityService<Replies[33704]> {
  readonly #state = playerData(() => ({ selected: 0 }));

  constructor() {
    super(ActivityCMD.LIFELONG, 'ActivityLifeLong', FEATURE);
    setFunByName('PublicGame2Fun', 'lifeLongShowMinTime', this);
    addViewMsg(ViewCMD.ACTIVITY_LIFELONG, this);
  }

  override openView(): boolean {
    getInstance('ViewControl').addSmallPanel(makeView('ActivityLifeLong'));
    return true;
  }

  // ---- tiers

  getBtnArr(): Tier[] {
    return this.openIds().flatMap((activityId) => {
      const [first] = this.rowsOf('activityLifetimeConfig', activityId);
      return first ? { lv: first.lv, activityId } : [];
    });
  }
  /** The chosen tier, or the first one if the chosen one has ended. */
  getSelectMsg(tiers = this.getBtnArr()): Tier | undefined {
    return tiers.find(({ activityId }) => activityId === this.#state.selected) ?? tiers[0];
  }
  setSelectId({ activityId }: Tier): void {
    this.#state.selected = activityId;
    Message.send(MsgCMD.ACTIVITY_LIFELONG_SELECT);
  }

  // ---- packs

  /** Packs that the player's level allows, the sold-out ones last. */
  getConfigArrBySelectLv({ activityId }: Tier): Pack[] {
    const { userLv } = getInstance('UserDataModel');
    const counts = this.stateOf(activityId)?.buyRecord;
    const packs = this.rowsOf('activityLifetimeConfig', activityId)
      .filter(({ lv }) => lv <= userLv)
      .map(({ id, lv, topUpId, award, num, discount }): Pack => {
        const name = fillIn(T.LIFELONG_NAME, [lv]);
        const bought = countOf(counts, id);
        const limit = num || Number.POSITIVE_INFINITY;
        return { id, name, award, price: packPrice('', topUpId), limit, period: 'ever', bought, discount };
      });
    return soldOutLast(packs);
  }

  lifeLongBuy(pack: Pack, { activityId }: Tier): void {
    const claim = { id: pack.id, activityNum: activityId };
    const ask = () => SocketControl.send(DRAWFREEAWARD, claim, this.buyFreeCall, this);
    buyPack(pack, OrderType.lifetimePack, ask, activityId);
  }
  buyFreeCall({ award }: Replies[typeof DRAWFREEAWARD], { id, activityNum }: Requests[typeof DRAWFREEAWARD]): void {
    MaterilDataManager.add(award, USEIngotMsg.LIFELONG_ADD);
    this.lifeLongbuyOkHandler(id, activityNum);
  }
  lifeLongbuyOkHandler(id: number, activityId: number): void {
    const { buyRecord } = this.stateOf(activityId) ?? {};
    if (!buyRecord) return;
    this.setState(activityId, { buyRecord: withTextCount(buyRecord, id, countOf(buyRecord, id) + 1) });
    this.lifeLongRedPoint();
    Message.send(MsgCMD.LIFELONG_BUYSUCCESS);
  }

  // ---- red dots

  btnRedPoint({ activityId }: Tier): boolean {
    const { userLv } = getInstance('UserDataModel');
    const counts = this.stateOf(activityId)?.buyRecord;
    const free = freePacks(this.getVersion(activityId));
    return free.some(({ id, lv, num }) => lv <= userLv && isLeft(num, countOf(counts, id)));
  }
  /** Asks all open runs, because they share one icon. */
  override redHandler(): boolean {
    return this.isCanOpen() && this.getBtnArr().some((tier) => this.btnRedPoint(tier));
  }
  lifeLongRedPoint(): void {
    for (const activityId of this.openIds()) this.refreshRed(activityId);
  }

  // ---- the clock on the icon

  /** Adds a clock to the activity's icon, which the caller has to destroy. */
  lifeLongShowMinTime(entrance: Node): Node {
    return entrance.addChild(new EntranceClock(() => this.#nextEnd()));
  }
  /** When the first of the open runs ends, in ms; 0 if none is open. */
  #nextEnd(): number {
    const ends = this.openIds().map((activityId) => this.getOverTime(activityId));
    return ends.length ? Math.min(...ends) : 0;
  }
}
register('ActivityLifeLongService', ActivityLifeLongService);

const freePacks = fromTables((version: number): readonly LifetimeRow[] =>
  Table.findArrByObj('activityLifetimeConfig', { version }).filter(({ topUpId }) => isFree({ cost: '', topUpId })),
);
/** Whether a free pack lights the red dot. One without a limit does so only until it is first taken. */
const isLeft = (limit: number, bought: number): boolean => bought === 0 || bought < limit;
