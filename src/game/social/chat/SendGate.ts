import { getInstance } from '../../../core/registry.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { getStrLength } from '../../../core/words.ts';
import { timer } from '../../../engine/timer.ts';
import { TipsControl } from '../../../ui/TipsControl.ts';

export const SEND = 31601;
const TIP_WAIT = 119;

/** Keeps a chat's pause between two lines, and the limit of their length. Each contest's chat has its own gate. */
export class SendGate {
  /** When the next line may go, by the page's clock: a contest's gate outlives a change of server. */
  #openAt = 0;

  /** Milliseconds until the next line may go; 0 or less: now. */
  get left(): number {
    return this.#openAt - timer.now;
  }

  /** Whether these words may go now. If not, the player is told why. */
  lets(words: string): boolean {
    const limit = getInstance('ChatService').chat_num_restrict;
    if (this.left > 0) TipsControl.showById(TIP_WAIT, Math.floor(this.left / 100) / 10);
    else if (getStrLength(words) > limit) TipsControl.show(`${T.CHAT_TIP1}${limit}${T.GE}！`);
    else return true;
    return false;
  }

  /** Called when a line was sent: the next one has to wait. */
  close(): void {
    this.#openAt = timer.now + getInstance('ChatService').chat_interval * 1000;
  }
  /** Called when the line has failed: the next one needn't wait. */
  open(): void {
    this.#openAt = 0;
  }
}
