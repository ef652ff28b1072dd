import { Image } from '../../engine/Image.ts';
import type { Node } from '../../engine/Node.ts';
import { ScrollPanel } from '../../engine/ScrollPanel.ts';
import { BtnScript } from '../BtnScript.ts';
import type { PanelEntry } from '../offers.ts';

const BOX = { width: 600, height: 112 } as const;
const TAB = 100;
const GAP = 8;
/** The room between the last tab and the edge of the screen. */
const MARGIN = 20;
const FRAME = 114;
const DOT = 26;
const BACK = { width: 100, height: 90 } as const;
/** How far above the lower edge the back button begins, with and without the bottom bar. */
const BACK_UP = { withBar: 190, withoutBar: 100 } as const;
const TABS_OVER_BACK = 11;

export class TabButton extends Image {
  readonly data: PanelEntry;
  readonly redImg = new Image();

  constructor(data: PanelEntry) {
    super();
    this.data = data;
    this.name = `tab${data.activityId ?? data.control}`;
    this.size(TAB, TAB);
    this.addComponent(new BtnScript());
    this.redImg.skin = 'PublicImage/img_redDot.png';
    this.redImg.size(DOT, DOT).mouseEnabled = false;
    this.redImg.visible = false;
  }
  refreshRedPos(): void {
    if (!this.visible) this.redImg.visible = false;
    this.redImg.pos(this.x + TAB - 18, this.y - 6);
  }
}

/** The tabs of the open window and the back button, inside the navigation bar. */
export class TabBar {
  readonly btnBox = new ScrollPanel();
  readonly selectImg = new Image();
  readonly backBtn = new Image();
  nowBtns: readonly TabButton[] = [];
  nowBtn: TabButton | undefined;
  /** The chosen tab once it was scrolled into sight. After that, the list stays where the player scrolls it. */
  #scrolledTo: TabButton | undefined;

  readonly #bars: Node;

  constructor(bars: Node) {
    this.#bars = bars;
    this.btnBox.size(BOX.width, BOX.height);
    this.btnBox.mouseThrough = true;
    this.selectImg.skin = 'PublicImage/img_tab_select.png';
    this.selectImg.size(FRAME, FRAME).mouseEnabled = false;
    this.backBtn.size(BACK.width, BACK.height).addComponent(new BtnScript());
    this.backBtn.tapSeries = 'close';
    bars.addChildAt(this.backBtn, 0);
    bars.addChild(this.btnBox);
    this.hide();
  }

  /** Shows these tabs. The buttons are made anew only if the tabs aren't the same as before. */
  show(tabs: readonly PanelEntry[], chosen: PanelEntry, open: (tab: PanelEntry) => void): void {
    if (tabs.length !== this.nowBtns.length || tabs.some((tab, i) => tab !== this.nowBtns[i]?.data)) {
      this.#build(tabs, open);
    }
    for (const button of this.nowBtns) button.skin = button.data === chosen ? button.data.btn0 : button.data.btn1;
    this.nowBtn = this.nowBtns.find(({ data }) => data === chosen);
    this.btnBox.mouseEnabled = true;
  }
  /** For when no window is open. The empty list mustn't catch touches then. */
  hide(): void {
    this.setTabsVisible(false);
    this.backBtn.visible = false;
    this.btnBox.mouseEnabled = false;
    this.#scrolledTo = undefined;
  }
  setTabsVisible(visible: boolean): void {
    for (const button of this.nowBtns) {
      button.visible = visible;
      if (!visible) button.redImg.visible = false;
    }
    this.selectImg.visible = visible && this.nowBtn !== undefined;
  }

  layOut(hasBottomBar: boolean): void {
    let right = 0;
    for (const button of this.nowBtns) {
      button.pos(button.visible ? right + GAP : -TAB, (BOX.height - TAB) / 2);
      if (button.visible) right = button.x + TAB;
      button.refreshRedPos();
    }
    const width = right > BOX.width ? BOX.width : right + MARGIN;
    const backY = this.#bars.height - (hasBottomBar ? BACK_UP.withBar : BACK_UP.withoutBar);
    this.backBtn.pos(0, backY);
    this.btnBox.pos(this.#bars.width - width, backY - TABS_OVER_BACK);
    if (!this.nowBtn) return;
    const over = (FRAME - TAB) / 2;
    this.selectImg.pos(this.nowBtn.x - over, this.nowBtn.y - over);
    if (this.nowBtn.visible && this.nowBtn !== this.#scrolledTo) this.#bringIntoSight(this.nowBtn);
  }
  /** Scrolls a tab to the middle, so that the tabs on both sides of it show, too. */
  #bringIntoSight(button: TabButton): void {
    this.#scrolledTo = button;
    this.btnBox.hScrollBar.value = button.x + (TAB - BOX.width) / 2;
  }

  #build(tabs: readonly PanelEntry[], open: (tab: PanelEntry) => void): void {
    const { content } = this.btnBox;
    for (const button of this.nowBtns) {
      button.redImg.destroy();
      button.destroy();
    }
    this.btnBox.hScrollBar.value = 0;
    this.nowBtns = tabs.map((tab) => new TabButton(tab).on('tap', () => open(tab)));
    for (const button of this.nowBtns) content.addChild(button);
    content.addChild(this.selectImg);
    for (const button of this.nowBtns) content.addChild(button.redImg);
  }
}
