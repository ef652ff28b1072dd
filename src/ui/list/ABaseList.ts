import { ObjectPool, type Pooled } from '../../core/ObjectPool.ts';
import { TweenManager } from '../../core/TweenManager.ts';
import { forgetRowBefore, Image } from '../../engine/Image.ts';
import { isRefill, NOTHING_SHOWN } from '../../engine/isRefill.ts';
import type { Node, StageNode, Touch } from '../../engine/Node.ts';
import { type Row, RowPlaces } from '../../engine/RowPlaces.ts';
import type { ScrollBar } from '../../engine/ScrollBar.ts';
import { ScrollPanel } from '../../engine/ScrollPanel.ts';
import { registerWidget } from '../../engine/scene.ts';
import { timer } from '../../engine/timer.ts';
import type { BaseListChild } from './BaseListChild.ts';

declare module '../../engine/scene.ts' {
  interface Widgets {
    ABaseList: ABaseList;
  }
}

/** A cell class whose `dataChange` takes this data. */
export type CellClass<T> = new () => BaseListChild & { dataChange?(data: T): void };

/** How many rows (or columns) of cells there are beyond the visible ones. */
const SPARE = 2;

/**
 * A list for many rows. It builds only the cells that cover what is visible and moves them while it scrolls. Their
 * nodes stand side by side in the content, layer by layer.
 */
export class ABaseList extends ScrollPanel {
  itemWidth = 0;
  itemHeight = 0;
  gapX = 0;
  gapY = 0;
  /** The words that show while the list has no data, if its scene gives any. */
  emptyText = '';
  emptyColor = '';
  /** Index of the chosen piece of data. Set before `setData`, the list opens there. */
  nowDataIndex = -2;
  parameter: unknown;
  btnArr: BaseListChild[] = [];
  /** For a list nested in a cell: how many of the cell's nodes lie below it. */
  selfIndex = 0;

  #row = 1;
  #column = -1;
  #canRoll = true;
  #data: readonly unknown[] = [];
  #left = NOTHING_SHOWN;
  readonly #places = new RowPlaces();
  #cellClass: CellClass<unknown> | undefined;
  #outer: ABaseList | undefined;
  /** The chosen index to which the list has scrolled already. */
  #shownIndex = -2;

  constructor() {
    super();
    this.mouseThrough = true;
    for (const bar of [this.hScrollBar, this.vScrollBar]) bar.on('change', this.#scrolled, this);
    this.on('tap', this.touchHandler, this);
  }

  /** Rows of a list that goes sideways; -1 for one that goes down. */
  get row(): number {
    return this.#row;
  }
  set row(count: number) {
    this.#row = count;
    this.#column = count === -1 ? Math.max(1, this.#column) : -1;
  }
  /** Columns of a list that goes down; -1 for one that goes sideways. */
  get column(): number {
    return this.#column;
  }
  set column(count: number) {
    this.#column = count;
    this.#row = count === -1 ? Math.max(1, this.#row) : -1;
  }
  get data(): readonly unknown[] {
    return this.#data;
  }

  setIsCanRoll(can: boolean): void {
    this.#canRoll = can;
    this.#allowScrolling();
  }

  /**
   * Shows the data. If they are mostly the same things as before, the list stays where the player has scrolled it and
   * goes on scrolling, unless another `nowDataIndex` has been set.
   */
  setData<T>(data: readonly T[] | undefined, cell: CellClass<T>, parameter?: unknown, outer?: ABaseList): void {
    this.parameter = parameter;
    this.mouseEnabled = true;
    const place = this.#placeToKeep(data ?? []);
    if (place === undefined) this.destroyBtn();
    else this.#empty();
    this.#left = NOTHING_SHOWN;
    this.#outer = outer;
    this.emit('filled', data?.length ?? 0);
    if (!data?.length) return;
    this.#data = data;
    this.#allowScrolling();
    this.#cellClass = cell as CellClass<unknown>;
    this.#build(place);
    this.refresh();
  }
  #placeToKeep(data: readonly unknown[]): number | undefined {
    const { data: before, at } = this.#data.length ? { data: this.#data, at: this.#bar.value } : this.#left;
    const isChosenAnew = this.nowDataIndex !== this.#shownIndex;
    this.#shownIndex = this.nowDataIndex;
    const isAtRest = at === 0 && this.nowDataIndex < 0 && !this.isHeld;
    return isChosenAnew || isAtRest || !isRefill(before, data) ? undefined : at;
  }

  /** Marks a piece of data as chosen, without scrolling. */
  refreshOpt(item: unknown): void {
    if (!this.btnArr.length) return;
    const index = this.#data.indexOf(item);
    if (index >= 0) this.nowDataIndex = this.#shownIndex = index;
    for (const cell of this.btnArr) cell.refreshOpt(cell.dataIndex === this.nowDataIndex);
  }

  override refresh(): void {
    if (this.destroyed) return;
    super.refresh();
    this.#joinSkins();
    // The grounds of most cells take no touch, so a list that scrolls has to take it between their buttons.
    if (this.#canRoll && this.#bar.max > 0) this.mouseThrough = false;
    for (const bar of [this.hScrollBar, this.vScrollBar]) {
      if (bar.value <= bar.max) continue;
      bar.stopScroll();
      bar.value = bar.max;
    }
  }

  /** Empties the list: its cells go back to the pool. */
  destroyBtn(): void {
    this.#empty();
    if (this.destroyed) return;
    this.stopScroll();
    this.hScrollBar.value = 0;
    this.vScrollBar.value = 0;
  }
  #empty(): void {
    if (this.#data.length) this.#left = { data: this.#data, at: this.#bar.value };
    for (const cell of this.btnArr) {
      for (const list of cell.selfBaseLists) list.destroyBtn();
      cell.removeHandler();
      ObjectPool.push(cell);
    }
    this.btnArr = [];
    this.#data = [];
    if (!this.destroyed) this.content.removeChildren();
  }

  override rowOf(node: Node): Row | undefined {
    for (const { childArr, selfBaseLists, dataIndex } of this.btnArr) {
      if (childArr.includes(node)) return this.#places.row(dataIndex, childArr);
      const inner = selfBaseLists.map((list) => list.rowOf(node)).find(Boolean);
      if (inner) return inner;
    }
    return undefined;
  }

  /** Hands a tap to the cell that was hit. Returns false if it was none. */
  touchHandler(touch: Touch): boolean {
    let taken = false;
    for (const cell of [...this.btnArr]) {
      for (const list of cell.selfBaseLists) taken = list.touchHandler(touch) || taken;
      if (!cell.childArr.some((node) => node.contains(touch.target))) continue;
      cell.touched(touch);
      taken = true;
    }
    return taken;
  }

  protected override gone(stage: StageNode): void {
    super.gone(stage);
    this.destroyBtn();
    TweenManager.removeByTarget(this.hScrollBar);
    TweenManager.removeByTarget(this.vScrollBar);
  }
  protected override get contentSize(): { width: number; height: number } {
    const lines = Math.ceil(this.#data.length / this.#lanes);
    const length = Math.max(0, lines * this.#step - (this.#goesDown ? this.gapY : this.gapX));
    return this.#goesDown ? { width: 0, height: length } : { width: length, height: 0 };
  }
  protected override boxChanged(): void {
    super.boxChanged();
    if (this.btnArr.length) this.#grow();
  }
  /** A nested list isn't on the stage itself. Its cells lie in the outer list's content, and move when it moves. */
  protected override movePixi(): void {
    super.movePixi();
    if (!this.#outer) return;
    for (const [i, cell] of this.btnArr.entries()) this.#place(cell, i);
  }

  get #goesDown(): boolean {
    return this.#row === -1;
  }
  get #lanes(): number {
    return this.#goesDown ? this.#column : this.#row;
  }
  get #step(): number {
    return this.#goesDown ? this.itemHeight + this.gapY : this.itemWidth + this.gapX;
  }
  get #bar(): ScrollBar {
    return this.#goesDown ? this.vScrollBar : this.hScrollBar;
  }
  #allowScrolling(): void {
    for (const bar of [this.hScrollBar, this.vScrollBar]) {
      bar.elasticDistance = 0;
      bar.touchScrollEnabled = this.#canRoll && bar === this.#bar;
      bar.mouseWheelEnabled = bar.touchScrollEnabled;
    }
  }

  #build(place: number | undefined): void {
    const first = this.#take();
    this.itemWidth = first.width;
    this.itemHeight = first.height;
    super.refresh();
    this.#add(first, this.#firstIndex(this.#cellsNeeded, place));
    this.#grow();
  }
  get #cellsNeeded(): number {
    if (this.#outer) return this.#data.length;
    const lines = Math.ceil((this.#goesDown ? this.height : this.width) / this.#step) + SPARE;
    return Math.min(this.#data.length, lines * this.#lanes);
  }
  /** Adds cells until they cover what is visible: behind the last one, and once the data end, before the first. */
  #grow(): void {
    const data = this.#data;
    const indexes = this.btnArr.map((cell) => cell.dataIndex);
    let [before, after] = [Math.min(...indexes), Math.max(...indexes) + 1];
    // The loop ends if a cell's `dataChange` fills the list anew.
    while (this.#data === data && this.btnArr.length < this.#cellsNeeded) {
      this.#add(this.#take(), after < data.length ? after++ : --before);
    }
  }
  #take(): BaseListChild {
    return ObjectPool.pop(this.#cellClass as new () => Pooled, ...([this.#data, this] as never[])) as BaseListChild;
  }
  #add(cell: BaseListChild, index: number): void {
    this.btnArr.push(cell);
    this.#addNodes(cell);
    this.#place(cell, index);
    this.#fill(cell, index);
    cell.shown();
  }
  /** Scrolls to `place`, or else to the chosen piece of data. Returns the data index of the first cell. */
  #firstIndex(count: number, place = Math.floor(Math.max(0, this.nowDataIndex) / this.#lanes) * this.#step): number {
    if (place === 0 || this.#outer) return 0;
    this.#bar.value = place;
    const line = Math.max(0, Math.floor(this.#bar.value / this.#step) - 1);
    const last = Math.ceil((this.#data.length - count) / this.#lanes);
    return Math.max(0, Math.min(line, last)) * this.#lanes;
  }

  /** The node that holds the nodes of the cells. */
  get #ground(): Node {
    return this.#outer?.content ?? this.content;
  }

  /** Adds each of the cell's nodes at the end of its layer, which is before the next layer's first node. */
  #addNodes(cell: BaseListChild): void {
    const content = this.#ground;
    cell.parent = content;
    for (const [layer, node] of cell.childArr.entries()) {
      const next = this.btnArr[0]!.childArr[layer + 1];
      const index = next?.parent === content ? content.getChildIndex(next) : this.#endIn(content);
      content.addChildAt(node, index);
    }
  }
  #endIn(content: Node): number {
    const above = this.#outer?.btnArr[0]?.childArr[this.selfIndex];
    return above?.parent === content ? content.getChildIndex(above) : content.numChildren;
  }

  #place(cell: BaseListChild, index: number): void {
    const [line, lane] = [Math.floor(index / this.#lanes), index % this.#lanes];
    const [column, row] = this.#goesDown ? [lane, line] : [line, lane];
    const offset = this.#outer ? { x: this.x, y: this.y } : { x: 0, y: 0 };
    cell.setX(column * (this.itemWidth + this.gapX) + offset.x);
    cell.setY(row * (this.itemHeight + this.gapY) + offset.y);
  }
  #fill(cell: BaseListChild, index: number): void {
    this.#places.put(index, this.#data[index]);
    cell.dataChanged(index);
    cell.refreshOpt(index === this.nowDataIndex);
  }

  /** Moves cells that left on one side to the other, with the data that come into view there. */
  #scrolled(): void {
    if (!this.#canRoll) {
      this.hScrollBar.value = 0;
      this.vScrollBar.value = 0;
      return;
    }
    if (!this.btnArr.length || this.#outer) return;
    const at = Math.max(0, this.#bar.value);
    const first = Math.max(0, Math.floor(at / this.#step) - 1) * this.#lanes;
    const count = this.btnArr.length;
    let moved = false;
    for (const cell of this.btnArr) {
      const index = indexFor(cell.dataIndex, first, count, this.#data.length);
      if (index === cell.dataIndex) continue;
      this.#place(cell, index);
      this.#fill(cell, index);
      for (const node of cell.childArr) forgetRowBefore(node);
      moved = true;
    }
    if (moved) timer.callLater(this, this.#joinSkins);
  }

  /** Moves nodes with the same picture next to each other within their layer, so that they are drawn in one go. */
  #joinSkins(): void {
    const content = this.#ground;
    const count = this.btnArr.length;
    for (const layer of this.btnArr[0]?.childArr.keys() ?? []) {
      const nodes = this.btnArr.map((cell) => cell.childArr[layer]).filter((it) => it instanceof Image);
      if (nodes.length !== count) continue;
      const places = nodes.map((node) => content.getChildIndex(node)).sort((a, b) => a - b);
      if (standTogether(places.map((place) => (content.getChildAt(place) as Image).skin))) continue;
      const sorted = [...nodes].sort((a, b) => (a.skin < b.skin ? -1 : a.skin > b.skin ? 1 : 0));
      for (const [i, node] of sorted.entries()) {
        if (content.getChildAt(places[i]!) !== node) content.setChildIndex(node, places[i]!);
      }
    }
  }
}

/** The index that a cell gets so that it lies among the `count` from `first` on, if there are data for it there. */
function indexFor(index: number, first: number, count: number, length: number): number {
  let next = index;
  while (next < first && next + count < length) next += count;
  while (next >= first + count && next - count >= 0) next -= count;
  return next;
}

registerWidget('ABaseList', ABaseList);

/** Whether equal pictures follow each other without another one in between. */
const standTogether = (skins: readonly string[]): boolean =>
  skins.filter((skin, i) => skin !== skins[i - 1]).length === new Set(skins).size;
