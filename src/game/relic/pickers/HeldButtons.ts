import { TimeUtil } from '../../../core/TimeUtil.ts';
import type { Node, Touch } from '../../../engine/Node.ts';
import { stage } from '../../../ui/stage.ts';

/** Milliseconds. */
const BETWEEN_STEPS = 150;

/** A button, and its step, which tells whether it was taken. */
type Action = readonly [button: Node, step: () => boolean];

function isOver(button: Node, { stageX, stageY }: Touch): boolean {
  const { x, y } = button.globalToLocal({ x: stageX, y: stageY });
  return button.visible && x >= 0 && y >= 0 && x <= button.width && y <= button.height;
}

/** Buttons that repeat their step while held, until one is refused. The finger may slide from one to another. */
export class HeldButtons {
  readonly #actions: readonly Action[];
  #held: Action | undefined;
  #lastStep = -Infinity;

  constructor(...actions: Action[]) {
    this.#actions = actions;
    for (const action of actions) action[0].on('press', () => this.#pressed(action));
  }

  end(): void {
    this.#held = undefined;
    TimeUtil.removeUpDate(this);
    stage.offOwner(this);
  }

  #pressed(action: Action): void {
    this.end();
    this.#held = action;
    TimeUtil.addUpDate(this.#repeat, this);
    stage.on('release', this.end, this);
    stage.on('move', this.#moved, this);
    this.#step(TimeUtil.now());
  }
  #moved(touch: Touch): void {
    // Off the buttons the hold only pauses, or no finger could cross the gap between them.
    this.#held = this.#actions.find(([button]) => isOver(button, touch));
  }
  #repeat(now: number): void {
    if (now - this.#lastStep >= BETWEEN_STEPS) this.#step(now);
  }
  #step(now: number): void {
    if (!this.#held) return;
    this.#lastStep = now;
    if (!this.#held[1]()) this.end();
  }
}
