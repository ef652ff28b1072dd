import { context } from '../engine/background.ts';

/** What makes known state out of date, counted since the page was loaded. */
const seen = { logins: 0, doubts: 0 };

/** A login begins: the server tells everything anew, and what it doesn't tell has to be asked for. */
export function forgetAnswers(): void {
  seen.logins++;
}
/** The server's state may have changed unseen: a midnight has passed, or a reply never came. */
export function doubtAnswers(): void {
  seen.doubts++;
}
export const doubtCount = (): number => seen.doubts;

/**
 * Remembers that the server has told some state, as long as that holds. For whatever is asked once and not each time:
 *
 *     readonly #told = new Freshness();
 *
 *     getMsg(): void {
 *       if (!this.#told.isFresh) SocketControl.fetch(GET_MSG, this.getMsgCall, this);
 *     }
 *     getMsgCall(reply: Replies[typeof GET_MSG]): void {
 *       this.#told.renew();
 *       …
 *     }
 */
export class Freshness {
  #login = -1;
  #doubts = 0;

  /** It was told since the last login. A new one begins like a page that has just been loaded. */
  get isKnown(): boolean {
    return this.#login === seen.logins;
  }
  /** It is known, and since then there was neither a midnight nor a reply that never came. */
  get isFresh(): boolean {
    return this.isKnown && this.#doubts === seen.doubts;
  }
  /** The server has told it. What a reply tells is in doubt if there was one since the question left. */
  renew(): void {
    this.#login = seen.logins;
    this.#doubts = context().doubts ?? seen.doubts;
  }
  /** For whom old news are none: what isn't fresh has to be asked for again. */
  forgetDoubtful(): void {
    if (!this.isFresh) this.forget();
  }
  /** It has to be asked for again, as if it had never been told. */
  forget(): void {
    this.#login = -1;
  }
}

/** The same for each activity, tab or the like: `this.#told.of(activityId).isFresh`. */
export class FreshnessOf<Key> {
  readonly #byKey = new Map<Key, Freshness>();

  of(key: Key): Freshness {
    const freshness = this.#byKey.get(key) ?? new Freshness();
    this.#byKey.set(key, freshness);
    return freshness;
  }
}
