import { getInstance2, registerView } from '../../../core/registry.ts';
import { onTap } from '../../../ui/tools/onTap.ts';
import { smallPanel } from '../../../ui/views/scenes.ts';

/** The pop-up in which the player writes a line that then runs across the betting screen. */
export class GuildYanWuDM extends smallPanel('Game2/GuildYanWu/GuildYanWuDM') {
  override initData(): void {
    const bets = getInstance2('GuildYanWuJingCaiService');
    bets.draft.showIn(this.x_input);
    onTap(this.x_sendBtn, () => {
      bets.draft.send((words, ended) => {
        const hasGone = bets.sendChat(words, ended);
        if (hasGone && !this.destroyed) this.cost();
        return hasGone;
      });
    });
  }
}
registerView('GuildYanWuDM', GuildYanWuDM);
