import { guard } from './report.ts';
import type { Stage } from './Stage.ts';
import { timer } from './timer.ts';

/** Ms: closer together than thumbs that tap in turn. Such fingers belong to one grasp, and only the first counts. */
const TOGETHER = 60;
/** Ms after which a finger isn't tapping any more. */
const LONGEST_TAP = 300;

/** What counts of a `PointerEvent`. */
type Pointer = Pick<PointerEvent, 'pointerId' | 'isPrimary' | 'timeStamp'>;
/** Physical pixels of the canvas. */
type Place = readonly [x: number, y: number];

interface Finger {
  id: number;
  from: Place;
  at: Place;
  /** When it came down, and when it was last heard of. */
  since: number;
  until: number;
  isUp: boolean;
}

/**
 * Hands the stage one finger at a time, in the order in which they came down. Of two thumbs that tap in turn, the next
 * comes down before the last has gone up: it waits until that tap has had its effect. A finger that drags or holds
 * something keeps the stage; one that only rests on the screen gives way.
 */
export class Fingers {
  readonly #stage: Stage;
  /** Those that the stage has yet to be done with. */
  #line: Finger[] = [];
  /** The one that it has last heard of. */
  #followed: Finger | undefined;
  /** A tap has yet to have its effect. */
  #isBusy = false;
  /** When the last one came down by its event, and when we heard of it. */
  #lastDown = { since: 0, heard: 0 };

  constructor(stage: Stage) {
    this.#stage = stage;
  }

  down({ pointerId: id, isPrimary, timeStamp: since }: Pointer, ...at: Place): void {
    const [last, heard] = [this.#lastDown, performance.now()];
    this.#lastDown = { since, heard };
    // It is alone on the screen: of those before it, nobody has told when they went up.
    if (isPrimary) for (const lost of this.#line.filter(({ isUp }) => !isUp)) this.#drop(lost);
    // On iPhones, an event may tell when another finger has last moved. In a long frame, both are heard of at once.
    else if (since - last.since < TOGETHER && heard - last.heard < TOGETHER) return;
    this.#line.push({ id, from: at, at, since, until: since, isUp: false });
    this.#goOn();
  }
  move({ pointerId, timeStamp: until }: Pointer, ...at: Place): void {
    const finger = this.#find(pointerId);
    if (!finger) return;
    Object.assign(finger, { at, until });
    if (finger === this.#followed) this.#stage.fingerMove(...at);
    else this.#goOn();
  }
  up({ pointerId, timeStamp: until }: Pointer, ...at: Place): void {
    const finger = this.#find(pointerId);
    if (!finger) return;
    Object.assign(finger, { at, until, isUp: true });
    this.#goOn();
  }
  /** The system took it away, or it was lifted elsewhere. */
  gone({ pointerId }: Pointer): void {
    const finger = this.#find(pointerId);
    if (finger) this.#drop(finger);
  }
  #drop(finger: Finger): void {
    const isFollowed = finger === this.#followed;
    // Who comes down while another one drags or holds something has only touched the screen.
    this.#line = isFollowed && !this.#isFree ? [] : this.#line.filter((it) => it !== finger);
    if (isFollowed) this.#stage.fingerGone();
  }
  #find(id: number): Finger | undefined {
    return this.#line.find((it) => it.id === id && !it.isUp);
  }

  /** The stage hears of the first in the line, until that has gone up or gives way. */
  #goOn(): void {
    const [first, ...others] = this.#line;
    if (!first || this.#isBusy) return;
    if (first !== this.#followed) {
      this.#followed = first;
      guard('press', () => this.#stage.fingerDown(...first.from));
      if (first.at !== first.from) this.#stage.fingerMove(...first.at);
    }
    if (first.isUp) this.#lift(first);
    else if (this.#isFree && others.some(({ isUp, until }) => isUp || until - first.since > LONGEST_TAP)) {
      this.#line.shift();
      this.#goOn();
    }
  }
  #lift({ at, since, until }: Finger): void {
    const hasHeld = this.#stage.isHolding && until - since > LONGEST_TAP;
    this.#line.shift();
    this.#isBusy = true;
    // What fails here must not hold up every finger that follows.
    guard('tap', () => this.#stage.fingerUp(...at));
    // Only now it is known whether a finger that has slid taps all the same.
    if (hasHeld || !this.#stage.mayTap) this.#line = [];
    timer.callLater(this, () => {
      this.#isBusy = false;
      this.#goOn();
    });
  }
  /** The finger neither drags nor holds anything. */
  get #isFree(): boolean {
    return this.#stage.mayTap && !this.#stage.isHolding;
  }
}
