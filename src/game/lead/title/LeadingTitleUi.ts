/*
 * Shows all titles in a list and the chosen one beside the lead, with its bonuses, price and time.
 * Taps only call the service; the display changes when its TITLE_MSG comes back. For marks the
 * list items redraw themselves in place, while for list the panel fills the list anew. A change in
 * the number of goods refreshes both, since price and red dots depend on it.
 */
import { MsgCMD } from '../../../core/events.ts';
import type { Received } from '../../../core/Message.ts';
import { getInstance, registerView } from '../../../core/registry.ts';
import { Table } from '../../../core/Table.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import type { Touch } from '../../../engine/Node.ts';
import { EuiUtil } from '../../../ui/views/EuiUtil.ts';
import { sceneItem, sceneView } from '../../../ui/views/scenes.ts';
import { costItems, showCost } from '../../common/cost.ts';
import { countdown, stopCountdown } from '../../common/countdown.ts';
import { linesOf } from '../bonuses.ts';
import { bonusKind, showBonuses, showLines } from '../LeadingRoleAttributeAdd.ts';
import { showLead, showRules } from '../showLead.ts';
import { type TitleRow, titleChange } from './LeadingTitleService.ts';

class LeadingTitleListUi extends sceneItem('LeadingTitle/LeadingTitleList')<TitleRow> {
  override addViewHandler(): void {
    this.addMessage(MsgCMD.TITLE_MSG);
    this.addMessage(MsgCMD.GOOD_NUM_REFRESH);
  }
  override recvMsg(...[event, change]: Received): void {
    // A list change is left to the panel, which hands out new rows anyway; redrawing the old row
    // here would be wasted.
    if (event !== MsgCMD.TITLE_MSG || change === titleChange.marks) this.dataChange(this.data);
  }
  override dataChange(row: TitleRow): void {
    const titles = getInstance('LeadingTitleService');
    this.x_iconImg.skin = row.icon;
    this.x_timeImg.visible = row.time !== 0;
    this.x_dressImg.visible = titles.getTitleId() === row.id;
    this.x_selImg.visible = titles.title_id === row.id;
    this.x_redImg.visible = titles.getIdRed(row);
    // The masks cover a title until it is active, and come back once it has ended.
    for (const it of [this.x_mask, this.x_maskIcon]) it.visible = !titles.getTitleData(row.id);
  }
  override touchTapHandler(): void {
    getInstance('LeadingTitleService').select(this.data.id);
  }
}

/** The lead character with the chosen title, and the list of all titles. */
export class LeadingTitleUi extends sceneView('LeadingTitle/LeadingTitle') {
  #isOpened = false;

  override init(): void {
    const titles = getInstance('LeadingTitleService');
    // On the first opening the worn title is chosen, or else the first in the list, or 0 if there
    // are none. Later calls keep the player's choice.
    if (!this.#isOpened) titles.select(titles.getTitleId() || (titles.getShow()[0]?.id ?? 0));
    this.#isOpened = true;
    showLead(this.x_heroBox);
    this.#fillList();
    this.#refresh();
  }
  override addViewHandler(): void {
    this.addMessage(MsgCMD.TITLE_MSG);
    this.addMessage(MsgCMD.GOOD_NUM_REFRESH);
    // Asked for after the messages are subscribed, so that the answer finds the panel listening
    // and refills the list.
    getInstance('LeadingTitleService').getMsg();
  }
  override recvMsg(...[event, change]: Received): void {
    // Marks don't refill the list, so after unlocking a title the rows keep their places under the
    // player's finger.
    if (event === MsgCMD.TITLE_MSG && change === titleChange.list) this.#fillList();
    this.#refresh();
  }
  override touchTapHandler({ target }: Touch): void {
    const titles = getInstance('LeadingTitleService');
    if (target === this.x_explain) showRules(T.TITLE_RULES);
    else if (target === this.x_attributeAddBtn) showBonuses(bonusKind.titles);
    else if (target === this.x_unlock && titles.getTitleData(titles.title_id)) titles.dress(titles.title_id);
    else if (target === this.x_unlock) titles.titleInto(titles.title_id);
  }

  #fillList(): void {
    EuiUtil.setListData(this.x_list, LeadingTitleListUi, getInstance('LeadingTitleService').getShow());
  }
  #refresh(): void {
    const titles = getInstance('LeadingTitleService');
    const row = Table.get('leadingTitleConfig', titles.title_id);
    // With no title chosen the id is 0; without a row for it the panel is left as it is.
    if (!row) return;
    const active = titles.getTitleData(row.id);
    this.x_titleImg.skin = row.icon;
    this.x_txLab1.text = costItems(row.cost)[0]?.info ?? '';
    showLines(this.x_attList, linesOf(row));
    showCost(this.price, row.cost, { held: true });
    this.x_costBox.visible = !active;
    this.x_worn.visible = titles.getTitleId() === row.id;
    this.x_unlock.visible = !this.x_worn.visible;
    this.x_unlock.label = active ? T.TITLE_DRESS : T.TITLE_UNLOCK;
    this.x_red.visible = titles.getIdRed(row);
    this.#showTime(row.time, active?.end_time);
  }
  #showTime(days: number, end = 0): void {
    // A countdown still running for the title shown before would otherwise write over the new
    // text.
    stopCountdown(this.x_txLab3);
    // An end above 0 shows the time left. Otherwise the usual length is shown: 7 days for a title
    // not yet unlocked with time 7, or forever for time 0.
    this.x_txLab2.text = end > 0 ? T.TITLE_LEFT : T.TITLE_LASTS;
    // At the end the service drops the title at once, and its list message brings the panel up to
    // date.
    if (end > 0) countdown(this.x_txLab3, end, { onEnd: () => getInstance('LeadingTitleService').upDate() });
    else this.x_txLab3.text = days ? days + T.TIAN : T.YONGJIU;
  }
}
registerView('LeadingTitleUi', LeadingTitleUi);
