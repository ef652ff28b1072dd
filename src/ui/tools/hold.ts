/**
 * What a finger does that stays down. It holds a node until it goes up, drags, slips off or is taken away, or until
 * something else lies under it. If the node's list is filled anew meanwhile, the same thing is still held.
 */
import type { Node, Touch } from '../../engine/Node.ts';
import { timer } from '../../engine/timer.ts';
import { stage } from '../stage.ts';
import { findAgain } from '../tapRule.ts';
import { onTap } from './onTap.ts';

interface Pace {
  /** Ms after which holding the node acts for the first time. */
  after: number;
  /** Ms between further times; Infinity to act only once. */
  every: number;
}
interface Hold extends Pace {
  /** Returns false to end the hold. */
  act(): unknown;
  end?(): void;
}

const STEADY: Pace = { after: 400, every: 60 };
const LONG_PRESS = 500;

/** Owns the timer and the listener of the present hold. */
const FINGER = {};
const holds = new WeakMap<Node, Hold>();
let letGo = (): void => {};
/** The present hold has acted, so the finger taps nothing when it goes up. */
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
    // Counted from the first frame after the touch, because the touch may have come in the middle of a long frame.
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

/** Calls `act` at every tap, and again and again while the finger stays, until `act` returns false. */
export function whileHeld(button: Node, act: () => unknown, pace: Partial<Pace> = {}): void {
  button.tapSeries ??= 'count';
  onHold(button, { ...STEADY, ...pace, act });
  onShortTap(button, act);
}

/**
 * Calls `tap` for a tap and `hold`, which may show details, for a finger that stays. A quick finger often slides: if it
 * goes up on the same thing, it counts as a tap.
 */
export function tapOrHold(node: Node, tap: () => void, hold: () => void): void {
  onHold(node, { after: LONG_PRESS, every: Infinity, act: hold });
  onShortTap(node, tap);
  node.off('release', slide, node).on('release', slide, node);
}
function slide(this: Node, touch: Touch): void {
  if (timer.now - pressedAt < LONG_PRESS && findAgain(this, touch)()) stage.forgiveSlip();
}

/** Calls `show` when a finger goes down on a node, and `hide` when it is gone. */
export function whilePressed(node: Node, show: () => void, hide: () => void): void {
  onHold(node, { after: 0, every: Infinity, act: show, end: hide });
}
