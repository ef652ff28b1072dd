/*
 * Lets the player pick a name and a figure's sex, and hands both to SetUserService.getName. A tap
 * on a figure only changes the local choice; nothing is sent until the button is tapped. The
 * service does the checking and sends USERNAME_CHANGE once the model holds the new values.
 */
import { MsgCMD } from '../../../core/events.ts';
import type { Received } from '../../../core/Message.ts';
import { priceNumber } from '../../../core/numberFormats.ts';
import { getInstance, registerView } from '../../../core/registry.ts';
import { typedWords } from '../../../core/words.ts';
import type { Touch } from '../../../engine/Node.ts';
import { smallPanel } from '../../../ui/views/scenes.ts';
import { PropParsingTools } from '../../bag/items/PropParsingTools.ts';

const WOMAN = 0;
const MAN = 1;

/** The player chooses another name, or the sex of his figure. */
export class SetUserName extends smallPanel('SetUser/SetUserName') {
  #sexId = MAN;

  override initData(): void {
    const { sexId, renameNum } = getInstance('UserDataModel');
    this.#choose(sexId);
    // With renameNum 0 the change is shown as free; from 1 on, the price box takes its place.
    this.x_free.visible = renameNum === 0;
    this.x_costBox.visible = renameNum > 0;
    const price = new PropParsingTools(getInstance('GameConfigControl').getVal('alter_name'));
    this.x_cost.skin = price.smallIcon;
    this.x_costNum.text = priceNumber(price.num);
    this.x_costNum.color = price.isCanAdd() ? '#009b04' : '#df0101';
  }
  override addViewHandler(): void {
    this.addMessage(MsgCMD.USERNAME_CHANGE);
  }
  override recvMsg(..._: Received): void {
    this.cost();
  }

  override touchTapHandler({ target }: Touch): void {
    if (target === this.x_man) this.#choose(MAN);
    else if (target === this.x_girl) this.#choose(WOMAN);
    else if (target === this.x_btn) {
      // The 1 or 0 sent as type must agree with PAID in SetUserService, which checks the price
      // only for 1.
      const isPaid = getInstance('UserDataModel').renameNum > 0;
      getInstance('SetUserService').getName(typedWords(this.x_input.text), isPaid ? 1 : 0, this.#sexId);
    }
  }
  #choose(sexId: number): void {
    this.#sexId = sexId;
    this.x_manSelect.visible = sexId === MAN;
    this.x_girlSelect.visible = sexId === WOMAN;
  }
}
registerView('SetUserName', SetUserName);
