/*
 * Draws the pages of the day packs and the foster packs on one shared scene. Each page sets its
 * poster and time left once, then fills its list from its service at the start and after each
 * message it listens for. Taps go back to the service, which decides whether the pack can be
 * bought.
 */
import { MsgCMD } from '../../../core/events.ts';
import { ParseData } from '../../../core/parse.ts';
import { getInstance, registerView } from '../../../core/registry.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { FosterGiftItemBaseItem } from '../../../ui/cells.ts';
import { sceneView } from '../../../ui/views/scenes.ts';
import { showTimeLeft } from '../../activity/page.ts';
import { showPack } from '../../common/packs.ts';
import type { FosterPack } from './FosterGiftService.ts';
import { offered, PackItem } from './PackItem.ts';

class GiftPage extends sceneView('ActivityGift/DayLimitGift/DayLimitGift') {
  protected showPoster(poster: string): void {
    this.x_bg.skin = poster;
    this.x_timeLab.text = T.ACTIVITY_TIME;
    showTimeLeft(this.x_time, this.activityId);
  }
}

export class DayLimitUi extends GiftPage {
  override init(): void {
    this.showPoster('DayGift/dayGift_BG.jpg');
    this.recvMsg();
  }
  override addViewHandler(): void {
    this.addMessage(MsgCMD.DAY_GIFT);
    this.addMessage(MsgCMD.ACTIVITY_STATE);
  }
  override recvMsg(): void {
    const gifts = getInstance('DayLimitService');
    const activityId = this.activityId ?? 0;
    // No `isTold` is passed, so `offered` treats the counts as known from the start.
    const rows = offered(gifts.packsOf(activityId), (pack) => gifts.buyShop(pack, activityId));
    this.x_panel.setData(rows, PackItem);
  }
}
registerView('DayLimitUi', DayLimitUi);

class FosterGiftItem extends FosterGiftItemBaseItem<FosterPack> {
  /**
   * The old price is the last of the first three fields of the first entry: [1, 2, 50] and a bare
   * [50] both give 50, and a fourth field is ignored.
   */
  override dataChange(pack: FosterPack): void {
    showPack(this.goods, pack, () => getInstance('FosterGiftService').buy(pack.id));
    // The table writes it as a cost or as a bare number.
    const listPrice = ParseData(pack.listPrice)[0]?.slice(0, 3).at(-1);
    this.x_costnum.text = String(listPrice ?? '');
    // Reads the button after `showPack` has filled the row, so the order matters. A greyed button
    // or a missing price hides the old price.
    this.x_listPrice.visible = !this.goods.button.gray && Boolean(listPrice);
  }
}

export class FosterGiftUi extends GiftPage {
  override init(): void {
    const activities = getInstance('AllActivityService');
    this.showPoster(activities.getPosterByActivityId(this.activityId, 'FosterGift/fosterGift_BG.jpg'));
    this.recvMsg();
  }
  override addViewHandler(): void {
    this.addMessage(MsgCMD.FOSTER_GIFT);
    this.addMessage(MsgCMD.ACTIVITY_STATE);
    // These packs cost things, so the page also follows changes in what the player owns.
    this.addMessage(MsgCMD.GOOD_NUM_REFRESH);
  }
  override recvMsg(): void {
    this.x_panel.setData(getInstance('FosterGiftService').getArr(), FosterGiftItem);
  }
}
registerView('FosterGiftUi', FosterGiftUi);
