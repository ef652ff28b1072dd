import type { Image } from '../../../engine/Image.ts';
import type { Node } from '../../../engine/Node.ts';

/** How far the middles of the four colours stand from the middle of their row. */
const OFFSETS = [-120, -40, 40, 120];

/** Lets the player choose a badge's colour on a `badgeChoice`. */
export class BadgeChoice {
  readonly #ring: Node;
  #chosen = 1;

  constructor(colours: readonly Image[], ring: Node) {
    this.#ring = ring;
    for (const [i, colour] of colours.entries())
      colour.on('tap', () => {
        this.chosen = i + 1;
      });
    this.chosen = 1;
  }
  /** The chosen colour, from 1 to 4. */
  get chosen(): number {
    return this.#chosen;
  }
  set chosen(colour: number) {
    this.#chosen = colour;
    this.#ring.centerX = OFFSETS[colour - 1] ?? OFFSETS[0]!;
  }
}
