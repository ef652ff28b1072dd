/**
 * What a finger does that stays. It holds what lies under it until it goes up, drags, slips off or is taken away, or until
 * something else lies there. A list may be filled anew meanwhile: the same thing is still held.
 */
import type { Node, Touch } from '../../engine/Node.ts';
import { timer } from '../../engine/timer.ts';
import { stage } from '../stage.ts';
import { findAgain } from '../tapRule.ts';
import { onTap } from './onTap.ts';

interface Pace {
  /** Ms until a finger that stays acts. */
  after: number;
  /** Ms between its steps; Infinity for a single one. */
  every: number;
}
interface Hold extends Pace {
  /** False ends the hold. */
  act(): unknown;
  end?(): void;
}

const STEADY: Pace = { after: 400, every: 60 };
const LONG_PRESS = 500;

/** Owns the timer and the listener of the hold that goes on. */
const FINGER = {};
const holds = new WeakMap<Node, Hold>();
let letGo = (): void => {};
/** When it goes up, a finger that has acted taps nothing. */
let hasActed = false;
let pressedAt = 0;

function begin(this: Node, touch: Touch): void {
  const find = findAgain(this, touch);
  const first = holds.get(this);
  let due: number | undefined;
  letGo();
  hasActed = false;
  stage.isHolding = true;
  pressedAt = timer.now;
  letGo = () => {
    letGo = () => {};
    stage.isHolding = false;
    timer.clearAll(FINGER);
    stage.offOwner(FINGER);
    first?.end?.();
  };
  stage.on('release', () => letGo(), FINGER);
  timer.everyFrames(1, FINGER, () => {
    const node = stage.mayTap ? find() : undefined;
    const hold = node && holds.get(node);
    // The clock may have stood still in a long frame: only now the finger is seen.
    due ??= timer.now + (first?.after ?? 0);
    if (!hold) letGo();
    else if (timer.now >= due) {
      due = timer.now + hold.every;
      hasActed = true;
      if (hold.act() === false) letGo();
    }
  });
}
function onHold(node: Node, hold: Hold): void {
  holds.set(node, hold);
  node.off('press', begin, node).on('press', begin, node);
}
const onShortTap = (node: Node, act: () => unknown): void =>
  onTap(node, () => {
    if (!hasActed) act();
  });

/** Does something at every tap, and again and again while the finger stays, until that is refused with false. */
export function whileHeld(button: Node, act: () => unknown, pace: Partial<Pace> = {}): void {
  button.tapSeries ??= 'count';
  onHold(button, { ...STEADY, ...pace, act });
  onShortTap(button, act);
}

/**
 * A tap does one thing, a finger that stays another, such as showing details. In a hurry the finger slides: it taps where
 * it goes up on the same thing.
 */
export function tapOrHold(node: Node, tap: () => void, hold: () => void): void {
  onHold(node, { after: LONG_PRESS, every: Infinity, act: hold });
  onShortTap(node, tap);
  node.off('release', slide, node).on('release', slide, node);
}
function slide(this: Node, touch: Touch): void {
  if (timer.now - pressedAt < LONG_PRESS && findAgain(this, touch)()) stage.forgiveSlip();
}

/** Shows something only as long as a finger lies there. */
export function whilePressed(node: Node, show: () => void, hide: () => void): void {
  onHold(node, { after: 0, every: Infinity, act: show, end: hide });
}
