import { TimeUtil } from '../../../core/TimeUtil.ts';
import type { Node, Touch } from '../../../engine/Node.ts';
import { stage } from '../../../ui/stage.ts';

/** Ms from the press to the first repeated step, and between two steps. */
const manyUpTime = 200;

/** A button that takes one step for a tap, and one after the other while it is held, until a step is refused. */
export class HoldButton {
  readonly #button: Node;
  readonly #step: () => boolean;
  /** The release that ends a hold is no tap. */
  #hasRepeated = false;
  /** When the hold began or took its last step. */
  #clickTime = 0;

  /** `step` tells whether it was taken. */
  constructor(button: Node, step: () => boolean) {
    this.#button = button;
    this.#step = step;
    button.on('press', this.#pressed, this);
    button.on('tap', this.#tapped, this);
    button.on('leave', this.#end, this);
  }

  #pressed(): void {
    this.#end();
    this.#hasRepeated = false;
    this.#clickTime = TimeUtil.now();
    TimeUtil.addUpDate(this.#repeat, this);
    stage.on('release', this.#end, this);
    stage.on('move', this.#moved, this);
  }
  #moved({ stageX, stageY }: Touch): void {
    const { x, y } = this.#button.globalToLocal({ x: stageX, y: stageY });
    if (x < 0 || y < 0 || x > this.#button.width || y > this.#button.height) this.#end();
  }
  #repeat(now: number): void {
    if (now - this.#clickTime < manyUpTime) return;
    this.#hasRepeated = true;
    this.#clickTime = now;
    if (!this.#step()) this.#end();
  }
  #tapped(): void {
    if (!this.#hasRepeated) this.#step();
    this.#hasRepeated = false;
  }
  #end(): void {
    TimeUtil.removeUpDate(this);
    stage.offOwner(this);
  }
}
