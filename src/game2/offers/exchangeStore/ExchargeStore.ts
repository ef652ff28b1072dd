/*
 * Shows the goods of the exchange store, the currencies they cost and the time left. Rows, limits
 * and currencies are read from the service, and a purchase goes back to it through offerAward.
 */
import { MsgCMD } from '../../../core/events.ts';
import { getInstance2, registerView } from '../../../core/registry.ts';
import { showCurrencies, showTimeLeft } from '../../../game/activity/page.ts';
import { showGoods } from '../../../game/common/goods.ts';
import { sceneView } from '../../../ui/views/scenes.ts';
import { ExchargeStoreItemBaseItem } from '../../cells.ts';
import type { ExchangeRow } from './ExchargeStoreService.ts';

const store = () => getInstance2('ExchargeStoreService');

class ExchargeStoreItem extends ExchargeStoreItemBaseItem<ExchangeRow> {
  override dataChange(row: ExchangeRow): void {
    showGoods(this.goods, {
      award: row.award,
      price: row.cost,
      limit: store().limitOf(row),
      isRed: row.isShow === 1,
      // Opens the panel for choosing a count. Nothing is sent to the server by this tap.
      buy: () => store().offerAward(row),
    });
  }
}

/** The page of the exchange store. */
export class ExchargeStore extends sceneView('Game2/ExchargeStore/ExchargeStore') {
  override init(): void {
    showTimeLeft(this.x_time, this.activityId);
    showCurrencies(this.activityId, store().getStrArrByExcharge());
    this.recvMsg();
  }
  override addViewHandler(): void {
    // A purchase, a change of the currency and new activity state each fill the list again, so
    // that limits and prices are worked out from the current state.
    this.addMessage(MsgCMD.EXCHARGE_STORE_BUY);
    this.addMessage(MsgCMD.EXCHARGE_STORE_PROP);
    this.addMessage(MsgCMD.ACTIVITY_STATE);
  }
  override recvMsg(): void {
    this.x_list.setData(store().getGoods(), ExchargeStoreItem);
  }
}
registerView('ExchargeStore', ExchargeStore);
