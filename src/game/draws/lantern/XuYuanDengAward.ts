/*
 * Lets the player spread his picks over the awards of one grade and claim them together. The
 * service holds the running choice, so the plus and minus buttons only call it, and its message
 * makes the panel redraw the counts.
 */
import { MsgCMD } from '../../../core/events.ts';
import type { Received } from '../../../core/Message.ts';
import { getInstance, registerView } from '../../../core/registry.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { fillIn } from '../../../ui/TipsControl.ts';
import { onTap } from '../../../ui/tools/onTap.ts';
import { paintButton } from '../../../ui/tools/paintButton.ts';
import { EuiUtil } from '../../../ui/views/EuiUtil.ts';
import { sceneItem, smallPanel } from '../../../ui/views/scenes.ts';
import { showAward } from '../../common/AwardStrip.ts';
import type { ChosenRow, Grade } from './XuYuanDengService.ts';

const lanterns = () => getInstance('XuYuanDengService');

class XuYuanDengAwardItem extends sceneItem('XuYuanDeng/XuYuanDengAwardItem')<ChosenRow> {
  override dataChange(row: ChosenRow): void {
    this.x_name.text = showAward(this.x_icon, row.award).name;
    // Counts claimed awards only, not the running choice: with 4 of 5 claimed it says 1, even
    // after that one is picked.
    this.x_left.text = fillIn(T.XUYUANDENG_LEFT, [lanterns().getNumByModel(row)]);
    this.x_num.text = lanterns().getSelected(row);
    onTap(this.x_addBtn, () => lanterns().setSelectAward(1, row));
    onTap(this.x_subBtn, () => lanterns().setSelectAward(-1, row));
  }
}

/** Picks awards from the wish list of a lantern. */
export class XuYuanDengAward extends smallPanel('XuYuanDeng/XuYuanDengAward')<Grade> {
  override initData(type: Grade): void {
    // Must come before the refresh: it sets the picked amounts to zero and loads the number of
    // picks that the refresh shows.
    lanterns().choose(type);
    this.x_title.text = T.XUYUANDENG_GRADES[type - 1] + T.XUYUANDENG_CHOICE;
    onTap(this.x_btn, () => lanterns().receiveAward());
    // Grey means that no pick can succeed, for want of a full value or of awards left, so a claim
    // would find nothing chosen.
    if (!lanterns().getRedByType(type)) paintButton(this.x_btn, 'grey');
    this.#refresh();
  }
  override addViewHandler(): void {
    this.addMessage(MsgCMD.XUYUANDENG_SET_SELECT);
    this.addMessage(MsgCMD.XUYANDENG_RECEIVE);
  }
  override recvMsg(...[cmd]: Received): void {
    if (cmd === MsgCMD.XUYANDENG_RECEIVE) this.cost();
    else this.#refresh();
  }
  #refresh(): void {
    this.x_picks.text = fillIn(T.XUYUANDENG_PICKS, [lanterns().choiceNum]);
    EuiUtil.setListData(this.x_list, XuYuanDengAwardItem, lanterns().getAwardXuanArr(this.data));
  }
}
registerView('XuYuanDengAward', XuYuanDengAward);
