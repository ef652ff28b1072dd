/*
 * Shows the list of fashions, with the selected one in detail beside a button that unlocks it or
 * puts it on. A tap on a list item only tells `FashionService`, which stores the selection and
 * sends `FASHION_SEL`. The items and the screen listen to the same three events and read their
 * state from the service again, so neither updates the other directly.
 */
import { MsgCMD } from '../../../core/events.ts';
import { getInstance, registerView } from '../../../core/registry.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import type { Touch } from '../../../engine/Node.ts';
import { EuiUtil } from '../../../ui/views/EuiUtil.ts';
import { sceneItem, sceneView } from '../../../ui/views/scenes.ts';
import { showCost } from '../../common/cost.ts';
import { type FashionRow, looksOf } from '../LeadFashionConfig.ts';
import { bonusKind, showBonuses, showLines } from '../LeadingRoleAttributeAdd.ts';
import { showLead, showRules } from '../showLead.ts';

/**
 * The number of goods matters too, because prices and red dots depend on what the player holds.
 */
const EVENTS = [MsgCMD.FASHION_SEL, MsgCMD.FASHION_RSH, MsgCMD.GOOD_NUM_REFRESH];

class FashionList extends sceneItem('Fashion/FashionList')<FashionRow> {
  override addViewHandler(): void {
    this.addMessage(...EVENTS);
  }
  /**
   * The row stays the same; what has changed is the service's state, so the item is drawn anew
   * from it.
   */
  override recvMsg(): void {
    this.dataChange(this.data);
  }
  override dataChange(row: FashionRow): void {
    const fashions = getInstance('FashionService');
    this.x_name.text = row.name;
    this.x_bg.skin = looksOf(row, getInstance('UserDataModel').sexId).card;
    this.x_select.visible = row.id === fashions.fashionId;
    for (const it of [this.x_mask, this.x_lock]) it.visible = !fashions.isWearable(row);
    this.x_wear.visible = row.id === fashions.currFashionId;
    this.x_red.visible = fashions.redOne(row.id);
  }
  override touchTapHandler(): void {
    getInstance('FashionService').select(this.data);
  }
}

/** The wardrobe. */
export class FashionUi extends sceneView('Fashion/Fashion') {
  #shown: FashionRow | null = null;

  override init(): void {
    const fashions = getInstance('FashionService');
    // A fashion left from an earlier `init` means that the screen is coming back. The selection
    // and the scroll position are then kept; otherwise both start at the worn fashion.
    const isBack = this.#shown !== null;
    // Cleared so that `#refresh` draws the lead again, even for the same row.
    this.#shown = null;
    if (!isBack) fashions.fashionId = fashions.currFashionId;
    EuiUtil.setListData(this.x_list, FashionList, getInstance('LeadFashionConfig').getArr());
    if (!isBack) this.x_list.scrollTo(fashions.getSuoYin());
    this.#refresh();
  }
  override addViewHandler(): void {
    this.addMessage(...EVENTS);
  }
  override recvMsg(): void {
    this.#refresh();
  }
  override touchTapHandler({ target }: Touch): void {
    if (target === this.x_explain) showRules(T.FASHION_0);
    else if (target === this.x_btn1) showBonuses(bonusKind.fashions);
    else if (target === this.x_unlock && this.#shown) this.#unlockOrWear(this.#shown);
  }

  #unlockOrWear(row: FashionRow): void {
    const fashions = getInstance('FashionService');
    if (fashions.isWearable(row)) fashions.inFashion(row.id);
    else fashions.propCompose(row);
  }
  #refresh(): void {
    const fashions = getInstance('FashionService');
    const row = getInstance('LeadFashionConfig').getMsgById(fashions.fashionId);
    if (!row) return;
    // The lead is redrawn only for another row, and not when just a price or a red dot changes.
    if (row !== this.#shown) showLead(this.x_heroBox, row);
    this.#shown = row;
    const isWearable = fashions.isWearable(row);
    this.x_name.text = row.name;
    showLines(this.x_Box, fashions.showAtt(row.id).slice(0, 4));
    showCost(this.price, row.unlockCost, { held: true });
    this.x_Box1.visible = !isWearable;
    this.x_unlock.skin = `Fashion/Fashion_${isWearable ? 'cd' : 'js'}.png`;
    // The worn fashion needs no button, so the mark `x_worn` takes its place.
    this.x_unlock.visible = row.id !== fashions.currFashionId;
    this.x_worn.visible = !this.x_unlock.visible;
    this.x_red.visible = fashions.redOne(row.id);
  }
}
registerView('FashionUi', FashionUi);
