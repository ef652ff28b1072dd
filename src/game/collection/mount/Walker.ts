/** How a mount wanders through the park. Places are those of its figure's upper left corner. */

/** Pixels in a frame, on each axis. */
const ARMY_SPEED = 0.3;
const FRAMES_PER_SECOND = 60;
/** Seconds between changes of direction. */
const CHANGE_TIME = { least: 4, spread: 6 } as const;
const BODY = { w: 200, h: 100 } as const;
export const EDGES = { left: 75, right: 395 } as const;

type Direction = 1 | -1;

export class Walker {
  x: number;
  y: number;
  dir: [x: Direction, y: Direction];
  /** Twice as wide while the lead walks beside the mount. */
  bodyWidth: number = BODY.w;

  readonly #random: () => number;
  readonly #changeTime: number;
  readonly #touching = new Set<Walker>();
  #time = 0;

  constructor(x: number, y: number, random: () => number) {
    this.x = x;
    this.y = y;
    this.#random = random;
    this.dir = this.#anyDirection();
    this.#changeTime = CHANGE_TIME.least + CHANGE_TIME.spread * random();
  }

  /** Moves the mount by one frame. `lowest` is the largest y in the park. */
  step(all: readonly Walker[], lowest: number): void {
    if (++this.#time < FRAMES_PER_SECOND * this.#changeTime) {
      this.#bump(all);
    } else {
      this.dir = this.#anyDirection();
      this.#time = 0;
    }
    this.#checkLimit(lowest);
    this.x += ARMY_SPEED * this.dir[0];
    this.y += ARMY_SPEED * this.dir[1];
  }

  #anyDirection(): [Direction, Direction] {
    return [this.#random() < 0.5 ? -1 : 1, this.#random() < 0.5 ? -1 : 1];
  }
  /** Turns the mount inwards at an edge. Reversing it would make it shake if it had just turned for another reason. */
  #checkLimit(lowest: number): void {
    if (this.x <= EDGES.left) this.dir[0] = 1;
    if (this.x >= EDGES.right) this.dir[0] = -1;
    if (this.y <= 0) this.dir[1] = 1;
    if (this.y >= lowest) this.dir[1] = -1;
    this.y = Math.min(this.y, lowest);
  }
  /** Turns away from the first other mount in the way, once for each contact. */
  #bump(all: readonly Walker[]): void {
    for (const other of all) {
      if (other === this) continue;
      if (!this.#meets(other)) {
        this.#touching.delete(other);
        continue;
      }
      if (!this.#touching.has(other)) this.dir = [this.x < other.x ? -1 : 1, this.y < other.y ? -1 : 1];
      this.#touching.add(other);
      return;
    }
  }
  #meets(other: Walker): boolean {
    const dx = this.x - other.x + ARMY_SPEED * (this.dir[0] - other.dir[0]);
    const dy = this.y - other.y + ARMY_SPEED * (this.dir[1] - other.dir[1]);
    return -this.bodyWidth < dx && dx < other.bodyWidth && Math.abs(dy) < BODY.h;
  }
}
