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

  /** The server has told the state since the last login. A new login begins like a page that has just been loaded. */
  get isKnown(): boolean {
    return this.#login === seen.logins;
  }
  /** The state is known, and since it was told no midnight has passed and no reply has stayed away. */
  get isFresh(): boolean {
    return this.isKnown && this.#doubts === seen.doubts;
  }
  /** The server has told the state. A midnight or a lost reply since the request left still puts it in doubt. */
  renew(): void {
    this.#login = seen.logins;
    this.#doubts = context().doubts ?? seen.doubts;
  }
  /** Forgets the state unless it is fresh. For taps that mustn't act on what may have changed unseen. */
  forgetDoubtful(): void {
    if (!this.isFresh) this.forget();
  }
  /** The state has to be asked for again, as if it had never been told. */
  forget(): void {
    this.#login = -1;
  }
}

/** A `Freshness` for each activity, tab or the like: `this.#told.of(activityId).isFresh`. */
export class FreshnessOf<Key> {
  readonly #byKey = new Map<Key, Freshness>();

  of(key: Key): Freshness {
    const freshness = this.#byKey.get(key) ?? new Freshness();
    this.#byKey.set(key, freshness);
    return freshness;
  }
}
