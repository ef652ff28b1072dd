/*
 * Shows text as a row of pooled pictures. A new text or font goes through `refreshText`, which
 * fits the number of glyphs, loads their pictures and then has `refreshPosition` lay them out. The
 * alignments and the spacing are plain fields that only the layout reads, so set them before it
 * runs.
 */
import { ObjectPool, type Pooled } from '../../core/ObjectPool.ts';
import { Node } from '../../engine/Node.ts';
import { timer } from '../../engine/timer.ts';
import { type AlignX, type AlignY, FntCMD } from './FntCMD.ts';
import { fitGlyphs, loadGlyphs } from './glyphs.ts';
import type { Img } from './Img.ts';
import { freeNode, resetNode } from './pooled.ts';

/**
 * The share of the free space that goes before the glyphs: with 40 free, `center` starts at 20 and
 * `right` at 40.
 */
const SHARE = { left: 0, top: 0, center: 0.5, middle: 0.5, right: 1, bottom: 1 } as const;

/** A number or short text with one picture for each character, in the box of the node. */
export class BitmapFont extends Node implements Pooled {
  declare selfClassName: string;
  textAlign: AlignX = FntCMD.LEFT;
  verticalAlign: AlignY = FntCMD.BOTTOM;
  letterSpacing = 0;

  #glyphs: Img[] = [];
  #text = '';
  #font: string = FntCMD.FIGHT_ATK;

  constructor() {
    super();
    this.objectInit();
  }

  get text(): string {
    return this.#text;
  }
  set text(text: string) {
    this.refreshText(this.#font, text);
  }
  set fnt(font: string) {
    // Without text there is nothing to load, so the font is only remembered for the next text.
    if (this.#glyphs.length || this.#text) this.refreshText(font, this.#text);
    this.#font = font;
  }

  objectInit(): void {
    resetNode(this);
    // Has to follow `resetNode`, which turns the mouse on.
    this.mouseEnabled = false;
    this.#font = FntCMD.FIGHT_ATK;
    this.textAlign = FntCMD.LEFT;
    this.verticalAlign = FntCMD.BOTTOM;
    this.letterSpacing = 0;
  }
  objectRecovery(): void {
    // The glyphs may soon belong to others, so the list is dropped as well, and a layout still
    // waiting is cancelled below.
    ObjectPool.pushArr(this.#glyphs);
    this.#glyphs = [];
    this.#text = '';
    timer.clearAll(this);
    freeNode(this);
  }

  refreshText(font: string, text: string): void {
    // Both are set before loading starts, because `isWanted` compares against them.
    this.#font = font;
    this.#text = text;
    fitGlyphs(this.#glyphs, font, text);
    for (const glyph of this.#glyphs) if (glyph.parent !== this) this.addChild(glyph);
    // False once another text or font was set, which uses the same glyphs.
    const isWanted = () => this.#text === text && this.#font === font;
    loadGlyphs(font, text, isWanted, (paths) => {
      for (const [i, glyph] of this.#glyphs.entries()) glyph.skin = paths[i];
      timer.callLater(this, this.refreshPosition);
    });
  }

  refreshPosition(): void {
    // Starting at minus one spacing leaves gaps only between glyphs: three of width 20 with
    // spacing 2 make -2 + 66 = 64. In a width of 100, centred text then starts at 18. Text that is
    // too long makes `free` negative, so right-aligned text sticks out on the left.
    const length = this.#glyphs.reduce((sum, it) => sum + it.width + this.letterSpacing, -this.letterSpacing);
    const free = this.hasWidth ? this.width - length : 0;
    let x = free * SHARE[this.textAlign];
    for (const glyph of this.#glyphs) {
      const above = this.hasHeight ? this.height - glyph.height : 0;
      glyph.pos(x, above * SHARE[this.verticalAlign]);
      x += glyph.width + this.letterSpacing;
    }
  }
}
