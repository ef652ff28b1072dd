import { Node } from '../../engine/Node.ts';
import { timer } from '../../engine/timer.ts';

/** A node, or those of a shared piece, such as `this.seat1`. */
type Place = Node | Readonly<Record<string, Node>>;

const waits = new WeakMap<Node, () => boolean>();

/**
 * For what a window can't say before the server has told: a place in a ranking, a count, whether the player may take
 * part. These nodes keep their places, but are empty until then:
 *
 *     override init(): void {
 *       untilTold(() => season().isTold, this.x_rank, this.x_signUpBtn, this.seat1);
 *     }
 */
export function untilTold(isTold: () => boolean, ...places: readonly Place[]): void {
  for (const node of places.flatMap((it) => (it instanceof Node ? it : Object.values(it)))) {
    waits.set(node, isTold);
    look.call(node);
  }
}

function look(this: Node): void {
  this.isBlank = !waits.get(this)?.();
  // A view that comes back to the stage calls `untilTold` again.
  if (this.isBlank && this.stage) timer.onceAfterFrames(1, this, look);
}
