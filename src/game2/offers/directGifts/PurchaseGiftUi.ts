/*
 * Draws the tabs, the extra award and the gift list for the selected group. The page keeps no
 * state of its own: taps go to `PurchaseGiftService`, which changes its state and sends a message,
 * and the message makes the page draw itself again from the service.
 */
import { MsgCMD } from '../../../core/events.ts';
import { getInstance2, registerView } from '../../../core/registry.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { showTimeLeft } from '../../../game/activity/page.ts';
import { showClaim } from '../../../game/common/claimRow.ts';
import { showPack } from '../../../game/common/packs.ts';
import { showTabs } from '../../../game/common/tabList.ts';
import { fillIn } from '../../../ui/TipsControl.ts';
import { sceneView } from '../../../ui/views/scenes.ts';
import { PurchaseGiftItemBaseItem } from '../../cells.ts';
import type { DirectGift } from './PurchaseGiftService.ts';

const gifts = () => getInstance2('PurchaseGiftService');

class PurchaseGiftItem extends PurchaseGiftItemBaseItem<DirectGift> {
  override dataChange(gift: DirectGift): void {
    // Undefined means the gift is on sale. Otherwise the words name the day from which it can be
    // bought.
    const lock = gifts().isGiftOpenByDay(gift) ? undefined : fillIn(T.PURCHASEGIFT_DAY, [gift.day]);
    showPack(this.goods, gift, () => gifts().buy(gift), lock);
  }
}

/** The page of the gifts for money. */
export class PurchaseGiftUi extends sceneView('Game2/PurchaseGift/PurchaseGift') {
  override init(): void {
    showTimeLeft(this.x_time, this.activityId);
    this.recvMsg();
  }
  override addViewHandler(): void {
    const { PURCHASEGIFT_MSG, PURCHASEGIFT_REC, PURCHASEGIFT_GROUP, ACTIVITY_STATE } = MsgCMD;
    // The four messages lead to the same full redraw, so `recvMsg` need not ask which one came.
    this.addMessage(PURCHASEGIFT_MSG, PURCHASEGIFT_REC, PURCHASEGIFT_GROUP, ACTIVITY_STATE);
  }
  override recvMsg(): void {
    const { group, groups } = gifts();
    // Without any groups in the table there is nothing to draw.
    if (!group) return;
    showTabs(this.x_tabList, groups, {
      open: group,
      words: ({ tabName }) => tabName,
      isRed: (it) => gifts().redGroup(it),
      // Nothing is drawn here; the service answers with PURCHASEGIFT_GROUP, and that redraws the
      // page.
      onChange: (it) => gifts().selectGroup(it),
    });
    showClaim(this.claim, {
      title: T.PURCHASEGIFT_EXTRA,
      award: group.award,
      progress: gifts().progressOf(group),
      state: gifts().extraStateOf(group),
      claim: () => gifts().claimExtra(group),
    });
    this.x_list.setData(gifts().getGiftArr(group), PurchaseGiftItem);
  }
}
registerView('PurchaseGiftUi', PurchaseGiftUi);
