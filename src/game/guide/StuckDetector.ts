import type { Node } from '../../engine/Node.ts';

const MOST_RETURNS = 3;

/** Notices when the hand keeps pointing at a node although the player taps it again and again. */
export class StuckDetector {
  #selectTarget: Node | undefined;
  #planJumpNum = 0;
  /** Whether the hand was placed anew since the last tap. */
  #clickBtnOk = true;

  /** Counts a tap. False if the hand hasn't been placed anew since the last one. */
  tapped(target: Node): boolean {
    if (!this.#clickBtnOk) return false;
    this.#clickBtnOk = false;
    this.#planJumpNum = target === this.#selectTarget ? this.#planJumpNum + 1 : 0;
    return true;
  }

  /** Called when the hand is placed. True if the guide is stuck. */
  pointed(target: Node | undefined): boolean {
    if (this.#clickBtnOk) return false;
    const isSame = target === this.#selectTarget;
    const isStuck = isSame && this.#planJumpNum >= MOST_RETURNS;
    if (!isSame || isStuck) this.#planJumpNum = 0;
    this.#selectTarget = isStuck ? undefined : target;
    this.#clickBtnOk = true;
    return isStuck;
  }
}
