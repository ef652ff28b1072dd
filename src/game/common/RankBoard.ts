import { MsgCMD } from '../../core/events.ts';
import type { Subscriber } from '../../core/Message.ts';
import { TimeUtil } from '../../core/TimeUtil.ts';
import type { List } from '../../engine/List.ts';
import type { Node } from '../../engine/Node.ts';
import { timer } from '../../engine/timer.ts';
import { EmptyNotice } from '../../ui/list/EmptyNotice.ts';
import type { BaseItem } from '../../ui/views/BaseItem.ts';
import type { BaseView } from '../../ui/views/BaseView.ts';
import { EuiUtil } from '../../ui/views/EuiUtil.ts';
import { RankCell, type RankEntry, type RankNodes, showRank } from './rankRow.ts';
import { untilTold } from './untilTold.ts';

/** A view whose scene has a `rankBoard`. `recvMsg` shows the ranking anew, also when the player's power has changed. */
export interface BoardView extends Subscriber {
  board: { list: List; loading: Node };
  /** The player's own row, which `show` fills in. Left out where the view shows his rank in another way. */
  own?: RankNodes;
}

interface BoardOptions<Entry> {
  /** Asks the server for the next page, or at midnight for the first. As it opens, the view itself asks for that one. */
  loadPage(page: number): unknown;
  /** With so many rows the ranking ends, though the server has more. */
  mostRows?: number;
  /** The class of the cells, for rows that look otherwise than usual. */
  cell?: new () => BaseItem & { dataChange(entry: Entry): void };
  /** Where an entry takes more than one row, such as the first three with their teams: all of its rows. */
  rowsOf?(entry: Entry): readonly Entry[];
}

/** Ms after which `loading` hides though the page hasn't come. The player asks again by scrolling to the end. */
const PATIENCE = 3000;
function hide(this: Node): void {
  this.visible = false;
}

type CellOf<Entry> = NonNullable<BoardOptions<Entry>['cell']>;

/**
 * A ranking that asks for the next page until its list is filled, and then when the player has scrolled to its end. At
 * midnight, when a season may have ended, it begins anew. When the player's power has changed, it calls the view's
 * `recvMsg`.
 *
 *     readonly #board = new RankBoard(this, { loadPage: (page) => service().getRank(page) });
 *     this.#board.show(rows.map((it) => ({ ...it, score: it.hurt })), ownEntry(rank, score), next);
 */
export class RankBoard<Entry extends object = RankEntry> {
  readonly #view: BaseView & BoardView;
  readonly #options: BoardOptions<Entry>;
  /** The player is at the end of the list. He has to leave it before the next page is asked for again. */
  #isAtEnd = false;
  #isFilling = false;
  #count = 0;
  /** The page after the last row. To fill the list, it is asked for only once, even if it never comes. */
  #nextPage: number | undefined;

  constructor(view: BaseView & BoardView, options: BoardOptions<Entry>) {
    this.#view = view;
    this.#options = options;
    view.board.list.vScrollBar.on('change', this.#scrolled, this);
  }

  /**
   * Shows all rows so far. `nextPage` is the page after them, mostly `next` of `RankPages`; undefined if that was all.
   * The list stays where it was scrolled to.
   */
  show(entries: readonly Entry[], own?: RankEntry, nextPage?: number): void {
    const { list, loading } = this.#view.board;
    this.#view.addMessage(MsgCMD.RUSH_PLAYER_POWER);
    if (!TimeUtil.zeroPointArr.has(this.#view))
      TimeUtil.pushZeroPointFunction(() => this.#options.loadPage(1), this.#view);
    const scrolled = list.vScrollBar.value;
    // Entries of another shape bring a cell of their own.
    const { cell = RankCell as unknown as CellOf<Entry>, rowsOf } = this.#options;
    if (entries.length !== this.#count) this.#isAtEnd = false;
    this.#count = entries.length;
    const isAsked = nextPage === this.#nextPage;
    this.#nextPage = nextPage;
    this.#isFilling = true;
    EuiUtil.setListData(list, cell, rowsOf ? entries.flatMap((entry) => rowsOf(entry)) : entries);
    list.vScrollBar.value = Math.min(scrolled, list.vScrollBar.max);
    this.#isFilling = false;
    loading.visible = false;
    if (this.#view.own && own) {
      showRank(this.#view.own, own);
      const [, ...content] = this.#view.own.head.parent?.children ?? [];
      untilTold(() => this.#isTold, ...content);
    }
    if (list.vScrollBar.max === 0 && !isAsked) this.#askOn();
  }

  /** Whether the player's own rank is known. Without any row it isn't, until the list says that it is empty. */
  get #isTold(): boolean {
    return this.#count > 0 || this.#view.board.list.getComponent(EmptyNotice)?.isShown !== false;
  }

  /** Call it before the list shows another ranking. */
  toTop(): void {
    this.#view.board.list.scrollTo(0);
    this.#nextPage = undefined;
  }

  #scrolled(): void {
    const { value, max } = this.#view.board.list.vScrollBar;
    const isAtEnd = max > 0 && value >= max;
    if (this.#isFilling || isAtEnd === this.#isAtEnd) return;
    this.#isAtEnd = isAtEnd;
    if (isAtEnd) this.#askOn();
    else this.#view.board.loading.visible = false;
  }

  #askOn(): void {
    const { loading } = this.#view.board;
    const { loadPage, mostRows = Infinity } = this.#options;
    if (!this.#nextPage || this.#count >= mostRows) return;
    loading.visible = true;
    timer.once(PATIENCE, loading, hide);
    loadPage(this.#nextPage);
  }
}
