import { MsgCMDCore } from '../core/events.ts';
import { Message, type Received } from '../core/Message.ts';
import { getGameObj, getInstance } from '../core/registry.ts';
import { LOST } from '../core/SocketControl.ts';
import { loader } from '../engine/Loader.ts';
import type { Touch } from '../engine/Node.ts';
import { timer } from '../engine/timer.ts';
import { stage } from '../ui/stage.ts';
import { smallPanel } from '../ui/views/scenes.ts';
import { getSDK } from './channel/getSDK.ts';
import { TxtLogin } from './texts.ts';

/** Ms in which the channel signs a player in who has done so before. */
const CHANNEL_PATIENCE = 10_000;

/** The connection to the game server has ended: the player signs in again and goes on where he was. */
export class LoginAgain extends smallPanel('SelectService/LoginAgain', { isBackImg: false }) {
  /** Also while it has yet to open: a page behind another one has no frames. */
  static get isAdd(): boolean {
    return stage.children.some((it) => it instanceof LoginAgain);
  }

  /** The new connection may be lost, too, before the player is back. */
  static show(): void {
    if (LoginAgain.isAdd) getInstance('LogInService').fail('');
    else stage.addChild(new LoginAgain());
  }

  /** Once the line is cut, nothing can be fetched any more. */
  static prepare(): void {
    loader.load('SelectService/upHold.png', { kind: 'picture' });
  }

  constructor() {
    super();
    // Not later: why the server has ended the connection follows at once.
    this.addMessage(MsgCMDCore.LOGIN_ERROR, MsgCMDCore.REMOVE_SELECT_SERVICE_VIEW);
  }
  override addViewHandler(): void {
    getInstance('LogInService').isSend = false;
    Message.send(MsgCMDCore.REMOVE_AGAIN_LOGIN);
    // The windows below them close when the player comes back.
    getGameObj('ViewControl')?.removeSmallPanel();
  }

  override touchTapHandler({ target }: Touch): void {
    if (target === this.leaveBtn) getSDK().logout();
    else if (target === this.againBtn && !this.#isUnderWay()) {
      this.tipLabel.text = TxtLogin.RECONNECTING;
      timer.once(CHANNEL_PATIENCE, this, this.#giveUp);
      getSDK().isAgain = true;
      getSDK().sdkLogin();
    }
  }
  /** Everybody else whom the game asks answers in the end. */
  #giveUp(): void {
    if (!this.#isUnderWay()) this.tipLabel.text = TxtLogin.NOT_RECONNECTED;
  }
  /** The channel may never answer, so the button works until the login service is asked. */
  #isUnderWay(): boolean {
    return getSDK().isSigningIn || getInstance('LogInService').isSend;
  }

  override recvMsg(...[cmd, data]: Received): void {
    if (cmd === MsgCMDCore.REMOVE_SELECT_SERVICE_VIEW) this.cost();
    else if (cmd === MsgCMDCore.LOGIN_ERROR)
      this.tipLabel.text = data && data !== LOST ? data : TxtLogin.NOT_RECONNECTED;
  }
}
