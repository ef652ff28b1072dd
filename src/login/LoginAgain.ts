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

/** Ms after which the channel, if it hasn't signed the player in, is taken not to answer. */
const CHANNEL_PATIENCE = 10_000;

/** The connection to the game server has ended: the player signs in again and goes on where he was. */
export class LoginAgain extends smallPanel('SelectService/LoginAgain', { isBackImg: false }) {
  /** Whether the pop-up is on the stage, even if it hasn't opened yet: a hidden page has no frames. */
  static get isAdd(): boolean {
    return stage.children.some((it) => it instanceof LoginAgain);
  }

  /** Opens the pop-up, or tells an open one that the new connection was lost, too. */
  static show(): void {
    if (LoginAgain.isAdd) getInstance('LogInService').fail('');
    else stage.addChild(new LoginAgain());
  }

  /** Loads the pop-up's picture ahead, because without a connection it can't be loaded. */
  static prepare(): void {
    loader.load('SelectService/upHold.png', { kind: 'picture' });
  }

  constructor() {
    super();
    // Not in `addViewHandler`: the event that tells why the server has ended the connection comes at once.
    this.addMessage(MsgCMDCore.LOGIN_ERROR, MsgCMDCore.REMOVE_SELECT_SERVICE_VIEW);
  }
  override addViewHandler(): void {
    getInstance('LogInService').isSend = false;
    Message.send(MsgCMDCore.REMOVE_AGAIN_LOGIN);
    // Only pop-ups close now. Windows close when the player is back.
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
  /** Called when the channel hasn't answered for long. All other waits end by themselves. */
  #giveUp(): void {
    if (!this.#isUnderWay()) this.tipLabel.text = TxtLogin.NOT_RECONNECTED;
  }
  /** Whether the player is being signed in. Waiting for the channel doesn't count, because it may never answer. */
  #isUnderWay(): boolean {
    return getSDK().isSigningIn || getInstance('LogInService').isSend;
  }

  override recvMsg(...[cmd, data]: Received): void {
    if (cmd === MsgCMDCore.REMOVE_SELECT_SERVICE_VIEW) this.cost();
    else if (cmd === MsgCMDCore.LOGIN_ERROR)
      this.tipLabel.text = data && data !== LOST ? data : TxtLogin.NOT_RECONNECTED;
  }
}
