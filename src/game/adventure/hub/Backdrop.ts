import { Image } from '../../../engine/Image.ts';
import { cranes, type Living, petals } from '../../city/scene/life.ts';
import type { Hub } from './nodes.ts';

/** The chapters take their land from these in turn. */
const LANDS = [1, 2, 3, 4, 101];
/** From near to far, as the pictures of a land are numbered, with design units for each sixtieth of a second. */
const LAYERS = [
  ['x_mapBox', 3.6],
  ['x_mapBox1', 3.2],
  ['x_mapBox2', 3],
  ['x_hillBox', 0.8],
  ['x_peakBox', 0.2],
] as const;
const FRAME = 1000 / 60;
const TILE = 720;
/** The places of a layer's tiles, enough for wide windows. */
const TILES = [-2, -1, 0, 1, 2, 3];

const pictureOf = (chapter: number, layer: number): string =>
  `image/Adventure/idlemap${LANDS[(chapter - 1) % LANDS.length] ?? LANDS[0]}_${layer}.png`;

/** What a chapter's land is made of. */
export const landPictures = (chapter: number): string[] => [1, 2, 3, 4, 5, 6].map((layer) => pictureOf(chapter, layer));

/** The land that passes behind and before the lane. */
export class Backdrop {
  isStop = true;
  readonly #hub: Hub;
  readonly #tiles: readonly (readonly Image[])[];
  readonly #skies: readonly Image[];
  readonly #living: readonly Living[];
  #now = 0;

  constructor(hub: Hub) {
    this.#hub = hub;
    // Each tile reaches a little under the next, so that no seam shows.
    this.#tiles = LAYERS.map(([name]) =>
      TILES.map((place) => hub[name].addChild(picture(place * TILE).size(TILE + 1, hub[name].height))),
    );
    this.#skies = [hub.x_sky, ...[-1, 1].map((side) => hub.x_sky.addChild(picture(side * hub.x_sky.width)))];
    this.#living = [...cranes(hub.x_skyLife), ...petals(hub.x_airLife)];
  }

  show(chapter: number): void {
    const pictures = landPictures(chapter);
    for (const [i, tiles] of [...this.#tiles, this.#skies].entries()) {
      for (const tile of tiles) tile.skin = pictures[i] ?? '';
    }
  }

  /** Lets so many ms pass. */
  frameUp(ms: number): void {
    this.#now += ms;
    for (const it of this.#living) it.move(this.#now);
    if (this.isStop) return;
    for (const [name, speed] of LAYERS) this.#hub[name].x = (this.#hub[name].x - (speed * ms) / FRAME) % TILE;
  }
}

const picture = (x: number): Image => Object.assign(new Image(), { x, mouseEnabled: false });
