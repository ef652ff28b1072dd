import { ObjectPool } from '../../core/ObjectPool.ts';
import type { HBox } from '../../engine/Box.ts';
import { Node } from '../../engine/Node.ts';
import { registerWidget } from '../../engine/scene.ts';
import type { AlignX, AlignY } from './FntCMD.ts';
import { fitGlyphs, loadGlyphs } from './glyphs.ts';
import type { Img } from './Img.ts';

declare module '../../engine/scene.ts' {
  interface Widgets {
    BitmapFontUi: BitmapFontUi;
  }
}

const ACROSS = { top: 'start', middle: 'middle', bottom: 'end' } as const;

/** Shows a number in a scene's box, with one picture for each digit. */
export class BitmapFontUi extends Node {
  #glyphs: Img[] = [];
  #shown = '';

  /**
   * Shows a number in place of the one before. If the box has a width of its own, `horizontal` aligns the number in it,
   * and one that is too long is scaled down.
   */
  rushFntHBox(box: HBox, text: string | number, font: string, vertical?: AlignY, horizontal?: AlignX): void {
    const words = String(text);
    if (vertical) box.align = ACROSS[vertical];
    if (horizontal) box.pack = horizontal;
    fitGlyphs(this.#glyphs, font, words);
    for (const glyph of this.#glyphs) if (glyph.parent !== box) box.addChild(glyph);
    this.#shown = font + words;
    const isWanted = () => this.#shown === font + words;
    loadGlyphs(font, words, isWanted, (paths) => {
      for (const [i, glyph] of this.#glyphs.entries()) glyph.skin = paths[i];
      if (box.hasWidth) this.#fitInto(box);
    });
  }
  #fitInto(box: HBox): void {
    const length = this.#glyphs.reduce((sum, { width }) => sum + width, 0);
    for (const glyph of this.#glyphs) glyph.scale = Math.min(1, box.width / length);
    box.refresh();
  }

  /** Gives the glyphs back when the view or the list closes. */
  pushLabel(): void {
    ObjectPool.pushArr(this.#glyphs);
    this.#glyphs = [];
    this.#shown = '';
  }

  override destroy(withChildren = true): void {
    this.pushLabel();
    super.destroy(withChildren);
  }
}

registerWidget('BitmapFontUi', BitmapFontUi);
