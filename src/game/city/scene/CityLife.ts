import { Box } from '../../../engine/Box.ts';
import type { Image } from '../../../engine/Image.ts';
import type { Node } from '../../../engine/Node.ts';
import { timer } from '../../../engine/timer.ts';
import { cloudShades, clouds, cranes, fire, glints, type Living, petals, type Spot, smoke } from './life.ts';

interface Places {
  x_groundSp: Node;
  x_sky: Image;
  x_farPeaks: Image;
  x_nearPeaks: Image;
  x_waterSp: Node;
  x_airSp: Node;
  x_twig: Image;
}

interface Hearth {
  smoke?: Spot;
  fires: readonly Spot[];
}
/** Fires and lanterns, by the number of the building; they burn while it is open. */
const hearths: Readonly<Record<number, Hearth>> = {
  1: {
    fires: [
      { x: 145, y: 890, size: 0.9 },
      { x: 255, y: 890, size: 0.9 },
    ],
  },
  2: {
    fires: [
      { x: 524, y: 630, size: 0.8 },
      { x: 668, y: 630, size: 0.8 },
    ],
  },
  4: { smoke: { x: 160, y: 636, size: 0.62 }, fires: [{ x: 112, y: 738, size: 2 }] },
  8: {
    fires: [
      { x: 498, y: 870, size: 0.8 },
      { x: 641, y: 870, size: 0.8 },
    ],
  },
};
/** Design units by which a layer moves when the city is pulled as far as it goes. Near things move the other way. */
const DEPTHS = { x_farPeaks: 9, x_nearPeaks: 22, x_twig: -26 } as const;
/** How far a finger has to go for all of it. */
const REACH = 260;
const EASE_MS = 170;
const SWAY_MS = 5200;

/** Moves all that lives in the city, and the layers of the landscape against each other. */
export class CityLife {
  readonly #places: Places;
  readonly #hearths = new Map<number, Node>();
  readonly #living: readonly Living[];
  readonly #rest: Record<keyof typeof DEPTHS, number>;
  #beside = 0;
  #pull = 0;
  #goal = 0;
  #last = timer.now;

  constructor(places: Places) {
    this.#places = places;
    const { x_farPeaks, x_nearPeaks, x_twig } = places;
    this.#rest = { x_farPeaks: x_farPeaks.x, x_nearPeaks: x_nearPeaks.x, x_twig: x_twig.x };
    this.#living = [
      ...clouds(x_farPeaks),
      ...cranes(x_nearPeaks),
      ...cloudShades(places.x_waterSp),
      ...glints(places.x_waterSp),
      ...Object.entries(hearths).flatMap(([number, hearth]) => this.#kindle(Number(number), hearth)),
      ...petals(places.x_airSp),
    ];
  }
  #kindle(number: number, { smoke: chimney, fires }: Hearth): Living[] {
    const hearth = this.#places.x_airSp.addChild(new Box());
    this.#hearths.set(number, hearth);
    return [...fires.flatMap((it) => fire(hearth, it)), ...(chimney ? smoke(hearth, chimney) : [])];
  }
  /** Nobody keeps a fire in a locked building. */
  setOpen(building: number, isOpen: boolean): void {
    const hearth = this.#hearths.get(building);
    if (hearth) hearth.visible = isOpen;
  }

  start(): void {
    timer.onStep(this.#step);
  }
  stop(): void {
    timer.offStep(this.#step);
  }
  /** The twig hangs in from the edge of the window, so far beside the stage. */
  fit(beside: number): void {
    this.#beside = beside;
  }
  /** A finger drags the city by so much; 0 lets it go. */
  pull(distance: number): void {
    this.#goal = Math.max(-1, Math.min(1, distance / REACH));
  }

  readonly #step = (): void => {
    // A window covers the city.
    if (!this.#places.x_groundSp.parent?.visible) return;
    const { now } = timer;
    const passed = now - this.#last;
    this.#last = now;
    this.#pull += (this.#goal - this.#pull) * (1 - Math.exp(-passed / EASE_MS));
    const shift = this.#pull + Math.sin(now / SWAY_MS) * 0.16;
    for (const [name, depth] of Object.entries(DEPTHS)) {
      const layer = name as keyof typeof DEPTHS;
      this.#places[layer].x = this.#rest[layer] + shift * depth;
    }
    this.#places.x_twig.x -= this.#beside;
    this.#places.x_twig.rotation = Math.sin(now / 2100) * 1.6;
    for (const it of this.#living) it.move(now);
  };
}
