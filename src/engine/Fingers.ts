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
  since: number;
  until: number | undefined;
}

/**
 * Hands the stage one finger at a time. Of two thumbs that tap in turn, the next comes down before the last has gone up:
 * it waits until that tap has had its effect. A finger that drags or holds something keeps the stage; one that only rests
 * on the screen gives way.
 */
export class Fingers {
  readonly #stage: Stage;
  /** The first is the one that the stage follows, or has just followed. */
  #line: Finger[] = [];
  /** When the last one came down by its event, and when we heard of it. */
  #lastDown = { since: 0, heard: 0 };

  constructor(stage: Stage) {
    this.#stage = stage;
  }

  down({ pointerId: id, isPrimary, timeStamp: since }: Pointer, ...at: Place): void {
    // It is alone on the screen: nobody has told when the one before it went up.
    if (isPrimary && this.#first) this.#line = [];
    const heard = performance.now();
    const lastDown = this.#lastDown;
    // On iPhones, an event may tell when another finger has last moved. In a long frame, both are heard of at once.
    const isTogether = this.#line.length > 0 && since - lastDown.since < TOGETHER && heard - lastDown.heard < TOGETHER;
    this.#lastDown = { since, heard };
    if (isTogether) return;
    this.#line.push({ id, from: at, at, since, until: undefined });
    if (this.#line.length === 1) this.#begin();
    else this.#takeOver(since);
  }
  move({ pointerId, timeStamp }: Pointer, ...at: Place): void {
    const finger = this.#find(pointerId);
    if (!finger) return;
    finger.at = at;
    if (finger === this.#first) this.#stage.fingerMove(...at);
    else this.#takeOver(timeStamp);
  }
  up({ pointerId, timeStamp }: Pointer, ...at: Place): void {
    const finger = this.#find(pointerId);
    if (!finger) return;
    const isFirst = finger === this.#first;
    Object.assign(finger, { at, until: timeStamp });
    if (isFirst) this.#end(finger);
    // The first has lain there for longer than this whole tap.
    else this.#takeOver(Infinity);
  }
  /** The system took it away, or it was lifted elsewhere. */
  gone({ pointerId }: Pointer): void {
    const finger = this.#find(pointerId);
    if (!finger) return;
    if (finger !== this.#first) this.#line.splice(this.#line.indexOf(finger), 1);
    else {
      this.#line = [];
      this.#stage.fingerGone();
    }
  }

  /** The one that the stage follows. */
  get #first(): Finger | undefined {
    const [first] = this.#line;
    return first?.until ? undefined : first;
  }
  #find(id: number): Finger | undefined {
    return this.#line.find((it) => it.id === id && !it.until);
  }
  #begin(): void {
    const [finger] = this.#line;
    if (!finger) return;
    guard('press', () => this.#stage.fingerDown(...finger.from));
    if (finger.at !== finger.from) this.#stage.fingerMove(...finger.at);
    if (finger.until) this.#end(finger);
    // A tap that is over doesn't wait for one that may rest there for long.
    else if (this.#line.some(({ until }) => until)) this.#takeOver(Infinity);
  }
  #end({ at, since, until = since }: Finger): void {
    const { mayTap, isHolding } = this.#stage;
    // Who comes down while another one drags or holds something has only touched the screen.
    if (!mayTap || (isHolding && until - since > LONGEST_TAP)) this.#line.length = 1;
    // What fails here must not hold up every finger that follows.
    guard('tap', () => this.#stage.fingerUp(...at));
    timer.callLater(this, this.#next);
  }
  #next(): void {
    this.#line.shift();
    this.#begin();
  }
  #takeOver(now: number): void {
    const { mayTap, isHolding } = this.#stage;
    if (this.#first && mayTap && !isHolding && now - this.#first.since > LONGEST_TAP) this.#next();
  }
}
