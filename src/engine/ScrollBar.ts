import { Emitter } from './Emitter.ts';
import { timer } from './timer.ts';

/** Share of the speed that is left after each frame of running on. */
const FRICTION = 0.95;
/** How much of the way back an over-scrolled panel goes in each frame. */
const SPRING = 0.2;

/** The range and place of one scrolling direction. It has no picture; the panel shows where it stands. */
export class ScrollBar extends Emitter<{ change: ScrollBar }> {
  visible = true;
  skin = '';
  touchScrollEnabled = true;
  mouseWheelEnabled = true;
  /** Pixels that the content may be pulled beyond its ends. */
  elasticDistance = 100;
  min = 0;
  /** Set by code, a range stays until the panel is refreshed or filled anew. */
  fixedRange = false;

  #value = 0;
  #max = 0;
  #speed = 0;
  #held = false;

  get value(): number {
    return this.#value;
  }
  set value(value: number) {
    this.#go(Math.min(Math.max(value, this.min), Math.max(this.#max, this.min)));
  }

  get max(): number {
    return this.#max;
  }
  set max(value: number) {
    this.fixedRange = true;
    this.#max = value;
  }
  setRange(max: number): void {
    this.#max = max;
    if (!this.#held && !this.#speed && this.#value > max) this.value = max;
  }

  get elasticEnabled(): boolean {
    return this.elasticDistance > 0;
  }
  set elasticEnabled(on: boolean) {
    this.elasticDistance = on ? this.elasticDistance || 100 : 0;
  }

  /** Follows the finger; beyond the ends it follows more and more slowly. */
  drag(by: number): void {
    this.#held = true;
    this.#speed = by;
    const beyond = this.#value < this.min || this.#value > this.#max;
    const next = this.#value + (beyond ? by / 2 : by);
    this.#go(Math.min(Math.max(next, this.min - this.elasticDistance), this.#max + this.elasticDistance));
  }
  /** Runs on with the speed of the last drag and springs back from beyond an end. */
  letGo(): void {
    this.#held = false;
    timer.everyFrames(1, this, this.#run);
  }
  stopScroll(): void {
    this.#held = false;
    this.#speed = 0;
    timer.clear(this, this.#run);
  }

  #run(): void {
    const end = Math.min(Math.max(this.#value, this.min), Math.max(this.#max, this.min));
    const beyond = this.#value - end;
    this.#speed *= beyond ? 0.6 : FRICTION;
    const next = this.#value + this.#speed - beyond * SPRING;
    if (Math.abs(this.#speed) < 0.3 && Math.abs(beyond) < 0.5) {
      this.stopScroll();
      this.#go(end);
    } else if (this.elasticDistance) this.#go(next);
    else this.value = next;
  }

  #go(value: number): void {
    if (value === this.#value) return;
    this.#value = value;
    this.emit('change', this);
  }
}
