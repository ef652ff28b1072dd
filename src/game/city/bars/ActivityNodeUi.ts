import { MsgCMD, MsgCMDCore } from '../../../core/events.ts';
import { Message, type Received } from '../../../core/Message.ts';
import { ObjectPool } from '../../../core/ObjectPool.ts';
import { getInstance } from '../../../core/registry.ts';
import { TweenManager } from '../../../core/TweenManager.ts';
import type { Node } from '../../../engine/Node.ts';
import { timer } from '../../../engine/timer.ts';
import { getSDK } from '../../../login/channel/getSDK.ts';
import { ADVENTURE, BATTLE } from '../../../ui/mainViews.ts';
import { controlOf } from '../../../ui/offers.ts';
import type { EntranceRow } from '../../activity/entrances.ts';
import { openActivity } from '../places.ts';
import { ActivityNodeBtn } from './ActivityNodeBtn.ts';
import { folding } from './folding.ts';
import type { Bars } from './layout.ts';

/** Frames before the icons are laid out anew, so that several events in quick succession cause only one layout. */
const LAYOUT_DELAY = 30;
/** Seconds after which each icon's red dot is worked out anew, because the clock alone may make something ready. */
const CHECK_SECONDS = 5;
/** New icons lie above the ground and the toggle, and below the older ones. */
const ABOVE_GROUND = 2;

const events = [
  MsgCMD.GET_ALLACTIVITY_MSG,
  MsgCMD.ACTIVITY_RUNS,
  MsgCMD.RUSH_MAOXIAN_BTNSHOW,
  MsgCMD.FEATURE_OPENED,
  MsgCMDCore.REFRESH_ACTIVTY_RED,
  MsgCMDCore.OPEN_PANEL,
  MsgCMDCore.COST_PANEL,
] as const;

/** The icons that lead to the activities, over the city and the idle map. */
export class ActivityNodeUi {
  /** The main view for which the icons were laid out last; -1 before the first time. */
  mainViewType = -1;
  /** The icons of the entrances, then those of the channel's activities. */
  btns: ActivityNodeBtn[] = [];
  readonly viw: Bars;
  /** Whether icons stand in the column on the right, which has a ground. */
  #hasGround = false;
  /** How many icons are still on their way in or out. */
  #moving = 0;
  #seconds = 0;

  constructor(bars: Bars) {
    this.viw = bars;
  }
  /** All icons that show. */
  get activityBtns(): readonly ActivityNodeBtn[] {
    return this.btns;
  }

  start(): void {
    for (const event of events) Message.add(event, this);
    timer.every(1000, this, this.#checkSomeDots);
  }
  end(): void {
    for (const event of events) Message.remove(event, this);
    timer.clearAll(this);
    ObjectPool.pushArr(this.btns);
    this.btns = [];
  }

  recvMsg(...[cmd, data]: Received): void {
    if (cmd === MsgCMDCore.REFRESH_ACTIVTY_RED) this.refreshRed(data);
    else if (cmd === MsgCMDCore.OPEN_PANEL) getInstance('AdService').activityShow = true;
    else if (cmd === MsgCMDCore.COST_PANEL) getInstance('AdService').activityShow = false;
    else if (getInstance('ViewControl').viewType !== this.mainViewType) this.refreshHome();
    else timer.onceAfterFrames(LAYOUT_DELAY, this, this.refreshHome);
  }

  /** Lays the icons out for the main view that shows. */
  refreshHome(): void {
    const { viewType } = getInstance('ViewControl');
    if (viewType === BATTLE || viewType === 0) return;
    timer.clear(this, this.refreshHome);
    this.mainViewType = viewType;
    this.#endFolding();
    const rows = getInstance('AllActivityService').getInfos(viewType);
    ObjectPool.pushArr(this.btns.splice(rows.length));
    const slots = { 1: 0, 2: 0 };
    for (const [i, row] of rows.entries()) {
      const column = viewType === ADVENTURE ? 1 : row[0];
      const button = this.btns[i] ?? ObjectPool.pop(ActivityNodeBtn);
      this.btns[i] = button;
      button.refreshInfo(row, slots[column]++, column);
      this.viw.activitySp.addChildAt(button, ABOVE_GROUND);
      this.viw.activitySp.addChild(button.redImg);
    }
    this.#addChannelActivities();
    this.#fitGround(slots[2], viewType === ADVENTURE);
  }
  #addChannelActivities(): void {
    for (const [icon, activity] of Object.entries(getSDK().getActivity())) {
      if (!activity.isOpen()) continue;
      const button = ObjectPool.pop(ActivityNodeBtn);
      button.refreshSDKInfo(icon, activity, this.btns.at(-1));
      this.viw.activitySp.addChildAt(button, ABOVE_GROUND);
      this.btns.push(button);
    }
  }
  #fitGround(inColumn: number, isMap: boolean): void {
    this.viw.activityBg.height = 88 * inColumn + 20;
    this.#hasGround = !isMap && inColumn > 0;
    this.viw.activityBg.visible = this.#hasGround && folding.isShowActy;
    this.viw.x_activityBtn.visible = !isMap;
  }

  refreshRed([activityId, red]: readonly [activityId: number, red: boolean]): void {
    for (const button of this.btns) button.refreshRed(activityId, red);
  }

  /** Works out the red dots of some icons, since all at once would take too long for one frame. */
  #checkSomeDots(): void {
    this.#seconds++;
    if (!this.viw.activitySp.visible) return;
    for (const [i, button] of this.btns.entries()) if ((i + this.#seconds) % CHECK_SECONDS === 0) button.lookAgain();
  }

  /** Folds the icons away (1) or out (2). When the last one has arrived, an event is sent. */
  shouZhan(way: 1 | 2): void {
    this.viw.activityBg.visible = this.#hasGround && way === 2;
    this.#moving = this.btns.length;
    for (const button of this.btns) {
      button.shouZhan(way, () => {
        if (--this.#moving === 0) Message.send(MsgCMD.ACTIVITY_SHOUZHAN);
      });
    }
  }
  /** Ends a folding that is under way, because a new layout moves all icons and may remove some. */
  #endFolding(): void {
    if (!this.#moving) return;
    this.#moving = 0;
    for (const button of this.btns) TweenManager.removeByTarget(button);
    Message.send(MsgCMD.ACTIVITY_SHOUZHAN);
  }

  touchHandler(target: Node): void {
    const button = this.btns.find((it) => it === target);
    if (button?.sdkInfo) button.sdkInfo.openCall();
    else if (button?.info) this.#enter(button.info);
  }
  #enter([, entrance, , firstActivity]: EntranceRow): void {
    openActivity(getInstance('AllActivityService').firstOpenOf(entrance) ?? firstActivity);
  }
  activityIsOpen(activityId: number): boolean {
    const { allSmallActivity, allActivity } = getInstance('ActivityControl');
    const found = allSmallActivity.get(activityId) ?? allActivity.get(activityId);
    return found !== undefined && controlOf(found).isCanOpen(false);
  }
  /** Shows developers the numbers of the entrances. */
  showActivityId(): void {
    for (const button of this.btns) button.showActivityId();
  }
}
