/*
 * Shows one method that the player can't practise yet, with its talents and a part that changes
 * with progress. initData fills what stays the same and #refresh the rest: the conditions give way
 * to the bonuses once all are met, and the price and button to a countdown while comprehension
 * runs. A tap only asks the service; the outcome comes back as a message to recvMsg, which draws
 * again or, when the method is active, passes it to openMethod.
 */
import { MsgCMD } from '../../../core/events.ts';
import type { Received } from '../../../core/Message.ts';
import { getInstance, registerView } from '../../../core/registry.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { time } from '../../../core/timeFormats.ts';
import type { Touch } from '../../../engine/Node.ts';
import { fillIn } from '../../../ui/TipsControl.ts';
import { paintEnough } from '../../../ui/tools/paintEnough.ts';
import { EuiUtil } from '../../../ui/views/EuiUtil.ts';
import { sceneItem, smallPanel } from '../../../ui/views/scenes.ts';
import { showCost } from '../../common/cost.ts';
import { countdown } from '../../common/countdown.ts';
import { linesOf } from '../bonuses.ts';
import { showLines } from '../LeadingRoleAttributeAdd.ts';
import { type Condition, NO_LINK } from './conditions.ts';
import { type LeadingRoleInfo, methodState } from './LeadingRoleInfo.ts';
import { talentHeading } from './talentWords.ts';

class LeadingRoleSmallATItem extends sceneItem('LeadingRole/LeadingRoleSmallATItem')<{ name: string; intro: string }> {
  override dataChange({ name, intro }: this['data']): void {
    this.x_name.text = name;
    this.x_intro.text = intro;
  }
}

class LeadingRoleSmallAB1Item extends sceneItem('LeadingRole/LeadingRoleSmallAB1Item')<Condition> {
  override dataChange({ intro, selfHave, selfNeed2, isGet, skip_Id }: Condition): void {
    this.x_name.text = intro;
    this.x_value.text = `(${selfHave}/${selfNeed2})`;
    paintEnough(this.x_value, isGet);
    this.x_goTo.label = T.QIANWANG;
    // A condition that is met needs no way to it, and one with NO_LINK has none.
    this.x_goTo.visible = !isGet && skip_Id !== NO_LINK;
  }
  override touchTapHandler({ target }: Touch): void {
    if (target === this.x_goTo) getInstance('LeadingRoleService').skipToView(this.data);
  }
}

/** A method that isn't comprehended yet: its talents, and its conditions or bonuses. Its data is the method's id. */
export class LeadingRoleSmall extends smallPanel('LeadingRole/LeadingRoleSmall')<number> {
  /**
   * Looked up by id at each use, so the pop-up reads the present state. An id without a method
   * gives undefined, and then nothing is drawn.
   */
  get #method(): LeadingRoleInfo | undefined {
    return getInstance('LeadingRoleService').getRoleArrById(this.data);
  }

  override initData(): void {
    const method = this.#method;
    if (!method) return;
    const { image, name, text, times } = method.config;
    this.x_icon.skin = image;
    this.x_title.text = name;
    this.x_content.text = text;
    // times is in seconds and is turned into milliseconds, so 90 becomes 90000. At 0 the text
    // stays empty.
    this.x_time.text = times ? fillIn(T.TREE_TAKES, [time(times * 1000)]) : '';
    const talents = method.topRoleArr.map((it) => ({
      name: talentHeading(method, it),
      intro: it.talentInfo?.intro ?? '',
    }));
    EuiUtil.setListData(this.x_roleList, LeadingRoleSmallATItem, talents);
    this.#refresh(method);
  }
  override addViewHandler(): void {
    this.addMessage(MsgCMD.LEADINGROLE_ICON_ACTIVATION);
    this.addMessage(MsgCMD.LEADINGROLE_TIME_OVER);
    this.addMessage(MsgCMD.LEADINGROLE_GET_MSG);
    this.addMessage(MsgCMD.GOOD_NUM_REFRESH);
  }
  override recvMsg(...[cmd]: Received): void {
    const method = this.#method;
    // For an active method openMethod opens the tiers instead of this pop-up. GOOD_NUM_REFRESH
    // doesn't lead there, since it isn't about comprehension; the other three messages do.
    if (!method?.isActive) this.#refresh(method);
    else if (cmd !== MsgCMD.GOOD_NUM_REFRESH) getInstance('LeadingRoleService').openMethod(method.id);
  }
  override touchTapHandler({ target }: Touch): void {
    if (target === this.x_btn) getInstance('LeadingRoleService').getIconActivation(this.data);
  }

  #refresh(method: LeadingRoleInfo | undefined): void {
    if (!method) return;
    const conditions = method.activationlist;
    // Also true for an empty list, so a method without conditions shows its bonuses from the
    // start.
    const isMet = conditions.every(({ isGet }) => isGet);
    this.x_b_title.text = isMet ? T.TREE_BONUSES : T.TREE_CONDITIONS;
    this.x_b_list.visible = isMet;
    this.x_needList.visible = !isMet;
    if (isMet) showLines(this.x_b_list, linesOf(method.allAttribute));
    else EuiUtil.setListData(this.x_needList, LeadingRoleSmallAB1Item, conditions);
    showCost(this.price, method.config.cost, { held: true });
    this.x_red.visible = method.isActivation === methodState.ready;
    // readEnd is 0 when nothing runs, so either the price and button are visible or the countdown,
    // never both.
    for (const it of [this.x_costBox, this.x_btn, this.x_time]) it.visible = !method.readEnd;
    this.x_reading.visible = method.readEnd > 0;
    if (method.readEnd)
      countdown(this.x_reading, method.readEnd, { format: (left) => fillIn(T.TREE_COMPREHENDING, [time(left)]) });
  }
}
registerView('LeadingRoleSmall', LeadingRoleSmall);
