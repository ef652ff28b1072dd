import { Node } from './Node.ts';

/** A plain container. Touches pass through its empty parts. */
export class Box extends Node {
  override mouseThrough = true;
}

type Across = 'start' | 'middle' | 'end';

/** Share of the free room that lies before the children. Rows and texts have different words for the same. */
const SHARE = { start: 0, left: 0, top: 0, middle: 0.5, center: 0.5, end: 1, right: 1, bottom: 1 } as const;

/** Keeps its visible children one after the other and is as large as they need. */
abstract class RowBox extends Box {
  #space = 0;
  #align: Across = 'start';
  #pack: keyof typeof SHARE = 'start';
  #placing = false;

  protected abstract readonly along: 'x' | 'y';

  get space(): number {
    return this.#space;
  }
  set space(value: number) {
    this.#space = value;
    this.refresh();
  }
  /** How the children stand across the row. */
  get align(): Across {
    return this.#align;
  }
  set align(value: Across) {
    this.#align = value;
    this.refresh();
  }

  /** Where the row stands in a box that is longer than it. */
  get pack(): keyof typeof SHARE {
    return this.#pack;
  }
  set pack(value: keyof typeof SHARE) {
    this.#pack = value;
    this.refresh();
  }

  refresh(): void {
    if (this.#placing || this.destroyed) return;
    this.#placing = true;
    const shown = this.children.filter((it) => it.visible);
    const [length, breadth] = this.along === 'x' ? (['width', 'height'] as const) : (['height', 'width'] as const);
    const hasBreadth = this.along === 'x' ? this.hasHeight : this.hasWidth;
    const widest = hasBreadth ? this[breadth] : Math.max(0, ...shown.map((it) => extent(it, breadth)));
    const taken = shown.reduce((sum, it) => sum + extent(it, length) + this.#space, -this.#space);
    const longer = (length === 'width' ? this.hasWidth : this.hasHeight) ? this[length] - taken : 0;
    let at = longer * SHARE[this.#pack];
    for (const child of shown) {
      const free = (widest - extent(child, breadth)) * SHARE[this.#align];
      const [x, y] = this.along === 'x' ? [at, free] : [free, at];
      child.pos(x + child.x - child.edge('x'), y + child.y - child.edge('y'));
      at += extent(child, length) + this.#space;
    }
    this.#placing = false;
    super.childBoxChanged();
  }

  protected override childBoxChanged(): void {
    this.refresh();
  }
}

const extent = (node: Node, side: 'width' | 'height'): number =>
  side === 'width' ? node.width * node.scaleX : node.height * node.scaleY;

export class HBox extends RowBox {
  protected readonly along = 'x';
}
export class VBox extends RowBox {
  protected readonly along = 'y';
}
