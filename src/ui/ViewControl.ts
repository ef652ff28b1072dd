import { deploy } from '../core/deploy.ts';
import { MsgCMD, MsgCMDCore } from '../core/events.ts';
import { TxtCoreContents } from '../core/frameTexts.ts';
import { Message } from '../core/Message.ts';
import { getGameObj, getInstance, type Instances, type Instances2, nameOf, register } from '../core/registry.ts';
import { Table } from '../core/Table.ts';
import { Box } from '../engine/Box.ts';
import type { Node } from '../engine/Node.ts';
import { timer } from '../engine/timer.ts';
import { announcements } from './activity/standFor.ts';
import { BaseControl } from './BaseControl.ts';
import { LoadingUi } from './LoadingUi.ts';
import { LoadUtil } from './LoadUtil.ts';
import { ADVENTURE, BATTLE, CITY, type MainView, mainViewControl, playMainMusic } from './mainViews.ts';
import type { BarLayer, Guide, GuidePointer, NavigationBar, StuffBar } from './neighbours.ts';
import { type ControlName, controlOf, offers } from './offers.ts';
import { PopUpTurns } from './popUpTurns.ts';
import { stage } from './stage.ts';
import { RESOURCE_CHECK, reportStaleResources } from './staleResources.ts';
import { TipsControl } from './TipsControl.ts';
import { BaseSmallPanel } from './views/BaseSmallPanel.ts';
import { BaseView, DESIGN } from './views/BaseView.ts';
import { viewEvents } from './views/viewEvents.ts';

declare module '../core/Message.ts' {
  interface EventData {
    /** The main view that has opened; undefined if it was open already. */
    GET_ALLACTIVITY_MSG: MainView | undefined;
  }
}

/** What a feature's view takes when it opens. Features that don't name their view take anything. */
type OpeningData<K extends ControlName> =
  (Instances & Instances2)[K] extends BaseControl<infer View> ? View['data'] : never;

/** Opens and closes everything that the player sees: main views, windows and pop-ups, each on its layer. */
export class ViewControl {
  /** The layers, the lowest first. Between windows and pop-ups lie the navigation bars. */
  readonly mainNode = layer('主场景层');
  readonly mainPanel = layer('一级弹窗层');
  navat: BarLayer | undefined;
  readonly smallPanel = layer('小弹窗');
  guide: Node | undefined;

  /** The main view, which lies below all windows; 0 while there is none, or while the idle adventure loads. */
  viewType: MainView | 0 = 0;
  /** The main view that a battle leads back to. */
  lastHome: MainView = CITY;
  /** The idle adventure has not been entered yet. */
  isFirstLoad = true;
  readonly #turns = new PopUpTurns(
    () => this.#isFree,
    (panel) => this.#showPopUp(panel, -1),
  );
  lastSmallPanel: BaseSmallPanel | undefined;

  constructor() {
    Message.add(MsgCMDCore.COST_PANEL, this);
    viewEvents.on('popupOpened', this.#showTopStrip, this);
    viewEvents.on('popupClosed', this.#popupClosed, this);
  }

  // ---- a player comes and goes

  /** At the end of every login, when all that belongs to the player is there. */
  start(): void {
    if (this.mainNode.parent) return;
    stage.addChild(this.mainNode);
    stage.addChild(this.mainPanel);
    this.navat = this.#openBars();
    stage.addChild(this.smallPanel);
    this.smallPanel.visible = false;
    (getGameObj('GuideController') as Guide | undefined)?.initTypeSp(
      stage,
      this.mainPanel,
      this.smallPanel,
      this.navat,
    );
    this.takeOffers();
    this.setNavatBarVis(false);
    if (deploy.isDebug) (getGameObj('NavatDebugUi') as BaseView | undefined)?.openView(stage, undefined);
    timer.once(RESOURCE_CHECK, this, reportStaleResources);
  }
  #openBars(): BarLayer {
    const bars = getGameObj('NavigationBarUi') as NavigationBar | undefined;
    if (!bars) return stage.addChild(Object.assign(new Box(), { width: DESIGN.width, centerX: 0, top: 0, bottom: 0 }));
    bars.mouseThrough = true;
    // A main panel stretches its first child as its background, and the bars have none.
    bars.isMainPanel = false;
    bars.openView(stage);
    return bars;
  }

  /** Before another player logs in: closes all that this one had open. His instances are still there. */
  leave(): void {
    this.#turns.clear();
    getInstance('PanelControl').removeAll();
    // The row of sub-tabs only hides, and the next player gets one of his own.
    for (const left of [...this.mainPanel.children]) left.destroy();
    this.removeSmallPanel();
    this.#closeMainView();
    this.viewType = 0;
    this.navat?.destroy();
    this.navat = undefined;
    this.guide?.destroy();
    this.guide = undefined;
    for (const it of [this.mainNode, this.mainPanel, this.smallPanel]) it.removeSelf();
  }

  /** Enters the tabs and activities that the areas offer. Called again when the second package has brought more. */
  takeOffers(): void {
    this.initAcitivity();
    this.initMainPanel();
  }
  initAcitivity(): void {
    const rows = Table.getAll('activityShowIdConfig');
    getInstance('ActivityControl').init(offers.smallActivities, offers.subTabs, rows);
  }
  initMainPanel(): void {
    const rows = Table.getAll('activityConfig');
    const entrances = announcements()?.idInfo ?? {};
    const activities = getInstance('ActivityControl').initActivityHome(
      offers.activityPages,
      this.mainPanel,
      entrances,
      rows,
    );
    const tabs = [...offers.tabs].sort((a, b) => (a.place ?? 0) - (b.place ?? 0)).map((tab) => [tab]);
    if (this.navat) getInstance('PanelControl').init(this.mainPanel, this.navat, [...tabs, ...activities]);
  }

  // ---- main views

  setMainView(type: MainView, data?: unknown): void {
    this.start();
    const before = this.viewType;
    const panels = getInstance('PanelControl');
    this.setNavatBarVis(type !== BATTLE);
    if (type !== BATTLE) this.navat?.setChatVis?.(true, type);
    if (type !== BATTLE && type === before) {
      panels.removeAll();
      Message.send(MsgCMD.GET_ALLACTIVITY_MSG);
      return;
    }
    this.viewType = type;
    if (type !== BATTLE) this.lastHome = type;
    this.playBGM(type);
    panels.removeAll();
    if (type === ADVENTURE && this.#loadsAdventure(data)) return;
    if (type === BATTLE) this.removeSmallPanel();
    if (type !== before) this.#closeMainView();
    this.#openMainView(type, data);
  }
  #openMainView(type: MainView, data: unknown): void {
    if (type === ADVENTURE) (getGameObj('AdManager') as { pauseGame(): void } | undefined)?.pauseGame();
    this.getMainViewControlByType(type)?.openView(this.mainNode, data);
    Message.send(MsgCMD.GET_ALLACTIVITY_MSG, type);
  }
  /** True while the idle adventure loads its pictures, once; it opens afterwards if the player still waits for it. */
  #loadsAdventure(data: unknown): boolean {
    const control = mainViewControl(ADVENTURE) as { res?: readonly string[] | undefined } | undefined;
    const files = control?.res;
    if (!files) return false;
    control.res = undefined;
    this.viewType = 0;
    const open = () => {
      if (this.viewType !== 0) return;
      this.viewType = ADVENTURE;
      this.#closeMainView();
      this.#openMainView(ADVENTURE, data);
      // A window that the player has opened meanwhile stays.
      if (getInstance('PanelControl').selectControl) this.#showMainView(false);
    };
    LoadingUi.showLoading(files, open, this, !this.isFirstLoad);
    this.isFirstLoad = false;
    return true;
  }
  #closeMainView(): void {
    for (const view of [...this.mainNode.children]) {
      if (view instanceof BaseView) view.costView();
      else view.removeSelf();
    }
  }
  getMainViewControlByType(type: MainView | 0): BaseControl | undefined {
    return mainViewControl(type);
  }
  playBGM(type: MainView): void {
    playMainMusic(type);
  }
  /** All windows have closed. */
  recvMsg(): void {
    this.#showMainView(true);
  }
  /** Shows or hides the main view. While the idle adventure loads, that is still the one before it. */
  #showMainView(visible: boolean): void {
    for (const view of this.mainNode.children) view.visible = visible;
  }

  setNavatBarVis(topVis: boolean, bottomVis = topVis): void {
    const { navat } = this;
    navat?.setBottomVis?.(bottomVis);
    navat?.setTopVis?.(topVis);
    const strip = getGameObj('NavStuffBarControl') as StuffBar | undefined;
    strip?.setVis(false);
    if (!topVis && !bottomVis && !strip?.getStuffVis()) navat?.setLevelFudnVis?.(false);
    getInstance('PanelControl').refreshBtnPosition();
  }

  // ---- windows

  /** Opens the window of a feature, by its name or its instance. */
  addPanel<K extends ControlName>(control: K | BaseControl | undefined, data?: OpeningData<K>): void {
    if (!control) {
      console.warn('打开一级弹窗参数错误');
      return;
    }
    const feature = control instanceof BaseControl ? control : controlOf({ control });
    // A feature that offers no tabs has a window of its own.
    feature.panelInfo ??= { control: nameOf(feature) as ControlName };
    if (!feature.openView(this.mainPanel, data)) return;
    this.removeSmallPanel();
    this.#showMainView(false);
  }
  removePanel(control: ControlName): void {
    controlOf({ control }).cost();
  }

  // ---- pop-ups

  /** Whether a pop-up may come by itself: no other and no battle shows, and nothing loads that would close it again. */
  get #isFree(): boolean {
    const { smallPanel, viewType } = this;
    const { parent, visible } = getInstance('LoadingUi');
    if (LoadUtil.isWaiting || (parent && visible)) return false;
    return smallPanel.parent !== undefined && !smallPanel.numChildren && ![0, BATTLE].includes(viewType);
  }
  /**
   * Shows a pop-up. With `isInitial` it waits like those of `addInTurn`. A second one of the same kind is refused,
   * unless `isNeedSkip` says that it is meant to follow.
   */
  addSmallPanel(panel: BaseSmallPanel, index = -1, isInitial = false, isNeedSkip = false): void {
    const { lastSmallPanel: last, smallPanel } = this;
    if (isInitial) this.#turns.add({ make: () => panel, drop: () => panel.destroy() });
    else if (!isNeedSkip && last && !last.destroyed && last.getScenceName() === panel.getScenceName()) {
      TipsControl.show(TxtCoreContents.CLICK_FAST);
      panel.destroy();
    } else if (smallPanel.parent) {
      this.lastSmallPanel = panel;
      this.#showPopUp(panel, index);
    } else panel.destroy();
  }
  /**
   * For pop-ups that come by themselves, such as notices: waits until no guide, story, watched fight or other pop-up
   * shows. `make` is called then, and returns undefined if there is no longer a reason for the pop-up. `isNext` puts it
   * before all that wait, for news of what the player has achieved.
   */
  addInTurn(make: () => BaseSmallPanel | undefined, isNext = false): void {
    this.#turns.add({ make }, isNext);
  }
  #showPopUp(panel: BaseSmallPanel, index: number): void {
    this.smallPanel.addChildAt(panel, index);
    this.smallPanel.visible = true;
  }
  #popupClosed(): void {
    this.#turns.wait();
    timer.callLater(this, this.#showTopStrip);
  }
  #showTopStrip(): void {
    const popUps = this.smallPanel.children.filter((it) => it instanceof BaseSmallPanel);
    for (const it of popUps) it.showStrip(it === popUps.at(-1));
  }
  removeSmallPanel(): void {
    for (const panel of [...this.smallPanel.children].reverse()) panel.removeSelf();
  }

  // ---- the tutorial

  addGuidSp(): void {
    if (this.guide?.numChildren) return;
    this.guide ??= stage.addChild(layer('引导'));
    const pointer = getGameObj('GuideView') as GuidePointer | undefined;
    pointer?.initView();
    for (const view of [pointer, getGameObj('GuidForceView') as BaseView | undefined]) {
      if (view) this.guide.addChild(view);
    }
  }
  /** Shows a scene of the story above everything else. */
  addGuidPanel(panel: BaseSmallPanel): void {
    this.guide?.addChild(panel);
  }
}
register('ViewControl', ViewControl);

/** A node as large as the stage. Touches go through it where it is empty. */
function layer(name: string): Node {
  return Object.assign(new Box(), { name, left: 0, right: 0, top: 0, bottom: 0 });
}
