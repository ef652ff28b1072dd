export interface Slot {
  x: number;
  y: number;
  width: number;
  height: number;
}

interface Shelf {
  y: number;
  height: number;
  /** Free stretches, from left to right. */
  free: { x: number; width: number }[];
}

/** A rectangle may stand on a shelf up to this many times its height, and `STEP` more. */
const SLACK = 1.25;
const STEP = 4;

/** Packs rectangles of similar heights into rows of one large one. */
export class Shelves {
  readonly #width: number;
  readonly #height: number;
  #shelves: Shelf[] = [];
  #used = 0;

  constructor(width: number, height: number) {
    this.#width = width;
    this.#height = height;
  }

  take(width: number, height: number): Slot | undefined {
    const shelf =
      this.#shelves.find((it) => it.height >= height && it.height <= height * SLACK + STEP && fits(it, width)) ??
      this.#newShelf(height);
    const stretch = shelf?.free.find((it) => it.width >= width);
    if (!shelf || !stretch) return undefined;
    const slot = { x: stretch.x, y: shelf.y, width, height };
    stretch.x += width;
    stretch.width -= width;
    if (stretch.width === 0) shelf.free.splice(shelf.free.indexOf(stretch), 1);
    return slot;
  }

  giveBack(slot: Slot): void {
    const shelf = this.#shelves.find((it) => it.y === slot.y);
    if (!shelf) return;
    shelf.free.push({ x: slot.x, width: slot.width });
    shelf.free = joined(shelf.free);
    this.#dropEmptyShelves();
  }

  #newShelf(height: number): Shelf | undefined {
    const rounded = Math.min(Math.ceil(height / STEP) * STEP, this.#height - this.#used);
    if (rounded < height) return undefined;
    const shelf = { y: this.#used, height: rounded, free: [{ x: 0, width: this.#width }] };
    this.#shelves.push(shelf);
    this.#used += rounded;
    return shelf;
  }

  /** Empty shelves at the end make room for ones of another height. */
  #dropEmptyShelves(): void {
    for (let last = this.#shelves.at(-1); last?.free[0]?.width === this.#width; last = this.#shelves.at(-1)) {
      this.#used = last.y;
      this.#shelves.pop();
    }
  }
}

const fits = (shelf: Shelf, width: number): boolean => shelf.free.some((it) => it.width >= width);

function joined(free: Shelf['free']): Shelf['free'] {
  const out: Shelf['free'] = [];
  for (const next of free.sort((a, b) => a.x - b.x)) {
    const last = out.at(-1);
    if (last && last.x + last.width === next.x) last.width += next.width;
    else out.push(next);
  }
  return out;
}
