import { classOf, getGameObj, type Views } from '../core/registry.ts';
import type { Node } from '../engine/Node.ts';
import type { PanelEntry } from './offers.ts';
import type { BaseView } from './views/BaseView.ts';
import { viewEvents } from './views/viewEvents.ts';

/** Which features the player has unlocked. Nothing is locked before the game's own package is there. */
interface Unlocks {
  isCanOpen(openId: number, isTip?: boolean): boolean;
}

/**
 * The one long-lived object of a feature: it knows the feature's view and unlock id, opens and closes the view, and
 * answers whether the feature may open and shows a red dot. It outlives a change of server, so all that it knows of
 * the player stands in a `playerData` record.
 */
export class BaseControl<View extends BaseView = BaseView> {
  /** The view that was opened last, while it is open. */
  static lastPanel: BaseView | undefined;

  /** Name of the view's class. */
  uiView: keyof Views | '';
  view: View | undefined;
  /** Whether closing ends the view; otherwise it is kept and shown again. */
  isRecycleUi = true;
  /** The activity that this object answers for at the moment. */
  activityId: number | undefined;
  activityMsg: unknown;
  /** The tab under which the view stands; none for main views and pop-ups. */
  panelInfo: PanelEntry | undefined;

  readonly #openId: number | undefined;

  constructor(uiView: keyof Views | '' = '', openId?: number) {
    this.uiView = uiView;
    this.#openId = openId;
  }

  getView(): View {
    if (!this.view || this.view.destroyed) {
      this.view = new (classOf(this.uiView))() as View;
      this.view.control = this;
    }
    return this.view;
  }

  /** Shows the view on a layer. False when the feature is locked and nothing was opened. */
  openView(parent: Node, data?: View['data']): boolean {
    if (!this.isCanOpen(true)) return false;
    // Before `getView`, because this may close the view that the feature still has.
    if (this.panelInfo) getGameObj('PanelControl')?.openByControl(this);
    const view = this.getView();
    view.activityId = this.activityId;
    view.openView(parent, data);
    BaseControl.lastPanel = view;
    return true;
  }

  /** For an activity that has no view: what a tap on its icon does. */
  actAtOnce?(): void;

  cost(): void {
    const { view } = this;
    if (!view) return;
    if (this.isRecycleUi) this.view = undefined;
    view.removeSelf();
    if (this.isRecycleUi) view.destroy();
    getGameObj('PanelControl')?.cost(this);
  }

  /** Forgets the kept view and the activity, because another player signs in. */
  playerLeft(): void {
    this.view?.destroy();
    this.view = undefined;
    this.activityId = undefined;
    this.activityMsg = undefined;
  }

  /** Whether the feature is unlocked; `isTip` tells the player what is missing. */
  isCanOpen(isTip = false, _isTab = false): boolean {
    if (!this.#openId) return true;
    return (getGameObj('OpenService') as Unlocks | undefined)?.isCanOpen(this.#openId, isTip) ?? true;
  }
  /** A condition beyond the unlock id, for features that have one. */
  setOpenFun(_isTip?: boolean): boolean {
    return true;
  }
  redHandler(_activityId?: number): boolean {
    return false;
  }
}

/** Whether a feature shows a red dot. While the feature can't open, it isn't asked and shows none. */
export const hasRedDot = (control: BaseControl, activityId?: number): boolean =>
  control.isCanOpen() && control.setOpenFun() && control.redHandler(activityId);

viewEvents.on('closed', (view) => {
  if (BaseControl.lastPanel === view) BaseControl.lastPanel = undefined;
});
