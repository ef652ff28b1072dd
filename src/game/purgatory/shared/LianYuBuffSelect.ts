/*
 * Lists the offered buffs beside a countdown and hands a tapped one to `BuffStep.getSelectBuff`.
 * The panel decides nothing itself: the step keeps the state of the choice and its timer, and its
 * `chosen` event closes the panel.
 */
import { registerView } from '../../../core/registry.ts';
import { LianYuBuffSelectItemBaseItem } from '../../../ui/cells.ts';
import { onTap } from '../../../ui/tools/onTap.ts';
import { smallPanel } from '../../../ui/views/scenes.ts';
import { countdown } from '../../common/countdown.ts';
import type { Buff, BuffStep } from './BuffStep.ts';

interface Offer {
  buff: Buff;
  choose(): void;
}

class LianYuBuffSelectItem extends LianYuBuffSelectItemBaseItem<Offer> {
  override dataChange({ buff, choose }: Offer): void {
    this.x_icon.skin = buff.icon;
    this.x_introTxt1.text = buff.intro;
    onTap(this.x_btn, choose);
  }
}

/** The choice of a buff before a fight. Nothing else closes the pop-up. At the deadline, a buff is chosen by itself. */
export class LianYuBuffSelect extends smallPanel('LianYuTrial/LianYuBuffSelect', {
  isName: false,
  isBackImg: false,
})<BuffStep> {
  override initData(step: BuffStep): void {
    // A second tap does no harm while the first request is under way, as the step takes a buff
    // only while its choice is "open".
    const offers = step.getBuffArr().map((buff) => ({ buff, choose: () => step.getSelectBuff(buff) }));
    this.x_list.setData(offers, LianYuBuffSelectItem);
    countdown(this.x_time, step.chooseBy);
  }
  override addViewHandler(): void {
    this.addMessage(this.data.options.events.chosen);
  }
  /**
   * `chosen` is the only event added here, and the step also sends it when a choice is refused or
   * the run ends.
   */
  override recvMsg(): void {
    this.cost();
  }
}
registerView('LianYuBuffSelect', LianYuBuffSelect);
