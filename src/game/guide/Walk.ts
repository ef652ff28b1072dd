import { judgeNameArr, popUpEnds, type Step } from './steps.ts';

const MOST_TAPS = 4;

const closes = ({ guideName }: Step): boolean => popUpEnds.includes(guideName) || judgeNameArr.includes(guideName);

/** How far the player has followed the hand in the running guide. */
export class Walk {
  #taps = new Map<Step, number>();
  #last: Step | undefined;

  /** The player has tapped a step's target, or, without a step, has closed a pop-up by himself. */
  follow(step: Step | undefined): void {
    if (step?.clearsWay) this.#taps.clear();
    else if (step && !closes(step)) this.#taps.set(step, (this.#taps.get(step) ?? 0) + 1);
    this.#last = step;
  }

  /** Whether the player has tapped this step's target before. */
  knows(step: Step): boolean {
    return this.#taps.has(step);
  }
  /**
   * Whether the hand would lead the player back to where he has been: he was further on than this step, has tapped it
   * too often, or has only closed something since he tapped it.
   */
  leadsBack(steps: readonly Step[], next: Step): boolean {
    if (popUpEnds.includes(next.guideName)) return false;
    const wasFurther =
      next.isWay === true && [...this.#taps.keys()].some((it) => steps.indexOf(it) < steps.indexOf(next));
    const taps = this.#taps.get(next) ?? 0;
    return wasFurther || taps >= MOST_TAPS || (taps > 0 && (!this.#last || closes(this.#last)));
  }

  /** Whether the player has tapped a target that is more than a part of the way. */
  get hasArrived(): boolean {
    return [...this.#taps.keys()].some(({ isWay }) => !isWay);
  }
}
