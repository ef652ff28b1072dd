import type { Node } from '../../engine/Node.ts';

const MOST_RETURNS = 3;

/** Notices a pointer that keeps coming back to the node which the player keeps tapping. */
export class StuckDetector {
  #selectTarget: Node | undefined;
  #planJumpNum = 0;
  /** The pointer has been placed since the last tap. */
  #clickBtnOk = true;

  /** False for a further tap before the pointer has been placed again. */
  tapped(target: Node): boolean {
    if (!this.#clickBtnOk) return false;
    this.#clickBtnOk = false;
    this.#planJumpNum = target === this.#selectTarget ? this.#planJumpNum + 1 : 0;
    return true;
  }

  /** True when the guide is stuck. */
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
