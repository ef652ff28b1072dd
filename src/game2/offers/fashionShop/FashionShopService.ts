import { MsgCMD } from '../../../core/events.ts';
import { Message } from '../../../core/Message.ts';
import { isGiven } from '../../../core/parse.ts';
import { playerData } from '../../../core/playerData.ts';
import { getInstance, register } from '../../../core/registry.ts';
import { SocketControl } from '../../../core/SocketControl.ts';
import { Table } from '../../../core/Table.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { MaterilDataManager } from '../../../game/bag/gains/MaterilDataManager.ts';
import { USEIngotMsg } from '../../../game/bag/gains/USEIngotMsg.ts';
import { checkCost } from '../../../game/common/cost.ts';
import { OrderType } from '../../../game/common/orders.ts';
import { ownsSkin } from '../../../game/hero/skins/ownsSkin.ts';
import type { Replies, Row } from '../../../schema/types.ts';
import { ActivityCMD } from '../../../ui/activity/ActivityCMD.ts';
import { BaseControl } from '../../../ui/BaseControl.ts';
import { TipsControl } from '../../../ui/TipsControl.ts';

const EXCHANGE = 33557;

export type FashionRow = Readonly<Row<'skinStoreConfig'>>;

/** Sells skins of heroes, for money or for things, each once. */
export class FashionShopService extends BaseControl {
  readonly #state = playerData(() => ({ jumpIndex: 0 }));

  constructor() {
    super('FashionShop');
  }

  /** All skins, those that the player owns last. */
  getGoods(): FashionRow[] {
    const goods = Table.getAll('skinStoreConfig').map((row) => ({ row, isOwned: ownsSkin(row.skinId) }));
    return goods.toSorted((one, other) => Number(one.isOwned) - Number(other.isOwned)).map(({ row }) => row);
  }
  isOnSale({ topUpId, propExchange }: FashionRow): boolean {
    return topUpId !== 0 || isGiven(propExchange);
  }

  payMoney(row: FashionRow): void {
    if (this.#mayBuy(row)) {
      getInstance('Pay').recharge(row.id, OrderType.fashion, row.topUpId, ActivityCMD.FASHIONSHOP);
    }
  }
  payThings(row: FashionRow): void {
    if (this.#mayBuy(row) && checkCost(row.propExchange)) {
      SocketControl.send(EXCHANGE, { awardId: row.id }, this.exchangeCall, this);
    }
  }
  #mayBuy({ skinId }: FashionRow): boolean {
    const isOwned = ownsSkin(skinId);
    if (isOwned) TipsControl.show(T.FASHIONSHOP_OWNED);
    return !isOwned;
  }
  exchangeCall({ award, cost }: Replies[typeof EXCHANGE]): void {
    MaterilDataManager.add(award, USEIngotMsg.FASHION_SY);
    MaterilDataManager.sub(cost, USEIngotMsg.FASHION_SY);
    this.refresh();
  }
  refresh(): void {
    Message.send(MsgCMD.FASHIONSHOP_REFRESH);
  }

  /** Shows the skin on its hero. On the way back, the shop is where the player left it. */
  lookAt({ id, skinId }: FashionRow): void {
    if (!Table.get('heroSkinConfig', skinId)?.heroId) return;
    this.#state.jumpIndex = id;
    getInstance('HeroSkinService').openFor({ isAtlas: false, firstShowSkin: skinId });
  }
  /** The skin that the player has looked at on its hero, and forgets it, so that the shop scrolls there only once. */
  takeJumpIndex(): number {
    const { jumpIndex } = this.#state;
    this.#state.jumpIndex = 0;
    return jumpIndex;
  }
}
register('FashionShopService', FashionShopService);
