/** Currencies and props: what the player has, and what using a prop gives. */
import { answer, atLogin, refuse } from './server/areas.ts';
import { type Player, part } from './server/players.ts';
import { rows } from './tables/bag.ts';

/**
 * Keeps each player's counts and applies texts such as `3:1:20#40:5:2` to them: id, type and
 * number, with odds as a fourth part where a draw needs them. Type 1 changes currencies and type 5
 * props. Using a prop runs through all of this: its cost is paid, its kind decides what comes out,
 * and the result is granted and reported in the same notation.
 */
const [CURRENCY, PROP] = [1, 5];

/** Counts by id. Amounts from one to billions show how the screens cope. */
const held = part('bag', () => ({
  currencies: {
    1: 12_580,
    2: 3_865_000_000,
    3: 240,
    4: 96_500,
    5: 1_280,
    6: 350,
    7: 4_600,
    9: 12,
    11: 88_888,
  } as Record<number, number>,
  props: Object.fromEntries(
    (rows.propsConfig ?? []).map(({ id = 0 }, i) => [id, startWith[i % startWith.length]!]),
  ) as Record<number, number>,
}));
/**
 * The function given to `part` reads this, so it must not be called before this line has run.
 */
const startWith = [12, 3, 1, 45, 8, 120, 2, 66, 999, 38, 14_500, 7, 250, 31, 2_680_000, 4, 520, 73, 1_234_567_890, 9];

type Element = readonly [id: number, type: number, num: number, odds: number];
/**
 * Parts that are left out count as 0, so an empty text gives a single element of type 0, which
 * `change` skips.
 */
const elementsOf = (text: string): Element[] =>
  text
    .split('#')
    .map((element) => element.split(':').map(Number))
    .map(([id = 0, type = 0, num = 0, odds = 0]) => [id, type, num, odds]);

function change(player: Player, text: string, sign: 1 | -1): void {
  const { currencies, props } = held(player);
  for (const [id, type, num] of elementsOf(text)) {
    // Elements of other types are passed over silently. An id without a count starts from 0.
    const counts = type === CURRENCY ? currencies : type === PROP ? props : undefined;
    if (counts) counts[id] = Math.max(0, (counts[id] ?? 0) + sign * num);
  }
}
/** For every area: what is given or taken here is still so after the next login. */
export const grant = (player: Player, award: string): void => change(player, award, 1);
/**
 * Checks the whole cost before it takes anything: `refuse` throws, so a player who lacks one thing
 * keeps the others.
 */
export function pay(player: Player, cost: string): void {
  const { currencies, props } = held(player);
  for (const [id, type, num] of elementsOf(cost)) {
    const counts = type === CURRENCY ? currencies : type === PROP ? props : undefined;
    if (counts && (counts[id] ?? 0) < num) refuse('数量不足');
  }
  change(player, cost, -1);
}

const list = (counts: Record<number, number>) => Object.entries(counts).map(([id, num]) => ({ id: Number(id), num }));
export const currenciesOf = (player: Player) => list(held(player).currencies);
atLogin(1000203, (player) => ({ idNum: list(held(player).props) }));

/** What uses of a prop give. */
type Give = (award: readonly Element[], count: number, picks: string) => Element[];
const everything: Give = (award, count) => award.map(([id, type, num]) => [id, type, num * count, 0]);
const byChance: Give = (award, count) => Array.from({ length: count }, () => draw(award));
/**
 * `picks` counts places from 1: `2:3` takes the second element three times. Place 0 or one past
 * the end is refused.
 */
const picked: Give = (award, _count, picks) =>
  picks.split('#').map((pick) => {
    const [place = 0, count = 0] = pick.split(':').map(Number);
    const [id, type, num] = award[place - 1] ?? refuse('没有这样的奖励');
    return [id, type, num * count, 0];
  });

/**
 * Odds are weights and needn't add up to 100. With odds 30 and 70, a random 0.5 makes `left` 50;
 * the first element brings it to 20, the second below 0, so the second wins. If all odds are 0,
 * nothing falls below 0 and the first element is given.
 */
function draw(award: readonly Element[]): Element {
  let left = Math.random() * award.reduce((sum, [, , , odds]) => sum + odds, 0);
  const won = award.find(([, , , odds]) => {
    left -= odds;
    return left < 0;
  });
  return won ?? award[0]!;
}
/** Many draws give much that is alike. */
function joined(given: readonly Element[]): string {
  const sums = new Map<string, number>();
  for (const [id, type, num] of given) sums.set(`${id}:${type}`, (sums.get(`${id}:${type}`) ?? 0) + num);
  return [...sums].map(([thing, num]) => `${thing}:${num}`).join('#');
}

/** By the prop's kind; the others aren't used in the bag. */
const gives: Readonly<Record<number, Give>> = { 2: everything, 3: byChance, 4: picked, 8: everything, 16: everything };
const MOST_DRAWS = 1000;

answer(20802, ({ propId, propNum, optionalAward }, player) => {
  const prop = rows.propsConfig?.find(({ id }) => id === propId);
  // A prop that isn't in the table falls to kind 0, which has no entry, and is refused too.
  const give = gives[prop?.type ?? 0] ?? refuse('此道具不能直接使用');
  if (propNum < 1 || propNum > MOST_DRAWS * MOST_DRAWS) refuse('数量有误');
  const needs = prop?.cost && prop.cost !== '0' ? elementsOf(prop.cost) : [];
  // A use takes one of the prop itself, unless its cost already lists it. Five uses of prop 40
  // with the cost `3:1:20` come to `3:1:100#40:5:5`.
  const isSpent = needs.some(([id, type]) => id === propId && type === PROP);
  const costs = [...needs, ...(isSpent ? [] : [[propId, PROP, 1] as const])];
  const cost = costs.map(([id, type, num]) => `${id}:${type}:${num * propNum}`).join('#');
  pay(player, cost);
  const given = give(elementsOf(prop?.award ?? ''), Math.min(propNum, MOST_DRAWS), optionalAward);
  const award = joined(given);
  grant(player, award);
  return { cost, award };
});
