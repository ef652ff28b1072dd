import { MsgCMDCore } from '../../core/events.ts';
import { TxtCoreContents } from '../../core/frameTexts.ts';
import { Message } from '../../core/Message.ts';
import { ParseData1 } from '../../core/parse.ts';
import { getInstance, register } from '../../core/registry.ts';
import type { Node } from '../../engine/Node.ts';
import { warnOnce } from '../../engine/report.ts';
import type { Row } from '../../schema/types.ts';
import { controlOf, type Offer, type PanelEntry, type SmallActivity, type TabEntry } from '../offers.ts';
import { TipsControl } from '../TipsControl.ts';
import { BaseSmallPanel } from '../views/BaseSmallPanel.ts';
import { isAnnounced } from './ActivityCMD.ts';
import { SubTabRow } from './SubTabRow.ts';
import { type Announcements, hasRed, mayOpen, standFor } from './standFor.ts';

declare module '../../core/Message.ts' {
  interface EventData {
    REFRESH_ACTIVTY_RED: readonly [activityId: number, red: boolean];
  }
}

type ActivityRow = Readonly<Row<'activityConfig'>>;
type ShowIdRow = Readonly<Row<'activityShowIdConfig'>>;

/** The small home (row of `activityShowIdConfig`) whose sub-tabs stand in the order in which the row lists them. */
const SORTED_HOME = 1;

/**
 * Which feature stands behind an activity, and the red dot of each. An activity is a tab of a window, one of several
 * sub-tabs inside such a tab (its "small home"), or a pop-up.
 */
export class ActivityControl {
  /** Tabs by activity. */
  allActivity = new Map<number, PanelEntry>();
  /** Pop-ups by activity type. */
  allSmallActivity = new Map<number, SmallActivity>();
  /** Sub-tabs by small home. */
  homeInfo = new Map<number, TabEntry[]>();
  /** The tab that holds a small home. */
  homePanelInfo = new Map<number, PanelEntry>();
  /** Whether each activity had a red dot when it was last asked. */
  redInfo = new Map<number, boolean>();
  /** Set by developers, to see the ids of activities on their icons. */
  testActivityId = false;

  readonly #row = new SubTabRow();
  #showIds: readonly ShowIdRow[] = [];
  #types = new Map<number, number>();
  /** The activity types that have a page. */
  #pageTypes = new Set<number | undefined>();
  /** Set at the end of the login. Before that, no red dot is worked out. */
  #isReady = false;
  #isRefreshingRed = false;

  // ---- what there is

  init(info: readonly SmallActivity[], yeQian: readonly TabEntry[], acitvityShowIdConfig: readonly ShowIdRow[]): void {
    this.#showIds = acitvityShowIdConfig;
    this.allSmallActivity.clear();
    this.homeInfo.clear();
    this.addOtherSmallPanel(info, yeQian);
  }
  /** Adds pop-ups and sub-tabs. A sub-tab belongs to the first home that lists it. */
  addOtherSmallPanel(info: readonly SmallActivity[], yeQian: readonly TabEntry[]): void {
    for (const it of info) this.allSmallActivity.set(it.id, it);
    let left = yeQian;
    for (const { id, activityId } of this.#showIds) {
      if (!activityId.includes('#')) continue;
      const listed = new Set(ParseData1(activityId));
      const own = left.filter((it) => listed.has(it.id));
      if (own.length) this.homeInfo.set(id, [...this.getSmallActivitys(id), ...own]);
      left = left.filter((it) => !listed.has(it.id));
    }
    this.yeQianActivSort();
  }
  yeQianActivSort(): void {
    const order = ParseData1(this.#showIds.find(({ id }) => id === SORTED_HOME)?.activityId);
    const tabs = this.homeInfo.get(SORTED_HOME);
    if (!tabs || !order.length) return;
    const sorted = [...new Set(order)].flatMap((id) => tabs.find((it) => it.id === id) ?? []);
    this.homeInfo.set(SORTED_HOME, sorted);
  }

  /** Makes the tabs of the activities: one window for each entrance. */
  initActivityHome(
    infos: readonly PanelEntry[],
    parent: Node,
    idInfo: Announcements['idInfo'],
    activityConfigs: readonly ActivityRow[],
  ): PanelEntry[][] {
    const rows = new Map(activityConfigs.map((row) => [row.id, row]));
    this.#types = new Map(activityConfigs.map((row) => [row.id, row.activityType]));
    this.#pageTypes = new Set(infos.map((it) => it.activityType));
    this.#row.parent = parent;
    this.allActivity.clear();
    this.homePanelInfo.clear();
    const windows = Object.values(idInfo).map((ids) =>
      ids.flatMap((id) => this.#makeTab(id, infos, rows.get(id)) ?? []),
    );
    return windows.filter((tabs) => tabs.length > 0);
  }
  #makeTab(activityId: number, infos: readonly PanelEntry[], row: ActivityRow | undefined): PanelEntry | undefined {
    if (isAnnounced(activityId) && !row) {
      console.warn('活动配置错误', activityId);
      return undefined;
    }
    const activityType = row?.activityType ?? activityId;
    const template = infos.find((it) => it.activityType === activityType);
    if (!template) return undefined;
    const home = this.getSmallHomeByActivityId(activityType);
    const tab: PanelEntry = {
      ...template,
      activityId,
      ...(row && { btn0: `${row.icon}_1.png`, btn1: `${row.icon}_0.png` }),
      ...(row && row.nameIcon !== '0' && { TopStuffSkin: row.nameIcon }),
      ...(home !== undefined && { activitySmallHome: home }),
    };
    if (home !== undefined) this.homePanelInfo.set(home, tab);
    this.allActivity.set(activityId, tab);
    return tab;
  }

  // ---- looking up

  /** The tab, sub-tab or pop-up of an activity. */
  getModelByActiviId(activityId: number): PanelEntry | TabEntry | SmallActivity | undefined {
    if (!activityId) return undefined;
    const found = this.allActivity.get(activityId) ?? this.getById(activityId);
    // The task feed asks during the login, before the activities are entered.
    if (!found && this.#isReady && this.#isUnknown(activityId)) warnOnce(`未处理的活动id：${activityId}`);
    return found;
  }
  /** Activities of a known type may lack a tab, because their feature shows them in another place. */
  #isUnknown(activityId: number): boolean {
    const type = this.#types.get(activityId);
    return type === undefined || !this.#pageTypes.has(type);
  }
  getById(activityId: number): TabEntry | SmallActivity | undefined {
    return this.getActivityModel(activityId) ?? this.getSmallActivity(activityId);
  }
  getActivityModel(activityId: number): TabEntry | undefined {
    for (const tabs of this.homeInfo.values()) for (const tab of tabs) if (tab.id === activityId) return tab;
    return undefined;
  }
  getSmallActivity(activityId: number): SmallActivity | undefined {
    const type = isAnnounced(activityId) ? this.#types.get(activityId) : activityId;
    return type === undefined ? undefined : this.allSmallActivity.get(type);
  }
  getSmallActivitys(home: number | undefined): readonly TabEntry[] {
    return (home !== undefined && this.homeInfo.get(home)) || [];
  }
  getSmallHomeByActivityId(activityId: number): number | undefined {
    return [...this.homeInfo].find(([, tabs]) => tabs.some((it) => it.id === activityId))?.[0];
  }

  // ---- what may open

  activitysIsCanOpen(activityIds: readonly number[]): boolean {
    return activityIds.some((id) => {
      const found = this.allActivity.get(id) ?? this.getById(id);
      return found !== undefined && mayOpen(found, id);
    });
  }
  yeQianActivIsCanOpen(activityId: number): boolean {
    const tab = isAnnounced(activityId) ? undefined : this.allActivity.get(activityId);
    const subTab = this.getActivityModel(activityId);
    return [tab, subTab].some((it) => it !== undefined && mayOpen(it, activityId));
  }
  /** The sub-tabs of a home that the player may open now. */
  openTabsOf(home: number | undefined): TabEntry[] {
    return this.getSmallActivitys(home).filter((it) => mayOpen(it, it.id));
  }

  /** Opens the tab or the pop-up of an activity. */
  openByAcitvityId(activityId: number, isRush = false): void {
    const found = this.getModelByActiviId(activityId);
    if (!found) return;
    const panels = getInstance('PanelControl');
    const tab = this.allActivity.get(activityId) ?? this.#tabAround(activityId);
    if (mayOpen(found, activityId)) {
      if (tab) panels.openUnder(tab, found, activityId);
      else openPopUp(found, activityId);
      if (isRush) this.refreshBtnList(tab, true, activityId);
    } else if (!tab || !panels.openSmallPanel(tab)) {
      // A locked feature has told the player what is missing.
      if (controlOf(found).isCanOpen(true)) TipsControl.show(TxtCoreContents.HUODONGWEIKAIQI);
    }
  }
  #tabAround(activityId: number): PanelEntry | undefined {
    const home = this.getSmallHomeByActivityId(activityId);
    return home === undefined ? undefined : this.homePanelInfo.get(home);
  }

  // ---- the row of sub-tabs

  /** Shows the sub-tabs inside a tab, with that of the activity chosen; `isRush` builds them anew. */
  refreshBtnList(tab: PanelEntry | undefined, isRush: boolean, activityId: number | undefined): void {
    const tabs = this.openTabsOf(tab?.activitySmallHome);
    // A new level or a cleared checkpoint may have lit a red dot without its feature asking for a refresh.
    for (const it of tabs) this.redInfo.set(it.id, hasRed(it, it.id));
    this.#row.show(tabs, activityId, isRush);
  }
  removeList(): void {
    this.#row.hide();
  }
  get nowId(): number | undefined {
    return this.#row.nowId;
  }

  // ---- red dots

  /** Works out all red dots: at the end of the login, and when features open or activities end. */
  initRed(): void {
    this.#isReady = true;
    for (const [id, tab] of this.allActivity) this.redInfo.set(id, hasRed(tab, id));
    for (const tab of [...this.homeInfo.values()].flat()) this.redInfo.set(tab.id, hasRed(tab, tab.id));
  }
  /** Works out an activity's red dot after a change. Calls that a feature makes while it is asked are ignored. */
  refreshRed(activityId: number | undefined): void {
    if (!activityId || this.#isRefreshingRed || !this.#isReady) return;
    const found = this.getModelByActiviId(activityId);
    if (!found) {
      if (this.#isUnknown(activityId)) warnOnce(`找不到活动id：${activityId}`);
      return;
    }
    this.#isRefreshingRed = true;
    try {
      const red = hasRed(found, activityId);
      this.redInfo.set(activityId, red);
      Message.send(MsgCMDCore.REFRESH_ACTIVTY_RED, [activityId, red]);
    } finally {
      this.#isRefreshingRed = false;
    }
  }
}
register('ActivityControl', ActivityControl);

function openPopUp(it: Offer, activityId: number): void {
  const control = controlOf(it);
  standFor(control, activityId);
  if (control.actAtOnce) {
    control.actAtOnce();
    return;
  }
  const view = control.getView();
  if (!(view instanceof BaseSmallPanel)) throw new Error(`${it.control} is offered as a pop-up, but its view is none`);
  if (view.parent) return;
  view.activityId = activityId;
  getInstance('ViewControl').addSmallPanel(view);
}
