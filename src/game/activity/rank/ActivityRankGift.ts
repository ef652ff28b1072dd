/*
 * Lists the packs of a ranking race and lets the player buy them. A row passes its purchase to
 * ActivityRankGiftService, and the messages that the page listens to make it draw the whole list
 * again from there.
 */
import { MsgCMD } from '../../../core/events.ts';
import { getInstance, registerView } from '../../../core/registry.ts';
import { ActivityRankGiftListBaseItem } from '../../../ui/cells.ts';
import { showPack } from '../../common/packs.ts';
import { ActivityListPage } from '../ActivityListPage.ts';
import type { ActivityPack } from '../PackShopService.ts';

class ActivityRankGiftList extends ActivityRankGiftListBaseItem<ActivityPack> {
  override dataChange(pack: ActivityPack): void {
    // The activity is the pack's own, so the row needs nothing from the page.
    showPack(this.goods, pack, () => getInstance('ActivityRankGiftService').buyShop(pack, pack.activityId));
  }
}

/** The page with the packs of a ranking race. */
export class ActivityRankGift extends ActivityListPage {
  override init(): void {
    this.showPoster('ActivityRank/img_activ_rank_5.jpg');
  }
  override addViewHandler(): void {
    this.addMessage(MsgCMD.ACTIVITY_GIFT_GETMSG);
    this.addMessage(MsgCMD.ACTIVITY_GIFT_BUY_SUCC);
    this.addMessage(MsgCMD.ACTIVITY_GIFT_LIST_RUSH);
    this.addMessage(MsgCMD.ACTIVITY_STATE);
    // What the player holds decides which prices he can pay, so a gain has to redraw them.
    this.addMessage(MsgCMD.GOOD_NUM_REFRESH);
    getInstance('ActivityRankGiftService').getMsg();
  }
  override recvMsg(): void {
    this.showRows(getInstance('ActivityRankGiftService').getGiftData(this.activityId ?? 0), ActivityRankGiftList);
  }
}
registerView('ActivityRankGift', ActivityRankGift);
