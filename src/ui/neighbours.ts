/** What `src/ui/` needs from the city's bars and the guide, which it finds by name and can do without. */
import type { Node } from '../engine/Node.ts';
import type { BaseControl } from './BaseControl.ts';
import type { BaseView } from './views/BaseView.ts';

/** The bars at the top and at the bottom of the screen. */
interface Bars {
  setTopVis(visible: boolean): void;
  setBottomVis(visible: boolean): void;
  getBottomVis(): boolean;
  /** Shows or hides the buttons of the chat, the mails and the bag. */
  setChatVis(visible: boolean, mainView: number): void;
  setLevelFudnVis(visible: boolean): void;
}
/** The view `NavigationBarUi`. */
export type NavigationBar = BaseView & Bars;
/** The layer of the bars: `NavigationBarUi`, or an empty node while the game has none. */
export type BarLayer = Node & Partial<Bars>;

/** `NavStuffBarControl`: title and currencies above the windows of activities. It hands itself to `PanelControl`. */
export interface StuffBar extends BaseControl {
  /** Whether the window that opened last has filled the strip itself. */
  isSetData: boolean;
  setVis(visible: boolean): void;
  getStuffVis(): boolean;
  /** `items` are awards: "id:type:num". */
  setStuffData(skin: string, items: readonly string[]): void;
}

/** `GuideController`, which looks for the guide's targets below these four nodes. */
export interface Guide {
  initTypeSp(stage: Node, panels: Node, popups: Node, bars: Node): void;
}
/** `GuideView`, the guide's pointer. `GuidForceView` lies above it. */
export interface GuidePointer extends BaseView {
  initView(): void;
}
