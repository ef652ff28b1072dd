import { errorSink, guard } from '../../engine/report.ts';
import { inBackground } from '../background.ts';
import { doubtCount } from '../Freshness.ts';
import { hooks } from '../hooks.ts';

export interface Request {
  command: number;
  /** Goes back to the handlers, with whatever it holds besides what the server gets. */
  params: object;
  handler: ((reply: never, params: never) => void) | null | undefined;
  thisObj: object | undefined;
  errorHandler: ((text: string, params: never) => void) | null | undefined;
  /** Nobody waits for it. */
  isBackground: boolean;
  /** Until it has left, the player's next choice takes its place. */
  isChoice?: boolean;
}
export interface Written extends Request {
  frame: Uint8Array<ArrayBuffer>;
  /** How many doubts there were when it was asked, and then when it left. */
  doubts: number;
}

/** The login, the story guide's progress, the recount of the player's power. */
const notNeedCallBackCMD = new Set([10002, 33080, 30123]);

/** What a handler asks for has the same haste as what it was told. */
const hand = ({ isBackground }: Request, act: () => void): void => (isBackground ? inBackground(act) : act());

export function succeed(request: Request, reply: object): void {
  const { command, handler, thisObj, params } = request;
  hand(request, () => guard(`reply ${command}`, () => handler?.call(thisObj, reply as never, params as never)));
}
export function fail(request: Request, text: string): void {
  const { command, errorHandler, thisObj, params } = request;
  hand(request, () => guard(`error ${command}`, () => errorHandler?.call(thisObj, text, params as never)));
}
/** Without an error handler, the player reads the server's words. */
export function refuse(request: Request, text: string): void {
  if (request.errorHandler) fail(request, text);
  else complain(request, text);
}
/** Whoever has asked for nothing reads no complaint. */
export function complain({ command, isBackground }: Pick<Request, 'command' | 'isBackground'>, text: string): void {
  if (isBackground) console.debug('failed', command, text);
  else hooks.toast(text, true);
}

const isAnswered = ({ command }: Request): boolean => !notNeedCallBackCMD.has(command);
const isAwaited = (request: Request): boolean => !request.isBackground && isAnswered(request);
function showBusy(request: Request): void {
  if (isAwaited(request)) hooks.busy.add(request.command);
}
function endBusy(request: Request): void {
  if (isAwaited(request)) hooks.busy.remove(request.command);
}

const isSameFrame = (one: Written, other: Written): boolean =>
  one.frame.length === other.frame.length && one.frame.every((byte, i) => byte === other.frame[i]);
/** Whether the same owner has asked for the same. */
function isSameQuestion(waiting: Written, asked: Written): boolean {
  if (waiting.thisObj !== asked.thisObj || !isSameFrame(waiting, asked)) return false;
  // What the player does twice may be a payment.
  if (!waiting.isBackground && !asked.isBackground) return true;
  // A midnight may lie between them, and the player waits for what his own handler does.
  return waiting.doubts === asked.doubts && (asked.isBackground || waiting.handler === asked.handler);
}

/**
 * Sends one request at a time: first those of the player and those that have no reply, then those in the background, each
 * in the order asked.
 */
export class Requests {
  #sendMsg: Written[] = [];
  #inFlight: Written | undefined;
  #waited = 0;
  /** Those who were told that no reply came, and since when. It may still come. */
  #late: { request: Written; since: number }[] = [];
  readonly #write: (request: Request) => Uint8Array<ArrayBuffer>;
  readonly #transmit: (request: Written) => void;

  constructor(write: (request: Request) => Uint8Array<ArrayBuffer>, transmit: (request: Written) => void) {
    this.#write = write;
    this.#transmit = transmit;
  }

  /** The same question waits only once. */
  add(request: Request): void {
    const { command, isBackground, isChoice } = request;
    if (isChoice) this.#forgetChoices(command);
    const written = this.#written(request);
    if (!written) return;
    const asked = this.#waiting(command).find((it) => isSameQuestion(it, written));
    if (asked) {
      if (asked.isBackground && !isBackground) {
        asked.isBackground = false;
        showBusy(asked);
      }
      return;
    }
    this.#sendMsg.push(written);
    showBusy(written);
    this.#startNext();
  }
  isWaiting(command: number): boolean {
    return this.#waiting(command).length > 0;
  }
  get isIdle(): boolean {
    return !this.#inFlight;
  }

  /** Nobody waits for it any more, but the server may still do what was asked, and answer. */
  mayStillCome(command: number): boolean {
    return this.#late.some(({ request }) => request.command === command);
  }
  /** Whom a reply is for. Servers answer in order, so an overdue one comes first. */
  takeFor(command: number): Written | undefined {
    const late = this.#late.findIndex(({ request }) => request.command === command);
    return late < 0 ? this.#finish(command) : this.#late.splice(late, 1)[0]?.request;
  }

  /** Called once a second. Which command waits for its reply, and for how many seconds. */
  countWait(): { command: number; seconds: number } | undefined {
    return this.#inFlight && { command: this.#inFlight.command, seconds: ++this.#waited };
  }
  giveUp(command: number, since: number): Written | undefined {
    const request = this.#finish(command);
    if (request) this.#late.push({ request: { ...request, errorHandler: undefined }, since });
    return request;
  }
  /** The server has answered what was sent at that time, so no older reply comes any more. */
  forgetLate(time: number): void {
    this.#late = this.#late.filter(({ since }) => since > time);
  }

  /** Everybody who waits, the first in front. Nobody does afterwards. */
  takeAll(): Written[] {
    const waiting = [...(this.#inFlight ? [this.#inFlight] : []), ...this.#sendMsg];
    this.#inFlight = undefined;
    this.#sendMsg = [];
    this.#late = [];
    for (const request of waiting) endBusy(request);
    return waiting;
  }

  #forgetChoices(command: number): void {
    const isForgotten = (it: Written) => it.isChoice && it.command === command;
    for (const choice of this.#sendMsg.filter(isForgotten)) endBusy(choice);
    this.#sendMsg = this.#sendMsg.filter((it) => !isForgotten(it));
  }
  #waiting(command: number): Written[] {
    return [this.#inFlight, ...this.#sendMsg].filter((it) => it?.command === command) as Written[];
  }
  #written(request: Request): Written | undefined {
    try {
      return { ...request, frame: this.#write(request), doubts: doubtCount() };
    } catch (error) {
      errorSink.report(`request ${request.command}`, error);
      fail(request, '请求有误');
      return undefined;
    }
  }

  #finish(command: number): Written | undefined {
    const request = this.#inFlight;
    if (request?.command !== command) return undefined;
    this.#inFlight = undefined;
    endBusy(request);
    this.#startNext();
    return request;
  }

  #startNext(): void {
    while (!this.#inFlight) {
      const first = this.#sendMsg.findIndex((it) => !it.isBackground || !isAnswered(it));
      const [next] = this.#sendMsg.splice(Math.max(0, first), 1);
      if (!next) return;
      this.#waited = 0;
      next.doubts = doubtCount();
      if (isAnswered(next)) this.#inFlight = next;
      this.#transmit(next);
    }
  }
}
