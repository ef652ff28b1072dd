/*
 * Draws one sub-tab button and opens its activity when tapped. The item keeps just its tab; which
 * one is chosen and which has a red dot is read from `ActivityControl` at each redraw, so new data
 * and red-dot messages share `recvMsg`.
 */
import { MsgCMDCore } from '../../core/events.ts';
import { getInstance } from '../../core/registry.ts';
import type { TabEntry } from '../offers.ts';
import { sceneItem } from '../views/scenes.ts';

const look = {
  chosen: { skin: 'Activity/activity_subTab_1.png', color: '#ffffff' },
  other: { skin: 'Activity/activity_subTab_0.png', color: '#dcecef' },
} as const;

/** One of the sub-tabs inside an activity's tab. */
export class ActivityBtnItem extends sceneItem('Activity/ActivityBtnItem') {
  /**
   * Undefined until the first `dataChange`; redraws and taps do nothing before that.
   */
  #tab: TabEntry | undefined;

  override dataChange(tab: TabEntry): void {
    this.#tab = tab;
    this.recvMsg();
  }
  override addViewHandler(): void {
    this.addMessage(MsgCMDCore.RUSH_JIJIN_RED);
    this.addMessage(MsgCMDCore.REFRESH_ACTIVTY_RED);
  }
  override recvMsg(): void {
    const tab = this.#tab;
    if (!tab) return;
    const { nowId, redInfo } = getInstance('ActivityControl');
    const { skin, color } = look[tab.id === nowId ? 'chosen' : 'other'];
    this.x_btn.skin = skin;
    this.x_name.color = color;
    this.x_name.text = tab.name;
    // An activity whose red dot was never worked out has no entry, and shows none.
    this.x_red.visible = redInfo.get(tab.id) ?? false;
  }
  override touchTapHandler(): void {
    const activities = getInstance('ActivityControl');
    // Tapping the chosen sub-tab is ignored, so its page isn't opened again.
    if (this.#tab && this.#tab.id !== activities.nowId) activities.openByAcitvityId(this.#tab.id);
  }
}
