import { monthOf, startOfDay } from '../../../core/calendar.ts';
import { MsgCMD } from '../../../core/events.ts';
import { Message } from '../../../core/Message.ts';
import { getInstance, getInstance2, makeView, register } from '../../../core/registry.ts';
import { SocketControl } from '../../../core/SocketControl.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { MaterilDataManager } from '../../../game/bag/gains/MaterilDataManager.ts';
import { USEIngotMsg } from '../../../game/bag/gains/USEIngotMsg.ts';
import { checkCost } from '../../../game/common/cost.ts';
import { limitText } from '../../../game/common/goods.ts';
import { type Limit, mostOf, purchasesLeft } from '../../../game/common/limit.ts';
import { startOfWeek } from '../../../game/common/phases.ts';
import { limitKind, limitWords } from '../../../game/shop/hub/shops.ts';
import type { Replies, Requests, Row } from '../../../schema/types.ts';
import { TipsControl } from '../../../ui/TipsControl.ts';

const BUY = 33671;

export type CityGoods = Readonly<Row<'activityCityStoreConfig'>>;

/** By the kind of a limit: what is the same for all times between which it isn't renewed. */
const periodOf: Readonly<Record<number, (time: number) => number>> = {
  [limitKind.day]: startOfDay,
  [limitKind.week]: startOfWeek,
  [limitKind.month]: monthOf,
};

const cities = () => getInstance2('FireCityService');

/** Sells goods for what the cities yield. */
export class FireCityStoreService {
  getGoods(): readonly CityGoods[] {
    return cities().rowsOf('activityCityStoreConfig');
  }
  getBuyNum({ id }: CityGoods): number {
    return (
      cities()
        .stateOf()
        ?.resultMap.find((it) => it.id === id)?.num ?? 0
    );
  }
  limitOf(goods: CityGoods): Limit {
    const { limitationType: kind, limitationNum } = goods;
    return { bought: this.getBuyNum(goods), most: mostOf(kind, limitationNum), words: limitWords(kind) };
  }
  /** Endless without a limit. */
  getLastNum(goods: CityGoods): number {
    return purchasesLeft(this.limitOf(goods));
  }
  /** Forgets what was bought before a day, a week or a month began whose limits are new. */
  renewLimits(activityId: number, before: number, now: number): void {
    const isRenewed = ({ limitationType }: CityGoods): boolean => {
      const period = periodOf[limitationType];
      return period !== undefined && period(before) !== period(now);
    };
    const renewed = cities().rowsOf('activityCityStoreConfig', activityId).filter(isRenewed);
    const counts = cities().stateOf(activityId)?.resultMap ?? [];
    const resultMap = counts.filter(({ id }) => !renewed.some((goods) => goods.id === id));
    if (resultMap.length === counts.length) return;
    cities().setState(activityId, { resultMap });
    Message.send(MsgCMD.FIRECITY_STORE_BUY_SUCCESS);
  }

  /** Lets the player choose how many. */
  offer(goods: CityGoods): void {
    const purchase = {
      prop: goods.award,
      costProp: goods.cost,
      limitNum: this.getLastNum(goods),
      limitLab: limitText(this.limitOf(goods)),
      fun: (count: number) => this.buy(goods, count),
    };
    getInstance('ViewControl').addSmallPanel(makeView('ShopBuyPanel', purchase));
  }
  buy(goods: CityGoods, buyNum: number): void {
    const request = { activityNum: cities().activityId ?? 0, commodityId: goods.id, buyNum };
    if (this.getLastNum(goods) < buyNum) TipsControl.show(T.GOODS_SOLD_OUT);
    else if (checkCost(goods.cost, { times: buyNum })) SocketControl.send(BUY, request, this.buyCall, this);
  }
  buyCall({ cost, award, resultMap }: Replies[typeof BUY], { activityNum }: Requests[typeof BUY]): void {
    MaterilDataManager.sub(cost, USEIngotMsg.FIRE_CITY_ADD);
    MaterilDataManager.add(award, USEIngotMsg.FIRE_CITY_ADD);
    cities().setState(activityNum, { resultMap });
    Message.send(MsgCMD.FIRECITY_STORE_BUY_SUCCESS);
  }
}
register('FireCityStoreService', FireCityStoreService);
