import { MsgCMDCore } from '../../core/events.ts';
import type { Touch } from '../../engine/Node.ts';
import { smallPanel } from '../../ui/views/scenes.ts';
import { getSDK } from '../channel/getSDK.ts';
import { TxtLogin } from '../texts.ts';

interface Choice {
  text: string;
  tryAgain(): void;
  /** Without a list to choose from, the other way on is a new sign-in. */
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
  /** The connection is lost: what counts now is the way back, and the choice is no longer there. */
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
