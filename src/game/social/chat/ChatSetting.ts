/*
 * Fills two rows of ticks, one for muted channels and one for silenced red dots, from the flags in
 * ChatService. A tap only flips a tick's visibility, so the ticks themselves hold the unsaved
 * choice. Saving reads them back into two flag arrays for the service.
 */
import { getInstance, registerView } from '../../../core/registry.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { family } from '../../../engine/family.ts';
import type { Touch } from '../../../engine/Node.ts';
import { TipsControl } from '../../../ui/TipsControl.ts';
import { smallPanel } from '../../../ui/views/scenes.ts';
import { channelsById } from './channels.ts';

/** Mutes channels and their red dots. The ticks count once they are saved. */
export class ChatSetting extends smallPanel('Chat/ChatSetting') {
  readonly #muted = family(this, 'x_chatTick');
  readonly #quiet = family(this, 'x_redTick');

  override initData(): void {
    const { shieldChat, shieldRed } = getInstance('ChatService');
    for (const [i, { id }] of channelsById.entries()) {
      // Ticks go by position in channelsById, flags by id minus 1: the channel with id 3 reads
      // shieldChat[2]. A missing flag counts as false.
      this.#muted[i]!.visible = shieldChat[id - 1] === true;
      this.#quiet[i]!.visible = shieldRed[id - 1] === true;
    }
  }

  override touchTapHandler({ target }: Touch): void {
    // The parent is compared, so a hidden tick can be switched on again.
    const tick = [...this.#muted, ...this.#quiet].find(({ parent }) => parent === target);
    if (tick) tick.visible = !tick.visible;
    if (target === this.x_saveBtn) this.#save();
  }
  #save(): void {
    const muted: boolean[] = [];
    const quiet: boolean[] = [];
    for (const [i, { id }] of channelsById.entries()) {
      muted[id - 1] = this.#muted[i]!.visible;
      quiet[id - 1] = this.#quiet[i]!.visible;
    }
    getInstance('ChatService').saveFlags(muted, quiet);
    TipsControl.show(T.CHAT_SAVED);
    this.cost();
  }
}
registerView('ChatSetting', ChatSetting);
