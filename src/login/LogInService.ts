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
    /** Why the player can't enter; he may try again. */
    LOGIN_ERROR: string;
  }
}

/** The login service's answer to a sign-in. */
export interface SignInReply {
  jsessionId: string;
  openId: string;
  /** The server that it proposes; none while the game is closed. */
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
  /** A server is being entered, or has been. */
  isSend = false;
  loginToken = '';
  server_adress = '';
  /** Where the player is, or on his way to. */
  server: SelectServiceInfo | undefined;
  /** The player comes from the game to choose another server. */
  isSelectServiceAgain = false;
  /** The design tables as they are downloaded. */
  #zip: Promise<ArrayBuffer | undefined> | undefined;
  /** Ends when all that the game needs is there, with what could not be had. */
  #load: Promise<string> | undefined;
  #isArchiveBroken = false;
  /**
   * A script was lost, or is gone since a release: only a new page can have it. Or somebody else has signed in, and must
   * find nothing of the old player.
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
    // When there was no answer at all, the client of the web services has said so.
    this.fail(typeof error === 'string' ? '' : (error.msg ?? TxtLogin.BAD_ANSWER));
  }
  /** The player reads why he can't enter, and may try again. */
  fail(reason: string): void {
    this.isSend = false;
    Message.send(MsgCMDCore.LOGIN_ERROR, reason);
  }

  /** Not while the page can't be had: the player would lose this one too. */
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
    // Meanwhile he may have changed his mind, or lost the game from which he came.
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

  /** The first time, the game itself has to be loaded. */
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
  /** What is missing in the end, in words for the player. */
  async #loadAll(): Promise<string> {
    getSDK().sourceReport(14);
    Message.send(MsgCMDCore.LOAD_NUM, TxtLogin.DOWNLOAD);
    // The tables are read while the game's package is still on its way.
    const reading = this.#zip?.then(async (zip) => {
      const outcome = zip && (await Table.OnLoadZipOver(zip));
      // The login doesn't wait for these, so they leave the line to the tables.
      gamePage.fetchSecondPackage();
      LoadingUi.showLoading(toGameRes, undefined, this, false);
      return outcome;
    });
    this.#zip = undefined;
    // What reads the tables is among these scripts: when it never comes, neither do they.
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
  /** The design tables as they are downloaded; nothing when that fails. The server is asked whether there are new ones. */
  loadZip(): Promise<ArrayBuffer | undefined> {
    const path = deploy.zippName;
    const cache = this.#isArchiveBroken ? 'reload' : 'no-cache';
    return new Promise((resolve) => {
      const done = () => resolve(loader.get<ArrayBuffer>(path));
      // Those of a try that has failed may be old by now.
      loader.release(path);
      loader.load(path, { kind: 'bytes', priority: 0, cache, done });
    });
  }

  /** Connects to the game server and logs in. */
  getConfigOkCall(): void {
    Http.setPath(`${deploy.httpHead}${this.server_adress}/`);
    // An open connection belongs to the server from which the player comes.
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

  /** Loads the second package. False when it can't be had; the player reads so. */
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
