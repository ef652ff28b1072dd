/** Tries of a mode, which are counted by the day, and which the player may buy. */

import { getInstance, makeView } from '../../core/registry.ts';
import { SocketControl } from '../../core/SocketControl.ts';
import { TxtContents as T } from '../../core/texts.ts';
import type { Requests } from '../../schema/types.ts';
import { fillIn, TipsControl } from '../../ui/TipsControl.ts';
import { checkCost, costWords } from './cost.ts';
import { ask } from './Question.ts';

const TIP_SOLD_OUT = 57;

export interface TriesOffer {
  /** Tries that he has now. */
  left: number;
  /** Tries that he has bought today, and may buy in a day. */
  bought: number;
  limit: number;
  /** The cost of one; or of the first, the second and so on, of which the last holds for all further ones. */
  price: string | readonly string[];
  buy(count: number): void;
  /** The limit at the next VIP level, where there is a higher one. */
  nextVip?: { lv: number; limit: number } | undefined;
}

export const priceOfNext = ({ price, bought }: Pick<TriesOffer, 'price' | 'bought'>): string =>
  typeof price === 'string' ? price : (price[bought] ?? price.at(-1) ?? '');

/**
 * Whether a fight of this type runs, or the server may still answer its `report`. Only that answer takes the fight's
 * try, so until then anything else that uses the same tries has to leave one.
 */
export const isUnsettled = (fightType: number, report: keyof Requests): boolean =>
  getInstance('FightControl').getFightService(fightType).isFighting || SocketControl.mayStillAnswer(report);

/**
 * Sells tries. At a fixed price the player chooses how many; where the price rises, he is asked whether to buy one.
 *
 *     buyTries({ left, bought, limit, price, buy: (count) => this.buyNum(count), nextVip });
 */
export function buyTries(offer: TriesOffer): void {
  const { left, bought, limit, price, buy, nextVip } = offer;
  const canNum = limit - bought;
  const costProp = priceOfNext(offer);
  if (canNum <= 0) TipsControl.showById(TIP_SOLD_OUT);
  else if (typeof price === 'string') {
    const next = nextVip && { next: nextVip, nextNum: nextVip.limit - bought };
    const purchase = { costProp, title: T.TRIES_BUY, currNum: left, canNum, fun: buy, ...next };
    getInstance('ViewControl').addSmallPanel(makeView('PublicBuyNumPanel', purchase));
  } else {
    const yes = () => {
      if (checkCost(costProp)) buy(1);
    };
    ask({ text: fillIn(T.TRIES_QUESTION, [costWords(costProp), canNum]), yes });
  }
}
