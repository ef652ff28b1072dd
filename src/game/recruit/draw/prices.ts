/** What the draws cost, and with what the player would pay. */
import { ParseData } from '../../../core/parse.ts';
import { numberSetting, textSetting } from '../../../core/settings.ts';
import { TimeUtil } from '../../../core/TimeUtil.ts';
import { costItems } from '../../common/cost.ts';

/** One draw or ten, as most requests say it in `recruitType`. */
export type Batch = typeof ONE | typeof TEN;
export const ONE = 0;
export const TEN = 1;
export const countOf = (batch: number): 1 | 10 => (batch === TEN ? 10 : 1);
export const batchOf = (count: number): Batch => (count === 10 ? TEN : ONE);

/** Names of settings. Without a second one, ten draws take ten times the first. */
export type Settings = readonly [one: string, ten?: string];
interface Price {
  item: Settings;
  /** Taken when the player hasn't enough of the items. */
  ingots?: Settings;
}

const prices = {
  ordinary: { item: ['recruit_consume'] },
  friendship: { item: ['friend_recruit_consume'] },
  senior: { item: ['advanced_recruit_consume'], ingots: ['advanced_recruit_price', 'ten_advanced_recruit_price'] },
  race: { item: ['hero_recruit_race_consume', 'hero_recruit_race_ten_consume'] },
  mount: { item: ['recruit_mt_prop'], ingots: ['recruit_mt_cost', 'recruit_mt_ten_cost'] },
  talisman: { item: ['one_consume'], ingots: ['talisman_recruit_cost_1', 'talisman_recruit_cost_2'] },
  relic: {
    item: ['recruit_artifact_consume', 'recruit_artifact_ten_consume'],
    ingots: ['recruit_artifact_price', 'recruit_artifact_ten_price'],
  },
  child: { item: ['zinv_recruit_cost'], ingots: ['zinv_recruit_cost_1', 'zinv_recruit_cost_10'] },
  warSoul: { item: ['soul_recruit_cost'] },
  appliance: { item: ['appliance_recruit_cost_prop'], ingots: ['appliance_recruit_cost'] },
  // Ours: the settings of the totems' prices.
  lowTotem: { item: ['totem_recruit_low_cost'] },
  highTotem: {
    item: ['totem_recruit_high_cost'],
    ingots: ['totem_recruit_high_price', 'totem_recruit_high_ten_price'],
  },
} as const satisfies Record<string, Price>;
export type DrawName = keyof typeof prices;

export type Means = 'free' | 'item' | 'ingots';
export interface Payment {
  means: Means;
  /** "" for a free draw. The player may hold less than this. */
  cost: string;
}

export const INGOTS = '1:1:1';

/** The thing that settings name, in the amount for a batch. */
export function itemsFor([one, ten]: Settings, batch: Batch): string {
  if (batch === TEN && ten) return textSetting(ten);
  const [id, type, num = 0] = ParseData(textSetting(one))[0] ?? [];
  return id ? `${id}:${type}:${num * countOf(batch)}` : '';
}
/** The number that settings name, for a batch. */
export const numberFor = ([one, ten]: Settings, batch: Batch): number =>
  batch === TEN && ten ? numberSetting(ten) : numberSetting(one) * countOf(batch);

export const ticketsFor = (draw: DrawName, batch: Batch = ONE): string => itemsFor(prices[draw].item, batch);

/** Whether the player holds enough tickets, and at least one even if the amount is 0. */
export function holdsTickets(tickets: string): boolean {
  const [item] = costItems(tickets);
  return item !== undefined && item.myNum > 0 && item.isCanAdd();
}

/** Whether the time of a free draw, in ms, has come. 0 stands for now. */
export const isDue = (freeTime: number): boolean => freeTime <= TimeUtil.now();

/** The free draw goes first, then the items, then ingots. Ten draws are never free. */
export function paymentFor(draw: DrawName, batch: Batch, isFree: boolean): Payment {
  if (isFree && batch === ONE) return { means: 'free', cost: '' };
  const { ingots }: Price = prices[draw];
  const tickets = ticketsFor(draw, batch);
  if (!ingots || holdsTickets(tickets)) return { means: 'item', cost: tickets };
  return { means: 'ingots', cost: itemsFor(ingots, batch) };
}
