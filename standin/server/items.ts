/** What players hold. Each area enters its item types; `grant` and `pay` then serve all of them. */
import type { TableName } from '../../src/schema/types.ts';
import { enter, refuse } from './areas.ts';
import { type Player, part } from './players.ts';
import { type Element, elementsOf, joined } from './things.ts';

/** How many of each thing a player has, by its id. */
export type Counts = Record<number, number>;

export interface ItemKind {
  /** The ids that exist, or the table whose rows they are. Tests compare each one's count with the client's. */
  ids: TableName | readonly number[] | (() => readonly number[]);
  count(player: Player, id: number): number;
  add(player: Player, id: number, num: number): void;
  /** For things that a player can't have twice: what he really gets when he is awarded them. */
  instead?(player: Player, id: number, num: number): string;
  /** Absent for things that are never a cost. */
  take?(player: Player, id: number, num: number): void;
}

/** By item type. */
export const itemKinds = new Map<number, ItemKind>();

/** Enters a type whose things are more than a count, such as heroes. */
export function itemKind(type: number, kind: ItemKind): void {
  enter(itemKinds, type, kind);
}

/** Things that nobody has twice. */
interface UniqueKind {
  ids: TableName;
  has(player: Player, id: number): boolean;
  add(player: Player, id: number): void;
  /** What a player gets in place of a thing that he has already. */
  fragments: { type: number; need(id: number): number };
}
/** Enters a type of things that nobody has twice, such as mounts: any further one comes as its fragments. */
export function uniqueItems(type: number, { ids, has, add, fragments }: UniqueKind): void {
  itemKind(type, {
    ids,
    count: (player, id) => (has(player, id) ? 1 : 0),
    add: (player, id) => {
      if (!has(player, id)) add(player, id);
    },
    instead(player, id, num) {
      const whole = has(player, id) ? 0 : 1;
      const spare = (num - whole) * fragments.need(id);
      return [whole && `${id}:${type}:1`, spare && `${id}:${fragments.type}:${spare}`].filter(Boolean).join('#');
    },
  });
}

/** How many of a thing can be held; what is beyond is lost. */
type Most = (id: number) => number;

function countedIn(counts: (player: Player) => Counts, ids: ItemKind['ids'], most: Most = () => Infinity): ItemKind {
  const add = (player: Player, id: number, num: number): void => {
    counts(player)[id] = Math.min((counts(player)[id] ?? 0) + num, most(id));
  };
  return { ids, count: (player, id) => counts(player)[id] ?? 0, add, take: (player, id, num) => add(player, id, -num) };
}
const countsOf = (type: number, first: (player: Player) => Counts) => part(`items ${type}`, first);

/** Enters a type whose things are only counted, with what a player holds at first. Returns the way to his counts. */
export function countedItems(
  type: number,
  ids: ItemKind['ids'],
  first: (player: Player) => Counts = () => ({}),
  most?: Most,
): (player: Player) => Counts {
  const counts = countsOf(type, first);
  itemKind(type, countedIn(counts, ids, most));
  return counts;
}

/** Things of a type that no area has entered are counted too. Else awards of them would be lost, and costs free. */
function kindOf(type: number): ItemKind {
  const noneAtFirst = countsOf(type, () => ({}));
  return itemKinds.get(type) ?? countedIn(noneAtFirst, []);
}

export const held = (player: Player, id: number, type: number): number => kindOf(type).count(player, id);

/** Returns what the player got, for the reply: the award itself, unless something came instead of a thing. */
export function grant(player: Player, award: string): string {
  const give = (element: string): string => {
    const [thing] = elementsOf(element);
    const given = (thing && kindOf(thing.type).instead?.(player, thing.id, thing.num)) || element;
    for (const { id, type, num } of elementsOf(given)) kindOf(type).add(player, id, num);
    return given;
  };
  return award.split('#').map(give).join('#');
}

/** Takes all of the cost, or refuses the request and takes nothing. Returns the cost, for the reply. */
export function pay(player: Player, cost: string): string {
  const elements = elementsOf(joined([cost]));
  for (const { id, type, num } of elements) {
    if (!kindOf(type).take) throw new Error(`Things of type ${type} can't be paid with: ${cost}`);
    if (num < 0) refuse('数量有误');
    if (held(player, id, type) < num) refuse('数量不足');
  }
  for (const { id, type, num } of elements) kindOf(type).take?.(player, id, num);
  for (const listener of payListeners) for (const element of elements) listener(player, element);
  return cost;
}

const payListeners: ((player: Player, paid: Element) => void)[] = [];

/** Hears of each thing that is paid, in any area. */
export function onPay(listener: (player: Player, paid: Element) => void): void {
  payListeners.push(listener);
}

/** Counts as most pushes carry them. */
export const idNums = (counts: Counts): { id: number; num: number }[] =>
  Object.entries(counts).map(([id, num]) => ({ id: Number(id), num }));
