import { doubtCount } from '../../core/Freshness.ts';
import { TxtCoreContents } from '../../core/frameTexts.ts';
import { SocketControl } from '../../core/SocketControl.ts';
import { context, inBackground } from '../../engine/background.ts';
import { TipsControl } from '../../ui/TipsControl.ts';
import { totalChanged } from '../../ui/tapRule.ts';

/**
 * For what the server deals, and deals anew for a price: goods, missions, a board of prizes. If a refresh is never
 * answered, the server may have made it all the same. So the player has to see the present goods before he pays again:
 *
 *     readonly redeal = new Redeal(REFRESH, () => SocketControl.fetch(GET_MSG, this.getMsgCall, this));
 *
 *     refresh(): void {
 *       if (this.redeal.mayRefresh()) SocketControl.send(REFRESH, {}, this.refreshCall, this, this.redeal.failed);
 *     }
 *     getMsgCall(reply: Replies[typeof GET_MSG]): void {
 *       this.redeal.told(); // and so does refreshCall
 *       …
 *     }
 */
export class Redeal {
  readonly #refresh: number;
  readonly #look: (gaveUp: () => void) => void;
  /** Whether the player sees the present goods, soon will, or can't before a refresh: the server doesn't tell them. */
  #view: 'seen' | 'awaited' | 'untold' = 'seen';
  /** What `doubtCount` was when `doubt` was last called. */
  #doubts = 0;

  /**
   * `look` asks the server for the present goods. If some servers don't know that request, `look` has to pass `gaveUp`
   * on to `fetch`: otherwise the player couldn't refresh again until his next login.
   */
  constructor(refresh: number, look: (gaveUp: () => void) => void) {
    this.#refresh = refresh;
    this.#look = look;
  }

  /** Whether the player sees what a refresh would take away. If not, he reads why nothing happens. */
  mayRefresh(): boolean {
    return this.#isSettled(this.#view !== 'awaited');
  }
  /** Whether the player sees what he would buy: a purchase names only a place, where a refresh may put other goods. */
  mayBuy(): boolean {
    return this.#isSettled(this.#view === 'seen' && !SocketControl.mayStillAnswer(this.#refresh));
  }
  #isSettled(isSettled: boolean): boolean {
    if (!isSettled) this.failed(TxtCoreContents.STILL_ASKED);
    return isSettled;
  }
  /** The error handler of a refresh, and of a purchase that `mayBuy` has allowed. */
  readonly failed = (reason: string): void => {
    if (context().isUnanswered) this.#view = 'awaited';
    TipsControl.show(reason, true);
    // In the background, so that the player's next tap needn't wait for the reply.
    if (!SocketControl.isClose) inBackground(() => this.#look(this.#gaveUp));
  };
  /** The player may see goods that are gone. Whoever calls this has to ask for the present ones. */
  doubt(): void {
    this.#view = 'awaited';
    this.#doubts = doubtCount();
  }
  told(): void {
    // The reply to an earlier request, such as a refresh just before midnight, may still tell yesterday's goods.
    if ((context().doubts ?? Infinity) < this.#doubts) return;
    // The player's finger may be down already, on a button that pays for other goods now.
    if (this.#view !== 'seen') totalChanged();
    this.#view = 'seen';
  }
  readonly #gaveUp = (): void => {
    if (this.#view === 'awaited') this.#view = 'untold';
  };
}
