/*
 * Shows a collection either as an overview of cards or as the page of one selected thing, with a
 * row of icons, its figure and its buttons. The state lives in the selection object that the
 * collection hands over; taps and scrolling write to it, and a full redraw reads it back. Nothing
 * is drawn until the owner calls refresh, which reads the entries and makes sure that one of them
 * is selected. A redraw sets the pages first, then the lists, the figure and the buttons, and lets
 * the owner fill its own parts near the end.
 */
import { getInstance } from '../../../core/registry.ts';
import { Table } from '../../../core/Table.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import type { HBox } from '../../../engine/Box.ts';
import type { Button } from '../../../engine/Button.ts';
import type { Image } from '../../../engine/Image.ts';
import type { Label } from '../../../engine/Label.ts';
import type { List } from '../../../engine/List.ts';
import type { Node } from '../../../engine/Node.ts';
import { spaced } from '../../../engine/text/spaced.ts';
import { Contents } from '../../../ui/Contents.ts';
import { fillIn } from '../../../ui/TipsControl.ts';
import { Tools } from '../../../ui/Tools.ts';
import { refreshGuide } from '../../../ui/tools/guide.ts';
import { onTap } from '../../../ui/tools/onTap.ts';
import { paintButton } from '../../../ui/tools/paintButton.ts';
import { EuiUtil } from '../../../ui/views/EuiUtil.ts';
import type { BitmapFontUi } from '../../../ui/widgets/BitmapFontUi.ts';
import { DB, DBCMD } from '../../../ui/widgets/DB.ts';
import { FntCMD } from '../../../ui/widgets/FntCMD.ts';
import { showSkeleton } from '../showSkeleton.ts';
import { showStars } from '../stars.ts';
import { GalleryCard, GalleryIcon, type Shown, showFragments } from './cells.ts';
import { canUnlock, type GalleryEntry, type GallerySelection } from './entry.ts';

type Plain = 'figure' | 'touch' | 'lock' | 'stars' | 'powerPlate' | 'wayPlate' | 'back' | 'more';
type Page = 'overview' | 'owned' | 'locked';

/** The nodes of a `galleryScreen`. */
interface GalleryNodes extends Record<Plain | Page | 'lookRed' | 'unlockRed', Node> {
  name: Label;
  power: HBox;
  writer: BitmapFontUi;
  ways: HBox;
  cards: List;
  icons: List;
  collected: Label;
  look: Button;
  rule: Label;
  progress: Image;
  count: Label;
  unlock: Button;
}

interface Collection {
  /** In the order in which they are listed. */
  entries(): GalleryEntry[];
  /**
   * Written in place: the selected id, the page and both scroll positions. It has to outlast a
   * redraw, because each redraw reads them from here.
   */
  selection: GallerySelection;
  /** The selected thing has been drawn: the screen fills its own parts of the page that shows. */
  onChange(entry: GalleryEntry, page: Page): void;
  /** The unlock button was tapped, perhaps with too few fragments. */
  unlock(id: number): void;
}

/**
 * Width of the progress bar when there are enough fragments.
 */
const UNLOCK_BAR = 340;
/** The plate behind the ways: its width for the first and each further one. Longer words widen it. */
const WAYS = { first: 240, next: 100, edge: 20 } as const;
/** The arrow disappears when the icons are scrolled this near to their end. */
const NEAR_END = 30;

/**
 * Lists the things of a collection and shows the selected one: among the cards, with its pages, or to be unlocked.
 *
 *     readonly #gallery = new Gallery(this.gallery, { entries, selection, onChange, unlock });
 *     this.#gallery.refresh();
 */
export class Gallery {
  readonly #nodes: GalleryNodes;
  readonly #collection: Collection;
  #entries: GalleryEntry[] = [];
  /**
   * While true, #scrolled does nothing, so that a change event raised during filling can't
   * overwrite the stored scroll positions.
   */
  #isFilling = false;

  constructor(nodes: GalleryNodes, collection: Collection) {
    this.#nodes = nodes;
    this.#collection = collection;
    nodes.look.on('tap', () => this.#switchTo(1));
    nodes.back.on('tap', () => this.#switchTo(0));
    nodes.touch.on('tap', () => this.playEntrance());
    // The id is read at the tap, not here, so the button follows the selection.
    nodes.unlock.on('tap', () => collection.unlock(collection.selection.sel_id));
    for (const list of [nodes.icons, nodes.cards]) list.hScrollBar.on('change', () => this.#scrolled());
  }

  get #figure(): DB | undefined {
    // Undefined while the first child isn't a DB: then no entrance plays, and #showFigure loads
    // the path again.
    const [figure] = this.#nodes.figure.children;
    return figure instanceof DB ? figure : undefined;
  }
  get selected(): GalleryEntry | undefined {
    return this.#entries.find(({ id }) => id === this.#collection.selection.sel_id);
  }

  /** Reads the things anew. With `keepsOrder` none changes its place under the player's finger. */
  refresh(keepsOrder = false): void {
    const order = this.#entries.map(({ id }) => id);
    this.#entries = this.#collection.entries();
    // An id that wasn't listed before has index -1 and goes to the front: with the old order 7, 3,
    // a new 9 gives 9, 7, 3. The sort works in place, on the array that entries() returned.
    if (keepsOrder) this.#entries.sort((a, b) => order.indexOf(a.id) - order.indexOf(b.id));
    // When the selected thing is gone, the first one takes its place and the icons scroll back to
    // their start. An empty collection gets id 0, which leaves nothing selected.
    if (!this.selected) Object.assign(this.#collection.selection, { sel_id: this.#entries[0]?.id ?? 0, selX: 0 });
    this.#draw();
  }

  playEntrance(): void {
    const figure = this.#figure;
    if (!figure) return;
    const { touch } = this.#nodes;
    // Taps are off until the entrance ends, so it can't be started again halfway.
    touch.mouseEnabled = false;
    figure.setCompleteHandler(() => {
      // Removed before the next animation starts, so that the end of that one doesn't run this
      // handler again.
      figure.setCompleteHandler(undefined);
      figure.play(DBCMD.STAND);
      touch.mouseEnabled = true;
    });
    figure.play(DBCMD.ENTRANCE, false);
  }

  #switchTo(isView: number): void {
    this.#collection.selection.isView = isView;
    // Draw before scrolling: #fillLists puts back the stored positions and would undo an earlier
    // scrollTo.
    this.#draw();
    if (isView) this.#bringIntoSight(this.#nodes.icons);
    else this.#bringIntoSight(this.#nodes.cards);
  }
  #bringIntoSight(list: List): void {
    // Leaves two things visible before the selected one: index 5 scrolls to 3. Index 1, or -1 for
    // none, becomes 0.
    list.scrollTo(Math.max(0, this.#entries.findIndex((it) => it.id === this.#collection.selection.sel_id) - 2));
  }
  #select(id: number): void {
    this.#collection.selection.sel_id = id;
    this.#draw();
  }

  #draw(): void {
    const [nodes, entry] = [this.#nodes, this.selected];
    // Without an entry it is the overview, even if isView is still 1 from before.
    const page = !this.#collection.selection.isView || !entry ? 'overview' : entry.owned ? 'owned' : 'locked';
    for (const it of ['overview', 'owned', 'locked'] as const) nodes[it].visible = it === page;
    nodes.icons.visible = nodes.back.visible = page !== 'overview';
    nodes.look.visible = entry !== undefined;
    nodes.collected.text = fillIn(T.GALLERY_COLLECTED, [
      this.#entries.filter((it) => it.owned).length,
      this.#entries.length,
    ]);
    // Comes after the visibility of the icons is set, because #scrolled reads it for the arrow.
    this.#fillLists();
    this.#showStage(entry);
    // With nothing selected the buttons stay as they were and the owner isn't called, so onChange
    // can rely on an entry.
    if (!entry) return;
    this.#showButtons(entry);
    this.#collection.onChange(entry, page);
    refreshGuide();
  }

  #fillLists(): void {
    const { icons, cards } = this.#nodes;
    const { sel_id, selX, cardSelX } = this.#collection.selection;
    // Copies, so the marks for the cells don't end up in the collection's own entries.
    const shown = this.#entries.map(
      (it): Shown => ({ ...it, isSelected: it.id === sel_id, select: () => this.#select(it.id) }),
    );
    this.#isFilling = true;
    EuiUtil.setListData(icons, GalleryIcon, shown);
    EuiUtil.setListData(cards, GalleryCard, shown);
    // The position was read before the lists were filled, and is set once they have their data.
    icons.scrollBar.value = selX;
    cards.scrollBar.value = cardSelX;
    this.#isFilling = false;
    // Makes up for the ignored events: it stores the positions that the bars really took and sets
    // the arrow.
    this.#scrolled();
  }
  #scrolled(): void {
    if (this.#isFilling) return;
    const { icons, cards, more } = this.#nodes;
    // An empty list has no position worth keeping, so the stored ones stay.
    if (!icons.array.length || !cards.array.length) return;
    Object.assign(this.#collection.selection, { selX: icons.scrollBar.value, cardSelX: cards.scrollBar.value });
    // With a maximum of 500 the arrow shows at 465, where 35 are left, and is gone at 470.
    more.visible = icons.visible && icons.scrollBar.max - icons.scrollBar.value > NEAR_END;
  }

  #showStage(entry: GalleryEntry | undefined): void {
    const nodes = this.#nodes;
    const owned = entry?.owned;
    nodes.name.text = spaced(entry?.name ?? '');
    nodes.name.color = Contents.nameColour(entry?.quality ?? 0, 1);
    // A locked thing shows the lock, an owned one its stars and power; without an entry none of
    // them shows.
    nodes.lock.visible = entry !== undefined && !owned;
    nodes.stars.visible = nodes.powerPlate.visible = owned !== undefined;
    showStars(nodes.stars, owned?.stars ?? 0);
    nodes.writer.rushFntHBox(nodes.power, `z${Tools.digitalConversion(owned?.power ?? 0, true)}`, FntCMD.POWER);
    this.#showFigure(entry?.figure ?? '');
    this.#showWays(entry && !owned ? entry.ways : []);
  }
  #showFigure(path: string): void {
    // Every selection and refresh comes through here, so an unchanged figure is left alone and its
    // animation goes on.
    if (this.#figure?.loadSource === path) return;
    showSkeleton(this.#nodes.figure, path);
    // An entrance that the change cut short may never reach the handler that would turn taps on
    // again.
    this.#nodes.touch.mouseEnabled = true;
  }
  #showWays(skipIds: readonly number[]): void {
    const { wayPlate, ways } = this.#nodes;
    // The first child is the caption; the number of labels after it limits how many ways are
    // shown.
    const [caption, ...labels] = ways.children;
    const rows = Table.findArr('skipConfig', 'id', skipIds).slice(0, labels.length);
    wayPlate.visible = rows.length > 0;
    Object.assign(caption ?? {}, { text: `${T.JIESUOTUJIANG}:` });
    for (const [i, label] of labels.entries()) {
      const row = rows[i];
      Object.assign(label, {
        visible: row !== undefined,
        text: `${row?.intro ?? ''}${i < rows.length - 1 ? '、' : ''}`,
      });
      // A label without a row passes undefined, so no jump is set up for it.
      onTap(label, row && (() => getInstance('PackService').jumpView(row.id)));
    }
    // Measured after the labels have their texts. Three ways need 240 + 2 * 100 = 440; if the box
    // is 420 wide, 420 + 2 * 20 = 460 wins.
    wayPlate.width = Math.max(WAYS.first + (rows.length - 1) * WAYS.next, ways.width + 2 * WAYS.edge);
    wayPlate.centerX = 0;
  }
  #showButtons(entry: GalleryEntry): void {
    const { look, lookRed, unlock, unlockRed, progress, count, rule } = this.#nodes;
    const isReady = canUnlock(entry);
    // Being owned comes before being ready, so an owned thing is offered for raising even if its
    // fragments would suffice.
    look.label = entry.owned ? T.GALLERY_RAISE : isReady ? T.HECHENG : T.CHAKAN;
    paintButton(look, entry.owned || isReady ? 'yellow' : 'blue');
    lookRed.visible = entry.isRed;
    unlock.label = T.UNLOCK;
    paintButton(unlock, isReady ? 'yellow' : 'grey');
    unlockRed.visible = isReady;
    showFragments(progress, count, UNLOCK_BAR, entry.fragments);
    rule.text = fillIn(T.GALLERY_DUPLICATES, [entry.name, entry.fragments.need]);
  }
}
