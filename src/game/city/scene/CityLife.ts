import type { Scenes } from '../../../../generated/scenes/fields.ts';
import { clamp } from '../../../core/clamp.ts';
import { Box } from '../../../engine/Box.ts';
import type { Image } from '../../../engine/Image.ts';
import type { Node } from '../../../engine/Node.ts';
import { timer } from '../../../engine/timer.ts';
import { buildings } from './buildings.ts';
import { clouds, cranes, fire, glints, type Living, mists, petals, type Spot, smoke } from './life.ts';

interface Hearth {
  smoke?: Spot;
  fires: readonly Spot[];
}
/** Fires and lanterns in the pictures of the buildings, by their numbers; they burn while the building is open. */
const hearths: Readonly<Record<number, Hearth>> = {
  1: {
    fires: [
      { x: 76, y: 84, size: 0.9 },
      { x: 184, y: 84, size: 0.9 },
    ],
  },
  2: {
    fires: [
      { x: 40, y: 128, size: 1 },
      { x: 220, y: 128, size: 1 },
    ],
  },
  4: { smoke: { x: 186, y: 38, size: 0.72 }, fires: [{ x: 130, y: 156, size: 2.3 }] },
  8: {
    fires: [
      { x: 40, y: 114, size: 1 },
      { x: 220, y: 114, size: 1 },
    ],
  },
};
/** The width for which the fires above are placed. In the city, buildings are smaller or larger. */
const DRAWN_WIDTH = 260;

/** Design units by which a layer moves when the city is pulled as far as it goes. Near things move the other way. */
const DEPTHS = { x_farPeaks: 9, x_nearPeaks: 22, x_twig: -26 } as const;
/** How far a finger has to drag until the layers move no further. */
const REACH = 260;
const EASE_MS = 170;
const SWAY_MS = 5200;

/** Moves smoke, clouds, birds and the like in the city, and the layers of the landscape against each other. */
export class CityLife {
  readonly #city: Scenes['MainCity/MainCity'];
  readonly #hearths = new Map<number, Node>();
  readonly #living: readonly Living[];
  readonly #rest: Record<keyof typeof DEPTHS, number>;
  #beside = 0;
  #pull = 0;
  #goal = 0;
  #last = timer.now;

  constructor(city: Scenes['MainCity/MainCity']) {
    this.#city = city;
    const { x_farPeaks, x_nearPeaks, x_twig } = city;
    this.#rest = { x_farPeaks: x_farPeaks.x, x_nearPeaks: x_nearPeaks.x, x_twig: x_twig.x };
    this.#living = [
      ...clouds(x_farPeaks),
      ...cranes(x_nearPeaks),
      ...glints(city.x_waterSp),
      ...mists(city.x_waterSp),
      ...buildings.flatMap(({ number, image }) => this.#lightFires(number, city[image])),
      ...petals(city.x_airSp),
    ];
  }
  #lightFires(number: number, { x, y, width }: Image): Living[] {
    const found = hearths[number];
    if (!found) return [];
    const hearth = this.#city.x_airSp.addChild(new Box());
    Object.assign(hearth, { x, y, scale: width / DRAWN_WIDTH });
    this.#hearths.set(number, hearth);
    return [...found.fires.flatMap((it) => fire(hearth, it)), ...(found.smoke ? smoke(hearth, found.smoke) : [])];
  }
  /** Shows the fires of a building only while it is open. */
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
  /** Places the twig at the window's edge, which is `beside` design units beside the stage. */
  fit(beside: number): void {
    this.#beside = beside;
  }
  /** A finger drags the city by `distance` design units; 0 lets it go. */
  pull(distance: number): void {
    this.#goal = clamp(distance / REACH, -1, 1);
  }

  readonly #step = (): void => {
    // A window covers the city.
    if (!this.#city.x_groundSp.parent?.visible) return;
    const { now } = timer;
    const passed = now - this.#last;
    this.#last = now;
    this.#pull += (this.#goal - this.#pull) * (1 - Math.exp(-passed / EASE_MS));
    const shift = this.#pull + Math.sin(now / SWAY_MS) * 0.16;
    for (const [name, depth] of Object.entries(DEPTHS)) {
      const layer = name as keyof typeof DEPTHS;
      this.#city[layer].x = this.#rest[layer] + shift * depth;
    }
    this.#city.x_twig.x -= this.#beside;
    this.#city.x_twig.rotation = Math.sin(now / 2100) * 1.6;
    for (const it of this.#living) it.move(now);
  };
}
