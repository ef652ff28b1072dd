import { TweenManager } from '../../../core/TweenManager.ts';
import type { Image } from '../../../engine/Image.ts';
import type { Node, Point } from '../../../engine/Node.ts';

const BOB = { distance: 10, ms: 1000 } as const;
const MEET_MS = 500;
const DRIFT = { distance: 30, ms: 600, stepMs: 200 } as const;
const RETURN_MS = 400;

/** The four orbs that float before a summon's altar, and fly into it when the player draws. */
export class Orbs {
  readonly #orbs: readonly Image[];
  readonly #homes: readonly Point[];
  readonly #centre: Point;

  constructor(orbs: readonly Image[], centre: Point) {
    this.#orbs = orbs;
    this.#homes = orbs.map(({ x, y }) => ({ x, y }));
    this.#centre = { x: centre.x, y: centre.y };
  }

  /** Shows the orbs at rest, or none without pictures. A flight that was under way ends without its callback. */
  show(pictures: string | undefined): void {
    for (const [i, orb] of this.#orbs.entries()) orb.skin = pictures && `${pictures}${i + 1}.png`;
    this.rest();
  }
  rest(): void {
    for (const [i, orb] of this.#orbs.entries()) {
      const { x, y } = this.#homes[i]!;
      Object.assign(orb, { x, y, alpha: 0 });
      move(orb).to({ alpha: 1 }, RETURN_MS);
      TweenManager.get<Node>(orb, { loop: true })
        .to({ y: y + (i % 2 ? -BOB.distance : BOB.distance) }, BOB.ms)
        .to({ y }, BOB.ms);
    }
  }

  /** All orbs fly to the centre at once. */
  meet(met: () => void): void {
    const flights = this.#orbs.map((orb) => move(orb).to({ ...this.#centre, alpha: 0 }, MEET_MS));
    flights.at(-1)?.call(met);
  }
  /** The orbs drift apart, and then fly to the centre one after the other. */
  flyInTurn(): void {
    for (const [i, orb] of this.#orbs.entries()) {
      const x = orb.x + Math.sign(orb.x - this.#centre.x) * DRIFT.distance;
      move(orb)
        .to({ x, y: orb.y + DRIFT.distance, alpha: 1 }, DRIFT.ms + i * DRIFT.stepMs)
        .to({ ...this.#centre, alpha: 0 }, DRIFT.stepMs);
    }
  }
}

function move(orb: Node) {
  TweenManager.removeByTarget(orb);
  return TweenManager.get(orb);
}
