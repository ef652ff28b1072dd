/*
 * Fills a pop-up with one row for each entry of xinfaMaxConfig, showing how many finished methods
 * the entry asks for, its talents and its price. The rows keep no state of their own: dataChange
 * takes the count and the state from LeadingRoleService, and a tap hands the row's id to
 * getOverActivation. Either of the two messages added below makes recvMsg bind the whole list
 * again.
 */
import { MsgCMD } from '../../../core/events.ts';
import { getInstance, registerView } from '../../../core/registry.ts';
import { Table } from '../../../core/Table.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import type { Touch } from '../../../engine/Node.ts';
import { TipsControl } from '../../../ui/TipsControl.ts';
import { paintButton } from '../../../ui/tools/paintButton.ts';
import { paintEnough } from '../../../ui/tools/paintEnough.ts';
import { EuiUtil } from '../../../ui/views/EuiUtil.ts';
import { sceneItem, smallPanel } from '../../../ui/views/scenes.ts';
import { showCost } from '../../common/cost.ts';
import { type CompletionRow, completionState, talentsOf } from './LeadingRoleService.ts';

const LINE_COLOUR = { activated: '#009b04', waiting: '#7b7b7b' } as const;

class LeadingRoleOverAddBigItem extends sceneItem('LeadingRole/LeadingRoleOverAddBigItem')<CompletionRow> {
  override dataChange(row: CompletionRow): void {
    const tree = getInstance('LeadingRoleService');
    const state = tree.getOverState(row);
    // isReached looks at the count alone, while a claimable row must also be affordable. With 3 of
    // 3 methods finished and too few materials, the button is yellow but has no red dot.
    const [isActivated, isReached] = [state === completionState.activated, tree.hasOver >= row.num];
    this.x_intro.text = `${T.LEADINGROLE_11}${row.num}${T.LEADINGROLE_12}`;
    this.x_num.text = `(${tree.hasOver}/${row.num})`;
    paintEnough(this.x_num, isReached);
    this.x_lines.text = talentsOf(row)
      .map(({ intro }) => `[${T.LEADINGROLE_1[state]}]  ${intro}`)
      .join('\n');
    this.x_lines.color = isActivated ? LINE_COLOUR.activated : LINE_COLOUR.waiting;
    showCost(this.price, row.cost, { held: true });
    for (const it of [this.x_has, this.x_iconGreen]) it.visible = isActivated;
    for (const it of [this.x_btn, this.x_costBox]) it.visible = !isActivated;
    paintButton(this.x_btn, isReached ? 'yellow' : 'grey');
    this.x_red.visible = state === completionState.claimable;
  }
  override touchTapHandler({ target }: Touch): void {
    if (target !== this.x_btn) return;
    const tree = getInstance('LeadingRoleService');
    // The count is compared here because getOverActivation looks only at the row and its price.
    if (tree.hasOver >= this.data.num) tree.getOverActivation(this.data.id);
    else TipsControl.show(T.WEIDACHEGN);
  }
}

/** The bonuses for completing a number of methods. */
export class LeadingRoleOverAdd extends smallPanel('LeadingRole/LeadingRoleOverAdd') {
  override initData(): void {
    // recvMsg doesn't depend on which message came, so it does the first fill too.
    this.recvMsg();
  }
  override addViewHandler(): void {
    this.addMessage(MsgCMD.LEADINGROLE_OVER_ACTIVATION);
    this.addMessage(MsgCMD.GOOD_NUM_REFRESH);
  }
  override recvMsg(): void {
    EuiUtil.setListData(this.x_list, LeadingRoleOverAddBigItem, Table.getAll('xinfaMaxConfig'));
  }
}
registerView('LeadingRoleOverAdd', LeadingRoleOverAdd);
