/** What the frame asks of the city's share, by name. Until that is there the game runs on without it. */
import type { Node } from '../engine/Node.ts';
import type { BaseControl } from './BaseControl.ts';
import type { BaseView } from './views/BaseView.ts';

/** The bars at the top and at the bottom of the screen. */
interface Bars {
  setTopVis(visible: boolean): void;
  setBottomVis(visible: boolean): void;
  getBottomVis(): boolean;
  /** The chat that suits a main view. */
  setChatVis(visible: boolean, mainView: number): void;
  setLevelFudnVis(visible: boolean): void;
}
/** `NavigationBarUi`. */
export type NavigationBar = BaseView & Bars;
/** What carries the bars once there are any. */
export type BarLayer = Node & Partial<Bars>;

/** `NavStuffBarControl`: title and currencies above the windows of activities. It hands itself to `PanelControl`. */
export interface StuffBar extends BaseControl {
  /** Whether somebody has filled it since the last window opened. */
  isSetData: boolean;
  setVis(visible: boolean): void;
  getStuffVis(): boolean;
  /** `items` are awards: "id:type:num". */
  setStuffData(skin: string, items: readonly string[]): void;
}

/** `GuideController`: finds what the tutorial points at below these four. */
export interface Guide {
  initTypeSp(stage: Node, panels: Node, popups: Node, bars: Node): void;
}
/** `GuideView`, the tutorial's pointer; above it lies `GuidForceView`. */
export interface GuidePointer extends BaseView {
  initView(): void;
}
