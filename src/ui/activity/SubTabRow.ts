import { MsgCMDCore } from '../../core/events.ts';
import { Message } from '../../core/Message.ts';
import { List } from '../../engine/List.ts';
import type { Node } from '../../engine/Node.ts';
import type { TabEntry } from '../offers.ts';
import { EuiUtil } from '../views/EuiUtil.ts';
import { ActivityBtnItem } from './ActivityBtnItem.ts';

const STEP = 130;
const GAP = 3;
const HEIGHT = 46;
/** The row's distance from the stage's lower edge, just above the tabs of the window. */
const BOTTOM = 208;
const MOST_SHOWN = 5;

/** The sub-tabs inside the tab of an activity: one row, which moves from window to window. */
export class SubTabRow {
  /** The layer of the windows. */
  parent: Node | undefined;
  /** The activity that is shown. */
  nowId: number | undefined;

  #list: List | undefined;

  /** Shows the sub-tabs, unless there is only one. `isRush` builds the row anew. */
  show(tabs: readonly TabEntry[], activityId: number | undefined, isRush: boolean): void {
    this.nowId = activityId;
    if (tabs.length < 2 || !this.parent) {
      this.hide();
      return;
    }
    const list = this.#getList();
    if (isRush || !isSame(tabs, list.array)) this.#fill(list, tabs);
    list.visible = true;
    this.parent.addChild(list);
    Message.send(MsgCMDCore.RUSH_JIJIN_RED);
  }
  hide(): void {
    if (this.#list) this.#list.visible = false;
  }

  #fill(list: List, tabs: readonly TabEntry[]): void {
    list.width = Math.min(MOST_SHOWN, tabs.length) * STEP;
    EuiUtil.setListData(list, ActivityBtnItem, tabs, false, tabs.length > MOST_SHOWN);
  }
  #getList(): List {
    if (!this.#list || this.#list.destroyed) {
      this.#list = Object.assign(new List(), { height: HEIGHT, spaceX: GAP, bottom: BOTTOM, centerX: 0 });
    }
    return this.#list;
  }
}

const isSame = (tabs: readonly TabEntry[], shown: readonly unknown[]): boolean =>
  tabs.length === shown.length && tabs.every((tab, i) => tab === shown[i]);
