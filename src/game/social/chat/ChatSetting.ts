import { getInstance, registerView } from '../../../core/registry.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import type { Touch } from '../../../engine/Node.ts';
import { TipsControl } from '../../../ui/TipsControl.ts';
import { smallPanel } from '../../../ui/views/scenes.ts';

/** A row for each channel. */
const ROWS = [0, 1, 2, 3, 4] as const;

/** Mutes channels and their red dots. The ticks count once they are saved. */
export class ChatSetting extends smallPanel('Chat/ChatSetting') {
  readonly #muted = ROWS.map((i) => this[`x_chatCheck${i}Tick`]);
  readonly #quiet = ROWS.map((i) => this[`x_redCheck${i}Tick`]);

  override initData(): void {
    const { shieldChat, shieldRed } = getInstance('ChatService');
    for (const [i, tick] of this.#muted.entries()) tick.visible = shieldChat[i] === true;
    for (const [i, tick] of this.#quiet.entries()) tick.visible = shieldRed[i] === true;
  }

  override touchTapHandler({ target }: Touch): void {
    const tick = [...this.#muted, ...this.#quiet].find(({ parent }) => parent === target);
    if (tick) tick.visible = !tick.visible;
    if (target !== this.x_saveBtn) return;
    const isTicked = ({ visible }: { visible: boolean }) => visible;
    getInstance('ChatService').saveFlags(this.#muted.map(isTicked), this.#quiet.map(isTicked));
    TipsControl.show(T.CHAT_SAVED);
    this.cost();
  }
}
registerView('ChatSetting', ChatSetting);
