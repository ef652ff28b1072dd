/*
 * Lists the packs of the treasure shop and passes a tap on a row on to ActivTreaShopService. The
 * page keeps no counts of its own: the rows are drawn once in init, and after that a message makes
 * recvMsg ask the service for the packs again.
 */
import { MsgCMD } from '../../../core/events.ts';
import { getInstance, registerView } from '../../../core/registry.ts';
import { ActivTreaShopItemBaseItem } from '../../../ui/cells.ts';
import { showPack } from '../../common/packs.ts';
import { ActivityListPage } from '../ActivityListPage.ts';
import type { ActivityPack } from '../PackShopService.ts';

class ActivTreaShopItem extends ActivTreaShopItemBaseItem<ActivityPack> {
  override dataChange(pack: ActivityPack): void {
    // The pack names its own activity, so the purchase goes to the one its row was built for.
    showPack(this.goods, pack, () => getInstance('ActivTreaShopService').buyShop(pack, pack.activityId));
  }
}

/** The page of the treasure shop. */
export class ActivTreaShop extends ActivityListPage {
  override init(): void {
    this.showPoster('ActivTreasure/img_trea_6.jpg');
    this.recvMsg();
  }
  override addViewHandler(): void {
    this.addMessage(MsgCMD.ACTIV_TREA_SHOP_GETMSG);
    this.addMessage(MsgCMD.ACTIVITY_STATE);
    this.addMessage(MsgCMD.GOOD_NUM_REFRESH);
  }
  override recvMsg(): void {
    this.showRows(getInstance('ActivTreaShopService').getShopArr(this.activityId ?? 0), ActivTreaShopItem);
  }
}
registerView('ActivTreaShop', ActivTreaShop);
