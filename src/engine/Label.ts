/*
 * Sets one string in one style inside a padded box, with an optional ground and border behind it.
 * Setters that affect the layout call `textChanged`, while scrolling calls just `redrawText`,
 * because the line breaks stay as they are. `setText` makes the pieces, and `placedPieces` moves
 * them by padding, vertical alignment and scroll position. Size runs both ways: a given width
 * decides where the text wraps, and without one the text decides the width.
 */
import { Graphics } from 'pixi.js';
import { TextNode } from './text/TextNode.ts';
import { fitted, type Piece, type Typeset } from './text/typeset.ts';

type Overflow = 'visible' | 'clip' | 'scroll';

/**
 * Text in one style. Without a width it is as wide as its text, up to `maxWidth`; in a given width it aligns and wraps.
 * A line that is too long is written smaller.
 */
export class Label extends TextNode {
  #text = '';
  #valign: 'top' | 'middle' | 'bottom' = 'top';
  #maxWidth = Number.POSITIVE_INFINITY;
  #padding = [0, 0, 0, 0] as [top: number, right: number, bottom: number, left: number];
  #overflow: Overflow = 'visible';
  #scrollX = 0;
  #scrollY = 0;
  #border = '';
  #ground = '';
  #frame: Graphics | undefined;

  get text(): string {
    return this.#text;
  }
  set text(value: string | number | undefined) {
    // `undefined` becomes an empty text, but the number 0 is written as "0".
    const text = String(value ?? '');
    if (text === this.#text) return;
    this.#text = text;
    this.textChanged();
  }

  get valign(): 'top' | 'middle' | 'bottom' {
    return this.#valign;
  }
  set valign(value: 'top' | 'middle' | 'bottom') {
    if (value === this.#valign) return;
    this.#valign = value;
    this.textChanged();
  }
  get maxWidth(): number {
    return this.#maxWidth;
  }
  set maxWidth(value: number) {
    this.#maxWidth = value;
    this.textChanged();
  }
  /** "top, right, bottom, left". */
  get padding(): string {
    return this.#padding.join(', ');
  }
  set padding(value: string) {
    if (value === this.padding) return;
    // Edges left out count as 0, so "5,10" means 5 above, 10 at the right and nothing elsewhere,
    // unlike in CSS.
    const [top = 0, right = 0, bottom = 0, left = 0] = value.split(',').map(Number);
    this.#padding = [top, right, bottom, left];
    this.textChanged();
  }

  get overflow(): Overflow {
    return this.#overflow;
  }
  set overflow(value: Overflow) {
    this.#overflow = value;
    this.clipped = value !== 'visible';
    this.textChanged();
  }
  get scrollX(): number {
    return this.#scrollX;
  }
  set scrollX(value: number) {
    // Limited by the text and box of this moment: with text 500 wide in an inner width of 200, a
    // value of 350 becomes 300.
    this.#scrollX = Math.min(Math.max(value, 0), this.maxScrollX);
    this.redrawText();
  }
  get scrollY(): number {
    return this.#scrollY;
  }
  set scrollY(value: number) {
    this.#scrollY = Math.min(Math.max(value, 0), this.maxScrollY);
    this.redrawText();
  }
  get maxScrollX(): number {
    return Math.max(0, this.textWidth - this.#innerWidth);
  }
  get maxScrollY(): number {
    return Math.max(0, this.textHeight - this.#innerHeight);
  }

  get borderColor(): string {
    return this.#border;
  }
  set borderColor(color: string) {
    this.#border = color;
    this.#drawFrame();
  }
  get bgColor(): string {
    return this.#ground;
  }
  set bgColor(color: string) {
    this.#ground = color;
    this.#drawFrame();
  }

  protected override get naturalWidth(): number {
    // `maxWidth` includes the padding: text of 180 with 10 at each side wants 200, and a limit of
    // 150 makes it 150.
    return Math.min(this.textWidth + this.#padding[1] + this.#padding[3], this.#maxWidth);
  }
  protected override get naturalHeight(): number {
    return this.textHeight + this.#padding[0] + this.#padding[2];
  }
  protected override boxChanged(): void {
    super.boxChanged();
    this.#drawFrame();
  }

  protected override setText(): Typeset {
    // Without a width of its own the node gets its width from the text, so there is no room to
    // pass on yet.
    const room = this.hasWidth ? this.#innerWidth : undefined;
    return this.typesetIn(room, [{ text: this.#text, style: this.style }]);
  }
  protected override placedPieces(): Piece[] {
    const { pieces, height } = this.set;
    const share = { top: 0, middle: 0.5, bottom: 1 }[this.#valign];
    // With an inner height of 100 and text of 60, 40 are free and "middle" moves the text down by
    // 20. When scrolling this is 0, so that a `scrollY` of 0 always means the top of the text.
    const free = this.hasHeight && this.#overflow !== 'scroll' ? this.#innerHeight - height : 0;
    const dx = this.#padding[3] - this.#scrollX;
    const dy = this.#padding[0] + free * share - this.#scrollY;
    // Copies each piece, so that the next redraw starts from the typeset positions and offsets
    // don't add up.
    const place = (piece: Piece): Piece => ({ ...piece, x: piece.x + dx, y: piece.y + dy });
    // Shrinking a line to fit is for visible overflow; clipped and scrolled text keeps its size
    // and runs past the edge.
    if (this.#overflow === 'visible') return pieces.map((line) => place(fitted(line, this.#innerWidth, this.align)));
    const placed = pieces.map(place);
    // Leaves out what lies wholly above or below the box. A piece of size 20 is dropped at y -20
    // and kept at -19.
    return placed.filter((piece) => piece.y + piece.style.size > 0 && piece.y < this.height);
  }

  get #innerWidth(): number {
    return this.width - this.#padding[1] - this.#padding[3];
  }
  get #innerHeight(): number {
    return this.height - this.#padding[0] - this.#padding[2];
  }
  #drawFrame(): void {
    // A label without colours never gets a `Graphics`. Once there is one, it is redrawn even with
    // both colours empty, which wipes the old frame.
    if (!this.#frame && !this.#border && !this.#ground) return;
    if (this.destroyed) return;
    if (!this.#frame) this.#frame = this.draw(new Graphics(), 0);
    // `Graphics` collects shapes, so the old rectangle has to go before the new one is added.
    this.#frame.clear().rect(0, 0, this.width, this.height);
    if (this.#ground) this.#frame.fill(this.#ground);
    if (this.#border) this.#frame.stroke({ color: this.#border, width: 1 });
  }
}
