/** What a draw has brought: the reply credits it silently, its page plays the draw, and then the player sees it. */
import { getInstance } from '../../core/registry.ts';
import { timer } from '../../engine/timer.ts';
import type { BaseView } from '../../ui/views/BaseView.ts';
import { viewEvents } from '../../ui/views/viewEvents.ts';
import { MaterilDataManager } from '../bag/gains/MaterilDataManager.ts';
import { PropParsingTools } from '../bag/items/PropParsingTools.ts';

/** Shows the prize. `isLate`: the draw's page has closed before it could. */
type Reveal = (isLate: boolean) => void;

/** The player sees a prize once, whatever happens to the draw's page. */
export class Prize {
  readonly #reveal: Reveal;
  #isTaken = false;
  #isSeen = false;

  constructor(reveal: Reveal) {
    this.#reveal = reveal;
  }
  /** Whether a page plays the draw. */
  get isTaken(): boolean {
    return this.#isTaken;
  }

  /** For the page that plays the draw and calls `show` at the end. If the page closes before, the prize shows then. */
  playOn(page: BaseView): void {
    this.#isTaken = true;
    const closed = (view: BaseView): void => {
      if (view !== page) return;
      viewEvents.off('closed', closed);
      // Not at once: a window that opens in the page's place is about to close all pop-ups.
      timer.callLater(getInstance('MaterilDataManager'), () => this.show(true));
    };
    viewEvents.on('closed', closed);
  }
  /** Called by a page that shows the prize at once in its own way. */
  take(): void {
    this.#isTaken = true;
    this.#isSeen = true;
  }
  show(isLate = false): void {
    if (this.#isSeen) return;
    this.#isSeen = true;
    this.#reveal(isLate);
  }
}

/** `tell` hands the prize to the draw's page. If that isn't open any more, the prize shows at once. */
export function revealPrize(reveal: Reveal, tell: (prize: Prize) => unknown): void {
  const prize = new Prize(reveal);
  tell(prize);
  if (!prize.isTaken) prize.show(true);
}

/**
 * Like `revealPrize`, for a prize that the usual pop-up shows.
 *
 *     MaterilDataManager.add(award, USEIngotMsg.MY_DRAW, SILENT);
 *     revealAward(award, (prize) => Message.send(MsgCMD.MY_DRAW, { place, prize }));
 *     // in the page
 *     prize.playOn(this);
 *     this.#run.run({ to: place, ended: () => prize.show() });
 */
export const revealAward = (award: string, tell: (prize: Prize) => unknown): void =>
  revealPrize(() => showWon(award), tell);

/** Shows an award that the player has been given already. */
export function showWon(award: string): void {
  if (award) MaterilDataManager.show(PropParsingTools.PropParsingNotGroup(award));
}
