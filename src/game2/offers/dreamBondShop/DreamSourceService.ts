import { getInstance, makeView, register } from '../../../core/registry.ts';
import { SocketControl } from '../../../core/SocketControl.ts';
import { Table } from '../../../core/Table.ts';
import { MaterilDataManager } from '../../../game/bag/gains/MaterilDataManager.ts';
import { USEIngotMsg } from '../../../game/bag/gains/USEIngotMsg.ts';
import type { Replies, Row } from '../../../schema/types.ts';
import { BaseControl } from '../../../ui/BaseControl.ts';

const BUY = 33558;
const NO_LIMIT = -1;

export type DreamRow = Readonly<Row<'dreamStoreConfig'>>;

/** The dream-bond shop sells goods for things, without a limit. */
export class DreamSourceService extends BaseControl {
  constructor() {
    super('DreamSourceView');
  }

  getShopArr(): readonly DreamRow[] {
    return Table.getAll('dreamStoreConfig');
  }
  /** Lets the player choose how many of the goods he buys. */
  planBuy({ id, award, cost }: DreamRow): void {
    // The server doesn't get `activityNum`. It keeps the request from leaving once the activity has ended.
    const about = { awardId: id, activityNum: this.activityId };
    const buy = (count: number) => SocketControl.send(BUY, { ...about, count }, this.buyCall, this);
    const purchase = { prop: award, costProp: cost, limitNum: NO_LIMIT, limitLab: '', fun: buy };
    getInstance('ViewControl').addSmallPanel(makeView('ShopBuyPanel', purchase));
  }
  buyCall({ award, cost }: Replies[typeof BUY]): void {
    MaterilDataManager.add(award, USEIngotMsg.DREAM_SOURCE_SHOP_ADD);
    MaterilDataManager.sub(cost, USEIngotMsg.DREAM_SOURCE_SHOP_ADD);
  }
}
register('DreamSourceService', DreamSourceService);
