import { type ChannelTexts, channel } from '../../core/channel.ts';
import { deploy, SDKSource, settings } from '../../core/deploy.ts';
import { setStorage } from '../../core/edition.ts';
import { Http, type HttpError } from '../../core/Http.ts';
import { ParseData3 } from '../../core/parse.ts';
import { getInstance, register } from '../../core/registry.ts';
import { nativeShell, reloadPage, showAlert } from '../../engine/platform.ts';
import { timer } from '../../engine/timer.ts';
import { stage } from '../../ui/stage.ts';
import { TipsControl } from '../../ui/TipsControl.ts';
import type { SignInReply } from '../LogInService.ts';
import { loadPackage, type PackageName } from '../packages.ts';
import { TxtLogin } from '../texts.ts';
import { LoginPage } from './LoginPage.ts';
import { pageTools } from './pageTools.ts';
import { PayMode } from './payMode.ts';
import { occasion, type Player } from './player.ts';
import './ChaoJiShangChengService1.ts';

/** A feature of the channel's own that has an icon among the activities. */
export interface ChannelActivity {
  isOpen(): boolean;
  openCall(): void;
}

const INGOTS = 1;

/** The error code of a login service that is being updated. */
const UPDATING = -100;
const NOBODY: Player = {
  user_id: '',
  userLv: 0,
  petName: '',
  vipLv: 1,
  isNew: 0,
  association: 0,
  serverId: 1,
  getCurrencyNum: () => 0,
};

/** Connects this edition to its channel: the phone's shell signs the player in, takes payments and gets reports. */
export class SDKBTMEROLKVET implements ChannelTexts {
  readonly source = SDKSource.BT_MEROLKVET;
  readonly channelId = 80000;
  /** The entry within the channel by which the player came. */
  channelid = '';
  /** The edition's own folder of resources. */
  resPath = '';
  /** The total amount paid from which a player gets a mail from the VIP support; 0 if this edition has none. */
  readonly moneyNum: number = 0;
  readonly isDebugPower = false;
  readonly gamejs: PackageName = 'zjs/min/tavex.min';
  readonly otherGamejs: readonly PackageName[] = ['zjs/min/tavex2.min'];
  readonly selfProto: PackageName = 'zjs/SelfProto';

  /** Whether errors are reported to the log service. */
  isBi = false;
  /** Whether the player signs in again after a lost connection. */
  isAgain = false;
  token = '';
  openId = '';
  platformId = '';
  /** The channel's own data about the sign-in. */
  loginData = '';
  /** Whether the login service has yet to answer a sign-in. */
  isSigningIn = false;

  #page: LoginPage | undefined;
  readonly #activities: Readonly<Record<string, ChannelActivity>> = {
    'Activity/activity_cjsc.png': {
      isOpen: () => getInstance('ChaoJiShangChengService1').isShow(),
      openCall: () => this.#askShell('openShop'),
    },
  };

  get ip(): string {
    return settings.channel.ip;
  }
  get feedBackIp(): string {
    return settings.channel.feedBackIp;
  }

  init(): void {
    Object.assign(channel, { texts: this, resPath: this.resPath, channelid: this.channelid });
    nativeShell.answerWith(this);
    Object.assign(globalThis, pageTools);
    getInstance('ChaoJiShangChengService1').getShow();
    this.initData();
  }
  initData(): void {
    this.#page = new LoginPage(() => this.sdkLogin());
    stage.addChildAt(this.#page, 0);
  }

  getActivity(): Readonly<Record<string, ChannelActivity>> {
    return this.#activities;
  }

  // ---- signing in

  sdkLogin(): void {
    if (!this.#askShell('login')) TipsControl.show(TxtLogin.NO_SHELL, true);
  }
  /** The shell calls this with open id, platform id and the token for the login service, joined by "#". */
  login(token: string): void {
    // A player who taps twice signs in once.
    if (this.isSigningIn) return;
    this.isSigningIn = true;
    this.token = token;
    const [openId, platformId, serviceToken] = ParseData3(token);
    if (serviceToken !== undefined) Object.assign(this, { openId, platformId });
    const fields = {
      head: 10002,
      server_id: 1,
      openid: this.openId,
      channelId: this.channelId,
      platformId: 1,
      version: deploy.version,
      token: serviceToken ?? '',
    };
    // After a lost connection, `Http` still has the game server's address.
    Http.initPath();
    Http.send('user/login', fields, this.loginHandler, this, this.loginErrorHandler);
  }
  loginHandler(reply: SignInReply): void {
    this.isSigningIn = false;
    this.#page?.destroy();
    this.#page = undefined;
    getInstance('LogInService').loginHandler(reply);
  }
  loginErrorHandler(error: HttpError): void {
    this.isSigningIn = false;
    const { errcode = 0, msg = '' } = typeof error === 'string' ? {} : error;
    const words = errcode === UPDATING ? '游戏更新中，请稍后重试！' : msg;
    // Shows the reason in the pop-up for lost connections, too.
    getInstance('LogInService').fail(words);
    if (errcode === UPDATING) timer.once(200, this, () => showAlert(words));
    else TipsControl.show(words || 'error:userLogin');
  }

  // ---- what the shell does and hears

  /** Hands `done` the data for the server's order. Returns false without a shell that could take the money. */
  showPay(product: { id: number }, done: (data: string) => void, payReplace: PayMode): boolean {
    if (!nativeShell.os && payReplace !== PayMode.vouchers) return false;
    done(JSON.stringify({ productId: product.id, payReplace }));
    return true;
  }
  /** Opens the channel's payment with the server's order. */
  pay({ payMsg }: { payMsg: string }): void {
    this.#askShell('pay', payMsg);
  }
  setInfo(info: object): void {
    this.#askShell('setInfo', JSON.stringify(info));
  }
  /** Tells the channel of one of the `occasion`s. Only other editions use the power and the server. */
  report(type: number, _power = 0, _serverId = 0, _serverName = '', about: Player = NOBODY): void {
    if (type === occasion.entered) {
      const role = roleOf(about);
      console.log('角色信息上报', JSON.stringify(role));
      this.#askShell('setRoleInfo', JSON.stringify(role));
    } else if (type === occasion.levelUp) this.#askShell('upDataLv', String(about.userLv));
    else if (type === occasion.renamed) this.#askShell('setName', about.petName);
  }
  /** This channel doesn't count how far new players come. */
  sourceReport(_point: number): void {}
  /** This channel has no word filter of its own. */
  wordsVerify(text: string, done: (text: string, allowed: boolean) => void): void {
    done(text, true);
  }
  logout(): void {
    setStorage('dengchutime', String(Date.now()));
    reloadPage();
  }

  /** Loads the first package, and the code that reads its tables and messages. Returns false if one fails. */
  async loadGameJs(): Promise<boolean> {
    const there = await Promise.all([this.gamejs, this.selfProto].map(loadPackage));
    return !there.includes(false);
  }

  /**
   * Calls an operation of the phone's shell. iOS writes its name with a colon, and Android wants a text in any case.
   * Returns false without a shell.
   */
  #askShell(operation: string, text?: string): boolean {
    const { os } = nativeShell;
    if (os === 'ios') nativeShell.call(`${operation}:`, text ?? '');
    else if (os === 'android') nativeShell.call(operation, text ?? '111');
    return os === 'ios' || os === 'android';
  }
}
register('SDKBTMEROLKVET', SDKBTMEROLKVET);

const roleOf = (about: Player) => ({
  roleId: String(about.user_id),
  roleName: about.petName,
  zoneId: String(about.serverId),
  zoneName: getInstance('SelectServiceService').nowService?.server_name ?? `S.${about.serverId}`,
  partyName: `帮派.${about.association}`,
  roleLevel: about.userLv,
  roleVipLevel: about.vipLv,
  balance: about.getCurrencyNum(INGOTS),
  isNewRole: about.isNew ? '1' : '0',
});
