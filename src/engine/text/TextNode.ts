/*
 * Keeps the style and layout of a node's text, and separates measuring from drawing. A changed
 * property drops the cached typeset, which is made again when a size or the pieces are next read,
 * and puts the node into a waiting set if it is on a stage. drawTexts empties that set and has
 * each node hand its placed pieces to its TextDrawing. Subclasses supply the typeset and the
 * placed pieces.
 */
import { Node } from '../Node.ts';
import type { Face } from './font.ts';
import { TextDrawing } from './TextDrawing.ts';
import { type Piece, type Run, type TextStyle, type Typeset, typeset } from './typeset.ts';

const waiting = new Set<TextNode>();

/** Draws the texts that changed; once before each frame is shown. */
export function drawTexts(): void {
  for (const node of waiting) node.drawText();
  waiting.clear();
}

/** What shows text. Its size is right as soon as a property is set; it is drawn when the frame is. */
export abstract class TextNode extends Node {
  /**
   * #restyle replaces this object instead of changing it, so runs and pieces that still hold the
   * old one keep their look.
   */
  protected style: TextStyle = {
    size: 20,
    face: 'text',
    bold: false,
    italic: false,
    color: '#ffffff',
    stroke: 0,
    strokeColor: '#000000',
    underline: false,
  };
  #align: 'left' | 'center' | 'right' = 'left';
  #leading = 0;
  #wordWrap = false;
  /**
   * Undefined means that the text has to be set anew; the getter `set` fills it.
   */
  #typeset: Typeset | undefined;
  #drawing = new TextDrawing();

  constructor() {
    super();
    this.draw(this.#drawing.container);
  }

  get fontSize(): number {
    return this.style.size;
  }
  set fontSize(size: number) {
    this.#restyle({ size });
  }
  get color(): string {
    return this.style.color;
  }
  set color(color: string) {
    this.#restyle({ color });
  }
  get face(): Face {
    return this.style.face;
  }
  set face(face: Face) {
    this.#restyle({ face });
  }
  get bold(): boolean {
    return this.style.bold;
  }
  set bold(bold: boolean) {
    this.#restyle({ bold });
  }
  get italic(): boolean {
    return this.style.italic;
  }
  set italic(italic: boolean) {
    this.#restyle({ italic });
  }
  get underline(): boolean {
    return this.style.underline;
  }
  set underline(underline: boolean) {
    this.#restyle({ underline });
  }
  /** Width of the outline; half of it shows around the letters. */
  get stroke(): number {
    return this.style.stroke;
  }
  set stroke(stroke: number) {
    this.#restyle({ stroke });
  }
  get strokeColor(): string {
    return this.style.strokeColor;
  }
  set strokeColor(strokeColor: string) {
    this.#restyle({ strokeColor });
  }

  get align(): 'left' | 'center' | 'right' {
    return this.#align;
  }
  set align(value: 'left' | 'center' | 'right') {
    if (value === this.#align) return;
    this.#align = value;
    this.textChanged();
  }
  /** Room between two lines. */
  get leading(): number {
    return this.#leading;
  }
  set leading(value: number) {
    if (value === this.#leading) return;
    this.#leading = value;
    this.textChanged();
  }
  get wordWrap(): boolean {
    return this.#wordWrap;
  }
  set wordWrap(value: boolean) {
    if (value === this.#wordWrap) return;
    this.#wordWrap = value;
    this.textChanged();
  }
  get textWidth(): number {
    return this.set.width;
  }
  get textHeight(): number {
    return this.set.height;
  }
  get lineCount(): number {
    return this.set.lines;
  }

  drawText(): void {
    if (this.stage) this.#drawing.show(this.placedPieces());
  }

  /**
   * Setting several properties in a row costs one typeset, as long as nothing reads a size in
   * between.
   */
  protected get set(): Typeset {
    this.#typeset ??= this.setText();
    return this.#typeset;
  }
  protected abstract setText(): Typeset;
  protected typesetIn(room: number | undefined, runs: readonly Run[]): Typeset {
    const wrapAt = this.#wordWrap ? room : undefined;
    return typeset(runs, { wrapAt, leading: this.#leading, align: this.#align, room });
  }
  /** The pieces in the node's own coordinates, only those that show. */
  protected abstract placedPieces(): Piece[];

  /** A property changed that the text depends on. */
  protected textChanged(): void {
    // If either is missing, the change also goes through boxChanged, which drops the typeset
    // itself. Otherwise a new drawing is enough.
    if (!this.hasWidth || !this.hasHeight) {
      this.boxChanged();
      return;
    }
    this.#typeset = undefined;
    this.redrawText();
  }
  protected override boxChanged(): void {
    // Has to come before super.boxChanged(), so that a size read from there is measured from the
    // new state and not from the old typeset.
    this.#typeset = undefined;
    this.redrawText();
    super.boxChanged();
  }

  #restyle(change: Partial<TextStyle>): void {
    // Setting the values that are already there costs neither a typeset nor a drawing.
    if (Object.entries(change).every(([name, value]) => this.style[name as keyof TextStyle] === value)) return;
    this.style = { ...this.style, ...change };
    this.textChanged();
  }
  protected redrawText(): void {
    // Off the stage nothing is queued; arrived() makes up for it. The set holds a node once,
    // however many properties changed.
    if (this.stage) waiting.add(this);
  }
  protected override arrived(): void {
    this.redrawText();
  }
  protected override gone(): void {
    waiting.delete(this);
    // Gives the pictures back to the atlas and ends redrawing on a new scale. The typeset stays,
    // so sizes can still be read.
    this.#drawing.clear();
  }
}
