/*
 * Shows the idle map and keeps it in step with the adventure's services. Messages and closed
 * pop-ups lead to `refresh`, while the ticks of each second touch only the times and the challenge
 * button, and each frame moves the backdrop and the lane. After a cleared checkpoint
 * `AdManager.isChengeEvent` holds the map at the old place until the view is in sight. Then
 * `#goOn` plays the way to the next checkpoint, and `#arrive` brings back the buttons, the guide
 * and the pop-ups that follow. `#isOnTheWay` keeps this from starting twice.
 */
import { MsgCMD, MsgCMDCore } from '../../../core/events.ts';
import { Message, type Received } from '../../../core/Message.ts';
import { getInstance, makeView, registerView } from '../../../core/registry.ts';
import { TimeUtil } from '../../../core/TimeUtil.ts';
import { TweenManager } from '../../../core/TweenManager.ts';
import { FrameAnimation } from '../../../engine/FrameAnimation.ts';
import type { Node, Touch } from '../../../engine/Node.ts';
import { timer } from '../../../engine/timer.ts';
import { Sound } from '../../../ui/Sound.ts';
import { pauseGuide } from '../../../ui/tools/guide.ts';
import { sceneView } from '../../../ui/views/scenes.ts';
import { viewEvents } from '../../../ui/views/viewEvents.ts';
import { type DB, DBManager } from '../../../ui/widgets/DB.ts';
import { watchClock } from '../../common/watchClock.ts';
import { AUTO_WAIT } from '../AdService.ts';
import { chapterOf, checkpointKind, placeOf } from '../checkpoints.ts';
import { AdLane } from '../lane/AdLane.ts';
import { Backdrop } from './Backdrop.ts';
import { callsForChallenge, showChallenge, switchAuto } from './challenge.ts';
import { smallMapRefresh } from './chapterMap.ts';
import { entryTaps, onlineRefresh, refreshClockDots, showEntries } from './entries.ts';
import { bgTween, mapTween, PORTAL } from './wayOn.ts';

/** A longer frame means that the page has slept. */
const LONGEST_FRAME = 100;

const events = [
  ...[MsgCMD.AD_REFRESH, MsgCMD.AD_NEXT_LEVEL, MsgCMD.AD_TIME, MsgCMD.AD_TIME_REFRESH, MsgCMD.AD_AWARD_CHANGE],
  ...[MsgCMD.ONHOOK_PAUSE, MsgCMD.MAOXIAN_AUTO_SWITCH, MsgCMD.RECEIVE_ADAWARD, MsgCMD.ADPANEL_BTN_VIS],
  ...[MsgCMD.ADCLEARANCE_MSG, MsgCMD.ADCLEARANCE_RECEIVE, MsgCMDCore.COST_PANEL],
  // A payment may raise the player's VIP level, and with it his income.
  MsgCMD.TOP_UP_OK,
  ...[MsgCMD.BOUNTY_MSG, MsgCMD.TASK_UPDATA, MsgCMD.TASK_ACHIEVE, MsgCMD.TASK_ACTIVEBOX],
];

/** The idle map: the lane, the chest with the income, the next challenge, and ways to other features. */
export class AdPanelUi extends sceneView('Adventure/Adventure') {
  readonly lane = new AdLane({
    layer: this.x_fightViw,
    player: this.x_player,
    effects: this.x_effectViw,
    chest: this.x_gjBox,
  });
  readonly #backdrop = new Backdrop(this);
  readonly #clearanceHalo = addLight(this.x_cleBox, 'Adventure/yindaoguang.json', { x: 43, y: 43, scale: 0.8 });
  readonly #challengeLight = addLight(this.x_challengeBtn, 'Adventure/icon_effects.json', {
    x: 120,
    y: 38,
    scaleX: 2.6,
  });
  readonly #autoLight = addLight(this.x_atuoBox, 'Adventure/icon_effects.json', { x: 66, y: 32, scaleX: 1.5 });
  readonly #taps = new Map<Node, () => void>([
    [this.x_challengeBtn, () => getInstance('AdManager').clickChallengeTip()],
    [this.x_atuoBox, switchAuto],
    [this.x_awardBtn, openIncome],
    ...entryTaps(this),
  ]);
  /**
   * Created on the first opening and kept, so that opening the view again doesn't add a second
   * chest.
   */
  #chest: DB | undefined;
  /** The way to the next checkpoint is being shown. */
  #isOnTheWay = false;
  #lastFrame = 0;

  constructor() {
    super();
    this.isMainPanel = false;
    // Index 0 puts the light behind the other children of the box.
    this.x_cleBox.setChildIndex(this.#clearanceHalo, 0);
    addLight(this.x_cleImg1, 'Adventure/icon_effects.json', { x: 43, y: 43 });
    this.x_door.setChildIndex(addLight(this.x_door, 'Adventure1/chaunsongmen.json', { x: PORTAL.x, y: PORTAL.y }), 0);
  }

  override init(): void {
    const manager = getInstance('AdManager');
    this.#chest ??= this.x_gjBox.addChild(DBManager.createDragonByName('Adventure/guajibaoxiang.sk'));
    // Without this the first frame would count the time during which the view was closed.
    this.#lastFrame = timer.now;
    manager.setParent(this.lane);
    // If a cleared checkpoint has yet to be left, the map opens there: after a win at 40 it shows
    // 40, though the player already stands at 41. The `refresh` below can then start the way on
    // from it.
    this.#showPlace(manager.isChengeEvent ? getInstance('AdService').getCleared() : undefined);
    manager.refreshData();
    this.#backdrop.isStop = false;
    this.refresh();
  }

  override addViewHandler(): void {
    this.addMessage(...events);
    viewEvents.on('popupClosed', this.#somethingClosed, this);
    TimeUtil.addUpDate(this.frameUp, this);
    watchClock(this, this.#lookAround);
  }

  override removeViewHandler(): void {
    viewEvents.offOwner(this);
    getInstance('AdManager').removeAll();
    // `#goOn` has paused the guide, and the view is closing before `#arrive` could let it go on.
    if (this.#isOnTheWay) pauseGuide(false);
  }

  /**
   * Messages that aren't singled out here redraw the view. `ONHOOK_PAUSE` carries whether the lane
   * stands still, and the backdrop has to stop along with it.
   */
  override recvMsg(...[cmd, data]: Received): void {
    if (cmd === MsgCMD.AD_TIME_REFRESH) this.#showTimes();
    else if (cmd === MsgCMD.AD_TIME || cmd === MsgCMD.MAOXIAN_AUTO_SWITCH) this.#showChallenge();
    else if (cmd === MsgCMD.ONHOOK_PAUSE) this.#backdrop.isStop = data;
    else if (cmd === MsgCMD.AD_AWARD_CHANGE) this.#bumpChest();
    else this.#somethingClosed();
  }

  override touchTapHandler({ target }: Touch): void {
    // Taps on a node without an entry do nothing.
    this.#taps.get(target)?.();
  }

  frameUp(): void {
    const ms = Math.min(timer.now - this.#lastFrame, LONGEST_FRAME);
    // Noted even while the view is hidden, so that the hidden time isn't made up for later. After
    // a sleep of 5 seconds the backdrop and the lane move on by only 100 ms.
    this.#lastFrame = timer.now;
    if (!this.visible) return;
    this.#backdrop.frameUp(ms);
    this.lane.frameUpDate(ms);
  }

  #lookAround(): void {
    if (this.visible) refreshClockDots(this);
  }

  /** Redraws a moment later, when a pop-up that opens in place of the closed one is there. */
  #somethingClosed(): void {
    timer.callLater(this, this.refresh);
  }

  refresh(): void {
    const manager = getInstance('AdManager');
    const clearance = getInstance('AdClearanceService');
    // Read before `showEntries` can change it, so that the message goes out only when the box
    // appears or disappears, not on each redraw.
    const wasOffered = this.x_cleBox.visible;
    showEntries(this);
    if (wasOffered !== this.x_cleBox.visible) Message.send(MsgCMD.RUSH_MAOXIAN_BTNSHOW);
    this.#clearanceHalo.visible = clearance.showEffect() && !getInstance('PlotGuideService').getGuidForce();
    this.#showTimes();
    // While a cleared checkpoint waits to be left, the place isn't redrawn, or the next land would
    // appear before the way to it. If a pop-up is still in front, nothing starts; the redraw that
    // follows its closing tries again.
    if (!manager.isChengeEvent) this.#showPlace();
    else if (!this.#isOnTheWay && this.#isInSight()) this.#goOn();
  }

  #isInSight(): boolean {
    return this.visible && !getInstance('ViewControl').smallPanel.numChildren;
  }

  /** The land and the map of where the player idles, or of a checkpoint that he has yet to leave. */
  #showPlace(left?: number): void {
    const service = getInstance('AdService');
    // Without an argument this is the place where the player idles. If no row is found, the land
    // and the map stay as they are.
    const row = left ? service.getCheckpointById(left) : service.getIdleConfig();
    if (!row) return;
    this.#backdrop.show(chapterOf(row));
    smallMapRefresh(this, row);
  }

  #showTimes(): void {
    const service = getInstance('AdService');
    this.x_awardTime.text = service.getTimeStr(false);
    this.x_awardRed.visible = service.getRed();
    this.#chest?.play(service.getAwradIcon(), true, false);
    onlineRefresh(this);
    this.#showChallenge();
  }

  #showChallenge(): void {
    showChallenge(this);
    this.x_challengeBox.visible = this.x_atuoBox.visible = !this.#isOnTheWay;
    this.#autoLight.visible = getInstance('AdService').isAuto;
    this.#challengeLight.visible = callsForChallenge();
  }

  /**
   * The chest grows to 1.12 and shrinks back within 160 ms. A bump that is still running is
   * removed first, so that loot arriving in quick succession doesn't leave two tweens working on
   * the same scale.
   */
  #bumpChest(): void {
    TweenManager.removeByTarget(this.x_gjBox);
    TweenManager.get(this.x_gjBox).to({ scale: 1.12 }, 50).to({ scale: 1 }, 110);
  }

  // ---- after a cleared checkpoint

  #goOn(): void {
    // The service already stands at the next checkpoint here, while the map still shows the old
    // one.
    const next = getInstance('AdService').getIdleConfig();
    const newChapter = next && placeOf(next) === 1 ? next : undefined;
    // Has to be set before `#showChallenge`, which hides the two buttons by it.
    this.#isOnTheWay = true;
    this.#showChallenge();
    pauseGuide(true);
    getInstance('AdManager').challengeBack();
    // Within a chapter the map moves on at once. The map of a new chapter waits for `#showPlace`
    // after the tween, together with its land.
    if (next && !newChapter) smallMapRefresh(this, next, true);
    mapTween(this, this.lane.lead, () => {
      this.#showPlace();
      // Asked again, because a pop-up may have opened or the view may have been hidden during the
      // tween. The gate is then skipped, and the player arrives at once.
      if (newChapter && this.#isInSight()) bgTween(this, newChapter, () => this.#arrive(true));
      else this.#arrive(false);
    });
  }

  #arrive(isNewChapter: boolean): void {
    // Auto mode waits its full time again, counted from the moment the gate has been passed.
    if (isNewChapter) getInstance('AdService').autoT = AUTO_WAIT;
    // Has to fall before `refresh`, which would otherwise keep the challenge and auto buttons
    // hidden.
    this.#isOnTheWay = false;
    getInstance('AdManager').dataRefresh();
    pauseGuide(false);
    this.refresh();
    addOverPanel();
  }
}
registerView('AdPanelUi', AdPanelUi);

/** Light that plays on and on round a point of a node. */
function addLight(into: Node, path: string, place: Partial<Node>): FrameAnimation {
  // The light takes no taps, so it doesn't catch those meant for the button under it. The anchors
  // are assigned after `place`, which therefore can't change them.
  const light = Object.assign(new FrameAnimation(path), place, { anchorX: 0.5, anchorY: 0.5, mouseEnabled: false });
  light.play();
  return into.addChild(light);
}

function openIncome(): void {
  Sound.playEffect('guaji.mp3');
  getInstance('ViewControl').addSmallPanel(makeView('AdAwardUi'));
}

/** The pop-ups that follow a cleared checkpoint. */
function addOverPanel(): void {
  const service = getInstance('AdService');
  const manager = getInstance('AdManager');
  const row = service.getConfigByLv();
  const wantsOn = manager.isDaTi && !service.isAuto && !service.activityShow;
  // Unset whether or not an encounter opens, so that one wish to go on counts for one arrival
  // only.
  manager.isDaTi = false;
  // Only a quiz or a chest opens by itself here; a fight is left to the player's tap.
  if (wantsOn && row && row.type !== checkpointKind.fight) manager.openEncounter(row);
  getInstance('FirstChargeService').openShowByLevel();
  // At most one fund panel is added: the second service is looked at only if the first isn't open.
  const fund = [getInstance('LevelFundService'), getInstance('LevelFundHightService')].find((it) => it.isOpen());
  if (fund?.getIsHaveFund()) fund.addFundPanel();
}
