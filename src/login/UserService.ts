import { MsgCMDCore } from '../core/events.ts';
import { LOGIN, LOGIN_DONE } from '../core/frame.ts';
import { Message } from '../core/Message.ts';
import { getGameObj, getInstance, isRegistered, makeView, register } from '../core/registry.ts';
import { SocketControl } from '../core/SocketControl.ts';
import { TimeUtil } from '../core/TimeUtil.ts';
import { inBackground } from '../engine/background.ts';
import type { Replies, UserModel } from '../schema/types.ts';
import { CITY } from '../ui/mainViews.ts';
import { occasion, tellChannel } from './channel/player.ts';
import { LoginAgain } from './LoginAgain.ts';
import { bindAreaPushes } from './loginPushes.ts';
import { TxtLogin } from './texts.ts';

export type LoginRecord = Replies[typeof LOGIN] & { userModel: UserModel };

/** Takes what the server sends after a login, and ends the login. */
export class UserService {
  /** The server's answer to the login. */
  userData: LoginRecord | undefined;
  /** Whether the login is complete, so that the guide and the story may begin. */
  isAddMainView = false;

  /** When the server opened, in ms. */
  get server_open_time(): number {
    return this.userData?.server_open_time ?? 0;
  }

  /** Gives every push of a login its listener. */
  addAllPackListener(): void {
    SocketControl.addListener(LOGIN, this.getMsgCall, this);
    SocketControl.addListener(LOGIN_DONE, this.loginDone, this);
    bindAreaPushes();
  }

  getMsgCall(reply: Replies[typeof LOGIN]): void {
    this.isAddMainView = false;
    TimeUtil.isDayHeld = !getInstance('PublicGame2Fun').isThere;
    this.userData = reply as LoginRecord;
    getGameObj('UserDataModel')?.initData(this.userData.userModel, reply);
    getGameObj('Game2Main')?.initData();
  }

  /** The server has sent the player's whole state. */
  async loginDone(): Promise<void> {
    const login = this.userData;
    Message.send(MsgCMDCore.LOAD_NUM, TxtLogin.ARRIVE);
    const views = getInstance('ViewControl');
    // Even if the second package is loaded after midnight, its services take the login as of now.
    const startSecond = TimeUtil.asOfNow(() => getGameObj('Game2Main')?.initData());
    views.start();
    const isLoaded = await getInstance('LogInService').loadOtherJs();
    // While the package was loading, the connection may have been lost, or another login may have begun.
    if (!isLoaded || SocketControl.isClose || this.userData !== login || getInstance('UserService') !== this) return;
    inBackground(() => {
      startSecond();
      this.#arrive();
    });
  }
  #arrive(): void {
    const views = getInstance('ViewControl');
    getGameObj('Game2Main')?.addAllPackListener();
    views.takeOffers();
    getInstance('ActivityControl').initRed();
    // After a lost connection, the player goes on with the fight that he was watching.
    if (!getGameObj('FightControl')?.isWatched) views.setMainView(CITY);
    tellChannel(occasion.entered);
    this.addGuid();
  }

  addGuid(): void {
    this.isAddMainView = true;
    LoginAgain.prepare();
    Message.send(MsgCMDCore.REMOVE_SELECT_SERVICE_VIEW);
    if (this.userData?.isNew === 1 && isRegistered('NewUserUi1'))
      getInstance('ViewControl').addSmallPanel(makeView('NewUserUi1'));
    else getGameObj('PlotGuideService')?.changeTrigger(-1, true);
  }
}
register('UserService', UserService);
