import { context, type Fate, inBackground, isInBackground } from '../engine/background.ts';
import { errorSink } from '../engine/report.ts';
import { Socket } from '../engine/Socket.ts';
import { timer } from '../engine/timer.ts';
import type { ErrorInfo, Replies, Requests as RequestBodies, S10002, S10036 } from '../schema/types.ts';
import { fightLog } from './connection/fightLog.ts';
import { Line, PING_EVERY } from './connection/Line.ts';
import { type Listener, Pushes } from './connection/Pushes.ts';
import {
  complain,
  fail,
  giveUp,
  hasHandler,
  type Request,
  Requests,
  refuse,
  succeed,
  type Written,
} from './connection/Requests.ts';
import type { Back, FieldsOf, Given, ReplyOf } from './connection/types.ts';
import { deploy } from './deploy.ts';
import { MsgCMDCore } from './events.ts';
import { doubtAnswers, forgetAnswers } from './Freshness.ts';
import { type Frame, HEARTBEAT, LOGIN, LOGIN_DONE, PING, type Received } from './frame.ts';
import { TxtCoreContents } from './frameTexts.ts';
import { Http } from './Http.ts';
import { hooks } from './hooks.ts';
import { Message } from './Message.ts';
import { ProtoUtil } from './ProtoUtil.ts';
import { TimeUtil } from './TimeUtil.ts';

/** What the error handlers get when the connection ends. */
export const LOST = '网络链接中断';
const UNREADABLE = '服务器返回的数据有误';

/** Milliseconds without a request after which a heartbeat tells the server that the player is still there. */
const IDLE = 30_000;
/** Milliseconds between two looks whether a heartbeat is due, on a hidden page, which has no frames. */
const IDLE_CHECK = 5000;
/** Seconds after which a reply is overdue. Shortly before, a ping asks whether the server is still there. */
const LONGEST_WAIT = { reply: 10, ping: 7 } as const;
/** Milliseconds. */
const SLOW_PING = 500;
/** Milliseconds after which the answer to a ping tells an old time, because it has waited for a page that slept. */
const OLD_PING = 1000 * LONGEST_WAIT.reply;
/** Milliseconds for which pushes wait for the server's clock. If it is unknown, this server may never tell it. */
const CLOCK_PATIENCE = { known: 10_000, unknown: 3000 } as const;
/** Milliseconds for which a request that was given up may still be answered, where the server answers no pings. */
const LONGEST_LATE = 60_000;
/** Seconds from a connection's start in which the server tells whether it has counted a fight, if it ever does. */
const LONGEST_UNTOLD = 120;
/** How often a `fetch` or `tell` is sent at most, and how many milliseconds after a refusal. */
const FETCH = { tries: 3, pause: 2000 } as const;

/** The connection to the game server. */
export class Connection {
  readonly socket = new Socket();
  isClose = true;
  lastSendTime = 0;
  readonly #requests = new Requests(
    ({ command, params }) =>
      deploy.isProto ? ProtoUtil.msgToArr(command, params) : ProtoUtil.msgToText(command, params),
    (request) => this.#transmit(request),
  );
  readonly #pushes = new Pushes();
  #line = new Line();
  #idleCheck: ReturnType<typeof setInterval> | undefined;
  /** The connection ended by itself, and there is no new one. */
  #isLost = false;

  constructor() {
    this.socket
      .on('open', this.openHandler, this)
      .on('message', this.receiveHandler, this)
      .on('close', this.closeHandler, this)
      .on('error', this.errorHandler, this);
    TimeUtil.addUpDate(this.upDate, this);
  }

  /** Does nothing while there is a connection; `clean` ends it. */
  connect(address: string): void {
    if (!this.isClose) return;
    const left = this.#endLine();
    this.#isLost = false;
    timer.every(1000, this.#line, () => this.#tick());
    // A tab behind another one has no frames, and a server that hears nothing takes the player for gone.
    this.#idleCheck = setInterval(() => this.upDate(TimeUtil.now()), IDLE_CHECK);
    this.socket.connect(address);
    for (const request of left) fail(request, LOST);
  }

  /**
   * Asks the server: `SocketControl.send(20102, { heroId }, this.lvUpCall, this, this.lvUpError)`. The handlers also
   * get the fields back. Every request ends in one of them, unless its owner waits for an answer to the same already.
   * Without an error handler, the player reads why the server said no.
   */
  send<Command extends keyof RequestBodies, Params extends object = FieldsOf<Command>>(
    command: Command,
    params?: Given<Command, NoInfer<Params>> | null,
    ...[handler, thisObj, errorHandler]: Back<Command, Params>
  ): void {
    this.#askOnce({ command, params: params ?? {}, handler, thisObj, errorHandler });
  }

  /**
   * Like `send`, for what a screen shows of the player's choice: a page, a group, an opponent. His latest choice takes
   * the place of those that haven't left yet. If the same request is on its way already, its answer serves.
   */
  sendChoice<Command extends keyof RequestBodies, Params extends object = FieldsOf<Command>>(
    command: Command,
    params: Given<Command, NoInfer<Params>>,
    handler: (reply: ReplyOf<Command>, params: Params) => void,
    thisObj: object,
    errorHandler?: (text: string, params: Params) => void,
  ): void {
    this.#askOnce({ command, params, handler, thisObj, errorHandler, isRead: true, isChoice: true });
  }
  #askOnce(request: Omit<Request, 'isBackground'>): void {
    if (this.#isLost && !isInBackground()) hooks.toast(LOST);
    this.#ask(request);
  }

  /**
   * Like `send`, for a request that only reads state: in the background it lets the player's requests go first. When it
   * fails, it is made again, as long as this connection lasts: at once if no answer came; after a refusal, which the
   * player reads, a little later in the background. `gaveUp` hears that the last try has failed. If `fields` is a
   * function, each try calls it anew.
   */
  fetch<Command extends keyof RequestBodies>(
    command: Command,
    handler: (reply: ReplyOf<Command>, params: FieldsOf<Command>) => void,
    thisObj: object,
    fields: Given<Command, FieldsOf<Command>> | (() => Given<Command, FieldsOf<Command>>) | null = null,
    gaveUp?: () => void,
  ): void {
    const fieldsNow = () => (typeof fields === 'function' ? fields() : fields) ?? {};
    this.#persist({ command, handler, thisObj, isRead: true }, fieldsNow, gaveUp);
  }
  /**
   * For what the game changes or tells by itself, when the player may change the same: `fields` is called at the moment
   * when the request leaves, and if it gives none, nothing is sent. The request is made again like a `fetch`, always in
   * the background.
   */
  tell<Command extends keyof RequestBodies>(
    command: Command,
    fields: () => Given<Command, FieldsOf<Command>> | undefined,
    thisObj: object,
    handler?: (reply: ReplyOf<Command>, params: FieldsOf<Command>) => void,
  ): void {
    inBackground(() => this.#persist({ command, handler, thisObj, latest: fields }, fields));
  }
  #persist(
    request: Omit<Request, 'params' | 'errorHandler' | 'isBackground'>,
    fields: () => object | undefined,
    gaveUp?: () => void,
  ): void {
    const { command } = request;
    const { sender } = context();
    const ask = (triesLeft: number): void => {
      const again = (): void => ask(triesLeft - 1);
      const errorHandler = (text: string): void => {
        if (this.isClose) return;
        const { isUnanswered } = context();
        if (!isUnanswered) complain({ command, isBackground: isInBackground() }, text);
        if (!triesLeft) gaveUp?.();
        else if (isUnanswered) again();
        else inBackground(() => timer.once(FETCH.pause, this.#line, again));
      };
      const params = fields();
      if (params) this.#ask({ ...request, sender, params, errorHandler });
    };
    ask(FETCH.tries - 1);
  }

  /** Makes a method the one listener of a push: `SocketControl.addListener(33820, this.getMsgCall, this)`. */
  addListener<Command extends keyof Replies, Params = undefined>(
    command: Command,
    handler: (push: Replies[Command], params: Params) => void,
    thisObj: object,
    ...[params]: undefined extends Params ? [params?: Params] : [params: Params]
  ): void {
    this.#pushes.listen(command, { handler, thisObj, params });
  }
  /** The listeners, by command. */
  get addListenerInfo(): Map<number, Listener> {
    return this.#pushes.addListenerInfo;
  }

  /** Ends the connection without asking the player to sign in again. */
  clean(): void {
    this.isClose = true;
    this.lastSendTime = 0;
    this.socket.close();
    this.closeHandler();
    this.#isLost = false;
  }

  /** Another player signs in. Requests that still wait for a connection would be sent in his name. */
  forgetPlayer(): void {
    for (const request of this.#line.connectedMsg.splice(0)) fail(request, LOST);
  }

  /** Whether a request of this command has not ended yet. */
  isWaiting(command: number): boolean {
    return this.#requests.isWaiting(command) || this.#line.connectedMsg.some((it) => it.command === command);
  }

  /**
   * Whether a request of this command has not ended yet, or was given up and may still be answered: made again, it
   * could be paid for twice. Once the server has answered the ping that left when it was given up, no reply can come.
   */
  mayStillAnswer(command: number): boolean {
    return this.isWaiting(command) || this.#requests.mayStillCome(command);
  }

  /** Every request has ended. */
  get isIdle(): boolean {
    return this.#requests.isIdle && !this.#line.connectedMsg.length;
  }

  /** Whether a fight's end is being reported. Reports that wait for a login to tell their fate are left out. */
  get isReporting(): boolean {
    return this.#requests.isReporting;
  }

  /** The player has turned to another window: nobody waits for what the last one has yet to read. */
  leaveWindow(): void {
    this.#requests.leaveWindow();
  }

  /** False from the login request to the end of the pushes that follow it. */
  get isCanSend(): boolean {
    return !this.#line.login;
  }
  isCanSendMsg(): boolean {
    return !this.isClose && this.isCanSend;
  }

  #ask(asked: Omit<Request, 'isBackground'>): void {
    const { isBackground, sender, report } = context();
    const request = { isBackground, sender, ...(report && { report }), ...asked };
    const refusal = isBackground || request.isRead ? undefined : hooks.refusal(request.params);
    if (refusal) {
      hooks.toast(refusal);
      fail(request, refusal, true);
    } else if (this.isCanSendMsg() && isDue(request)) this.#requests.add(request);
    else if (request.command !== LOGIN) this.#line.connectedMsg.push(request);
    // The login leaves before all requests that were made earlier.
    else if (!this.#line.login && !this.isWaiting(LOGIN)) this.#line.connectedMsg.unshift(request);
  }

  sendConnectMsg(): void {
    while (this.isCanSendMsg()) {
      const { connectedMsg } = this.#line;
      const next = connectedMsg.find(isDue);
      if (!next) return;
      connectedMsg.splice(connectedMsg.indexOf(next), 1);
      this.#requests.add(next);
    }
  }
  /** Drops waiting reports of fights that the server has counted, and those of which it never tells whether it has. */
  #dropReports(): void {
    const { connectedMsg, seconds } = this.#line;
    for (const request of connectedMsg.filter((it) => !isDue(it))) {
      const isCounted = fateOf(request) === 'counted';
      if (!isCounted && seconds < LONGEST_UNTOLD) continue;
      connectedMsg.splice(connectedMsg.indexOf(request), 1);
      fail(request, isCounted ? TxtCoreContents.COUNTED : LOST, true);
    }
  }

  /** No reply has come. */
  headTimeOut(command: number): void {
    // Once this ping is answered, the missing reply can't come any more.
    const now = this.#ping();
    // First, because `giveUp` sends the next request, whose answer is in no doubt.
    doubtAnswers();
    const request = this.#requests.giveUp(command, now);
    timer.once(LONGEST_LATE, this.#line, () => this.#requests.forgetLate(now));
    if (request) giveUp(request, TxtCoreContents.TIME_OUT + command);
  }

  pingHandler(reply: S10036): void {
    const now = TimeUtil.now();
    const { clientTime, serverTime } = reply;
    this.#requests.forgetLate(clientTime);
    // An old answer has waited for a page that slept: its time is no longer right.
    const isOld = clientTime > 0 && clientTime < (this.#line.clockAskedAt ?? now - OLD_PING);
    if (serverTime && !isOld) TimeUtil.setServiceTime(serverTime);
    if (now - clientTime > SLOW_PING) console.warn('ping大于500ms', reply, now, TimeUtil.now());
    if (!isOld) this.#endClockWait();
  }

  /** Tells the log service about the battle in progress. */
  sendFightLog(message: string): void {
    const line = fightLog(message);
    if (line) Http.clientLog(line);
  }

  upDate(now: number): void {
    if (TimeUtil.hasSlept()) this.#awaitClock();
    // The server's clock may have set ours back.
    if (!this.isCanSendMsg() || Math.abs(now - this.lastSendTime) <= IDLE) return;
    this.lastSendTime = now;
    this.socket.send(ProtoUtil.msgToArr(HEARTBEAT));
  }

  /** Pushes tell what has run out and what day it is. So they wait for the server's clock when ours may be wrong. */
  #awaitClock(): void {
    const line = this.#line;
    line.clockAskedAt = this.#ping();
    const patience = CLOCK_PATIENCE[TimeUtil.isServerClock ? 'known' : 'unknown'];
    // The end of an earlier wait, which the server's answer has cut short, would end this one.
    timer.clear(line, this.#endClockWait);
    // From the next frame on: where the page was hidden, the last one is long ago, and the wait would be over at once.
    timer.onceAfterFrames(1, line, () => timer.once(patience, line, this.#endClockWait));
  }
  readonly #endClockWait = (): void => {
    this.#line.clockAskedAt = undefined;
    this.#releasePushes();
  };

  openHandler(): void {
    Message.send(MsgCMDCore.LOAD_NUM, '正在获取角色信息[6/8]');
    this.isClose = false;
    deploy.setBiType(2005);
    this.sendConnectMsg();
  }

  closeHandler(): void {
    Message.send(MsgCMDCore.LOAD_NUM, 'socket close [6/8]');
    const isUnexpected = !this.isClose;
    const left = this.#endLine();
    this.isClose = true;
    this.#isLost = true;
    hooks.toast(LOST);
    if (isUnexpected) {
      Http.isOff = true;
      hooks.connectionLost();
    }
    for (const request of left) fail(request, LOST);
  }

  errorHandler(): void {
    Message.send(MsgCMDCore.LOAD_NUM, 'socket error [6/8]');
  }

  receiveHandler(bytes: Uint8Array): void {
    if (TimeUtil.hasSlept()) this.#awaitClock();
    const line = this.#line;
    const frames = line.read(bytes);
    const { heldReport } = line;
    if (frames.length && heldReport) {
      line.heldReport = undefined;
      this.#leave(heldReport);
    }
    for (const received of frames) {
      // A listener may have ended this connection.
      if (line !== this.#line) return;
      this.#take(received);
    }
  }

  #take(received: Received): void {
    if (received.outcome === 'badLength') this.#lose(`A frame claims to have ${received.length} bytes`);
    else if (received.outcome === 'unknownKind' || received.kind === 'request')
      console.warn(`Command ${received.command} came as ${received.kind} and was dropped`);
    else this.#takeFrame(received);
  }
  #takeFrame({ command, kind, body }: Frame): void {
    const isError = kind === 'error';
    const record = this.#read(body, isError ? 'ErrorInfo' : `S${command}`);
    if (command === PING) {
      if (record && !isError) this.pingHandler(record as S10036);
    } else if (command === LOGIN && !isError) this.#takeRecord(record as S10002 | undefined);
    else if (kind !== 'push') this.#takeReply(command, record, isError);
    else if (record) this.#takePush(command, record);
  }

  #takeRecord(record: S10002 | undefined): void {
    const { login } = this.#line;
    if (!login || login.record) console.warn('A player record came that no login waits for');
    else if (record?.userModel) login.record = record;
    else this.#refuseLogin(login.request, UNREADABLE);
  }
  #takePush(command: number, push: object): void {
    const { login, heldPushes } = this.#line;
    heldPushes.push([command, push]);
    if (login && command === LOGIN_DONE) {
      if (!login.record) {
        this.#refuseLogin(login.request, UNREADABLE);
        return;
      }
      // The login's record comes first, because it starts the player's state anew.
      heldPushes.unshift([LOGIN, login.record]);
      login.isWhole = true;
      if (!TimeUtil.isServerClock || TimeUtil.isInDoubt) this.#awaitClock();
    }
    this.#releasePushes();
  }
  #releasePushes(): void {
    const { login, clockAskedAt } = this.#line;
    if (clockAskedAt !== undefined) return;
    if (!login) {
      // A hidden page has no frames that would notice a midnight, so pushes do. Replies may still be of the old day.
      TimeUtil.passMidnight();
      this.#handPushes();
    } else if (login.isWhole) TimeUtil.beginDay(performance.now() - login.left, () => this.#handPushes());
  }
  #handPushes(): void {
    const line = this.#line;
    for (const [command, push] of line.heldPushes.splice(0)) {
      // A listener may have ended this connection.
      if (line !== this.#line) return;
      if (command === LOGIN) forgetAnswers();
      if (command === LOGIN_DONE) this.#loggedIn();
      inBackground(() => this.#pushes.receive(command, push));
    }
  }

  #takeReply(command: number, record: object | undefined, isError: boolean): void {
    const text = isError && record ? (record as ErrorInfo).errormsg : UNREADABLE;
    const { login } = this.#line;
    if (login && command === LOGIN) {
      this.#refuseLogin(login.request, text);
      return;
    }
    const request = this.#requests.takeFor(command);
    if (!request) console.warn(`Nobody waits for a reply to command ${command}`);
    // If the request's activity has ended in the meantime, the player reads that, and not the server's words.
    else if (!record || isError) refuse(request, hooks.refusal(request.params) ?? text);
    else if (!hasHandler(request) && this.addListenerInfo.has(command)) this.#pushes.receive(command, record);
    else succeed(request, record);
  }

  /** Ends the connection, too: without a login it is of no use. */
  #refuseLogin(login: Request, text: string): void {
    this.#line.login = undefined;
    this.#lose(`The server refuses the login: ${text}`);
    refuse(login, text);
  }

  #read(body: Uint8Array, name: string): object | undefined {
    try {
      return ProtoUtil.arrToMsg(body, name);
    } catch (error) {
      errorSink.report(name, error);
      return undefined;
    }
  }

  #loggedIn(): void {
    this.#dropReports();
    this.#line.login = undefined;
    this.sendConnectMsg();
  }

  /**
   * What is sent into a dead line is lost, and it takes a while until that is noticed. So a fight's report, if no login
   * would show whether it was counted, leaves only when the server has just sent something. Otherwise a ping asks for a
   * sign of life first, if this server answers pings.
   */
  #transmit(request: Written): void {
    const { report } = request;
    if (report && !report.fate && this.#line.silence && TimeUtil.isServerClock) {
      this.#line.heldReport = request;
      this.#ping();
    } else this.#leave(request);
  }
  #leave(request: Written): void {
    const { command, frame } = request;
    request.hasLeft = true;
    // Not in the device's language: loading its formats would hold up the login.
    console.debug('send', command, new Date().toTimeString().slice(0, 8));
    this.socket.send(frame);
    this.lastSendTime = TimeUtil.now();
    if (command === LOGIN) this.#line.login = { request, left: performance.now() };
  }

  /** Asks for the server's clock. Returns what the client's shows. */
  #ping(): number {
    const clientTime = TimeUtil.now();
    if (!this.isClose) this.socket.send(ProtoUtil.msgToArr(PING, { clientTime }));
    return clientTime;
  }

  /** Once a second, but not while the page sleeps: nobody has waited then. */
  #tick(): void {
    const line = this.#line;
    const isIn = this.isCanSendMsg();
    const wait = isIn ? this.#requests.countWait() : undefined;
    const overdue = wait && wait.seconds >= LONGEST_WAIT.reply ? wait.command : undefined;
    const end = line.countSilence(overdue ? 'overdue' : isIn ? 'after' : 'before');
    if (end) this.#lose(end);
    if (!this.isCanSendMsg()) return;
    if (line.connectedMsg.length) {
      this.#dropReports();
      this.sendConnectMsg();
    }
    if (line.seconds % PING_EVERY === 0 || wait?.seconds === LONGEST_WAIT.ping) this.#ping();
    // If nothing else comes either, the connection fails, and not this request.
    if (overdue && line.silence < LONGEST_WAIT.reply) this.headTimeOut(overdue);
  }

  #lose(reason: string): void {
    console.warn(reason);
    this.socket.close();
    this.closeHandler();
  }

  /** Returns the requests that won't be answered any more. Reports of fights go on waiting, for the next login. */
  #endLine(): Request[] {
    const { login, connectedMsg } = this.#line;
    timer.clearAll(this.#line);
    clearInterval(this.#idleCheck);
    this.#pushes.forget();
    this.#line = new Line();
    const left = [...(login ? [login.request] : []), ...this.#requests.takeAll(), ...connectedMsg];
    const waits = (it: Request) => it.report !== undefined && fateOf(it) !== 'counted';
    this.#line.connectedMsg.push(...left.filter(waits));
    return left.filter((it) => !waits(it));
  }
}

/** Only reports of fights may have to wait, or be counted already. All other requests may always leave. */
const fateOf = ({ report, hasLeft }: Request): Fate => report?.fate?.() ?? (report && hasLeft ? 'counted' : 'due');
const isDue = (request: Request): boolean => fateOf(request) === 'due';

export const SocketControl = new Connection();
