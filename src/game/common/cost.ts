/** What things cost: texts such as "1:1:50#23:5:2", in which the same thing may stand more than once. */

import { fromTables } from '../../core/fromTables.ts';
import { priceNumber } from '../../core/numberFormats.ts';
import { isGiven } from '../../core/parse.ts';
import { TxtContents as T } from '../../core/texts.ts';
import type { Image } from '../../engine/Image.ts';
import type { Label } from '../../engine/Label.ts';
import type { Node } from '../../engine/Node.ts';
import { TipsControl } from '../../ui/TipsControl.ts';
import { Tools } from '../../ui/Tools.ts';
import { paintEnough } from '../../ui/tools/paintEnough.ts';
import { nextElement, numbers, readElement } from '../bag/items/element.ts';
import { heldCount, isOver } from '../bag/items/holdings.ts';
import { itemType } from '../bag/items/itemType.ts';
import { PropParsingTools } from '../bag/items/PropParsingTools.ts';

/** One record for each thing, with the amount for all the times. */
export function costItems(cost: string | undefined, times = 1): PropParsingTools[] {
  const items = PropParsingTools.PropParsing(cost);
  for (const item of items) item.num *= times;
  return items;
}

/** A cost or an award as a text with each thing once, and the amount for all the times. */
export const totalOf = (things: string | undefined, times = 1): string =>
  costItems(things, times)
    .map((it) => it.getStr())
    .join('#');

/** What a cost takes of each thing. */
const needsOf = fromTables((cost: string) => {
  const needs: { id: number; type: number; num: number }[] = [];
  for (let start = 0; start > -1; start = nextElement(cost, start)) {
    readElement(cost, start);
    const [id, type, num] = numbers;
    const same = needs.find((it) => it.id === id && it.type === type);
    if (same) same.num += num;
    else if (type !== itemType.hidden) needs.push({ id, type, num });
  }
  return needs;
});

/** Tells the player nothing: for the colours of buttons, and for red dots, which ask by the hundred. */
export const canPay = (cost: string | undefined, times = 1): boolean =>
  !isGiven(cost) || needsOf(cost).every(({ id, type, num }) => heldCount(id, type) >= num * times);

const INGOT = 1;
export const costsIngots = (cost: string | undefined): boolean =>
  isGiven(cost) && needsOf(cost).some(({ id, type }) => type === itemType.currency && id === INGOT);

/**
 * Ties the yes to a question to the present price. Before the player answers, midnight, the end of an event or the
 * assistant may change the price: then he is told, and `act` runs only if it has become free.
 *
 *     ask({ text, yes: atThisPrice(() => priceOfNext(offer), () => this.refresh()) });
 */
export function atThisPrice(price: () => string, act: () => void): () => void {
  const asked = price();
  return () => {
    const now = price();
    if (now === asked || !isGiven(now)) act();
    else TipsControl.show(T.PRICE_CHANGED);
  };
}

interface CheckOptions {
  times?: number;
  /** A text of the tips table in place of the thing's name and "too few". */
  tip?: number;
  /** Whether the player is shown where the thing comes from. */
  sources?: boolean;
}

/**
 * For taps, before a request: whether the player can pay. If not, he reads which thing he lacks and where to get it.
 *
 *     if (!checkCost(cost, { times, tip })) return;
 */
export function checkCost(cost: string | undefined, { times = 1, tip, sources = true }: CheckOptions = {}): boolean {
  const short = costItems(cost, times).find((it) => !it.isCanAdd());
  if (!short) return true;
  if (isOver(short.id, short.type)) {
    TipsControl.show(T.huodongyijieshu);
    return false;
  }
  if (sources) short.addSource();
  if (tip === undefined) TipsControl.show(short.name + T.SHULIANGBUZU);
  else TipsControl.showById(tip);
  return false;
}

/** For a check that red dots and taps share: `checkCost` with `isTip`, else `canPay`. */
export const canAfford = (cost: string | undefined, isTip: boolean, tip?: number): boolean =>
  isTip ? checkCost(cost, tip === undefined ? {} : { tip }) : canPay(cost);

/** How often the player could pay a cost; `Infinity` when it is free. */
export function timesPayable(cost: string | undefined): number {
  const needs = costItems(cost).filter(({ num }) => num > 0);
  return Math.min(...needs.map(({ myNum, num }) => Math.floor(myNum / num)));
}

/** For questions: "50元宝、2招募令". */
export const costWords = (cost: string | undefined, times = 1): string =>
  costItems(cost, times)
    .map((it) => priceNumber(it.num) + it.name)
    .join('、');

/** "38亿/6000": what the player holds is shortened, because the exact number doesn't matter then. */
export const heldOfNeeded = ({ myNum, num }: Pick<PropParsingTools, 'myNum' | 'num'>): string =>
  `${Tools.digitalConversion(myNum, false, false, 2)}/${priceNumber(num)}`;

/** The nodes of a `costLine`. */
export interface CostNodes {
  icon: Image;
  amount: Label;
}

/**
 * Shows the first thing of a cost, in red when there is too little of it; with `held` as "held/needed".
 *
 *     costLine({ caption }) // in the scene
 *     showCost(this.price, cost, { times, held });
 */
export function showCost(
  { icon, amount }: CostNodes,
  cost: string | undefined,
  { times = 1, held = false } = {},
): void {
  const [item] = costItems(cost, times);
  icon.visible = item !== undefined;
  paintEnough(amount, item?.isCanAdd() ?? true);
  if (!item) {
    amount.text = T.GOODS_FREE;
    return;
  }
  icon.skin = item.smallIcon;
  amount.text = held ? heldOfNeeded(item) : priceNumber(item.num);
}

/** The nodes of a `costRow`. */
export interface CostRowNodes {
  line1: Node;
  icon1: Image;
  amount1: Label;
  line2: Node;
  icon2: Image;
  amount2: Label;
}

/** Shows up to two things of a cost as "held/needed"; nothing for no cost. */
export function showCosts(nodes: CostRowNodes, cost: string | undefined): void {
  const things = costItems(cost).map((it) => it.getStr());
  for (const number of [1, 2] as const) {
    const thing = things[number - 1];
    nodes[`line${number}`].visible = thing !== undefined;
    showCost({ icon: nodes[`icon${number}`], amount: nodes[`amount${number}`] }, thing, { held: true });
  }
}
