/** What a draw has brought: the reply credits it silently, its page plays the draw, and then the player sees it. */
import { getInstance } from '../../core/registry.ts';
import { timer } from '../../engine/timer.ts';
import type { BaseView } from '../../ui/views/BaseView.ts';
import { viewEvents } from '../../ui/views/viewEvents.ts';
import { MaterilDataManager } from '../bag/gains/MaterilDataManager.ts';
import { PropParsingTools } from '../bag/items/PropParsingTools.ts';

/** `isLate`: the page has closed before it was shown there. */
type Reveal = (isLate: boolean) => void;

/** Shown once, whatever happens to the page. */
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

  /** For the page that plays the draw: when it has played it, it calls `show`. When it closes before, that is done here. */
  playOn(page: BaseView): void {
    this.#isTaken = true;
    const closed = (view: BaseView): void => {
      if (view !== page) return;
      viewEvents.off('closed', closed);
      // A window that opens in its place closes all pop-ups first.
      timer.callLater(getInstance('MaterilDataManager'), () => this.show(true));
    };
    viewEvents.on('closed', closed);
  }
  /** For a page that shows it at once in its own way. */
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

/** `tell` hands the prize to the page of the draw. When that isn't open any more, it is shown at once. */
export function revealPrize(reveal: Reveal, tell: (prize: Prize) => unknown): void {
  const prize = new Prize(reveal);
  tell(prize);
  if (!prize.isTaken) prize.show(true);
}

/**
 * The same for a prize that the usual pop-up shows.
 *
 *     MaterilDataManager.add(award, USEIngotMsg.MY_DRAW, SILENT);
 *     revealAward(award, (prize) => Message.send(MsgCMD.MY_DRAW, { place, prize }));
 *     // in the page
 *     prize.playOn(this);
 *     this.#run.run({ to: place, ended: () => prize.show() });
 */
export const revealAward = (award: string, tell: (prize: Prize) => unknown): void =>
  revealPrize(() => showWon(award), tell);

/** Shows what the player has already. */
export function showWon(award: string): void {
  if (award) MaterilDataManager.show(PropParsingTools.PropParsingNotGroup(award));
}
