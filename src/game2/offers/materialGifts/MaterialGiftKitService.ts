/*
 * Keeps, for each type of pack, the step its chain has reached, and turns these steps into the
 * packs on sale. The server's message fills the steps, a purchase moves them on, and a new week
 * clears them; each of these ends in #changed, which redraws the page and checks the red dot. Free
 * packs come back through freeCall, which adds the award and then counts the purchase in
 * buyOkHandler.
 */
import type { Begun } from '../../../core/calendar.ts';
import { MsgCMD } from '../../../core/events.ts';
import { fromTables } from '../../../core/fromTables.ts';
import { Message } from '../../../core/Message.ts';
import { ParseData1 } from '../../../core/parse.ts';
import { playerData } from '../../../core/playerData.ts';
import { getInstance, register } from '../../../core/registry.ts';
import { SocketControl } from '../../../core/SocketControl.ts';
import { Table } from '../../../core/Table.ts';
import { TimeUtil } from '../../../core/TimeUtil.ts';
import { weekLeft } from '../../../game/arena/week.ts';
import { MaterilDataManager } from '../../../game/bag/gains/MaterilDataManager.ts';
import { USEIngotMsg } from '../../../game/bag/gains/USEIngotMsg.ts';
import { OrderType } from '../../../game/common/orders.ts';
import { buyPack, hasFreePack, isSoldOut, type Pack, packPrice, soldOutLast } from '../../../game/common/packs.ts';
import type { Replies, Requests, Row } from '../../../schema/types.ts';
import { ActivityCMD } from '../../../ui/activity/ActivityCMD.ts';
import { BaseControl } from '../../../ui/BaseControl.ts';

const BUY_FREE = 33839;
/**
 * Stands in nextId for the end of a chain.
 */
const LAST = -1;

type KitRow = Readonly<Row<'activityMaterialsConfig'>>;

/** The current pack of a chain, and how often it was bought. */
interface Step {
  id: number;
  bought: number;
}

const kitTypes = fromTables((): readonly number[] => [
  ...new Set(Table.getAll('activityMaterialsConfig').map(({ type }) => type)),
]);

/**
 * The special offer of materials: for each type one pack, and once that is sold out the next of its chain. All chains
 * begin anew every Monday.
 */
export class MaterialGiftKitService extends BaseControl {
  readonly #state = playerData(() => ({
    /** The steps by type of pack. */
    steps: new Map<number, Step>(),
  }));

  constructor() {
    super('MaterialGiftKit');
    TimeUtil.pushZeroPointFunction(this.zeroInit, this);
  }

  /** Ours: each value is "row:times bought". */
  getMsgCall({ typeMap }: Replies[33837]): void {
    this.#state.steps.clear();
    for (const { key, value } of typeMap) {
      // For example, the value "12:3" means that the chain stands at row 12, bought three times.
      const [id = 0, bought = 0] = ParseData1(value, ':');
      this.#state.steps.set(Number(key), { id, bought });
    }
    this.#changed(MsgCMD.MATERIALGIFTKIT_MSG);
  }
  zeroInit({ weeks }: Begun): void {
    // On other days the steps stay and just the message goes out. Without a step, #stepOf falls
    // back to the start of the chain.
    if (weeks) this.#state.steps.clear();
    this.#changed(MsgCMD.MATERIALGIFTKIT_MSG);
  }
  getSyTime(): number {
    return weekLeft();
  }

  // ---- packs

  #stepOf(type: number): Step {
    // The first row of a type in the table has to be the start of its chain, because a type
    // without a stored step begins there.
    const [first] = Table.findArrByObj('activityMaterialsConfig', { type });
    return this.#state.steps.get(type) ?? { id: first?.id ?? 0, bought: 0 };
  }
  #packOf({ id, name, award, topUpId, num: limit }: KitRow, bought: number): Pack {
    return { id, name, award, price: packPrice('', topUpId), limit, period: 'week', bought, discount: 0 };
  }
  /** Packs that the player's level allows, the sold-out ones last. */
  getGiftArr(): Pack[] {
    const packs = kitTypes().flatMap((type) => {
      const { id, bought } = this.#stepOf(type);
      const row = Table.get('activityMaterialsConfig', id);
      // The level of the current pack decides. A chain that has moved on to a pack above the
      // player's level therefore vanishes from the list until he reaches it.
      return row && row.lv <= getInstance('UserDataModel').userLv ? [this.#packOf(row, bought)] : [];
    });
    return soldOutLast(packs);
  }

  buy(pack: Pack): void {
    buyPack(pack, OrderType.materialKit, () => SocketControl.send(BUY_FREE, { awardId: pack.id }, this.freeCall, this));
  }
  freeCall({ award }: Replies[typeof BUY_FREE], { awardId }: Requests[typeof BUY_FREE]): void {
    MaterilDataManager.add(award, USEIngotMsg.MATERIALGIFT_ADD);
    this.buyOkHandler(awardId);
  }
  buyOkHandler(id: number): void {
    const row = Table.get('activityMaterialsConfig', id);
    if (!row) return;
    const step = this.#stepOf(row.type);
    // The order may have been paid late, for a pack that isn't the chain's current one any more.
    const bought = step.id === id ? step.bought + 1 : 0;
    // With a limit of 2 and one bought, this purchase makes 2 and sells the pack out. If nextId is
    // 13, the chain moves to row 13 with 0 bought; if it is LAST, the pack stays in the list as
    // sold out.
    const isOver = isSoldOut(this.#packOf(row, bought)) && row.nextId !== LAST;
    // For a late order bought is 0, so the chain keeps its step and its count.
    if (bought) this.#state.steps.set(row.type, isOver ? { id: row.nextId, bought: 0 } : { id, bought });
    this.#changed(MsgCMD.MATERIALGIFTKIT_BUY);
  }

  #changed(event: typeof MsgCMD.MATERIALGIFTKIT_MSG | typeof MsgCMD.MATERIALGIFTKIT_BUY): void {
    Message.send(event);
    getInstance('ActivityControl').refreshRed(ActivityCMD.MATERIALGIFTKIT);
  }
  override setOpenFun(): boolean {
    // Sold-out packs count as well, so the offer stays open after all has been bought.
    return this.getGiftArr().length > 0;
  }
  override redHandler(): boolean {
    return hasFreePack(this.getGiftArr());
  }
}
register('MaterialGiftKitService', MaterialGiftKitService);
