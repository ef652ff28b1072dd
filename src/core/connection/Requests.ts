import { type Context, within } from '../../engine/background.ts';
import { errorSink, guard } from '../../engine/report.ts';
import { timer } from '../../engine/timer.ts';
import { doubtCount } from '../Freshness.ts';
import { TxtCoreContents } from '../frameTexts.ts';
import { hooks } from '../hooks.ts';

/** Whoever asks, and hears the answer. */
interface Asker extends Pick<Context, 'isBackground' | 'sender'> {
  /** Goes back to the handlers, with whatever it holds besides what the server gets. */
  params: object;
  handler: ((reply: never, params: never) => void) | null | undefined;
  thisObj: object | undefined;
  errorHandler: ((text: string, params: never) => void) | null | undefined;
  /** The player's next choice takes its place. */
  isChoice?: boolean;
}
export interface Request extends Asker {
  command: number;
  /** It changes nothing: the player needn't wait for it. */
  isRead?: boolean;
  report?: Context['report'];
  hasLeft?: boolean;
  /** The fields as they are when it leaves; without any, there is nothing to tell any more. */
  latest?: () => object | undefined;
}
export interface Written extends Request {
  frame: Uint8Array<ArrayBuffer>;
  /** How many doubts there were when it was asked, and then when it left. */
  doubts: number;
  /** The frame in which it was last asked. */
  asked: number;
  /** Others who wait for the same answer. */
  joined: Asker[];
}

/** The login, the story guide's progress, the recount of the player's power. */
const notNeedCallBackCMD = new Set([10002, 33080, 30123]);

const askersOf = (request: Request): Asker[] => [request, ...((request as Partial<Written>).joined ?? [])];

export const hasHandler = (request: Request): boolean => askersOf(request).some(({ handler }) => handler);

/** What a handler asks for has the same haste as what it was told, and the same sender. */
export function succeed(request: Written, reply: object): void {
  const { command, doubts } = request;
  for (const { isBackground, sender, params, handler, thisObj } of askersOf(request)) {
    const take = () => handler?.call(thisObj, reply as never, params as never);
    within({ isBackground, sender, answered: params, doubts }, () => guard(`reply ${command}`, take));
  }
}
/** `isUnanswered` where the line holds, but no reply has come. */
export function fail(request: Request, text: string, isUnanswered = false): void {
  for (const { isBackground, sender, params, errorHandler, thisObj } of askersOf(request)) {
    const tell = () => errorHandler?.call(thisObj, text, params as never);
    within({ isBackground, sender, isUnanswered }, () => guard(`error ${request.command}`, tell));
  }
}
/** Without an error handler, the player reads the server's words. */
export function refuse(request: Request, text: string): void {
  const unheard = askersOf(request).filter((it) => !it.errorHandler);
  if (unheard.length) complain({ command: request.command, isBackground: unheard.every(isSilent) }, text);
  fail(request, text);
}
/** No reply has come, though the line holds. */
export function giveUp(request: Request, text: string): void {
  complain({ command: request.command, isBackground: !isPlayers(request) }, text);
  fail(request, text, true);
}
/** Whoever has asked for nothing reads no complaint. */
export function complain({ command, isBackground }: Pick<Request, 'command' | 'isBackground'>, text: string): void {
  if (isBackground) console.debug('failed', command, text);
  else hooks.toast(text, true);
}

const isSilent = ({ isBackground }: Asker): boolean => isBackground;
export const isPlayers = (request: Request): boolean => !askersOf(request).every(isSilent);
const isAnswered = ({ command }: Request): boolean => !notNeedCallBackCMD.has(command);
const isAwaited = (request: Request): boolean => isPlayers(request) && isAnswered(request);
/** It leaves while the player asks for nothing. */
const mayYield = (request: Request): boolean => request.isRead === true && !isPlayers(request);
function showBusy(request: Request): void {
  if (isAwaited(request)) hooks.busy.add(request.command);
}
function endBusy(request: Request): void {
  if (isAwaited(request)) hooks.busy.remove(request.command);
}

const isSameFrame = (one: Written, other: Written): boolean =>
  one.frame.length === other.frame.length && one.frame.every((byte, i) => byte === other.frame[i]);

/**
 * Sends one request at a time: those of the player, and what changes something on the server, in the order asked, and
 * then what is only read in the background.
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
    const { command, isChoice, isBackground } = request;
    if (isChoice && !isBackground) this.#forgetChoices(command);
    const frame = this.#written(request);
    if (!frame) return;
    const written = { ...request, frame, doubts: doubtCount(), asked: timer.frame, joined: [] };
    const isSame = (it: Written): boolean => this.#isSameQuestion(it, written);
    const waiting = this.#waiting(command).find(isSame);
    if (waiting) {
      this.#join(waiting, written);
      return;
    }
    // The server may still do what was given up. Made again, it would be paid for twice.
    if (isPlayers(written) && !written.isRead && this.#late.some(({ request }) => isSame(request))) {
      // In the next frame, since whoever hears it may ask again at once.
      timer.onceAfterFrames(1, written, () => giveUp(written, TxtCoreContents.STILL_ASKED));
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
  get isReporting(): boolean {
    return [this.#inFlight, ...this.#sendMsg].some((it) => it?.report);
  }

  /** Whether the same owner has asked for the same. */
  #isSameQuestion(waiting: Written, asked: Written): boolean {
    if (waiting.thisObj !== asked.thisObj || !isSameFrame(waiting, asked)) return false;
    // What the game tells may not leave at all.
    if (!waiting.latest !== !asked.latest) return false;
    // What the player does twice may be a payment.
    if (isPlayers(waiting) && !asked.isBackground) return true;
    // What was read before a midnight tells of the day before.
    if (waiting.isRead || asked.isRead) return waiting !== this.#inFlight || waiting.doubts === asked.doubts;
    return waiting.handler === asked.handler;
  }
  /** The answer is for both, but a handler hears it only once. */
  #join(waiting: Written, asked: Written): void {
    if (!asked.isBackground) {
      waiting.asked = asked.asked;
      // His last tap is followed by a wait, too: until it ends, the next one at that place doesn't count.
      endBusy(waiting);
      showBusy(waiting);
    }
    const his = askersOf(waiting).find((it) => !it.isBackground && !it.isChoice === !asked.isChoice);
    if (his && !asked.isBackground) {
      const { params, handler, errorHandler } = asked;
      if (asked.isChoice) Object.assign(his, { params, handler, errorHandler });
      return;
    }
    const same = askersOf(waiting).find((it) => it.handler === asked.handler);
    if (same && asked.isBackground) return;
    // The player hears of a failure in his own way.
    if (same) same.handler = null;
    const wasAwaited = isAwaited(waiting);
    waiting.joined.push(asked);
    if (!wasAwaited) showBusy(waiting);
  }

  /** The player has turned to another window: nobody waits for what the last one reads. */
  leaveWindow(): void {
    for (const it of [this.#inFlight, ...this.#sendMsg]) {
      if (!it?.isRead || it.asked === timer.frame || askersOf(it).some(({ sender }) => sender)) continue;
      endBusy(it);
      for (const asker of askersOf(it)) asker.isBackground = true;
    }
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
    if (!request) return undefined;
    const joined = request.joined.map((it) => ({ ...it, errorHandler: undefined }));
    this.#late.push({ request: { ...request, joined, errorHandler: undefined }, since });
    return request;
  }
  /** The server has answered what was sent at that time, so no older reply comes any more. */
  forgetLate(time: number): void {
    this.#late = this.#late.filter(({ since }) => since > time);
  }

  /**
   * Everybody who waits, the first in front. Nobody does afterwards. The last fight whose report was given up is among
   * them, unless a later one is being reported: the next login shows whether it has counted.
   */
  takeAll(): Written[] {
    const waiting = [...(this.#inFlight ? [this.#inFlight] : []), ...this.#sendMsg];
    const late = this.#late.findLast(({ request: { report } }) => report && !report.isQuestion)?.request;
    const isLast = late && !waiting.some(({ report, command }) => report && command === late.command);
    this.#inFlight = undefined;
    this.#sendMsg = [];
    this.#late = [];
    for (const request of waiting) endBusy(request);
    return isLast ? [late, ...waiting] : waiting;
  }

  #forgetChoices(command: number): void {
    const isForgotten = (it: Written) => it.command === command && askersOf(it).every(({ isChoice }) => isChoice);
    for (const choice of this.#sendMsg.filter(isForgotten)) endBusy(choice);
    this.#sendMsg = this.#sendMsg.filter((it) => !isForgotten(it));
  }
  #waiting(command: number): Written[] {
    return [this.#inFlight, ...this.#sendMsg].filter((it) => it?.command === command) as Written[];
  }
  #written(request: Request): Uint8Array<ArrayBuffer> | undefined {
    try {
      return this.#write(request);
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
      const first = this.#sendMsg.findIndex((it) => !mayYield(it));
      const [next] = this.#sendMsg.splice(Math.max(0, first), 1);
      if (!next) return;
      this.#waited = 0;
      if (isAnswered(next)) this.#inFlight = next;
      // The answer before it may change what is true, and has yet to be taken.
      if (next.latest) timer.callLater(next, () => this.#leaveAsOfNow(next));
      else this.#leave(next);
    }
  }
  #leaveAsOfNow(request: Written): void {
    if (request !== this.#inFlight) return;
    const params = request.latest?.();
    const frame = params && this.#written({ ...request, params });
    if (frame) this.#leave(Object.assign(request, { params, frame }));
    else this.#finish(request.command);
  }
  #leave(request: Written): void {
    request.doubts = doubtCount();
    this.#transmit(request);
  }
}
