/*
 * Shows the avatar frames or the chat bubbles as a scrolling grid of cells, with the cost and a
 * button at the foot and details or a bonus sum laid over it. What is selected, touched and worn
 * lives in the two services; cells and tabs change it there and send a message. `recvMsg` looks
 * the message up in `reactions` and runs the named steps, which read the services again.
 * `initView` redraws the foot and the rims, and with `rebuild` the cells too. A rebuild closes the
 * details, so `details` has to come after `rebuild` in a reaction.
 */
import { MsgCMD } from '../../../core/events.ts';
import type { Received } from '../../../core/Message.ts';
import { priceNumber } from '../../../core/numberFormats.ts';
import { getInstance, registerView } from '../../../core/registry.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { Box } from '../../../engine/Box.ts';
import type { Touch } from '../../../engine/Node.ts';
import { ScrollPanel } from '../../../engine/ScrollPanel.ts';
import { spaced } from '../../../engine/text/spaced.ts';
import { Tools } from '../../../ui/Tools.ts';
import { paintButton } from '../../../ui/tools/paintButton.ts';
import { EuiUtil } from '../../../ui/views/EuiUtil.ts';
import { smallPanel } from '../../../ui/views/scenes.ts';
import { PropParsingTools } from '../../bag/items/PropParsingTools.ts';
import type { BubbleEntry, ChatBubbleService } from './ChatBubbleService.ts';
import { ChatBubbleNewItem, SelfAvaterBorderNewItem } from './cells.ts';
import { ownership } from './ornament.ts';
import { SelfAvaterBorderIconItem } from './SelfAvaterBorderIconItem.ts';
import type { FrameEntry, SelfAvaterBorderService } from './SelfAvaterBorderService.ts';
import { SelfAvaterBorderSmallContent } from './SelfAvaterBorderSmallContent.ts';
import { SelfAvaterBorderSmallTips } from './SelfAvaterBorderSmallTips.ts';

const FRAMES = 1;
const BUBBLES = 2;
const TAB = { width: 127, gap: 1 } as const;
const CELL = { width: 146, height: 188, columns: 4, gapX: 6, gapY: 8 } as const;
const COLOR = { enough: '#009b04', short: '#df0101', minor: '#75664f' } as const;

/** What the panel does at each event, in this order. `#do` has the functions. */
const reactions = {
  SELFAVATERBORDER_GET_MSG: ['rebuild'],
  SELFAVATERBORDER_UNLOCK: ['untouch', 'rebuild'],
  CHATBUBBLE_GET_MSG: ['untouch', 'rebuild'],
  SELFAVATERBORDER_REFRESHUPDATE: ['rebuild', 'details'],
  SELFAVATERBORDER_REFRESHADD: ['follow'],
  SELFAVATERBORDER_DRESS: ['rebuild', 'details'],
  CHATBUBBLE_REFRESHADD: ['follow'],
  SELFAVATERBORDER_SELECT: ['refresh', 'details', 'closeTips'],
  CHATBUBBLE_SELECT: ['refresh', 'details', 'closeTips'],
  SELFAVATERBORDER_BTN_SELECT: ['changeTab'],
} as const;
type Event = keyof typeof reactions;
type Reaction = (typeof reactions)[Event][number];

const frames = (): SelfAvaterBorderService => getInstance('SelfAvaterBorderService');
const bubbles = (): ChatBubbleService => getInstance('ChatBubbleService');

/** Upper left corner of a cell by its place, from 1. */
function cellCorner(place: number): { x: number; y: number } {
  // Place 6 gives row 1 and column 1, so its corner is at x 152 and y 196. Place 0, which
  // `getIndexById` returns for an unknown id, would give -152 and -196, outside the grid.
  const [row, column] = [Math.floor((place - 1) / CELL.columns), (place - 1) % CELL.columns];
  return { x: column * (CELL.width + CELL.gapX), y: row * (CELL.height + CELL.gapY) };
}

/** The player looks through avatar frames and chat bubbles, activates them and chooses those that he wears. */
export class SelfAvaterBorder extends smallPanel('SelfAvaterBorder/SelfAvaterBorder') {
  index = FRAMES;
  pushView: SelfAvaterBorderNewItem[] = [];
  pushChatView: ChatBubbleNewItem[] = [];
  /** 1: the sum of all bonuses is open; 2: it isn't. */
  tipsIndex = 2;

  readonly #do: Record<Reaction, () => void> = {
    refresh: () => this.initView(),
    rebuild: () => this.initView(true),
    untouch: () => frames().setTouch(-1),
    details: () => this.addBorderContentViewNew(),
    follow: () => this.#followGain(),
    closeTips: () => this.closeTipsView(),
    changeTab: () => this.#changeTab(),
  };

  override initData(): void {
    this.index = frames().getBtnId();
    this.#showTabs();
    this.initView(true);
  }
  override addViewHandler(): void {
    for (const event of Object.keys(reactions) as Event[]) this.addMessage(MsgCMD[event]);
    this.x_panel.vScrollBar.on('change', this.changeScrollBarVal, this);
    // The listeners are added first, because the reply to this request ends in
    // SELFAVATERBORDER_GET_MSG, which makes the panel rebuild with the owned frames.
    frames().getMsg();
    bubbles().initConfig();
  }
  override removeViewHandler(): void {
    this.removePushView();
    this.closeTipsView();
    this.closeContentView();
  }

  override recvMsg(...[cmd]: Received): void {
    const event = (Object.keys(reactions) as Event[]).find((it) => MsgCMD[it] === cmd);
    for (const reaction of event ? reactions[event] : []) this.#do[reaction]();
  }
  #changeTab(): void {
    const next = frames().getBtnId();
    if (next === this.index) return;
    const frame = frames().getBorderArrById();
    if (next === BUBBLES && !frame) {
      // The tap has already written the new tab into the service. Without this step back the tabs
      // would mark the bubbles while the grid still shows frames.
      frames().btnIndex = this.index;
      this.#showTabs();
      return;
    }
    if (next === BUBBLES && frame) frames().setTouch(frame.id);
    this.index = next;
    // Has to come before the rebuild, because `refreshPanel` puts back whatever scroll value it
    // finds.
    this.x_panel.vScrollBar.value = 0;
    this.closeTipsView();
    this.initView(true);
  }
  #showTabs(): void {
    const { btnArr } = frames();
    this.x_iconList.width = btnArr.length * TAB.width + (btnArr.length - 1) * TAB.gap;
    if (btnArr.length) EuiUtil.setListData(this.x_iconList, SelfAvaterBorderIconItem, btnArr);
  }

  // ---- the foot: what the chosen one costs, and the button

  initView(rebuild = false): void {
    this.InitVisable();
    this.initText();
    this.#showCost();
    for (const cell of [...this.pushView, ...this.pushChatView]) cell.showTouch();
    // A mere selection stops here and keeps its cells, which is enough because `showTouch` has
    // moved the rim.
    if (!rebuild) return;
    this.closeContentView();
    this.refreshPanel();
  }
  InitVisable(): void {
    const chosen = this.#chosen;
    this.x_tipsBtn.visible = true;
    this.x_red.visible = this.index === FRAMES ? frames().getBtnRed() : bubbles().isCanActivation(bubbles().selectId);
    this.x_costBox.visible = chosen !== undefined && chosen.type !== ownership.owned;
    this.x_btn.visible = this.index === BUBBLES || this.#chosenOrWorn !== undefined;
  }
  initText(): void {
    const word = this.#chosenOrWorn?.type === ownership.owned ? T.TIHUAN : T.JIHUO;
    this.x_btnlab.text = this.#isWorn ? T.YIPEIDAI : spaced(word);
    // The label shows the word spaced out, or another one for a worn item, so the plain word is
    // kept in `name`. `#act` compares it to tell putting on from activating; a change here changes
    // what the button does.
    this.x_btnlab.name = word;
    paintButton(this.x_btn, this.#chosenOrWorn && !this.#isWorn ? 'yellow' : 'grey', this.x_btnlab);
  }
  get #isWorn(): boolean {
    if (this.index === BUBBLES) return bubbles().useId > 0 && bubbles().selectId === bubbles().useId;
    // Without a selected frame, `useId` stands in for it and the result is true, so the button
    // turns grey and `#act` does nothing.
    return (frames().getBorderArrById()?.id ?? frames().useId) === frames().useId;
  }
  get #chosen(): FrameEntry | BubbleEntry | undefined {
    return this.index === FRAMES ? frames().getBorderArrById() : bubbles().getBubble();
  }
  get #chosenOrWorn(): FrameEntry | BubbleEntry | undefined {
    return this.#chosen ?? (this.index === FRAMES ? frames().getBorderArrById(frames().useId) : undefined);
  }
  #showCost(): void {
    const cost = this.#chosen?.cost;
    // An empty cost, as the default frame has, hides both fields. The text '0' counts as a cost
    // here, because a string that isn't empty is truthy, and gets its own words below.
    this.x_cost.visible = this.x_costNum.visible = Boolean(cost);
    if (!cost) return;
    const isGranted = cost === '0';
    this.x_cost.visible = !isGranted;
    if (isGranted) {
      Object.assign(this.x_costNum, { text: T.FRAME_GRANTED, color: COLOR.minor });
      return;
    }
    const { myNum, num, smallIcon } = new PropParsingTools(cost);
    this.x_cost.skin = smallIcon;
    this.x_costNum.text = `${Tools.digitalConversion(myNum)}/${priceNumber(num)}`;
    // Having 5 of 10 gives `short`, 10 of 10 gives `enough`. With `myNum` at 0 it is `short` even
    // if the price is 0.
    this.x_costNum.color = myNum > 0 && myNum >= num ? COLOR.enough : COLOR.short;
  }

  // ---- the cells

  refreshPanel(): void {
    const { vScrollBar } = this.x_panel;
    // Kept over the change of cells and written back once the new ones stand in the grid.
    const at = vScrollBar.value;
    this.removePushView();
    Object.assign(vScrollBar, { skin: '', visible: false });
    const grid = this.x_panel.content;
    if (this.index === FRAMES) {
      // The sort runs first and stores its order in `borderArr`. `getIndexById` counts in that
      // same list, so each frame gets its place in the new order.
      this.pushView = frames()
        .getBorderArrBySort()
        .map((info) => this.#place(new SelfAvaterBorderNewItem(grid, { info }), frames().getIndexById(info.id)));
    } else {
      this.pushChatView = bubbles().bubbleArr.map((info) =>
        this.#place(new ChatBubbleNewItem(grid, { info }), info.id),
      );
    }
    vScrollBar.value = at;
  }
  #place<Cell extends SelfAvaterBorderNewItem | ChatBubbleNewItem>(cell: Cell, place: number): Cell {
    const { x, y } = cellCorner(place);
    cell.name = `${this.index === FRAMES ? 'SelfAvaterBorderNewItem' : 'ChatBubbleNewItem'}${place}`;
    cell.size(CELL.width, CELL.height).pos(x, y);
    return cell;
  }
  removePushView(): void {
    // Both lists are cleared because `#changeTab` has already switched `index` when the rebuild
    // comes, and the cells to destroy are then in the list of the other tab.
    for (const cell of [...this.pushView, ...this.pushChatView]) cell.destroy();
    this.pushView = [];
    this.pushChatView = [];
  }

  // ---- what lies over the cells

  /** Opens the details of the touched frame or bubble beside its cell. */
  addBorderContentViewNew(): void {
    this.closeContentView();
    const touched =
      this.index === FRAMES
        ? frames().borderArr.find((it) => it.isTouch)
        : bubbles().bubbleArr.find((it) => it.isTouch);
    // `setTouch` closes a touched frame at the second tap; then nothing is found and the details
    // stay closed.
    if (!touched) return;
    const place = 'bubble_id' in touched ? touched.id : frames().getIndexById(touched.id);
    const cell = cellCorner(place);
    const isFirstRow = place <= CELL.columns;
    const { x_panel: panel } = this;
    const details = new SelfAvaterBorderSmallContent();
    // Centres the details on the cell and keeps them within the panel. If they were 300 wide,
    // place 1 would give 0 + (146 - 300) / 2 = -77, raised to 0, and place 2 would give 75.
    const x = Math.max(0, Math.min(cell.x + (CELL.width - details.width) / 2, panel.width - details.width));
    // Above the first row there is no room, so the details go below it, on the background and not
    // in the scrolled content. Hence the panel's own offset here; the parent given to `openView`
    // must match these coordinates.
    if (isFirstRow) details.pos(panel.x + x, panel.y + CELL.height);
    else details.pos(x, cell.y - details.height);
    // Details above a lower row can start higher than the visible part. With `details.y` 46 and a
    // scroll value of 100, the list goes back to 46.
    if (!isFirstRow && panel.vScrollBar.value > details.y) {
      panel.stopScroll();
      panel.vScrollBar.value = details.y;
    }
    details.openView(isFirstRow ? this.x_listBg : panel.content, touched);
  }
  /**
   * Shows what the player can pay for now. The list stays where he has scrolled it, and details that have closed
   * meanwhile stay closed.
   */
  #followGain(): void {
    const { x_panel: panel, x_listBg: ground } = this;
    const at = panel.vScrollBar.value;
    // Has to be asked before the rebuild, which closes the details.
    const isOpen = [panel.content, ground].some(SelfAvaterBorderSmallContent.isIn);
    this.initView(true);
    if (isOpen) this.addBorderContentViewNew();
    // Opening the details may have scrolled the list, so the old value is written back last.
    panel.vScrollBar.value = at;
  }
  closeContentView(): void {
    for (const parent of [this.x_panel.content, this.x_listBg]) SelfAvaterBorderSmallContent.removeFrom(parent);
  }
  /** Closes the details of the frames or bubbles 1 to 4, the first row, because they don't scroll with it. */
  changeScrollBarVal(): void {
    const chosen = this.index === FRAMES ? frames().selectId : bubbles().selectId;
    if (frames().getBorderArrById() && chosen <= CELL.columns) this.closeContentView();
  }

  #toggleTips(): void {
    this.#untouch();
    if (this.tipsIndex === 1) {
      this.closeTipsView();
      return;
    }
    this.tipsIndex = 1;
    const tips = new SelfAvaterBorderSmallTips(this);
    const { x, y, width } = this.x_tipsBtn;
    tips.pos(x + 20 - tips.width, y + width);
  }
  closeTipsView(): void {
    this.tipsIndex = 2;
    // Goes through a copy, because destroying a child may change `children` during the loop.
    for (const child of [...this.children]) if (child instanceof SelfAvaterBorderSmallTips) child.destroy();
  }
  #untouch(): void {
    frames().setTouch(-1);
    bubbles().setTouch();
    this.closeContentView();
    this.initView();
  }

  // ---- taps

  override touchTapHandler({ target }: Touch): void {
    if (this.x_btn.contains(target)) this.#act();
    else if (target === this.x_tipsBtn) this.#toggleTips();
    else if (
      target === this.x_bg0 ||
      target === this.x_listBg ||
      target instanceof Box ||
      target instanceof ScrollPanel
    ) {
      this.closeTipsView();
      this.#untouch();
    }
  }
  #act(): void {
    if (this.#isWorn) return;
    const isOwned = this.x_btnlab.name === T.TIHUAN;
    if (this.index === BUBBLES) {
      if (isOwned) bubbles().dress();
      else bubbles().unlock();
      return;
    }
    // Without a selected frame `#isWorn` has already ended the method, so the -1 isn't sent.
    const id = frames().getBorderArrById()?.id ?? -1;
    if (isOwned) frames().getDress(id);
    else frames().getUnlock(id);
  }
}
registerView('SelfAvaterBorder', SelfAvaterBorder);
