import { SocketControl } from '../../core/SocketControl.ts';
import { TxtContents as T } from '../../core/texts.ts';
import { timer } from '../../engine/timer.ts';
import { TipsControl } from '../../ui/TipsControl.ts';
import type { LateState } from './Told.ts';

/** Ms without an open request after which nobody asks any more: `fetch` pauses for less between its tries. */
const SILENCE = 2500;
/** Ms for which a screen waits at most. A reply may take ten seconds, and is asked for again after them. */
const PATIENCE = 15_000;

interface Screen {
  cost(): void;
}
interface Wait {
  state: () => LateState;
  show: () => void;
  since: number;
  silentSince: number;
}
const waits = new WeakMap<Screen, Wait>();

/**
 * For each screen on which the player changes what the server keeps. He has to see it first, or else he would save
 * what was never told:
 *
 *     override initData(): void {
 *       whenKnown(this, () => children().lineup, () => this.#show());
 *     }
 *
 * Until then the buttons mustn't do anything, so `#show` also sets what they do. When the state can't be had, the
 * player is told, and the screen closes. Another call takes the place of one that still waits. Without `state`, which
 * is for what comes with the login, `show` runs at once.
 */
export function whenKnown(screen: Screen, state: (() => LateState) | undefined, show: () => void): void {
  timer.clear(screen, look);
  if (!state || state().isKnown) {
    show();
    return;
  }
  waits.set(screen, { state, show, since: timer.now, silentSince: timer.now });
  // The wait ends when the screen closes.
  timer.everyFrames(1, screen, look);
  state().ask();
}

function look(this: Screen): void {
  const wait = waits.get(this)!;
  const { isKnown } = wait.state();
  if (!SocketControl.isIdle) wait.silentSince = timer.now;
  const silence = hasReadOfFailure(wait.since) ? 0 : SILENCE;
  if (!isKnown && timer.now <= Math.min(wait.since + PATIENCE, wait.silentSince + silence)) return;
  timer.clear(this, look);
  if (isKnown) wait.show();
  else {
    sayNotLoaded(wait.since);
    this.cost();
  }
}

const hasReadOfFailure = (since: number): boolean => TipsControl.failedAt >= since;

/** Tells the player that what he has waited for hasn't come, unless he has read since then that a request failed. */
export function sayNotLoaded(since: number): void {
  if (!hasReadOfFailure(since)) TipsControl.show(T.NOT_LOADED, true);
}
