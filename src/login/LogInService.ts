import { deploy } from '../core/deploy.ts';
import { MsgCMDCore } from '../core/events.ts';
import { LOGIN } from '../core/frame.ts';
import { Http, type HttpError } from '../core/Http.ts';
import { Message } from '../core/Message.ts';
import { getInstance, register } from '../core/registry.ts';
import { SocketControl } from '../core/SocketControl.ts';
import { Table } from '../core/Table.ts';
import { loader } from '../engine/Loader.ts';
import { isPageThere, nativeShell, reloadPage } from '../engine/platform.ts';
import { LoadingUi } from '../ui/LoadingUi.ts';
import { stage } from '../ui/stage.ts';
import { getSDK } from './channel/getSDK.ts';
import { gamePage } from './gamePage.ts';
import { loadPackage } from './packages.ts';
import { forgetPlayer } from './reset.ts';
import { SelectServiceInfo, type ServerRecord } from './server/SelectServiceInfo.ts';
import { SelectServiceUi } from './server/SelectServiceUi.ts';
import { TxtLogin } from './texts.ts';

declare module '../core/Message.ts' {
  interface EventData {
    /** Why the player can't enter, in words; "" if there is nothing more to say. He may try again. */
    LOGIN_ERROR: string;
  }
}

/** The login service's answer to a sign-in. */
export interface SignInReply {
  jsessionId: string;
  openId: string;
  /** The server that the login service proposes; absent while the game is closed. */
  serverModel?: ServerRecord;
  /** 1 for a new account. */
  newUser: number;
  isPrivacyAgreement: boolean;
}
interface WayIn {
  loginToken: string;
  /** Host and path of the game server. */
  server_adress: string;
}

const TEST_SERVER = 9998;

/** The city's first pictures, loaded while the player waits anyway. */
const toGameRes = [
  'NewUser/img0.png',
  'NavigationBar/NavTopbarImg0.png',
  'Fight/FightImg0.png',
  'PublicImage/fnt/9_9.png',
  'Fight/fnt/1_5.png',
];

/** The city's landscape. It comes while the server tells the player's state, when nothing else is on its way. */
const landscape = ['sky.jpg', 'farPeaks.png', 'nearPeaks.png', 'city_bg.png'].map((name) => `MainCityNew/${name}`);

/** Takes the player from the sign-in into a game server, and back there after a lost connection. */
export class LogInService implements Omit<SignInReply, 'serverModel'> {
  jsessionId = '';
  openId = '';
  newUser = 0;
  isPrivacyAgreement = false;
  /** Whether the player is entering a server, or has entered one. */
  isSend = false;
  loginToken = '';
  server_adress = '';
  /** The server that the player has entered, or is entering. */
  server: SelectServiceInfo | undefined;
  /** The player comes from the game to choose another server. */
  isSelectServiceAgain = false;
  /** The design tables as they are downloaded. */
  #zip: Promise<ArrayBuffer | undefined> | undefined;
  /** Loads all that the game needs. Resolves to "", or to what is missing, in words for the player. */
  #load: Promise<string> | undefined;
  #isArchiveBroken = false;
  /**
   * Whether the player can go on only in a new page: a script couldn't be loaded, for which browsers never ask again in
   * the same page, or another player has signed in, who must find nothing of the old one.
   */
  #needsNewPage = false;

  // ---- signed in

  loginHandler(reply: SignInReply): void {
    for (const [name, value] of Object.entries(reply)) {
      if (name !== 'jsessionId') console.log(name, value);
    }
    const { openId } = this;
    Object.assign(this, reply);
    if (getSDK().isAgain) {
      if (this.openId !== openId) this.#needsNewPage = true;
      Http.jsessionId = reply.jsessionId;
      this.isSend = false;
      this.login();
    } else if (reply.serverModel) this.#chooseServer(reply.serverModel);
    else gamePage.showClosed();
  }
  #chooseServer(proposed: ServerRecord): void {
    const servers = getInstance('SelectServiceService');
    servers.nowService = new SelectServiceInfo(proposed);
    servers.is9998 = proposed.server_id === TEST_SERVER;
    gamePage.show();
    if (this.newUser !== 1) getSDK().isBi = false;
    stage.addChildAt(new SelectServiceUi(this.newUser === 1, this.isPrivacyAgreement), 0);
    Message.send(MsgCMDCore.REMOVE_LOGIN_VIEW);
  }

  // ---- entering a server

  login(): void {
    getSDK().sourceReport(5);
    if (this.isSend) return;
    this.isSend = true;
    if (this.#needsNewPage) {
      void this.#openPageAnew();
      return;
    }
    // The tables take longest to read, so they are on their way while the login service answers.
    if (!this.#load) this.#zip = this.loadZip();
    Http.initPath();
    deploy.setBiType(2004);
    const clientType = deploy.source === 'YN' && !nativeShell.os ? 1 : 0;
    const server = getInstance('SelectServiceService').nowService!;
    const fields = { serverId: server.id, jsessionId: this.jsessionId, clientType };
    Http.send('server/enter', fields, (way: Partial<WayIn>) => this.loginCall(way, server), this, this.#notEntered);
  }
  #notEntered(error: HttpError): void {
    // Without any answer, `error` is a text, and `Http` has told the player already.
    this.fail(typeof error === 'string' ? '' : (error.msg ?? TxtLogin.BAD_ANSWER));
  }
  /** Tells the player why he can't enter. He may try again. */
  fail(reason: string): void {
    this.isSend = false;
    Message.send(MsgCMDCore.LOGIN_ERROR, reason);
  }

  /** Loads the page anew, but only if its server answers: otherwise the player would lose this page, too. */
  async #openPageAnew(): Promise<void> {
    if (await isPageThere()) reloadPage();
    else this.fail(TxtLogin.NO_PACKAGE);
  }

  /** The player has looked at other servers and stays where he is. */
  stay(): void {
    this.isSelectServiceAgain = false;
    this.isSend = false;
    getInstance('SelectServiceService').nowService = this.server;
  }

  loginCall({ loginToken, server_adress }: Partial<WayIn>, server: SelectServiceInfo): void {
    // The player may have decided to stay in the meantime, or have lost the connection to the game from which he came.
    if (!this.isSend) return;
    if (!loginToken || !server_adress) {
      this.fail(TxtLogin.BAD_ANSWER);
      return;
    }
    getSDK().report(1, 0, server.server_id, server.server_name);
    Object.assign(this, { loginToken, server_adress, server });
    getInstance('SelectServiceService').nowService = server;
    void this.loadRes();
  }

  /** Loads the game, if that wasn't done yet, and then connects. */
  async loadRes(): Promise<void> {
    Message.send(MsgCMDCore.SHOW_TIPS);
    this.#load ??= this.#loadAll();
    const missing = await this.#load;
    if (missing) {
      this.#load = undefined;
      this.#needsNewPage = missing === TxtLogin.NO_PACKAGE;
      this.fail(missing);
    } else this.getConfigOkCall();
  }
  /** Loads tables and scripts. Returns "", or what is missing, in words for the player. */
  async #loadAll(): Promise<string> {
    getSDK().sourceReport(14);
    Message.send(MsgCMDCore.LOAD_NUM, TxtLogin.DOWNLOAD);
    // The tables are read while the game's package is still on its way.
    const reading = this.#zip?.then(async (zip) => {
      const outcome = zip && (await Table.OnLoadZipOver(zip));
      // The login doesn't need these files, so they are loaded only after the tables.
      gamePage.fetchSecondPackage();
      LoadingUi.showLoading(toGameRes, undefined, this, false);
      return outcome;
    });
    this.#zip = undefined;
    // These scripts also read the tables. If they don't come, `reading` never ends.
    if (!(await getSDK().loadGameJs())) return TxtLogin.NO_PACKAGE;
    const outcome = await reading;
    this.#isArchiveBroken = outcome === 'broken';
    if (!outcome) return TxtLogin.NO_TABLES;
    if (outcome === 'noDecoders') return TxtLogin.NO_PACKAGE;
    if (outcome === 'broken') return TxtLogin.BROKEN_TABLES;
    getInstance('UserService').addAllPackListener();
    loader.load(landscape, { priority: 0 });
    return '';
  }
  /** Downloads the design tables; undefined if that fails. The server is always asked whether there are newer ones. */
  loadZip(): Promise<ArrayBuffer | undefined> {
    const path = deploy.zippName;
    const cache = this.#isArchiveBroken ? 'reload' : 'no-cache';
    return new Promise((resolve) => {
      const done = () => resolve(loader.get<ArrayBuffer>(path));
      // Tables from an earlier try, which has failed, may be out of date by now.
      loader.release(path);
      loader.load(path, { kind: 'bytes', priority: 0, cache, done });
    });
  }

  /** Connects to the game server and logs in. */
  getConfigOkCall(): void {
    Http.setPath(`${deploy.httpHead}${this.server_adress}/`);
    // A connection that is still open leads to the server that the player leaves.
    if (!SocketControl.isClose) SocketControl.clean();
    this.userSetSelect();
    Message.send(MsgCMDCore.LOAD_NUM, TxtLogin.CONNECT);
    SocketControl.connect(deploy.wsHead + this.server_adress);
    const { loginToken, openId: openid, server } = this;
    const { channelId, loginData: data } = getSDK();
    const fields = { loginToken, serverid: server!.id, openid, channelId, platformId: 1, data };
    SocketControl.send(LOGIN, fields, null, this, this.fail);
  }
  userSetSelect(): void {
    if (this.isSelectServiceAgain) forgetPlayer();
    this.isSelectServiceAgain = false;
  }

  /** Loads the second package. Returns false if that fails, and tells the player. */
  async loadOtherJs(): Promise<boolean> {
    const there = await Promise.all(getSDK().otherGamejs.map(loadPackage));
    const isComplete = !there.includes(false);
    if (!isComplete) {
      this.#needsNewPage = true;
      this.fail(TxtLogin.NO_PACKAGE);
    }
    return isComplete;
  }
}
register('LogInService', LogInService);
