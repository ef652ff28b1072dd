import { Node, type Point, type StageNode, type Touch } from './Node.ts';
import type { Row } from './RowPlaces.ts';
import { ScrollBar } from './ScrollBar.ts';
import { SLIP, type Wheel } from './Stage.ts';

/** What a panel scrolls. Its x and y stay 0, because the scrolled distance is kept apart from them. */
class Content extends Node {
  override mouseThrough = true;
  #shift: Point = { x: 0, y: 0 };

  shiftBy(x: number, y: number): void {
    this.#shift = { x, y };
    this.drawAsGroup();
    this.movePixi();
  }
  protected override movePixi(): void {
    this.pixi.position.set(this.x - this.#shift.x, this.y - this.#shift.y);
  }
  override fromParent(point: Point): Point {
    return super.fromParent({ x: point.x + this.#shift.x, y: point.y + this.#shift.y });
  }
  override toParent(point: Point): Point {
    const up = super.toParent(point);
    return { x: up.x - this.#shift.x, y: up.y - this.#shift.y };
  }
  protected override childBoxChanged(): void {
    super.childBoxChanged();
    if (this.parent instanceof ScrollPanel) this.parent.contentChanged();
  }
}

/** Shows a part of a content that is larger than itself. Nodes belong in `content`. */
export class ScrollPanel extends Node {
  readonly content: Node;
  readonly hScrollBar = new ScrollBar(() => rangeOf(this.contentSize.width, this.width));
  readonly vScrollBar = new ScrollBar(() => rangeOf(this.contentSize.height, this.height));

  #last: Point | undefined;
  #dragging = false;

  constructor() {
    super();
    const content = new Content();
    this.content = this.addChild(content);
    const follow = () => content.shiftBy(this.hScrollBar.value, this.vScrollBar.value);
    this.hScrollBar.on('change', follow);
    this.vScrollBar.on('change', follow);
    this.on('press', this.#press, this);
    this.on('move', this.#move, this);
    this.on('release', this.#release, this);
    this.on('wheel', this.#wheel, this);
  }

  /** Whether a finger lies on it. */
  get isHeld(): boolean {
    return this.#last !== undefined;
  }

  /** Of a list: the row to which one of the nodes in `content` belongs. */
  rowOf(_node: Node): Row | undefined {
    return undefined;
  }

  /** Scroll ranges that code has set follow the content again. */
  refresh(): void {
    if (this.destroyed) return;
    this.hScrollBar.followContent();
    this.vScrollBar.followContent();
  }
  stopScroll(): void {
    this.#last = undefined;
    this.#dragging = false;
    this.hScrollBar.stopScroll();
    this.vScrollBar.stopScroll();
  }

  protected override get clipReach(): number {
    return 10;
  }
  /** Size of everything that can be scrolled to; lists know it without building it. */
  protected get contentSize(): { width: number; height: number } {
    return { width: this.content.width, height: this.content.height };
  }
  contentChanged(): void {
    if (this.destroyed) return;
    this.hScrollBar.contentChanged();
    this.vScrollBar.contentChanged();
  }
  protected override boxChanged(): void {
    super.boxChanged();
    if (this.content) this.contentChanged();
  }

  protected override arrived(): void {
    this.clipped = true;
  }
  protected override gone(_stage: StageNode): void {
    this.stopScroll();
  }

  #press(touch: Touch): void {
    // A touch that stops a running list is meant for nothing in it.
    if (this.hScrollBar.runsFast || this.vScrollBar.runsFast) this.stage?.claimDrag(this);
    this.stopScroll();
    this.#last = { x: touch.stageX, y: touch.stageY };
  }
  #move(touch: Touch): void {
    if (!this.#last) return;
    const here = this.globalToLocal({ x: touch.stageX, y: touch.stageY });
    const before = this.globalToLocal(this.#last);
    const by = { x: before.x - here.x, y: before.y - here.y };
    const starts = !this.#dragging;
    if (starts && !this.#startsDrag(by)) return;
    this.#last = { x: touch.stageX, y: touch.stageY };
    if (canScroll(this.hScrollBar)) this.hScrollBar.drag(starts ? beyondSlop(by.x) : by.x);
    if (canScroll(this.vScrollBar)) this.vScrollBar.drag(starts ? beyondSlop(by.y) : by.y);
  }
  #startsDrag(by: Point): boolean {
    const across = canScroll(this.hScrollBar) && Math.abs(by.x) > SLIP;
    const down = canScroll(this.vScrollBar) && Math.abs(by.y) > SLIP;
    if (!across && !down) return false;
    this.#dragging = this.stage?.claimDrag(this) ?? false;
    if (!this.#dragging) this.#last = undefined;
    return this.#dragging;
  }
  #release(): void {
    // Also without a drag: the touch may have stopped the content beyond its end.
    this.hScrollBar.letGo();
    this.vScrollBar.letGo();
    this.#last = undefined;
    this.#dragging = false;
  }
  #wheel(wheel: Wheel): void {
    if (wheel.used) return;
    const { hScrollBar: h, vScrollBar: v } = this;
    const before = [h.value, v.value];
    if (v.max > 0 && v.mouseWheelEnabled) v.turn(wheel.deltaY);
    else if (h.max > 0 && h.mouseWheelEnabled) h.turn(wheel.deltaX || wheel.deltaY);
    wheel.used = before[0] !== h.value || before[1] !== v.value;
  }
}

/** One pixel too much is no reason to scroll. */
const rangeOf = (content: number, shown: number): number => (content - shown > 1 ? content - shown : 0);
/** How far a drag moves the content. The way that told it from a tap doesn't count, or else the content would jump. */
const beyondSlop = (by: number): number => Math.sign(by) * Math.max(0, Math.abs(by) - SLIP);
const canScroll = (bar: ScrollBar): boolean => bar.max > bar.min && bar.touchScrollEnabled;
