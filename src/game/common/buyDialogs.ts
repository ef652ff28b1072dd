/** The pop-ups in which the player chooses how many he buys. */
import { registerView } from '../../core/registry.ts';
import { TxtContents as T } from '../../core/texts.ts';
import type { Node } from '../../engine/Node.ts';
import { spaced } from '../../engine/text/spaced.ts';
import { Contents } from '../../ui/Contents.ts';
import { fillIn, TipsControl } from '../../ui/TipsControl.ts';
import { Tools } from '../../ui/Tools.ts';
import { smallPanel } from '../../ui/views/scenes.ts';
import { showAward } from './AwardStrip.ts';
import { CountPicker, type PickerNodes } from './CountPicker.ts';
import { type CostNodes, checkCost, costItems, showCost, timesPayable } from './cost.ts';
import { followHoldings } from './followHoldings.ts';

const MOST_AT_ONCE = 9999;
const NO_LIMIT = -1;

/** A view whose scene is made with `buyDialog`. */
interface Dialog extends Node {
  picker: PickerNodes;
  price: CostNodes;
  held: CostNodes & { box: Node };
  x_okBtn: Node;
  x_noBtn: Node;
  cost(): void;
}

/** Lets the player choose a count that he may buy and can pay. The dialog has closed when `buy` runs. */
export function offerCount(dialog: Dialog, price: string, most: number, buy: (count: number) => void): void {
  const picker = new CountPicker(dialog.picker, (times) => showCost(dialog.price, price, { times }));
  followHoldings(dialog, () => {
    picker.limit(Math.min(most, timesPayable(price)));
    showHeld(dialog.held, price);
  });
  dialog.x_noBtn.on('tap', () => dialog.cost());
  dialog.x_okBtn.on('tap', () => {
    if (most < 1) TipsControl.show(T.TRIES_SOLD_OUT);
    if (most < 1 || !checkCost(price, { times: picker.count })) return;
    dialog.cost();
    buy(picker.count);
  });
}

/** What the player has of the currency of a price. */
export function showHeld({ box, icon, amount }: Dialog['held'], price: string): void {
  const [item] = costItems(price);
  box.visible = item !== undefined;
  icon.skin = item?.smallIcon ?? '';
  amount.text = Tools.digitalConversion(item?.myNum);
}

export interface Purchase {
  /** What one purchase gives, and what it costs. */
  prop: string;
  costProp: string;
  /** How many the player may still buy; -1 or `Infinity`: any number. */
  limitNum: number;
  limitLab: string;
  thisObj?: object;
  /** Is called with `args` and then the count. */
  fun(...argsAndCount: number[]): void;
  args?: readonly number[];
}

/**
 * Asks how many of some goods the player buys.
 *
 *     addSmallPanel(makeView('ShopBuyPanel', { prop, costProp, limitNum, limitLab, fun }));
 */
export class ShopBuyPanel extends smallPanel('PublicPanel/ShopBuyPanel')<Purchase> {
  readonly #isBuyOne: boolean;

  constructor(purchase: Purchase, isBuyOne = false) {
    super(purchase);
    this.#isBuyOne = isBuyOne;
  }

  override initData({ prop, costProp, limitNum, limitLab, thisObj, fun, args = [] }: Purchase): void {
    const { name, quality } = showAward(this.x_propRT, prop);
    Object.assign(this.x_name, { text: name, color: Contents.nameColour(quality) });
    this.x_limitLab.text = limitLab;
    const most = Math.min(limitNum === NO_LIMIT ? MOST_AT_ONCE : limitNum, this.#isBuyOne ? 1 : MOST_AT_ONCE);
    offerCount(this, costProp, most, (count) => fun.call(thisObj, ...args, count));
  }
}
registerView('ShopBuyPanel', ShopBuyPanel);

export interface TriesPurchase {
  /** The price of one try. */
  costProp: string;
  title: string;
  thisObj?: object;
  fun(count: number): void;
  /** Tries that the player has, and that he may still buy; `Infinity`: any number. */
  currNum: number;
  canNum: number;
  /** What he could buy at the VIP level of `next`, where there is a higher one. */
  nextNum?: number;
  next?: { readonly lv: number } | null | undefined;
}

export class PublicBuyNumPanel extends smallPanel('PublicPanel/PublicBuyNumPanel')<TriesPurchase> {
  override initData({ costProp, title, thisObj, fun, currNum, canNum, nextNum = 0, next }: TriesPurchase): void {
    this.x_title.text = spaced(title);
    this.x_now.text = fillIn(T.TRIES_NOW, [currNum]);
    this.x_left.text = canNum === Infinity ? '' : fillIn(T.TRIES_TO_BUY, [canNum]);
    this.x_next.text = next && nextNum > canNum ? fillIn(T.TRIES_AT_NEXT_VIP, [next.lv, nextNum]) : '';
    offerCount(this, costProp, canNum, (count) => fun.call(thisObj, count));
  }
}
registerView('PublicBuyNumPanel', PublicBuyNumPanel);
