import { playerData } from '../../../core/playerData.ts';
import { getInstance, type Views } from '../../../core/registry.ts';
import { TimeUtil } from '../../../core/TimeUtil.ts';
import type { MapStringInfo, Row } from '../../../schema/types.ts';
import { BaseControl } from '../../../ui/BaseControl.ts';
import { MaterilDataManager } from '../../bag/gains/MaterilDataManager.ts';
import { USEIngotMsg } from '../../bag/gains/USEIngotMsg.ts';
import type { Period } from '../../common/limit.ts';
import type { OrderType } from '../../common/orders.ts';
import { buyPack, hasFreePack, type Pack, packPrice, soldOutLast } from '../../common/packs.ts';

const FEATURE = 238;
const NO_END = -1;

type GiftRow = Pick<Row<'activityDayGiftConfig'>, 'id' | 'name' | 'award' | 'topUpId' | 'buyNum'>;

interface Kind {
  view: keyof Views;
  activity: number;
  period: Period;
  orderType: OrderType;
}

/** Whether the server's day, week or month lies in the range in which a row is on sale. */
export const isWithin = (now: number, first: number, last: number): boolean =>
  first <= now && (now <= last || last === NO_END);

/** Base of the packs that renew with each day, week or month. */
export abstract class CalendarGifts extends BaseControl {
  readonly #kind: Kind;
  /** Purchases in this period, by pack; undefined until the server has told them. */
  readonly #state = playerData(() => ({ counts: undefined as Map<number, number> | undefined }));

  constructor(kind: Kind) {
    super(kind.view, FEATURE);
    this.#kind = kind;
    TimeUtil.pushZeroPointFunction(this.getMsg, this);
  }

  abstract getMsg(): void;
  /** Until the packs renew, in ms. */
  abstract timeLeft(): number;
  protected abstract rowsOnSale(): readonly GiftRow[];
  /** Its reply goes to `freeCall`. */
  protected abstract requestFree(awardId: number): void;
  protected abstract announce(): void;

  /** The packs, those on sale first. */
  getArr(): Pack[] {
    const { period } = this.#kind;
    const packs = this.rowsOnSale().map(({ id, name, award, topUpId, buyNum }) => {
      const bought = this.#state.counts?.get(id) ?? 0;
      return { id, name, award, period, bought, price: packPrice('', topUpId), limit: buyNum, discount: 0 };
    });
    return soldOutLast(packs);
  }
  freeCanBuy(): boolean {
    return this.isKnown && hasFreePack(this.getArr());
  }
  override redHandler(_activityId?: number): boolean {
    return this.freeCanBuy();
  }

  /** The server has told what was bought. Until then, all looks as if it was on sale. */
  get isKnown(): boolean {
    return this.#state.counts !== undefined;
  }
  buy(id: number): void {
    const pack = this.getArr().find((it) => it.id === id);
    if (pack) buyPack(pack, this.#kind.orderType, () => this.requestFree(id));
  }
  freeCall({ award }: { award: string }, { awardId }: { awardId: number }): void {
    MaterilDataManager.add(award, USEIngotMsg.DAILY_GIFT);
    this.pushArr(awardId);
    this.changed();
  }
  buyOkHandler(id: number): void {
    this.pushArr(id);
    this.changed();
  }

  msgCall({ count }: { count: readonly MapStringInfo[] }): void {
    this.#state.counts = new Map(count.map(({ key, value }) => [Number(key), Number(value)]));
    this.changed();
  }
  protected pushArr(id: number, num = 1): void {
    this.#state.counts ??= new Map();
    this.#state.counts.set(id, (this.#state.counts.get(id) ?? 0) + num);
  }
  protected changed(): void {
    getInstance('ActivityControl').refreshRed(this.#kind.activity);
    this.announce();
  }
}
