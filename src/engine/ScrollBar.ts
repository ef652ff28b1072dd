import { Emitter } from './Emitter.ts';
import { timer } from './timer.ts';

/** Share of the speed that is left after each frame of running on. */
const FRICTION = 0.96;
/** How much of the way back an over-scrolled panel goes in each frame. */
const SPRING = 0.2;
/** Frames in which the finger's speed is taken: one that rests before it lifts throws nothing. */
const THROW = 5;
/** Pixels a frame. After a frame that took long, the whole way of the finger seems to lie in one. */
const FASTEST = 80;
/** Pixels a frame above which a touch stops the content and taps nothing. */
const FAST = 2;

/** The range and place of one scrolling direction. It has no picture; the panel shows where it stands. */
export class ScrollBar extends Emitter<{ change: ScrollBar }> {
  visible = true;
  skin = '';
  touchScrollEnabled = true;
  mouseWheelEnabled = true;
  /** Pixels that the content may be pulled beyond its ends. */
  elasticDistance = 100;
  min = 0;

  readonly #contentMax: () => number;
  #givenMax: number | undefined;
  #value = 0;
  #speed = 0;
  /** Finger, wheel or spring are at work: meanwhile the value may lie beyond the ends. */
  #isMoving = false;
  #pulls: { frame: number; by: number }[] = [];

  constructor(contentMax: () => number) {
    super();
    this.#contentMax = contentMax;
  }

  get value(): number {
    return this.#value;
  }
  /** Setting the value that it has changes nothing, also while the finger pulls the content beyond an end. */
  set value(value: number) {
    if (value !== this.#value) this.#go(this.#within(value));
  }

  /** The end of the content, unless code has set another. That stays until the panel is refreshed or filled anew. */
  get max(): number {
    return this.#givenMax ?? this.#contentMax();
  }
  set max(value: number) {
    this.#givenMax = value;
  }
  followContent(): void {
    this.#givenMax = undefined;
    this.contentChanged();
  }
  contentChanged(): void {
    if (this.#value > this.min && !this.#isMoving) this.#go(this.#within(this.#value));
  }

  get elasticEnabled(): boolean {
    return this.elasticDistance > 0;
  }
  set elasticEnabled(on: boolean) {
    this.elasticDistance = on ? this.elasticDistance || 100 : 0;
  }
  get runsFast(): boolean {
    return Math.abs(this.#speed) > FAST;
  }

  /** Follows the finger. */
  drag(by: number): void {
    this.#pulls.push({ frame: timer.frame, by });
    this.#pull(by);
  }
  /** Runs on with the speed of the finger and springs back from beyond an end. */
  letGo(): void {
    const pulls = this.#pulls.filter(({ frame }) => frame > timer.frame - THROW);
    const way = pulls.reduce((sum, { by }) => sum + by, 0);
    const frames = timer.frame - (pulls[0]?.frame ?? 0) + (pulls.at(-1)?.frame === timer.frame ? 1 : 0);
    this.#speed = Math.max(-FASTEST, Math.min(way / frames, FASTEST));
    this.#pulls = [];
    this.#isMoving = true;
    timer.everyFrames(1, this, this.#run);
  }
  /** A turn of the wheel, which also reaches beyond the ends for a moment. */
  turn(by: number): void {
    this.stopScroll();
    this.#pull(by);
    timer.everyFrames(1, this, this.#run);
  }
  stopScroll(): void {
    this.#pulls = [];
    this.#speed = 0;
    this.#isMoving = false;
    timer.clear(this, this.#run);
  }

  /** Beyond the ends, the content gives way only half as far. */
  #pull(by: number): void {
    this.#isMoving = true;
    const { max, min, elasticDistance } = this;
    const beyond = this.#value < min || this.#value > max;
    const next = this.#value + (beyond ? by / 2 : by);
    this.#go(Math.min(Math.max(next, min - elasticDistance), max + elasticDistance));
  }
  #run(): void {
    const end = this.#within(this.#value);
    const beyond = this.#value - end;
    this.#speed *= beyond ? 0.6 : FRICTION;
    const next = this.#value + this.#speed - beyond * SPRING;
    if (Math.abs(this.#speed) < 0.3 && Math.abs(beyond) < 0.5) {
      this.stopScroll();
      this.#go(end);
    } else if (this.elasticDistance) this.#go(next);
    else {
      // Content that has hit its end stands, and the next touch is a tap again.
      if (next !== this.#within(next)) this.stopScroll();
      this.value = next;
    }
  }

  #within(value: number): number {
    return Math.max(this.min, Math.min(value, this.max));
  }
  #go(value: number): void {
    if (value === this.#value) return;
    this.#value = value;
    this.emit('change', this);
  }
}
