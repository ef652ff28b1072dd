import { Box } from '../../engine/Box.ts';
import type { Node } from '../../engine/Node.ts';
import { ScrollPanel } from '../../engine/ScrollPanel.ts';
import { ICON_SIZE, NAME_HEIGHT } from './iconSize.ts';

const SHARE = { start: 0, middle: 0.5, end: 1 } as const;

/** Icons side by side. A panel to scroll them is made only if they don't fit: long lists have a strip in each row. */
export class IconStrip<Icon extends Node> extends Box {
  iconSize = ICON_SIZE;
  gap = 6;
  pack: keyof typeof SHARE = 'start';
  isNamed = false;
  /** Icons that don't fit go into further rows, instead of beyond the right edge. */
  wraps = false;

  readonly #icons: Icon[] = [];
  #panel: ScrollPanel | undefined;

  get icons(): readonly Icon[] {
    return this.#icons;
  }
  /** The height of all rows of icons together. */
  get iconsHeight(): number {
    return Math.max(0, Math.ceil(this.#icons.length / this.#columns) * this.#stepY - this.gap);
  }

  /**
   * Returns `count` icons in their places, the present ones first. Scrolls back to the start, unless they show the same
   * things as before (`isRefill`).
   */
  protected iconsFor(count: number, make: () => Icon, isRefill = false): readonly Icon[] {
    if (this.#panel && !isRefill) this.#panel.hScrollBar.value = this.#panel.vScrollBar.value = 0;
    for (const spare of this.#icons.splice(count)) spare.destroy();
    while (this.#icons.length < count) this.#icons.push(make());
    this.#arrange();
    return this.#icons;
  }

  protected override boxChanged(): void {
    super.boxChanged();
    if (this.#icons.length) this.#arrange();
  }

  get #stepY(): number {
    return this.iconSize + (this.isNamed ? NAME_HEIGHT : 0) + this.gap;
  }
  get #columns(): number {
    const fitting = Math.floor((this.width + this.gap) / (this.iconSize + this.gap));
    return Math.max(1, this.wraps ? Math.min(fitting, this.#icons.length) : this.#icons.length);
  }

  #arrange(): void {
    const columns = this.#columns;
    const step = this.iconSize + this.gap;
    const free = this.width - (columns * step - this.gap);
    const fits = this.wraps ? this.iconsHeight <= this.height : free >= 0;
    const holder = fits ? this : this.#scrolling();
    const left = Math.max(0, free) * SHARE[this.pack];
    if (this.#panel) this.#panel.visible = !fits;
    for (const [i, icon] of this.#icons.entries()) {
      if (icon.parent !== holder) holder.addChild(icon);
      icon.scale = this.iconSize / ICON_SIZE;
      icon.pos(left + (i % columns) * step, Math.floor(i / columns) * this.#stepY);
    }
  }
  #scrolling(): Node {
    this.#panel ??= this.addChild(new ScrollPanel());
    const { content } = this.#panel.size(this.width, this.height);
    content.height = this.iconsHeight;
    return content;
  }
}
