import { forgetRowBefore } from './Image.ts';
import { isRefill, NOTHING_SHOWN } from './isRefill.ts';
import type { Node } from './Node.ts';
import { type Row, RowPlaces } from './RowPlaces.ts';
import type { ScrollBar } from './ScrollBar.ts';
import { ScrollPanel } from './ScrollPanel.ts';

declare module './Node.ts' {
  interface NodeEvents {
    /** The cell with this index was given its data. */
    drawn: number;
    /** A list was given this many pieces of data. */
    filled: number;
  }
}

/** Makes one cell. Its size must be known at once. */
export type MakeCell = () => Node;
/** Gives a cell its data. */
export type FillCell = (cell: Node, data: unknown, index: number) => void;

/** Rows of cells kept ready beyond either edge. */
const MARGIN = 1;

/**
 * Shows one cell for each piece of data, but builds only those in sight and uses them again while it scrolls. Filled
 * with mostly the same things, it stays where the player has scrolled it.
 */
export class List extends ScrollPanel {
  /** Cells side by side in a list that goes down; as many as fit when 0. */
  repeatX = 0;
  /** Cells below each other in a list that goes sideways; one when 0. */
  repeatY = 0;
  spaceX = 0;
  spaceY = 0;
  vertical = true;
  /** What a list says while it has no data, where its scene asks for that. */
  emptyText = '';
  emptyColor = '';

  #data: readonly unknown[] = [];
  #make: MakeCell | undefined;
  #fill: FillCell = () => {};
  #cells = new Map<number, Node>();
  #spare: Node[] = [];
  #step = { x: 1, y: 1 };
  #left = NOTHING_SHOWN;
  readonly #places = new RowPlaces();

  constructor() {
    super();
    this.hScrollBar.on('change', this.#update, this);
    this.vScrollBar.on('change', this.#update, this);
  }

  get array(): readonly unknown[] {
    return this.#data;
  }
  get scrollBar(): ScrollBar {
    return this.vertical ? this.vScrollBar : this.hScrollBar;
  }

  show(data: readonly unknown[], make: MakeCell, fill: FillCell): void {
    this.clear();
    const stays = (this.#left.at !== 0 || this.isHeld) && isRefill(this.#left.data, data);
    const at = stays ? this.#left.at : 0;
    if (!stays) this.stopScroll();
    this.#left = NOTHING_SHOWN;
    this.#data = data;
    this.#make = make;
    this.#fill = fill;
    const first = data.length ? make() : undefined;
    if (first) {
      this.#step = { x: first.width * first.scaleX + this.spaceX, y: first.height * first.scaleY + this.spaceY };
      this.#spare.push(first);
    }
    if (!this.hasWidth || !this.hasHeight) this.boxChanged();
    this.refresh();
    this.scrollBar.value = at;
    this.#update();
    this.emit('filled', this.#data.length);
  }

  /** Ends all cells and forgets the data, but not where the player has scrolled them. */
  clear(): void {
    if (this.#data.length) this.#left = { data: this.#data, at: this.scrollBar.value };
    const cells = [...this.#cells.values(), ...this.#spare];
    this.#cells.clear();
    this.#spare = [];
    this.#data = [];
    for (const cell of cells) cell.destroy();
  }

  cellAt(index: number): Node | undefined {
    return this.#cells.get(index);
  }
  override rowOf(node: Node): Row | undefined {
    for (const [index, cell] of this.#cells) if (cell === node) return this.#places.row(index, [cell]);
    return undefined;
  }
  /** Replaces one piece of data in place. */
  setItem(index: number, item: unknown): void {
    this.#data = this.#data.map((it, at) => (at === index ? item : it));
    const cell = this.#cells.get(index);
    if (cell) this.#bind(cell, index);
  }
  scrollTo(index: number): void {
    this.scrollBar.stopScroll();
    this.scrollBar.value = Math.floor(index / this.#lanes) * this.#stepAlong;
  }

  override destroy(withChildren = true): void {
    this.clear();
    super.destroy(withChildren);
  }

  protected override get contentSize(): { width: number; height: number } {
    const rows = Math.ceil(this.#data.length / this.#lanes);
    const length = Math.max(0, rows * this.#stepAlong - (this.vertical ? this.spaceY : this.spaceX));
    return this.vertical ? { width: 0, height: length } : { width: length, height: 0 };
  }
  protected override get naturalWidth(): number {
    return this.vertical ? this.#lanes * this.#step.x - this.spaceX : this.contentSize.width;
  }
  protected override get naturalHeight(): number {
    return this.vertical ? this.contentSize.height : this.#lanes * this.#step.y - this.spaceY;
  }
  protected override boxChanged(): void {
    super.boxChanged();
    if (this.#make) this.#update();
  }

  /** Cells across the scrolling direction. */
  get #lanes(): number {
    if (!this.vertical) return Math.max(1, this.repeatY);
    if (this.repeatX || !this.hasWidth) return this.repeatX || 1;
    return Math.max(1, Math.floor((this.width + this.spaceX) / this.#step.x));
  }
  get #stepAlong(): number {
    return this.vertical ? this.#step.y : this.#step.x;
  }

  #update(): void {
    const make = this.#make;
    if (!make || this.destroyed) return;
    const lanes = this.#lanes;
    const at = this.scrollBar.value / this.#stepAlong;
    const shown = (this.vertical ? this.height : this.width) / this.#stepAlong;
    const from = Math.max(0, Math.floor(at) - MARGIN) * lanes;
    const to = Math.min(this.#data.length, (Math.ceil(at + shown) + MARGIN) * lanes);
    for (const [index, cell] of this.#cells) {
      if (index >= from && index < to) continue;
      this.#cells.delete(index);
      this.#spare.push(cell);
    }
    for (let index = from; index < to; index++) {
      if (!this.#cells.has(index)) this.#place(index, lanes);
      // Code that hears of a new cell may have filled the list anew.
      if (this.#make !== make) return;
    }
    for (const cell of this.#spare) cell.removeSelf();
  }

  #place(index: number, lanes: number): void {
    const cell = this.#spare.pop() ?? this.#make!();
    const [along, across] = [Math.floor(index / lanes), index % lanes];
    const [column, row] = this.vertical ? [across, along] : [along, across];
    cell.pos(column * this.#step.x + cell.x - cell.edge('x'), row * this.#step.y + cell.y - cell.edge('y'));
    this.#cells.set(index, cell);
    if (cell.parent !== this.content) this.content.addChild(cell);
    this.#bind(cell, index);
    forgetRowBefore(cell);
  }

  #bind(cell: Node, index: number): void {
    this.#places.put(index, this.#data[index]);
    this.#fill(cell, this.#data[index], index);
    this.emit('drawn', index);
  }
}
