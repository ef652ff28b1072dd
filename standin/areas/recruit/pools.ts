/** How pools are made, drawn from and paid for. */
import { DAY, elementsOf, held, type Player, pay, refuse, setting, textEntries, times } from '../../area.ts';

export const PERCENT = 100_000;

export interface Prize {
  award: string;
  weight: number;
  /** The place of its tier in the pool: 0 is the best. */
  tier: number;
}

/** Awards that share a chance, in percent. */
export type Tier = readonly [percent: number, awards: readonly string[]];

/** Weights that sum to 100 %. The first award of the last tier takes what is left, also the chance of empty tiers. */
export function poolOf(tiers: readonly Tier[]): Prize[] {
  const pool = tiers.flatMap(([percent, awards], tier) =>
    awards.map((award) => ({ award, tier, weight: Math.floor((percent * PERCENT) / awards.length) })),
  );
  const filler = pool.find(({ tier }) => tier === tiers.length - 1);
  if (filler) filler.weight += 100 * PERCENT - pool.reduce((sum, { weight }) => sum + weight, 0);
  return pool;
}

export const drawFrom = <Row>(player: Player, rows: readonly Row[], weightOf: (row: Row) => number, count = 1): Row[] =>
  Array.from({ length: count }, () => player.random.weighted(rows, weightOf));

export const awardOf = (rows: readonly { award: string }[]): string => rows.map(({ award }) => award).join('#');

export const numberSetting = (name: string): number => Number(setting(name));

export type Means = 'free' | 'item' | 'ingots';

/** The names of the settings with the price of one draw, and of ten if that isn't ten times as much. */
type Settings = readonly [one: string, ten?: string];
export interface Price {
  item: Settings;
  ingots?: Settings;
}

const costOf = ([one, ten]: Settings, count: number): string =>
  count === 10 && ten ? setting(ten) : times(setting(one), count);

/** When the next draw is free. */
export interface FreeDraw {
  freeTime: number;
}
/** The time of the next free draw as replies tell it: 0 once it has come. */
export const freeTimeOf = (player: Player, { freeTime }: FreeDraw): number => (freeTime > player.now ? freeTime : 0);

/** Takes the price or uses the free draw up, and gives the cost for the reply. */
export function payDraws(
  player: Player,
  price: Price,
  count: number,
  means: Means | undefined,
  free?: FreeDraw,
): string {
  if (count !== 1 && count !== 10) refuse('数量有误');
  if (means !== 'free') return pay(player, costOf((means && price[means]) ?? refuse('不能这样支付'), count));
  if (!free || count > 1 || freeTimeOf(player, free)) refuse('免费次数不足');
  free.freeTime = player.now + DAY;
  return '';
}

/** How draws are paid if the request doesn't say: free, else with items, else with ingots. */
export function cheapestMeans(player: Player, price: Price, count: number, free: FreeDraw): Means {
  if (count === 1 && !freeTimeOf(player, free)) return 'free';
  const hasItems = elementsOf(costOf(price.item, count)).every(({ id, type, num }) => held(player, id, type) >= num);
  return hasItems ? 'item' : 'ingots';
}

export const countOf = (recruitType: number): number => (recruitType ? 10 : 1);

/** How a summon is paid, by the cost type of its request. */
export const summonMeans: readonly (Means | undefined)[] = [undefined, 'ingots', 'item', 'free'];

/** For replies that are lists of keys and texts. */
export const asMsg = (fields: Record<string, string | number>) => ({
  msg: textEntries(fields),
});
