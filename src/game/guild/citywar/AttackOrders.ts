import { MsgCMD } from '../../../core/events.ts';
import { Message } from '../../../core/Message.ts';
import { ParseData1 } from '../../../core/parse.ts';
import { getInstance, makeView } from '../../../core/registry.ts';
import { SocketControl } from '../../../core/SocketControl.ts';
import { numberSetting } from '../../../core/settings.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import type { Replies } from '../../../schema/types.ts';
import { TipsControl } from '../../../ui/TipsControl.ts';
import { MaterilDataManager } from '../../bag/gains/MaterilDataManager.ts';
import { USEIngotMsg } from '../../bag/gains/USEIngotMsg.ts';
import { canPay } from '../../common/cost.ts';
import { firstOrderCost, orderStep, ordersHeld } from './settings.ts';

const BUY = 33320;

/** The player's attacks in the city war: some are free each day, and each further one takes an order. */
export class AttackOrders {
  /** Free attacks left today. */
  free_count = 0;
  /** Orders bought today. */
  buy_count = 0;

  used(freeAttacks: number): void {
    this.free_count = Math.max(0, numberSetting('free_orders') - freeAttacks);
  }
  newDay(): void {
    this.used(0);
    this.buy_count = 0;
    Message.send(MsgCMD.DEFENSE_BUY_LING_SUC);
  }

  /** Attacks that the player can make now. */
  getLing(): number {
    return Math.max(0, this.free_count + ordersHeld());
  }
  /** How many more orders can be bought today. */
  canBuy(most = 10): number {
    return Math.max(0, (numberSetting('orders_max') || most) - this.buy_count);
  }

  /** The price of `count` further orders, of which each costs more than the last. */
  costOf(count: number): string {
    const [id, type, first = 0] = ParseData1(firstOrderCost(), ':');
    const dearer = orderStep() * (this.buy_count * count + (count * (count - 1)) / 2);
    return [id, type, first * count + dearer].join(':');
  }
  /** How many orders the player can buy and pay for, but at least 1, so that he sees the price. */
  payable(): number {
    let count = 1;
    while (count < this.canBuy() && canPay(this.costOf(count + 1))) count++;
    return count;
  }
  getBuyLingCost(): string {
    return this.costOf(1);
  }

  addBuyLingPanel(): void {
    if (this.canBuy() <= 0) TipsControl.show(T.JINRI + T.BUY_UPPER);
    else getInstance('ViewControl').addSmallPanel(makeView('DefenseBuyPanel'));
  }
  buyPhysical(buyNum: number): void {
    SocketControl.send(BUY, { buyNum }, (reply) => this.#bought(reply, buyNum), this);
  }
  #bought({ cost, award, buyCount }: Replies[typeof BUY], buyNum: number): void {
    MaterilDataManager.sub(cost, USEIngotMsg.DEFENSE_SUB);
    if (cost) MaterilDataManager.add(award, USEIngotMsg.DEFENSE_ADD);
    this.buy_count = buyCount || this.buy_count + buyNum;
    Message.send(MsgCMD.DEFENSE_BUY_LING_SUC);
  }
}
