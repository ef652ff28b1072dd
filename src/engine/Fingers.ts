import { guard } from './report.ts';
import type { Stage } from './Stage.ts';
import { timer } from './timer.ts';

/** Ms within which fingers belong to one grasp, of which only the first counts. Tapping thumbs are slower. */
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
  /** The fingers that the stage isn't done with, in the order in which they came down. */
  #line: Finger[] = [];
  /** The finger of which the stage has last heard. */
  #followed: Finger | undefined;
  /** A tap has yet to have its effect. */
  #isBusy = false;
  /** When the last finger came down: the time of the event, and when the page heard of it. */
  #lastDown = { since: 0, heard: 0 };

  constructor(stage: Stage) {
    this.#stage = stage;
  }

  down({ pointerId: id, isPrimary, timeStamp: since }: Pointer, ...at: Place): void {
    const [last, heard] = [this.#lastDown, performance.now()];
    this.#lastDown = { since, heard };
    // A primary finger is alone on the screen. Earlier ones have gone up, though no event has told it.
    if (isPrimary) for (const lost of this.#line.filter(({ isUp }) => !isUp)) this.#drop(lost);
    // Either time alone may be wrong: on iPhones, an event may have the time when another finger has last moved, and
    // after a long frame the page hears of both fingers at once.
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
  /** The system took the finger away, or it was lifted outside the page. */
  gone({ pointerId }: Pointer): void {
    const finger = this.#find(pointerId);
    if (finger) this.#drop(finger);
  }
  #drop(finger: Finger): void {
    const isFollowed = finger === this.#followed;
    // Fingers that came down while this one dragged or held something have only touched the screen by accident.
    this.#line = isFollowed && !this.#isFree ? [] : this.#line.filter((it) => it !== finger);
    if (isFollowed) this.#stage.fingerGone();
  }
  #find(id: number): Finger | undefined {
    return this.#line.find((it) => it.id === id && !it.isUp);
  }

  /** Tells the stage of the first finger in the line, until that has gone up or gives way. */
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
  /** The finger that the stage follows neither drags nor holds anything. */
  get #isFree(): boolean {
    return this.#stage.mayTap && !this.#stage.isHolding;
  }
}
