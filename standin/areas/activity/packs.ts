/** An activity that sells limited packs: free, for things or for money. */
import { mostOf } from '../../../src/game/common/limit.ts';
import type { PackRow } from '../../../src/game/common/packs.ts';
import { type Counts, daily, type Player, refuse } from '../../area.ts';
import { sell as sellWare } from '../common/deals.ts';
import { type OrderType, sell } from '../recharge/orders.ts';
import { ofRun, openRun } from './runs.ts';

interface PackShop {
  /** Times bought, by pack. */
  counts(player: Player): Counts;
  /** Sells a pack that isn't for money. */
  buy(player: Player, activityId: number, id: number): { cost: string; award: string };
}

/** Makes an activity's shop. It also answers the orders of `orderType`, by which packs are bought for money. */
export function packShop(activityId: number, orderType: OrderType, packs: readonly PackRow[]): PackShop {
  const today = daily(`packs of activity ${activityId}`, (): Counts => ({}));
  const inRun = ofRun(activityId, (): Counts => ({}));
  const countsOf = (player: Player, { limitationType }: PackRow) => (limitationType === 1 ? today : inRun)(player);

  function onSale(player: Player, asked: number, id: number, isForMoney: boolean): PackRow {
    openRun(player, asked);
    const pack = packs.find((it) => it.id === id && it.topUpId > 0 === isForMoney);
    if (!pack || asked !== activityId) refuse('商品不存在');
    if ((countsOf(player, pack)[id] ?? 0) >= mostOf(pack.limitationType, pack.num)) refuse('购买次数不足');
    return pack;
  }

  sell(orderType, ({ id, activityId: asked }, player) => {
    const pack = onSale(player, asked, id, true);
    const counts = countsOf(player, pack);
    return { ...pack, sold: () => Object.assign(counts, { [id]: (counts[id] ?? 0) + 1 }) };
  });

  return {
    counts: (player) => ({ ...inRun(player), ...today(player) }),
    buy(player, asked, id) {
      const pack = onSale(player, asked, id, false);
      const isFree = pack.cost === '-1';
      const { cost, award } = sellWare(player, countsOf(player, pack), { ...pack, cost: isFree ? '' : pack.cost });
      return { cost: isFree ? pack.cost : cost, award };
    },
  };
}

type Price = 'free' | `${number}:${number}:${number}` | number;

/** A row of a table of packs. If `price` is a number, the pack is sold for money. */
export function pack(id: number, name: string, award: string, price: Price, limit: { daily?: number; ever?: number }) {
  return {
    id,
    name,
    award,
    version: 1,
    cost: typeof price === 'string' && price !== 'free' ? price : '-1',
    topUpId: typeof price === 'number' ? price : -1,
    limitationType: limit.daily ? 1 : limit.ever ? 2 : 0,
    num: limit.daily ?? limit.ever ?? 0,
  };
}
