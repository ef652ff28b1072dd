/**
 * The tabs and activities that the areas offer to players. Each area enters its own in its `start.ts`, in one line for
 * each:
 *
 *     offerTabs('hero', { control: 'HeroUpLvControl', btn: 'Hero/hero_tab1' });
 *     offerActivityPage(ActivityCMD.VIP, 'VipService', 'Vip/vip_tab');
 *     offerSmallActivity(ActivityCMD.SHOU_CHONG, 'FirstChargeService');
 *     offerSubTab(ActivityCMD.LEVEL_FUND, 'LevelFundControl', TxtContents.LEVEL_FUND);
 *
 * `activity/kinds.ts` says which activities are pop-ups and which are sub-tabs.
 */
import { getGameObj, type Instances, type Instances2 } from '../core/registry.ts';
import { subTabActivities } from './activity/kinds.ts';
import type { BaseControl } from './BaseControl.ts';

type All = Instances & Instances2;
/** Names of the services and controls that open something. */
export type ControlName = { [K in keyof All]: All[K] extends BaseControl ? K : never }[keyof All];

export interface Offer {
  control: ControlName;
}
/** A tab of a window that covers the screen. */
export interface PanelEntry extends Offer {
  /** The window's name: tabs that name the same one stand side by side. */
  tabIndex?: string;
  /** Order among the tabs of the window, where several areas bring some; 0 when left out. */
  place?: number;
  /** The tab's pictures, when chosen and when not. Without pictures there is no tab, only other ways to the view. */
  btn0?: string;
  btn1?: string;

  activityId?: number;
  activityType?: number;
  /** Row of `activityShowIdConfig` whose activities are the sub-tabs of this tab. */
  activitySmallHome?: number;
  /** The activity's name as a picture. */
  TopStuffSkin?: string;
}
/** An activity that opens as a pop-up. */
export interface SmallActivity extends Offer {
  id: number;
}
/** An activity that is one of several inside a tab. */
export interface TabEntry extends SmallActivity {
  name: string;
}

export const offers = {
  tabs: [] as PanelEntry[],
  activityPages: [] as PanelEntry[],
  smallActivities: [] as SmallActivity[],
  subTabs: [] as TabEntry[],
};

/** Pictures of tabs come in pairs, named with "_1" for the chosen one and "_0" for the others. */
const pictures = (btn: string | undefined): Pick<PanelEntry, 'btn0' | 'btn1'> =>
  btn === undefined ? {} : { btn0: `${btn}_1.png`, btn1: `${btn}_0.png` };

interface Tab extends Offer {
  btn: string;
  place?: number;
}
/** Tabs of one window. A feature whose window has no tabs needs no line at all. */
export function offerTabs(window: string, ...tabs: Tab[]): void {
  for (const { btn, ...tab } of tabs) offers.tabs.push({ ...tab, ...pictures(btn), tabIndex: window });
}
/** Shows the activities of a type as tabs. Announced ones have their pictures in `activityConfig`. */
export function offerActivityPage(activityType: number, control: ControlName, btn?: string, title?: string): void {
  offers.activityPages.push({ control, activityType, ...pictures(btn), ...(title && { TopStuffSkin: title }) });
}
export function offerSmallActivity(id: number, control: ControlName): void {
  offers.smallActivities.push({ id, control });
}
export function offerSubTab(id: number, control: ControlName, name: string): void {
  const place = (tab: TabEntry) => subTabActivities.indexOf(tab.id);
  offers.subTabs.push({ id, control, name });
  offers.subTabs.sort((a, b) => place(a) - place(b));
}

export const controlOf = ({ control }: Offer): BaseControl => getGameObj(control as string) as BaseControl;
