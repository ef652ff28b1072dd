import { MsgCMDCore } from '../../core/events.ts';
import type { Touch } from '../../engine/Node.ts';
import { smallPanel } from '../../ui/views/scenes.ts';
import { getSDK } from '../channel/getSDK.ts';
import { TxtLogin } from '../texts.ts';

interface Choice {
  text: string;
  tryAgain(): void;
  /** Opens the list of servers. If there is none, the second button leads to a new sign-in instead. */
  chooseOther?(): void;
}

/** Tells why the login service refuses a server or the list of them, and what to do about it. */
export class SelectUpHold extends smallPanel('SelectService/SelectUpHold')<Choice> {
  override initData({ text, chooseOther }: Choice): void {
    this.tipLabel.text = text;
    if (!chooseOther) this.otherBtn.label = TxtLogin.SIGN_IN_AGAIN;
  }
  override addViewHandler(): void {
    this.addMessage(MsgCMDCore.REMOVE_AGAIN_LOGIN);
  }
  /** Closes when the connection is lost, because the choice of a server closes then, too. */
  override recvMsg(): void {
    this.cost();
  }
  override touchTapHandler({ target }: Touch): void {
    const { tryAgain, chooseOther = () => getSDK().logout() } = this.data;
    const choose = target === this.againBtn ? tryAgain : target === this.otherBtn ? chooseOther : undefined;
    if (!choose) return;
    this.cost();
    choose();
  }
}
