/*
 * Reads the goods and the purchase counts of the event, tells how many can still be bought, and
 * carries a purchase from the choice of a number to the server's reply. The counts aren't kept
 * here but in the resultMap of FireCityService's state, which the reply replaces and renewLimits
 * thins out. Both then send the same message, on which the shop redraws. FireCityService calls
 * renewLimits when a new hour has begun.
 */
import { begunBetween } from '../../../core/calendar.ts';
import { MsgCMD } from '../../../core/events.ts';
import { Message } from '../../../core/Message.ts';
import { getInstance, getInstance2, makeView, register } from '../../../core/registry.ts';
import { SocketControl } from '../../../core/SocketControl.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { MaterilDataManager } from '../../../game/bag/gains/MaterilDataManager.ts';
import { USEIngotMsg } from '../../../game/bag/gains/USEIngotMsg.ts';
import { checkCost } from '../../../game/common/cost.ts';
import { limitText } from '../../../game/common/goods.ts';
import { type Limit, limitWords, mostOf, purchasesLeft, renewals } from '../../../game/common/limit.ts';
import { periodOf } from '../../../game/shop/hub/shops.ts';
import type { Replies, Requests, Row } from '../../../schema/types.ts';
import { TipsControl } from '../../../ui/TipsControl.ts';

const BUY = 33671;

export type CityGoods = Readonly<Row<'activityCityStoreConfig'>>;

const cities = () => getInstance2('FireCityService');

/** Sells goods for the material that the cities yield. */
export class FireCityStoreService {
  getGoods(): readonly CityGoods[] {
    return cities().rowsOf('activityCityStoreConfig');
  }
  /**
   * Goods that were never bought, or whose limit was renewed, have no entry and count as 0.
   */
  getBuyNum({ id }: CityGoods): number {
    return (
      cities()
        .stateOf()
        ?.resultMap.find((it) => it.id === id)?.num ?? 0
    );
  }
  limitOf(goods: CityGoods): Limit {
    const most = mostOf(goods.limitationType, goods.limitationNum);
    return { bought: this.getBuyNum(goods), most, words: limitWords(periodOf(goods)) };
  }
  /** How many the player can still buy; infinite for goods without a limit. */
  getLastNum(goods: CityGoods): number {
    return purchasesLeft(this.limitOf(goods));
  }
  /** Forgets purchases whose limit holds for a day, a week or a month that has ended between the two times. */
  renewLimits(activityId: number, before: number, now: number): void {
    const begun = begunBetween(before, now);
    const goods = cities().rowsOf('activityCityStoreConfig', activityId);
    // Looks at the goods' own period, so a daily limit can be renewed while a weekly one keeps its
    // count.
    const renewed = goods.filter((it) => renewals(periodOf(it), begun));
    const counts = cities().stateOf(activityId)?.resultMap ?? [];
    // Dropping the entry is the reset: if 3 of 5 were bought, getBuyNum falls to 0 and getLastNum
    // rises to 5 again.
    const resultMap = counts.filter(({ id }) => !renewed.some((it) => it.id === id));
    // Equal lengths mean that nothing was dropped, which spares a state change and a redraw.
    if (resultMap.length === counts.length) return;
    cities().setState(activityId, { resultMap });
    Message.send(MsgCMD.FIRECITY_STORE_BUY_SUCCESS);
  }

  /** Lets the player choose how many of the goods he buys. */
  offer(goods: CityGoods): void {
    const purchase = {
      prop: goods.award,
      costProp: goods.cost,
      limitNum: this.getLastNum(goods),
      limitLab: limitText(this.limitOf(goods)),
      // Called with the number that the player has chosen; the panel itself sends nothing to the
      // server through this service but by this function.
      fun: (count: number) => this.buy(goods, count),
    };
    getInstance('ViewControl').addSmallPanel(makeView('ShopBuyPanel', purchase));
  }
  buy(goods: CityGoods, buyNum: number): void {
    const request = { activityNum: cities().activityId ?? 0, commodityId: goods.id, buyNum };
    // Checks the limit again with the current counts, which may have changed since the panel was
    // opened. Infinite goods pass this test with any number.
    if (this.getLastNum(goods) < buyNum) TipsControl.show(T.GOODS_SOLD_OUT);
    else if (checkCost(goods.cost, { times: buyNum })) SocketControl.send(BUY, request, this.buyCall, this);
  }
  /**
   * Stores the counts under the activity of the request, since the current activity may be another
   * by the time the reply comes. Cost and award are taken from the reply rather than from the
   * table.
   */
  buyCall({ cost, award, resultMap }: Replies[typeof BUY], { activityNum }: Requests[typeof BUY]): void {
    MaterilDataManager.sub(cost, USEIngotMsg.FIRE_CITY_ADD);
    MaterilDataManager.add(award, USEIngotMsg.FIRE_CITY_ADD);
    cities().setState(activityNum, { resultMap });
    Message.send(MsgCMD.FIRECITY_STORE_BUY_SUCCESS);
  }
}
register('FireCityStoreService', FireCityStoreService);
