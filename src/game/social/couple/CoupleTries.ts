/*
 * Counts the day's tries for the couple dungeon and sells more of them. Three counters are the
 * only state; what is left is worked out from them at each call. A purchase runs from `numView`
 * through `buyTries` to `buyFightCount`, and the reply stores the new total, takes the cost and
 * sends `ME_BUYCOUNT`. The same message follows the daily reset, so listeners have one signal for
 * both.
 */
import { MsgCMD } from '../../../core/events.ts';
import { Message } from '../../../core/Message.ts';
import { getInstance } from '../../../core/registry.ts';
import { SocketControl } from '../../../core/SocketControl.ts';
import { Table } from '../../../core/Table.ts';
import { TimeUtil } from '../../../core/TimeUtil.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import type { Replies } from '../../../schema/types.ts';
import { TipsControl } from '../../../ui/TipsControl.ts';
import { MaterilDataManager } from '../../bag/gains/MaterilDataManager.ts';
import { USEIngotMsg } from '../../bag/gains/USEIngotMsg.ts';
import { buyTries } from '../../common/tries.ts';

const ME_BUYNUM = 31032;
const TIP_NOT_MARRIED = 207;
/** `type` of `vipAuthorityConfig`. */
const VIP_TRIES = 11;

const vipRows = () => Table.getAll('vipAuthorityConfig').filter(({ type }) => type === VIP_TRIES);

/** The layer of `MarriageEctypeService` that counts the day's tries. */
export class CoupleTries {
  /** Today: free tries used, tries bought, and bought tries used. */
  freeCount = 0;
  buyCount = 0;
  consumeCount = 0;

  constructor() {
    // `zero` is handed over unbound, so `this` has to go with it.
    TimeUtil.pushZeroPointFunction(this.zero, this);
  }
  zero(): void {
    this.freeCount = this.buyCount = this.consumeCount = 0;
    Message.send(MsgCMD.ME_BUYCOUNT);
  }

  isMarried(isTip = false): boolean {
    const isMarried = getInstance('MarriageService').isMarriage();
    if (!isMarried && isTip) TipsControl.showById(TIP_NOT_MARRIED);
    return isMarried;
  }

  get freeLeft(): number {
    // Never below 0, so that an overrun of free tries can't eat into the bought ones when
    // `checkTry` adds the two.
    return Math.max(0, getInstance('GameConfigControl').getValToNum('map_yinyuan_free_num') - this.freeCount);
  }
  get boughtLeft(): number {
    return Math.max(0, this.buyCount - this.consumeCount);
  }
  /** Whether a try is left. If not, the player reads `words` and is offered tries to buy. */
  protected checkTry(words: string): boolean {
    if (this.freeLeft + this.boughtLeft > 0) return true;
    TipsControl.show(words);
    // With the day's limit reached, the player reads only `words`.
    if (this.buyCount < this.getCanCount()) this.numView();
    return false;
  }

  /** How many tries may be bought in a day. */
  getCanCount(): number {
    // Without a row for the player's VIP level the limit is 0, and nothing can be bought.
    return vipRows().find(({ lv }) => lv === getInstance('UserDataModel').vip)?.num ?? 0;
  }
  numView(): void {
    const limit = this.getCanCount();
    // The row is looked up by the day's limit, not by the tries bought so far. Without a price no
    // dialog opens.
    const price = Table.find('yinyuanNumConfig', 'num', limit)?.cost;
    // The first row in table order with a higher limit; undefined when there is none, and then
    // `nextVip` is too.
    const next = vipRows().find(({ num }) => num > limit);
    if (this.freeLeft > 0) TipsControl.show(T.ME0);
    else if (this.buyCount >= limit) TipsControl.show(T.ME1);
    else if (price) {
      const nextVip = next && { lv: next.lv, limit: next.num };
      const buy = (count: number) => this.buyFightCount(count);
      buyTries({ left: this.boughtLeft, bought: this.buyCount, limit, price, nextVip, buy });
    }
  }
  buyFightCount(buyNum: number): void {
    if (!this.isMarried(true) || buyNum <= 0) return;
    // With a limit of 5 and 3 bought, 2 more are sent to the server, while 3 only bring up the
    // tip.
    if (buyNum > this.getCanCount() - this.buyCount) TipsControl.show(T.ME1);
    else SocketControl.send(ME_BUYNUM, { buyNum }, this.buyFightCountCall, this);
  }
  buyFightCountCall({ cost, buyCount }: Replies[typeof ME_BUYNUM]): void {
    // The reply carries the new total, so it replaces the count instead of being added. It is
    // stored before the message goes out, so listeners read the new value.
    this.buyCount = buyCount;
    MaterilDataManager.sub(cost, USEIngotMsg.ME_FIGHT);
    Message.send(MsgCMD.ME_BUYCOUNT);
  }
}
