import { MsgCMDCore } from '../../core/events.ts';
import { TxtCoreContents } from '../../core/frameTexts.ts';
import { Message } from '../../core/Message.ts';
import { getGameObj, getInstance, register } from '../../core/registry.ts';
import { SocketControl } from '../../core/SocketControl.ts';
import type { Node } from '../../engine/Node.ts';
import { timer } from '../../engine/timer.ts';
import { hasRed, mayOpen, standFor } from '../activity/standFor.ts';
import type { BaseControl } from '../BaseControl.ts';
import type { BarLayer, StuffBar } from '../neighbours.ts';
import { controlOf, type Offer, type PanelEntry } from '../offers.ts';
import { TipsControl } from '../TipsControl.ts';
import type { BaseView } from '../views/BaseView.ts';
import { viewEvents } from '../views/viewEvents.ts';
import { TabBar } from './TabBar.ts';

/** Ingots and copper: the strip above an activity shows these unless its view names others. */
const CURRENCIES = ['1:1:1', '2:1:1'];

/**
 * The windows that cover the screen. One shows, with its tabs and the back button. The windows from which the player
 * came are hidden until he returns.
 */
export class PanelControl {
  /** The tabs of each window. */
  info: PanelEntry[][] = [];
  /** The feature whose view shows. */
  selectControl: BaseControl | undefined;
  /** Features with a hidden window, the one that was left last at the end. */
  controls: BaseControl[] = [];
  topStuffControl: StuffBar | undefined;

  #parent: Node | undefined;
  #bars: BarLayer | undefined;
  #tabBar: TabBar | undefined;
  /** The tab of the view that shows. */
  #shown: PanelEntry | undefined;
  /** Whether the shown view leaves the tabs and the back button visible. */
  #around = { tabs: true, back: true };

  constructor() {
    viewEvents.on('opened', this.#viewOpened, this);
    Message.add(MsgCMDCore.REFRESH_ACTIVTY_RED, this);
  }
  #viewOpened(view: BaseView): void {
    if (this.#parent && view.parent === this.#parent) timer.callLater(this, this.refreshShow);
  }
  recvMsg(): void {
    this.refreshRed();
  }

  // ---- which windows there are

  init(parent: Node, navatUi: BarLayer, info: readonly PanelEntry[][]): void {
    this.#parent = parent;
    if (this.#bars !== navatUi) this.#buildIn(navatUi);
    this.info = [];
    this.addOtherPanel(info);
  }
  #buildIn(bars: BarLayer): void {
    this.#bars = bars;
    this.topStuffControl = undefined;
    this.#tabBar = new TabBar(bars);
    this.#tabBar.backBtn.on('tap', () => this.selectControl?.cost());
    bars.on('resize', this.refreshBtnPosition, this);
    // The strip opens before the first window, because windows fill it while they open.
    (getGameObj('NavStuffBarControl') as StuffBar | undefined)?.openView(bars);
    this.setStuffShow(false);
  }
  /** Adds windows. Tabs whose window exists already are added to it. */
  addOtherPanel(info: readonly PanelEntry[][]): void {
    for (const tabs of info) {
      for (const tab of tabs) controlOf(tab).panelInfo = tab;
      const own = tabs.filter((tab) => !this.handleTabIndex(tab));
      if (own.length) this.info.push(own);
    }
  }
  handleTabIndex(tab: PanelEntry): boolean {
    const window = this.info.find((tabs) =>
      tabs.some((it) => it.tabIndex !== undefined && it.tabIndex === tab.tabIndex),
    );
    window?.push(tab);
    return window !== undefined;
  }
  getModelsByActivityId(activityId: number): PanelEntry[] | undefined {
    return this.info.find((tabs) => tabs.some((it) => it.activityId === activityId));
  }
  /** All tabs of the window to which a tab belongs. A view that isn't listed has a window for itself. */
  #tabsBeside(tab: PanelEntry): readonly PanelEntry[] {
    return this.info.find((tabs) => tabs.includes(tab)) ?? [tab];
  }

  // ---- opening and closing

  /** Called before a feature shows its view. Hides the last one, or closes it if it is of the same window. */
  openByControl(control: BaseControl): void {
    const tab = control.panelInfo;
    if (!tab) return;
    const [before, left] = [this.selectControl, this.#shown];
    const { activityId } = control;
    this.selectControl = undefined;
    SocketControl.leaveWindow();
    this.controls = this.controls.filter((it) => it !== control);
    if (before === control || (left && this.#tabsBeside(tab).includes(left))) before?.cost();
    else if (before) {
      before.view?.removeSelf();
      this.controls.push(before);
    }
    this.selectControl = control;
    this.#shown = tab;
    this.#around = { tabs: true, back: true };
    if (this.topStuffControl) this.topStuffControl.isSetData = false;
    Message.send(MsgCMDCore.OPEN_PANEL);
    control.activityId = activityId;
  }

  /** A feature has closed its view. */
  cost(control: BaseControl): void {
    this.controls = this.controls.filter((it) => it !== control);
    if (control === this.selectControl) {
      this.selectControl = undefined;
      timer.callLater(this, this.#goBack);
    }
    if (!this.selectControl) this.#tabBar?.hide();
  }
  /** Shows the last hidden window again, or else the main view, unless another window has opened by now. */
  #goBack(): void {
    if (this.selectControl) return;
    const control = this.controls.at(-1);
    const view = control?.view;
    if (control && view && this.#parent) {
      standFor(control, view.activityId);
      if (control.openView(this.#parent, view.data)) return;
    }
    this.removeAll();
  }

  removeAll(): void {
    SocketControl.leaveWindow();
    const open = this.selectControl ? [...this.controls, this.selectControl] : this.controls;
    this.controls = [];
    this.selectControl = undefined;
    for (const control of open) control.cost();
    this.setStuffShow(false);
    getInstance('ActivityControl').removeList();
    Message.send(MsgCMDCore.COST_PANEL);
  }

  /** Opens the view of an activity as that of a tab. */
  openUnder(tab: PanelEntry, it: Offer, activityId: number | undefined): void {
    const control = controlOf(it);
    standFor(control, activityId);
    control.panelInfo = tab;
    getInstance('ViewControl').addPanel(control);
  }
  /** Opens the first of the activities inside a tab; false when there is none that may open. */
  openSmallPanel(tab: PanelEntry): boolean {
    const [first] = getInstance('ActivityControl').openTabsOf(tab.activitySmallHome);
    if (first) this.openUnder(tab, first, first.id);
    return first !== undefined;
  }
  panelIsOpen(tab: PanelEntry): boolean {
    return tab.activitySmallHome === undefined
      ? mayOpen(tab, tab.activityId)
      : getInstance('ActivityControl').openTabsOf(tab.activitySmallHome).length > 0;
  }
  #tabTapped(tab: PanelEntry): void {
    if (tab === this.#shown) return;
    if (!this.panelIsOpen(tab)) {
      // The tab could be opened when it was drawn. If its feature is locked now, `isCanOpen` tells what is missing.
      if (controlOf(tab).isCanOpen(true)) TipsControl.show(TxtCoreContents.HUODONGWEIKAIQI);
      this.refreshTabs();
    } else if (tab.activitySmallHome !== undefined) this.openSmallPanel(tab);
    else this.openUnder(tab, tab, tab.activityId);
  }

  /** Whether the shown window belongs to one of these types of activities. */
  rushAddActivity(types: readonly number[]): boolean {
    const type = this.selectControl && this.#shown?.activityType;
    return type !== undefined && types.includes(type);
  }

  // ---- what shows around a window

  /** Draws the tabs, the back button, the title strip and the sub-tabs of the shown window. */
  refreshShow(): void {
    const tab = this.#shown;
    if (!this.selectControl || !tab) return;
    this.refreshTabs();
    const hasStrip = tab.activityId !== undefined || this.topStuffControl?.isSetData === true;
    this.setStuffShow(hasStrip, tab.TopStuffSkin, CURRENCIES);
  }
  /** Draws the tabs and sub-tabs anew, because features may open, and activities begin or end, while a window shows. */
  refreshTabs(): void {
    const [control, tab, tabBar] = [this.selectControl, this.#shown, this.#tabBar];
    if (!control || !tab || !tabBar) return;
    const tabs = this.#tabsBeside(tab).filter((it) => it.btn0 && (it === tab || this.panelIsOpen(it)));
    tabBar.show(tabs, tab, (it) => this.#tabTapped(it));
    this.refreshBtnPosition();
    this.refreshRed();
    getInstance('ActivityControl').refreshBtnList(tab, false, control.activityId);
  }
  /** Places the tabs and the back button anew, because the bottom bar may have come or gone. */
  refreshBtnPosition(): void {
    const [bars, tabBar] = [this.#bars, this.#tabBar];
    if (!bars || !tabBar || !this.selectControl) return;
    const hasBottomBar = bars.getBottomVis?.() ?? false;
    // The guide finds the button by its name.
    tabBar.backBtn.name = hasBottomBar ? 'panelReturn1' : 'panelReturn';
    tabBar.backBtn.skin = `PublicImage/btn_public_return${hasBottomBar ? 1 : ''}.png`;
    tabBar.backBtn.visible = this.#around.back;
    tabBar.setTabsVisible(this.#around.tabs);
    tabBar.layOut(hasBottomBar);
  }

  /** Works the red dots of the tabs out anew, at the end of the frame. */
  refreshRed(): void {
    timer.callLater(this, this.#drawRed);
  }
  #drawRed(): void {
    if (!this.selectControl) return;
    for (const { data, visible, redImg } of this.#tabBar?.nowBtns ?? []) redImg.visible = visible && isRed(data);
  }

  /** For views that need the room: hides the tabs, and with `isDengXian` the back button as well. */
  setTabBtnVis(vis: boolean, isDengXian = false): void {
    this.#around = { tabs: vis, back: vis || (this.#around.back && !isDengXian) };
    this.refreshBtnPosition();
    if (vis) this.refreshRed();
  }
  setBackVis(vis: boolean): void {
    this.#around.back = vis;
    this.refreshBtnPosition();
  }

  /** Changes the pictures of an activity's tab, for activities whose tab looks different in each run. */
  setBtnSkin(activityId: number, chosen: string, other: string): void {
    const tab = this.getModelsByActivityId(activityId)?.find((it) => it.activityId === activityId);
    if (!tab || (tab.btn0 === chosen && tab.btn1 === other)) return;
    Object.assign(tab, { btn0: chosen, btn1: other });
    this.refreshShow();
  }

  /** Called by the strip above the windows of activities when it opens. */
  setStuff(control: StuffBar): void {
    this.topStuffControl = control;
  }
  /** Shows or hides the strip. The title and currencies are for views that haven't filled the strip themselves. */
  setStuffShow(isShow: boolean, skin = '', items: readonly string[] = []): void {
    const strip = this.topStuffControl;
    strip?.setVis(isShow);
    if (isShow && strip && !strip.isSetData) strip.setStuffData(skin, items);
  }
}
register('PanelControl', PanelControl);

const isRed = ({ activitySmallHome, ...tab }: PanelEntry): boolean =>
  activitySmallHome === undefined
    ? hasRed(tab, tab.activityId)
    : getInstance('ActivityControl')
        .openTabsOf(activitySmallHome)
        .some((it) => hasRed(it, it.id));
