import { inBackground, isInBackground } from '../engine/background.ts';
import { errorSink } from '../engine/report.ts';
import { Socket } from '../engine/Socket.ts';
import { timer } from '../engine/timer.ts';
import type { ErrorInfo, Replies, Requests as RequestBodies, S10002, S10036 } from '../schema/types.ts';
import { fightLog } from './connection/fightLog.ts';
import { type Listener, Pushes } from './connection/Pushes.ts';
import {
  complain,
  fail,
  hasHandler,
  isPlayers,
  type Request,
  Requests,
  refuse,
  succeed,
  type Written,
} from './connection/Requests.ts';
import type { Back, FieldsOf, Given, ReplyOf } from './connection/types.ts';
import { deploy } from './deploy.ts';
import { MsgCMDCore } from './events.ts';
import { doubtAnswers, forgetAnswers, takeAsOf } from './Freshness.ts';
import { type Frame, FrameReader, HEARTBEAT, LOGIN, LOGIN_DONE, PING, type Received } from './frame.ts';
import { TxtCoreContents } from './frameTexts.ts';
import { Http } from './Http.ts';
import { hooks } from './hooks.ts';
import { Message } from './Message.ts';
import { ProtoUtil } from './ProtoUtil.ts';
import { TimeUtil } from './TimeUtil.ts';

/** What the error handlers get when the connection ends. */
export const LOST = '网络链接中断';
const UNREADABLE = '服务器返回的数据有误';

/** Milliseconds without a request after which the server hears that we are still here. */
const IDLE = 30_000;
/** Seconds from ping to ping. */
const PING_EVERY = 20;
/** Seconds from the connection's start to the end of a login's pushes. A slow line needs most of them. */
const LONGEST_LOGIN = 90;
/** Seconds after which a reply is overdue. Shortly before, a ping asks whether the server is still there. */
const LONGEST_WAIT = { reply: 10, ping: 7 } as const;
/**
 * Seconds without a whole frame after which a connection is taken for dead: while it comes about, later, and while a
 * reply is overdue.
 */
const LONGEST_SILENCE = { before: 20, after: 2 * PING_EVERY + 5, overdue: 15 } as const;
/** Milliseconds. */
const SLOW_PING = 500;
/** Milliseconds after which the answer to a ping has waited for a page that slept, and tells an old time. */
const OLD_PING = 1000 * LONGEST_WAIT.reply;
/** Milliseconds for which the pushes of a login wait for a clock that the server has never told. */
const CLOCK_PATIENCE = 3000;
/** How often state is requested at most, and the milliseconds after a refusal. */
const FETCH = { tries: 3, pause: 2000 } as const;

/** The connection to the game server. */
export class Connection {
  readonly socket = new Socket();
  /** False from the login request to the end of the pushes that follow it. */
  isCanSend = true;
  isClose = true;
  lastSendTime = 0;
  /** The fields of the request whose reply is being handled. */
  answered: object | undefined;
  /** Who asks, or has asked for the reply that is being handled; undefined: the player, or the game for him. */
  sender: object | undefined;
  /** Requests that can't leave yet. */
  #connectedMsg: Request[] = [];
  readonly #requests = new Requests(
    ({ command, params }) =>
      deploy.isProto ? ProtoUtil.msgToArr(command, params) : ProtoUtil.msgToText(command, params),
    (request) => this.#transmit(request),
  );
  readonly #pushes = new Pushes();
  /** Owns the timers of what was refused and is asked for again. */
  readonly #retries = {};
  #reader = new FrameReader();
  /** The login whose pushes have not all come yet. */
  #login: Request | undefined;
  /** When its request left, by the page's clock. */
  #loginLeft = 0;
  /** Pushes that wait: a login's for the player's own record, and all for the server's clock while ours is in doubt. */
  #heldPushes: [command: number, push: object][] | undefined;
  /** What the held pushes wait for. They tell what has run out and what day it is, hence the clock. */
  readonly #missing = { record: false, clock: false };
  /** What our clock showed when this connection was last asked for the server's because of a doubt. */
  #doubtedAt = 0;
  /** The connection ended by itself, and there is no new one. */
  #isLost = false;
  /** Seconds since a whole frame has come, and since the connection was asked for. */
  #silence = 0;
  #seconds = 0;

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
    const left = this.#takeWaiting();
    this.isCanSend = true;
    this.#isLost = false;
    this.#reader = new FrameReader();
    this.#pushes.forget();
    this.#silence = 0;
    this.#seconds = 0;
    this.#doubtedAt = 0;
    timer.every(1000, this, this.#tick);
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
   * the place of those that haven't left yet, and hears the answer to the same that has.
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
    const isBackground = isInBackground();
    if (this.#isLost && !isBackground) hooks.toast(LOST);
    this.#ask({ ...request, isBackground });
  }

  /**
   * Like `send`, for a request that only reads state: in the background it lets the player's go first. When it fails, it
   * is made again, as long as this connection lasts: at once where no answer came, and after a refusal, of which the
   * player has read, in the background. `gaveUp` hears that the last try has failed. Where the fields are a function, each
   * try asks it anew.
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
   * For what the game changes or tells by itself, when the player may change the same: the server hears what is true at
   * the moment when the request leaves, and nothing if there are no fields any more. It is made again like a `fetch`, and
   * always in the background.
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
    const ask = (triesLeft: number): void => {
      const again = (): void => ask(triesLeft - 1);
      const errorHandler = (text: string, _: object, isUnanswered: boolean): void => {
        if (this.isClose) return;
        if (!isUnanswered) complain({ command, isBackground: isInBackground() }, text);
        if (!triesLeft) gaveUp?.();
        else if (isUnanswered) again();
        else inBackground(() => timer.once(FETCH.pause, this.#retries, again));
      };
      const params = fields();
      if (params) this.#ask({ ...request, params, errorHandler, isBackground: isInBackground() });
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
    this.isCanSend = true;
    this.isClose = true;
    this.lastSendTime = 0;
    this.#pushes.forget();
    this.socket.close();
    this.closeHandler();
    this.#isLost = false;
  }

  /** Whether a request of this command has not ended yet. */
  isWaiting(command: number): boolean {
    return this.#requests.isWaiting(command) || this.#connectedMsg.some((it) => it.command === command);
  }

  /**
   * The same, or one was given up whose reply may still come: made again, it could be paid for twice. It ends when the
   * server has answered the ping that left then.
   */
  mayStillAnswer(command: number): boolean {
    return this.isWaiting(command) || this.#requests.mayStillCome(command);
  }

  /** Every request has ended. */
  get isIdle(): boolean {
    return this.#requests.isIdle && !this.#connectedMsg.length;
  }

  /** The player has turned to another window: nobody waits for what the last one has yet to read. */
  leaveWindow(): void {
    this.#requests.leaveWindow();
  }

  isCanSendMsg(): boolean {
    return !this.isClose && this.isCanSend;
  }

  /** What `act` asks for is the sender's, and so is what follows from the answers. */
  sendAs(sender: object, act: () => void): void {
    this.sender = sender;
    try {
      act();
    } finally {
      this.sender = undefined;
    }
  }

  #ask(asked: Request): void {
    const request = { ...asked, sender: this.sender };
    if (this.isCanSendMsg()) this.#requests.add(request);
    else if (request.command !== LOGIN) this.#connectedMsg.push(request);
    // The login leaves first, whoever asked before.
    else if (!this.#login && !this.isWaiting(LOGIN)) this.#connectedMsg.unshift(request);
  }

  sendConnectMsg(): void {
    while (this.isCanSendMsg()) {
      const next = this.#connectedMsg.shift();
      if (!next) return;
      this.#requests.add(next);
    }
  }

  /** No reply has come. */
  headTimeOut(command: number): void {
    // Its answer tells whether the reply may still come.
    const now = this.#ping();
    // Before the next request leaves, whose answer is in no doubt.
    doubtAnswers();
    const request = this.#requests.giveUp(command, now);
    if (!request) return;
    const text = TxtCoreContents.TIME_OUT + command;
    complain({ command, isBackground: !isPlayers(request) }, text);
    fail(request, text, true);
  }

  pingHandler(reply: S10036): void {
    const now = TimeUtil.now();
    this.#requests.forgetLate(reply.clientTime);
    const isOld = !this.#missing.clock && reply.clientTime > 0 && now - reply.clientTime > OLD_PING;
    if (reply.serverTime && !isOld) TimeUtil.setServiceTime(reply.serverTime);
    if (now - reply.clientTime > SLOW_PING) console.warn('ping大于500ms', reply, now, TimeUtil.now());
    // An answer from before a sleep may come after it.
    if (!reply.clientTime || reply.clientTime >= this.#doubtedAt) this.#hasClock();
  }

  /** Tells the log service about the battle in progress. */
  sendFightLog(message: string): void {
    const line = fightLog(message);
    if (line) Http.clientLog(line);
  }

  upDate(now: number): void {
    this.#doubtClock();
    // The server's clock may have set ours back.
    if (!this.isCanSendMsg() || Math.abs(now - this.lastSendTime) <= IDLE) return;
    this.lastSendTime = now;
    this.socket.send(ProtoUtil.msgToArr(HEARTBEAT));
  }

  /** After a sleep, pushes of the new day mustn't be taken before its midnight. */
  #doubtClock(): void {
    if (!TimeUtil.isInDoubt()) return;
    this.#missing.clock = true;
    this.#doubtedAt = this.#ping();
    if (!this.isClose && TimeUtil.isServerClock) this.#heldPushes ??= [];
  }

  openHandler(): void {
    Message.send(MsgCMDCore.LOAD_NUM, '正在获取角色信息[6/8]');
    this.isClose = false;
    deploy.setBiType(2005);
    this.sendConnectMsg();
  }

  closeHandler(): void {
    Message.send(MsgCMDCore.LOAD_NUM, 'socket close [6/8]');
    const isUnexpected = !this.isClose;
    const left = this.#takeWaiting();
    this.isClose = true;
    this.#isLost = true;
    this.#reader = new FrameReader();
    timer.clear(this, this.#tick);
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
    this.#doubtClock();
    const reader = this.#reader;
    for (const received of reader.read(bytes)) {
      this.#silence = 0;
      // A listener may have ended this connection.
      if (reader !== this.#reader) return;
      this.#take(received);
    }
  }

  #take(received: Received): void {
    if (received.outcome === 'badLength') this.#lose(`A frame claims to have ${received.length} bytes`);
    else if (received.outcome === 'unknownKind' || received.kind === 'request')
      console.warn(`Command ${received.command} came as ${received.kind} and was dropped`);
    else if (received.kind === 'push') this.#takePush(received);
    else this.#takeReply(received);
  }

  #takePush({ command, body }: Frame): void {
    const push = this.#read(body, `S${command}`);
    if (command === LOGIN) this.#takeRecord(push as S10002 | undefined);
    if (command === LOGIN || !push) return;
    if (command === PING) this.pingHandler(push as S10036);
    else if (this.#heldPushes) this.#heldPushes.push([command, push]);
    else this.#handPush(command, push);
    if (command === LOGIN_DONE) this.#pushesEnd();
  }
  /** The player's own record. It starts his state anew, so it goes out before all other pushes. */
  #takeRecord(record: S10002 | undefined): void {
    if (!this.#login || !this.#missing.record) console.warn('A player record came that no login waits for');
    else if (!record?.userModel) this.#refuseLogin(this.#login, UNREADABLE);
    else {
      this.#heldPushes?.unshift([LOGIN, record]);
      this.#missing.record = false;
      this.#releasePushes();
    }
  }
  #pushesEnd(): void {
    if (this.#login && this.#missing.record) {
      this.#refuseLogin(this.#login, UNREADABLE);
      return;
    }
    this.#ping();
    // A server that has told its time before does so again, or the connection is lost.
    if (this.#heldPushes && !TimeUtil.isServerClock) timer.once(CLOCK_PATIENCE, this, this.#hasClock);
  }
  #handPush(command: number, push: object): void {
    if (command === LOGIN) forgetAnswers();
    if (command === LOGIN_DONE) this.#loggedIn();
    inBackground(() => this.#pushes.receive(command, push));
  }
  #hasClock(): void {
    this.#missing.clock = false;
    this.#releasePushes();
  }
  #releasePushes(): void {
    if (this.#missing.record || this.#missing.clock) return;
    const held = this.#heldPushes ?? [];
    this.#heldPushes = undefined;
    timer.clear(this, this.#hasClock);
    for (const [command, push] of held) this.#handPush(command, push);
  }

  #takeReply({ command, kind, body }: Frame): void {
    const isError = kind === 'error';
    const record = this.#read(body, isError ? 'ErrorInfo' : `S${command}`);
    if (command === PING) {
      if (record && !isError) this.pingHandler(record as S10036);
      return;
    }
    const text = isError && record ? (record as ErrorInfo).errormsg : UNREADABLE;
    if (isError && command === LOGIN && this.#login) {
      this.#refuseLogin(this.#login, text);
      return;
    }
    if (!isError && command === LOGIN) {
      this.#takeRecord(record as S10002 | undefined);
      return;
    }
    const request = this.#requests.takeFor(command);
    if (!request) console.warn(`Nobody waits for a reply to command ${command}`);
    else if (!record || isError) refuse(request, text);
    else if (!hasHandler(request) && this.addListenerInfo.has(command)) this.#pushes.receive(command, record);
    else this.#answer(request, record);
  }

  /** Nothing else can be done with this connection. */
  #refuseLogin(login: Request, text: string): void {
    this.#login = undefined;
    this.#lose(`The server refuses the login: ${text}`);
    refuse(login, text);
  }

  #answer(request: Written, reply: object): void {
    this.answered = request.params;
    this.sender = request.sender;
    takeAsOf(request.doubts, () => succeed(request, reply));
    this.answered = undefined;
    this.sender = undefined;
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
    // The server may have told us yesterday's state, and midnight came while that was on its way.
    if (this.#login) TimeUtil.beginDay(performance.now() - this.#loginLeft);
    this.isCanSend = true;
    this.#login = undefined;
    this.sendConnectMsg();
  }

  #transmit(request: Written): void {
    const { command, frame } = request;
    // Not in the device's language: loading its formats would hold up the login.
    console.debug('send', command, new Date().toTimeString().slice(0, 8));
    this.socket.send(frame);
    this.lastSendTime = TimeUtil.now();
    if (command !== LOGIN) return;
    this.isCanSend = false;
    this.#login = request;
    this.#loginLeft = performance.now();
    this.#heldPushes = [];
    this.#missing.record = true;
    this.#missing.clock ||= !TimeUtil.isServerClock;
  }

  /** Asks for the server's clock. Returns ours. */
  #ping(): number {
    const clientTime = TimeUtil.now();
    if (!this.isClose) this.socket.send(ProtoUtil.msgToArr(PING, { clientTime }));
    return clientTime;
  }

  /** Once a second, but not while the page sleeps: nobody has waited then. */
  #tick(): void {
    const isIn = this.isCanSendMsg();
    const wait = isIn ? this.#requests.countWait() : undefined;
    const overdue = wait && wait.seconds >= LONGEST_WAIT.reply ? wait.command : undefined;
    const limit = LONGEST_SILENCE[overdue ? 'overdue' : isIn ? 'after' : 'before'];
    this.#seconds++;
    if (++this.#silence >= limit) this.#lose('Nothing has come from the server for too long');
    else if (!isIn && this.#seconds >= LONGEST_LOGIN) this.#lose('The login takes too long');
    if (!this.isCanSendMsg()) return;
    if (this.#seconds % PING_EVERY === 0 || wait?.seconds === LONGEST_WAIT.ping) this.#ping();
    // Where nothing else comes either, it is the line that fails.
    if (overdue && this.#silence < LONGEST_WAIT.reply) this.headTimeOut(overdue);
  }

  #lose(reason: string): void {
    console.warn(reason);
    this.socket.close();
    this.closeHandler();
  }

  /** Everybody who waits for the server. Nobody does afterwards. */
  #takeWaiting(): Request[] {
    const waiting = [...(this.#login ? [this.#login] : []), ...this.#requests.takeAll(), ...this.#connectedMsg];
    this.#login = undefined;
    this.#connectedMsg = [];
    this.#heldPushes = undefined;
    timer.clear(this, this.#hasClock);
    timer.clearAll(this.#retries);
    return waiting;
  }
}

export const SocketControl = new Connection();
