import { Node } from './Node.ts';

/** A plain container. Touches pass through its empty parts. */
export class Box extends Node {
  override mouseThrough = true;
}

type Across = 'start' | 'middle' | 'end';

/** Keeps its visible children one after the other and is as large as they need. */
abstract class RowBox extends Box {
  #space = 0;
  #align: Across = 'start';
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

  refresh(): void {
    if (this.#placing || this.destroyed) return;
    this.#placing = true;
    const shown = this.children.filter((it) => it.visible);
    const [length, breadth] = this.along === 'x' ? (['width', 'height'] as const) : (['height', 'width'] as const);
    const room = this.along === 'x' ? this.hasHeight : this.hasWidth;
    const widest = room ? this[breadth] : Math.max(0, ...shown.map((it) => extent(it, breadth)));
    let at = 0;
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

const SHARE: Record<Across, number> = { start: 0, middle: 0.5, end: 1 };
const extent = (node: Node, side: 'width' | 'height'): number =>
  side === 'width' ? node.width * node.scaleX : node.height * node.scaleY;

export class HBox extends RowBox {
  protected readonly along = 'x';
}
export class VBox extends RowBox {
  protected readonly along = 'y';
}
