import { priceNumber } from '../../core/numberFormats.ts';
import { TxtContents as T } from '../../core/texts.ts';
import type { Image } from '../../engine/Image.ts';
import type { Label } from '../../engine/Label.ts';
import type { Node } from '../../engine/Node.ts';
import { captionLook } from '../../ui/buttonLook.ts';
import { Contents } from '../../ui/Contents.ts';
import { fillIn, TipsControl } from '../../ui/TipsControl.ts';
import { onTap } from '../../ui/tools/onTap.ts';
import { standsOnDark } from '../../ui/tools/paintEnough.ts';
import type { AwardStrip } from './AwardStrip.ts';
import { costItems } from './cost.ts';
import { type Limit, limitWords, purchasesLeft } from './limit.ts';

export interface GoodsNodes {
  title: Label;
  awards: AwardStrip;
  limit: Label;
  lock: Label;
  button: Image;
  icon: Image;
  price: Label;
  dot: Node;
  soldOut: Node;
  flag: Node;
  discount: Label;
}

/** A cost in things ("0" or none: free), or yuan, for which vouchers can be spent as well; undefined: nobody knows. */
export type Price = string | { money: number | undefined };

/** "每日限购: 2/5"; empty without a limit. */
export function limitText(limit: Limit): string {
  const left = purchasesLeft(limit);
  return Number.isFinite(left) ? `${limit.words ?? limitWords('ever')}: ${left}/${limit.most}` : '';
}

export interface Goods {
  award: string;
  price: Price;
  /** The name of the first thing, in the colour of its quality, when left out. */
  title?: string;
  /** None: it may be bought any number of times. */
  limit?: Limit | undefined;
  /** Why it can't be bought yet. */
  lock?: string | undefined;
  /** 8 is a fifth off; 0 and 10 are none. */
  discount?: number;
  /** What is free has a red dot unless this says otherwise. */
  isRed?: boolean;
  buy(): void;
}

const VOUCHER = 'DiJinQuan/djq_img1.png';
const FULL_PRICE = 10;
/** Reds that can be read on the buttons. */
const TOO_DEAR = { yellow: '#c4262a', blue: '#ff9d8d' } as const;

/**
 * Draws a `giftRow` or a `goodsTile` and answers its button.
 *
 *     showGoods(this.goods, { title, award, price, limit: { bought, most, words }, lock, discount, buy });
 */
export function showGoods(nodes: GoodsNodes, goods: Goods): void {
  const { award, title, limit, lock = '', discount = 0, buy } = goods;
  const isSoldOut = limit !== undefined && purchasesLeft(limit) === 0;
  const isClosed = isSoldOut || lock !== '';
  const price = priceLook(goods.price);
  nodes.awards.show(award);
  showTitle(nodes, title);
  nodes.limit.text = limit ? limitText(limit) : '';
  nodes.soldOut.visible = isSoldOut;
  Object.assign(nodes.lock, { text: lock, visible: isClosed && !isSoldOut });
  nodes.limit.visible = !nodes.lock.visible;
  nodes.button.gray = isClosed;
  Object.assign(nodes.icon, { skin: price.icon, visible: price.icon !== '' });
  nodes.price.text = price.text;
  paint(nodes, price);
  nodes.dot.visible = !isClosed && (goods.isRed ?? price.isFree);
  nodes.flag.visible = !isClosed && discount > 0 && discount < FULL_PRICE;
  nodes.discount.text = fillIn(T.GOODS_DISCOUNT, [discount]);
  onTap(nodes.button, isClosed ? () => TipsControl.show(isSoldOut ? T.GOODS_SOLD_OUT : lock) : buy);
}

/** For shown goods, when the player's things have changed: tells by the price's colour whether he can pay it now. */
export const repaintPrice = (nodes: GoodsNodes, price: Price): void => paint(nodes, priceLook(price));

function paint({ button, price: label }: GoodsNodes, { isTooDear }: PriceLook): void {
  const color = /blue/i.test(button.skin) ? 'blue' : 'yellow';
  Object.assign(label, captionLook(button.gray ? 'grey' : color));
  if (isTooDear && !button.gray) label.color = TOO_DEAR[color];
}

function showTitle({ title: label, awards }: GoodsNodes, title: string | undefined): void {
  const first = awards.icons[0]?.prop;
  label.text = title ?? first?.name;
  if (title === undefined && first) label.color = Contents.nameColour(first.quality, standsOnDark(label) ? 1 : 0);
}

interface PriceLook {
  text: string;
  icon: string;
  isFree: boolean;
  isTooDear: boolean;
}

function priceLook(price: Price): PriceLook {
  const free = { text: T.GOODS_FREE, icon: '', isFree: true, isTooDear: false };
  if (typeof price !== 'string') {
    const { money } = price;
    if (money === undefined) return { ...free, text: '—', isFree: false };
    const text = fillIn(T.GOODS_MONEY, [money]);
    return money > 0 ? { text, icon: VOUCHER, isFree: false, isTooDear: false } : free;
  }
  const [item] = costItems(price);
  if (!item?.num) return free;
  return { text: priceNumber(item.num), icon: item.smallIcon, isFree: false, isTooDear: !item.isCanAdd() };
}
