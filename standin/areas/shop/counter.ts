/** How an area runs a shop of the hub. */
import { mostOf } from '../../../src/game/common/limit.ts';
import { type Commodity, limitKind, type ShopPair } from '../../../src/game/shop/hub/shops.ts';
import { answer, atLogin, type Counts, daily, monthly, type Player, part, refuse, weekly } from '../../area.ts';
import { sell } from '../common/deals.ts';

const [SHOP_MSG, SHOP_BUY] = [31312, 31313] as const;

export { limitKind };

interface Ware extends Commodity {
  /** How much progress the player needs to buy this. */
  conditionNum?: number;
}

interface CounterOptions {
  /** The player's progress, if goods unlock by that. The login tells it for all such shops. */
  progress?(player: Player): number;
  /** What the veteran has bought of the goods whose limit is never renewed. */
  veteranBought?: Counts;
}

export interface Counter extends CounterOptions {
  bought(player: Player): { id: number; num: number }[];
  buy(player: Player, commodityId: number, count: number): { cost: string; award: string };
}

const counters = new Map<string, Counter & ShopPair>();

export const counterOf = (type: number, id: number): Counter => counters.get(`${type}/${id}`) ?? refuse('商店不存在');

/** Enters a shop that has requests of its own, so that the daily assistant can buy there, too. */
export function enterCounter(pair: ShopPair, counter: Counter): void {
  counters.set(`${pair.type}/${pair.id}`, { ...counter, ...pair });
}

/** Answers the hub's requests for a shop: `shopCounter({ type: 1, id: 6 }, wares)`. */
export function shopCounter(pair: ShopPair, wares: readonly Ware[], options: CounterOptions = {}): Counter {
  const name = `${pair.type}/${pair.id}`;
  const none = (): Counts => ({});
  const ever = part(`shop ${name}`, (player): Counts => ({ ...(player.isVeteran && options.veteranBought) }));
  const periods: Record<number, (player: Player) => Counts> = {
    [limitKind.day]: daily(`shop ${name} today`, none),
    [limitKind.week]: weekly(`shop ${name} this week`, none),
    [limitKind.month]: monthly(`shop ${name} this month`, none),
  };
  const countsOf = (player: Player, ware: Ware): Counts => (periods[ware.limitationType] ?? ever)(player);
  const counter: Counter = {
    ...options,
    bought: (player) =>
      wares.map((ware) => ({ id: ware.id, num: countsOf(player, ware)[ware.id] ?? 0 })).filter(({ num }) => num > 0),
    buy(player, commodityId, count) {
      const ware = wares.find(({ id }) => id === commodityId) ?? refuse('商品不存在');
      if ((ware.conditionNum ?? 0) > (options.progress?.(player) ?? 0)) refuse('商品尚未解锁');
      const limit = mostOf(ware.limitationType, ware.num);
      return sell(player, countsOf(player, ware), { ...ware, limit }, count);
    },
  };
  enterCounter(pair, counter);
  return counter;
}

const stateOf = (counter: Counter, player: Player) => ({
  bought: counter.bought(player),
  progress: counter.progress?.(player) ?? 0,
});

answer(SHOP_MSG, ({ shopType, shopId }, player) => stateOf(counterOf(shopType, shopId), player));
answer(SHOP_BUY, ({ shopType, shopId, commodityId, num }, player) =>
  counterOf(shopType, shopId).buy(player, commodityId, num),
);
atLogin(31314, (player) => ({
  shops: [...counters.values()]
    .filter((counter) => counter.progress)
    .map((counter) => ({ shopType: counter.type, shopId: counter.id, ...stateOf(counter, player) })),
}));

type Line = readonly [award: string, cost: string, limitationType?: number, num?: number, discount?: number];

/** Rows with the ids 1, 2, 3 and so on. */
export const waresOf = (...lines: readonly Line[]) =>
  lines.map(([award, cost, limitationType = 0, num = 0, discount = 0], i) => ({
    id: i + 1,
    award,
    cost,
    limitationType,
    num,
    ...(discount > 0 && { discount }),
  }));
