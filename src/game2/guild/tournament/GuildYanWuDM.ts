import { getInstance2, registerView } from '../../../core/registry.ts';
import { onTap } from '../../../ui/tools/onTap.ts';
import { smallPanel } from '../../../ui/views/scenes.ts';

/** Where the player writes a line that runs across the betting screen. Words that can't go stay in it. */
export class GuildYanWuDM extends smallPanel('Game2/GuildYanWu/GuildYanWuDM') {
  override initData(): void {
    const close = () => {
      if (!this.destroyed) this.cost();
    };
    onTap(this.x_sendBtn, () => getInstance2('GuildYanWuJingCaiService').sendChat(this.x_input.text, close));
  }
}
registerView('GuildYanWuDM', GuildYanWuDM);
