import { HttpRequest } from '../engine/HttpRequest.ts';
import { guard } from '../engine/report.ts';
import { timer } from '../engine/timer.ts';
import { deploy, settings } from './deploy.ts';
import { hooks } from './hooks.ts';

/** How a service says no. */
export interface Refusal {
  errcode: number;
  msg?: string;
}
/** A text when the answer has not arrived or can't be read. */
export type HttpError = string | Refusal;

type Back<Reply, Given> =
  | []
  | [
      callBack: ((reply: Reply, fields: Given) => void) | null,
      thisObject: object | null,
      erroHandler?: ((error: HttpError, fields: Given) => void) | null,
      mainPath?: string,
    ];

interface Entry {
  url: string;
  params: object;
  callBack: ((reply: never, fields: never) => void) | null | undefined;
  thisObject: object | null | undefined;
  erroHandler: ((error: HttpError, fields: never) => void) | null | undefined;
  mainPath: string;
  queue: string;
  isQuiet: boolean;
}

/** What a new login needs; nothing else goes out while the player is offline. */
const loginPaths = new Set([
  'user/login',
  'server/enter',
  'server/list',
  'user/hRoam11Login',
  'server/qqList',
  'server/hRoamList',
  'user/quarnelH5Login',
  'user/quarnelLogin',
  'user/quarnelqqLogin',
  'config/hRoamIs18Jia',
  'user/UCLogin',
  'quarnelqq2Login',
]);

/** Addresses that take only forms. */
const formPaths = ['sdkh5activity/sdk_open_judge/wemtorakbnqe', 'sdkh5activity/sdk_open_judge/wemtorakkvetzf'] as const;

/** Ordinary servers refuse much longer ones, so such fields travel as a form: battle logs, above all. */
const LONGEST_QUERY = 4000;

const secrets = new Set(['jsessionId', 'token']);

/** Stands for all login requests where `hooks.busy` expects a command of the game server. */
const LOGIN_REQUESTS = 0;

const UNREADABLE = '服务器返回的数据有误';

/** Milliseconds between two requests, for platforms that refuse one right after the other. */
const pauses: Partial<Record<typeof deploy.source, number>> = { VIVO_MIN_GAME: 60, HUAWEI_MIN_GAME: 60 };

/** Characters that would end a value or change on the way. Values without them aren't encoded. */
const UNSAFE = /[&#%+\s]/;
const inQuery = (text: string): string =>
  UNSAFE.test(text) ? encodeURIComponent(text.replace(/\p{Surrogate}/gu, '\ufffd')) : text;

const isRefusal = (reply: object): reply is Refusal => 'errcode' in reply && Boolean(reply.errcode);

function readReply(text: string): object | undefined {
  try {
    const reply: unknown = JSON.parse(text);
    return reply && typeof reply === 'object' ? reply : undefined;
  } catch {
    return undefined;
  }
}

/** Sends requests to web services, one at a time to each, so that one that never answers holds up no other. */
export class HttpClient {
  readonly request = new HttpRequest();
  /** The requests of all queues. The first of each queue is on its way. */
  requestList: Entry[] = [];
  /** By queue, which is the address that a caller names; "" is the queue of callers who name none. */
  readonly #requests = new Map<string, HttpRequest>([['', this.request]]);
  /** Where requests go that name no address. */
  serverPath = '';
  /** Proves who the player is, once known. */
  jsessionId = '';
  /** Set when the game server is lost, until the login service has answered again. */
  isOff = false;
  /** Domains to which the QQ edition may speak. */
  qqWWWName: readonly string[] = [];

  constructor() {
    this.#listen(this.request, '');
  }

  #listen(request: HttpRequest, queue: string): HttpRequest {
    return request
      .on('complete', (text) => this.completeHandler(text, queue), this)
      .on('error', (error) => this.errorHandler(error, queue), this);
  }
  #requestFor(queue: string): HttpRequest {
    const request = this.#requests.get(queue) ?? this.#listen(new HttpRequest(), queue);
    this.#requests.set(queue, request);
    return request;
  }
  #first(queue: string): Entry | undefined {
    return this.requestList.find((it) => it.queue === queue);
  }

  /**
   * Asks for a path: `Http.send('server/enter', { serverId }, this.enterCall, this, this.enterError)`. Without an
   * error handler, the player reads why a service said no.
   */
  send<Reply extends object, Given extends object = object>(
    url: string,
    params: Given | null,
    ...back: Back<Reply, NoInfer<Given>>
  ): void {
    this.#add(url, params, back, false);
  }
  /** Like `send`, for requests that no tap has caused: the player never reads that one has failed. */
  sendQuietly<Reply extends object, Given extends object = object>(
    url: string,
    params: Given | null,
    ...back: Back<Reply, NoInfer<Given>>
  ): void {
    this.#add(url, params, back, true);
  }
  #add<Reply, Given extends object>(
    url: string,
    params: Given | null,
    [callBack, thisObject, erroHandler, mainPath]: Back<Reply, Given>,
    isQuiet: boolean,
  ): void {
    if (mainPath && deploy.source === 'QQ_MIN_GAME' && !this.qqWWWName.some((name) => mainPath.includes(name)))
      console.warn(`qq 非法域名：${mainPath}`);
    else if (this.isOff && this.isDisconnectUrl(url)) console.warn(`掉线 调用：${url}`);
    else {
      const [to, queue] = [mainPath || this.serverPath, mainPath ?? ''];
      const isFree = !this.#first(queue);
      const handlers = { callBack, thisObject, erroHandler };
      this.requestList.push({ url, params: params ?? {}, ...handlers, mainPath: to, queue, isQuiet });
      if (isFree) this.sendNext(queue);
    }
  }

  /** Writes a line into the log service, for the people who run the game. */
  clientLog(msg: string): void {
    this.sendQuietly('log/clientLog', { msg }, null, null, null, this.logPath);
  }

  get logPath(): string {
    return deploy.httpHead + settings.channel.feedBackIp;
  }

  /** From now on, requests go to the login service. */
  initPath(): void {
    this.serverPath = deploy.httpHead + settings.channel.ip + deploy.serviceName;
  }
  setPath(address: string): void {
    this.serverPath = address;
  }

  isDisconnectUrl(url: string): boolean {
    return !loginPaths.has(url);
  }

  getParams(params: object): string {
    return Object.entries(params)
      .filter(([, value]) => Array.isArray(value) || (value !== undefined && typeof value !== 'object'))
      .map(([key, value]) => `${key}=${inQuery(Array.isArray(value) ? JSON.stringify(value) : String(value))}`)
      .join('&');
  }

  sendNext(queue = ''): void {
    const next = this.#first(queue);
    if (!next) return;
    if (!this.isDisconnectUrl(next.url)) hooks.busy.add(LOGIN_REQUESTS);
    const address = next.mainPath + next.url;
    const params = this.jsessionId ? { ...next.params, jsessionId: this.jsessionId } : next.params;
    const shown = Object.entries(params).filter(([key]) => !secrets.has(key));
    console.log(`url:${address}?${this.getParams(Object.fromEntries(shown))}`);
    const query = this.getParams(params);
    const form = new URLSearchParams(query);
    const headers = { 'Content-Type': 'application/x-www-form-urlencoded' };
    if (form.toString().length > LONGEST_QUERY) {
      this.#requestFor(queue).send(address, { method: 'POST', headers, body: form });
      return;
    }
    const method = formPaths.some((path) => next.mainPath.endsWith(path)) ? 'POST' : 'GET';
    this.#requestFor(queue).send(`${address}?${query}`, { method, headers });
  }

  completeHandler(text: string, queue = ''): void {
    const reply = readReply(text);
    if (!reply) {
      this.errorHandler(UNREADABLE, queue);
      return;
    }
    const entry = this.#first(queue);
    if (entry) guard(`Http: ${entry.url}`, () => this.#take(reply, entry));
    this.checkNext(queue);
  }

  #take(reply: { jsessionId?: unknown }, entry: Entry): void {
    const { url, params, callBack, thisObject, erroHandler, isQuiet } = entry;
    if (isRefusal(reply)) {
      if (erroHandler) erroHandler.call(thisObject, reply, params as never);
      else if (!isQuiet) hooks.toast(reply.msg ?? UNREADABLE, true);
      return;
    }
    if (!this.isDisconnectUrl(url)) {
      this.isOff = false;
      if (typeof reply.jsessionId === 'string') this.jsessionId = reply.jsessionId;
    }
    callBack?.call(thisObject, reply as never, params as never);
  }

  errorHandler(error: string, queue = ''): void {
    console.warn('errorHandler:', error, '------------------');
    const entry = this.#first(queue);
    const isQuiet = entry?.isQuiet;
    if (entry && !isQuiet) for (const place of [entry.mainPath, entry.url]) hooks.toast(place, true);
    if (entry)
      guard(`Http: ${entry.url}`, () => entry.erroHandler?.call(entry.thisObject, error, entry.params as never));
    if (!isQuiet) hooks.toast(error);
    this.checkNext(queue);
  }

  checkNext(queue = ''): void {
    const done = this.#first(queue);
    this.requestList = this.requestList.filter((it) => it !== done);
    if (done && !this.isDisconnectUrl(done.url)) hooks.busy.remove(LOGIN_REQUESTS);
    const pause = pauses[deploy.source];
    // Not for an empty queue: a request that comes during the pause starts at once, and would start again after it.
    if (pause && this.#first(queue)) timer.once(pause, this, () => this.sendNext(queue));
    else this.sendNext(queue);
  }
}

export const Http = new HttpClient();
