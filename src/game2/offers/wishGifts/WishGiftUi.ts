/*
 * Shows the hero of the wish gifts, the number of recruits and a list with a free and a paid gift
 * per step. The service decides what can be claimed or bought; the page just reads it again on
 * each message and rebuilds the list.
 */
import { MsgCMD } from '../../../core/events.ts';
import { getInstance2, registerView } from '../../../core/registry.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { showTimeLeft } from '../../../game/activity/page.ts';
import { showClaim } from '../../../game/common/claimRow.ts';
import { showPack } from '../../../game/common/packs.ts';
import { fillIn } from '../../../ui/TipsControl.ts';
import { sceneView } from '../../../ui/views/scenes.ts';
import { WishGiftItemBaseItem } from '../../cells.ts';
import type { WishRow } from './WishGiftService.ts';

const gifts = () => getInstance2('WishGiftService');

class WishGiftItem extends WishGiftItemBaseItem<WishRow> {
  /**
   * The count, hero and states are read here and not carried in the row, which holds the fixed
   * values of the step alone.
   */
  override dataChange(row: WishRow): void {
    const hero = gifts().getResByVersion();
    showClaim(this.claim, {
      title: fillIn(T.WISHGIFT_STEP, [hero?.name ?? '', row.num]),
      award: row.award,
      progress: [gifts().getCount(), row.num],
      state: gifts().getFreeState(row),
      // Both taps lead to receive, which checks the state itself and either sends the claim or
      // explains why not.
      claim: () => gifts().receive(row),
      explain: () => gifts().receive(row),
    });
    // The lock words are undefined once the count has reached the step, which leaves the pack open
    // for buying.
    showPack(this.goods, gifts().packOf(row), () => gifts().buyGift(row), gifts().getLock(row));
  }
}

/** The page of the wish gifts. */
export class WishGiftUi extends sceneView('Game2/WishGift/WishGift') {
  override init(): void {
    showTimeLeft(this.x_time, this.activityId);
    this.recvMsg();
  }
  override addViewHandler(): void {
    this.addMessage(MsgCMD.WISHGIFT_REFRESH);
    // Follows the general activity state too, so that the page is redrawn when the change does not
    // come from the wish gifts' own message.
    this.addMessage(MsgCMD.ACTIVITY_STATE);
  }
  override recvMsg(): void {
    const hero = gifts().getResByVersion();
    // Without a hero the picture and name are emptied, so nothing of an earlier one stays.
    this.x_hero.skin = hero?.halfImage ?? '';
    this.x_name.text = hero?.name ?? '';
    this.x_count.text = fillIn(T.WISHGIFT_COUNT, [gifts().getCount()]);
    this.x_list.setData(gifts().getShownArr(), WishGiftItem);
  }
}
registerView('WishGiftUi', WishGiftUi);
