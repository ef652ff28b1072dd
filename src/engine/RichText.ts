/*
 * Turns markup into styled pieces and reports taps on links. Setting `markup` announces a text
 * change, `setText` parses and typesets it with the current style, and a tap is looked up in those
 * same pieces.
 */
import type { Touch } from './Node.ts';
import { parseMarkup } from './text/markup.ts';
import { TextNode } from './text/TextNode.ts';
import type { Piece, Typeset } from './text/typeset.ts';

declare module './Node.ts' {
  interface NodeEvents {
    /** The `href` of a tapped link. */
    link: string;
  }
}

/** Text in several styles with links, written in the markup of `parseMarkup`. */
export class RichText extends TextNode {
  #markup = '';

  constructor() {
    super();
    this.wordWrap = true;
    this.leading = 8;
    this.on('tap', this.#follow, this);
  }

  get markup(): string {
    return this.#markup;
  }
  set markup(value: string) {
    this.#markup = value;
    this.textChanged();
  }
  protected override get naturalWidth(): number {
    return this.textWidth;
  }
  protected override get naturalHeight(): number {
    return this.textHeight;
  }
  /**
   * Without a width of its own, the text is typeset with no room given, even though `wordWrap` is
   * on.
   */
  protected override setText(): Typeset {
    const room = this.hasWidth ? this.width : undefined;
    return this.typesetIn(room, parseMarkup(this.#markup, this.style));
  }
  protected override placedPieces(): Piece[] {
    return this.set.pieces;
  }

  #follow({ stageX, stageY }: Touch): void {
    const { x, y } = this.globalToLocal({ x: stageX, y: stageY });
    // With leading 8, a piece of size 20 at y 100 takes taps from 96 up to, but not including,
    // 124.
    const reach = this.leading / 2;
    const hit = this.set.pieces.find(
      (it) => x >= it.x && x < it.x + it.width && y >= it.y - reach && y < it.y + it.style.size + reach,
    );
    if (hit?.link !== undefined) this.emit('link', hit.link);
  }
}
