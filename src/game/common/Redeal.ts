import { TxtCoreContents } from '../../core/frameTexts.ts';
import { SocketControl } from '../../core/SocketControl.ts';
import { context, inBackground } from '../../engine/background.ts';
import { TipsControl } from '../../ui/TipsControl.ts';
import { totalChanged } from '../../ui/tapRule.ts';

/**
 * For what the server deals, and deals anew for a price: goods, missions, a board of prizes. Where the answer to a refresh
 * never comes, it may have been made all the same. Then the player sees what lies there before he pays again:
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
  /** What lies there: the player sees it, is about to, or sees it only after a refresh, since the server doesn't tell. */
  #view: 'seen' | 'awaited' | 'untold' = 'seen';

  /**
   * `look` asks what lies there. Where a server may not know that question, it hands on `gaveUp`: else the player couldn't
   * refresh again until his next login.
   */
  constructor(refresh: number, look: (gaveUp: () => void) => void) {
    this.#refresh = refresh;
    this.#look = look;
  }

  /** Whether the player sees what he would give up. If not, he reads why nothing happens. */
  mayRefresh(): boolean {
    return this.#isSettled(this.#view !== 'awaited');
  }
  /** Whether he sees what he would buy. A purchase names only a place, and would follow a refresh that is under way. */
  mayBuy(): boolean {
    return this.#isSettled(this.#view === 'seen' && !SocketControl.mayStillAnswer(this.#refresh));
  }
  #isSettled(isSettled: boolean): boolean {
    if (!isSettled) this.failed(TxtCoreContents.STILL_ASKED);
    return isSettled;
  }
  /** The error handler of a refresh, and of such a purchase. */
  readonly failed = (reason: string): void => {
    if (context().isUnanswered) this.doubt();
    TipsControl.show(reason, true);
    // His next tap needn't wait for it.
    if (!SocketControl.isClose) inBackground(() => this.#look(this.#gaveUp));
  };
  /** Other things may lie there than he sees. Whoever says so asks for them. */
  doubt(): void {
    this.#view = 'awaited';
  }
  told(): void {
    // His finger may be down already.
    if (this.#view !== 'seen') totalChanged();
    this.#view = 'seen';
  }
  readonly #gaveUp = (): void => {
    if (this.#view === 'awaited') this.#view = 'untold';
  };
}
