import { MsgCMD } from '../../../core/events.ts';
import { getInstance, registerView } from '../../../core/registry.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import type { Touch } from '../../../engine/Node.ts';
import { timer } from '../../../engine/timer.ts';
import { fillIn } from '../../../ui/TipsControl.ts';
import { paintButton } from '../../../ui/tools/paintButton.ts';
import { sceneView } from '../../../ui/views/scenes.ts';
import { showTabs } from '../../common/tabList.ts';
import type { Holding } from './holding.ts';
import { PackListUi } from './PackListUi.ts';
import { type Tab, type TabIndex, tab, tabs } from './tabs.ts';

/** Side of a cell. */
const CELL = 94;

/** The bag, with a tab for each kind of thing. */
export class PackUi extends sceneView('Pack/Pack')<TabIndex | undefined> {
  index: TabIndex = tab.props;

  constructor() {
    super();
    this.x_list.on('resize', this.#redraw, this);
    // A finger that lands between two things scrolls, too.
    this.x_list.mouseThrough = false;
  }

  override init(index: TabIndex = tab.props): void {
    this.index = index;
    getInstance('MountService').getMsg();
    getInstance('ArtifactService').getMsg(true);
    this.initShow();
  }
  override addViewHandler(): void {
    this.addMessage(MsgCMD.PACK_UPDATA, MsgCMD.GOOD_NUM_REFRESH, MsgCMD.PACK_RED);
  }
  /** One reply changes many things: all of them are drawn once. */
  override recvMsg(): void {
    this.#redraw();
  }
  #redraw(): void {
    if (this.isOpened) timer.callLater(this, this.initShow);
  }

  override touchTapHandler({ target }: Touch): void {
    if (target === this.x_btn3) this.#tab.bulk?.act();
  }
  #choose({ index }: Tab): void {
    this.index = index;
    // A player who comes back from another window finds the same tab.
    this.data = index;
    this.x_list.vScrollBar.value = 0;
    this.initShow();
  }

  /** Shows the open tab. */
  initShow(): void {
    const things = this.#tab.list();
    this.#showTabs();
    this.#showFoot(things.length);
    this.x_emptyBox.visible = things.length === 0;
    this.x_emptyLab.text = T.PACK_EMPTY[this.index];
    this.x_list.setData(things.length ? this.#withRoom(things) : [], PackListUi);
  }
  get #tab(): Tab {
    return tabs.find(({ index }) => index === this.index)!;
  }

  #showTabs(): void {
    const shown = tabs.filter((it) => it.isBasic || it === this.#tab || it.list().length > 0);
    showTabs(this.x_tabList, shown, {
      open: this.#tab,
      words: ({ index }) => T.PACK_TABS[index] ?? '',
      isRed: (it) => it.isRed(),
      onChange: (it) => this.#choose(it),
    });
  }
  #showFoot(count: number): void {
    const { room, bulk, isRed } = this.#tab;
    const limit = room ? getInstance('VipService').getTypeAuthorityNum(room) : 0;
    this.x_capacity.text = limit ? fillIn(T.PACK_ROOM, [count, limit]) : count ? fillIn(T.PACK_USED, [count]) : '';
    this.x_btn3.visible = bulk !== undefined && count > 0;
    this.x_btn3Red.visible = isRed();
    if (!bulk) return;
    this.x_btn3.label = bulk.words();
    paintButton(this.x_btn3, bulk.color);
  }
  /** Adds empty cells until the visible part of the list and its last row are full. */
  #withRoom(things: readonly Holding[]): (Holding | null)[] {
    const { column, height, gapY } = this.x_list;
    const rows = Math.max(Math.round((height + gapY) / (CELL + gapY)), Math.ceil(things.length / column));
    return [...things, ...Array<null>(rows * column - things.length).fill(null)];
  }
}
registerView('PackUi', PackUi);
