/*
 * Shows the merge gifts in two rows of cells and lets the player claim them. The page fills both
 * lists once, in init. After that each cell listens for itself and asks the service for its state
 * again, so a claim or a new day needs no new list.
 */
import { MsgCMD } from '../../../core/events.ts';
import { getInstance2, registerView } from '../../../core/registry.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { showTimeLeft } from '../../../game/activity/page.ts';
import { showClaimButton } from '../../../game/common/claimRow.ts';
import { fillIn } from '../../../ui/TipsControl.ts';
import { EuiUtil } from '../../../ui/views/EuiUtil.ts';
import { sceneItem, sceneView } from '../../../ui/views/scenes.ts';
import type { MergeGift } from './ServerIntegrateSignService.ts';

/** Each cell begins `STEP` after the last one, which it covers by `OVERLAP`. */
const [STEP, OVERLAP, SCREEN] = [178, 11, 720];
const service = () => getInstance2('ServerIntegrateSignService');

class ServerIntegrateSignItem extends sceneItem('Game2/ServerIntegrate/ServerIntegrateSignItem')<MergeGift> {
  override addViewHandler(): void {
    this.addMessage(MsgCMD.SERVER_INTEGRATE_SIGN);
    this.addMessage(MsgCMD.ACTIVITY_STATE);
  }
  override recvMsg(): void {
    // A claim changes the state of the gift but not its row, so the cell is drawn again from the
    // data it already holds.
    this.dataChange(this.data);
  }
  override dataChange(gift: MergeGift): void {
    this.x_day.text = fillIn(T.FUND_DAY, [gift.day]);
    this.x_list.show(gift.award);
    showClaimButton(this.claim, { state: service().stateOfGift(gift), claim: () => service().claim(gift) });
  }
}

/** The page with the gifts after a merge of servers. */
export class ServerIntegrateSignUi extends sceneView('Game2/ServerIntegrateSign/ServerIntegrateSign') {
  override init(): void {
    this.x_timeLab.text = `${T.HUODONGSHIJIAN}:`;
    showTimeLeft(this.x_time, this.activityId);
    for (const [i, list] of [this.x_list1, this.x_list2].entries()) {
      // The lists count from 0 and the kinds from 1, so x_list1 gets kind 1.
      const gifts = service().getGiftArr(i + 1);
      // Three gifts need 3 * 178 + 11 = 545 and fit. Four need 723, so the list is cut to 720 and
      // the last argument below becomes true.
      const width = gifts.length * STEP + OVERLAP;
      list.width = Math.min(SCREEN, width);
      EuiUtil.setListData(list, ServerIntegrateSignItem, gifts, false, width > SCREEN);
    }
  }
}
registerView('ServerIntegrateSignUi', ServerIntegrateSignUi);
