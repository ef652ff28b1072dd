import { type Context, within } from '../../engine/background.ts';
import { errorSink, guard } from '../../engine/report.ts';
import { timer } from '../../engine/timer.ts';
import { doubtCount } from '../Freshness.ts';
import { TxtCoreContents } from '../frameTexts.ts';
import { hooks } from '../hooks.ts';

/** Whoever asks, and hears the answer. */
interface Asker extends Pick<Context, 'isBackground' | 'sender'> {
  /** The fields of the request. The handlers get them back, with whatever else the caller has put in. */
  params: object;
  handler: ((reply: never, params: never) => void) | null | undefined;
  thisObj: object | undefined;
  errorHandler: ((text: string, params: never) => void) | null | undefined;
  /** The player has chosen what to look at. His next choice takes the place of this one. */
  isChoice?: boolean;
}
export interface Request extends Asker {
  command: number;
  /** The request changes nothing on the server, so the player's own requests may leave before it. */
  isRead?: boolean;
  report?: Context['report'];
  hasLeft?: boolean;
  /** Gives the fields when the request is about to leave. If it gives none, the request isn't sent. */
  latest?: () => object | undefined;
}
export interface Written extends Request {
  frame: Uint8Array<ArrayBuffer>;
  /** What `doubtCount` was when the request left, or was made if it still waits. */
  doubts: number;
  /** The frame in which the request was last made. */
  asked: number;
  /** Others who wait for the same answer. */
  joined: Asker[];
}

/** Commands whose reply nobody waits for: the login, the story guide's progress, the recount of the player's power. */
const notNeedCallBackCMD = new Set([10002, 33080, 30123]);

const askersOf = (request: Request): Asker[] => [request, ...((request as Partial<Written>).joined ?? [])];

export const hasHandler = (request: Request): boolean => askersOf(request).some(({ handler }) => handler);

/** Hands over the reply. What the handlers then ask for is as urgent as the request was, and has the same sender. */
export function succeed(request: Written, reply: object): void {
  const { command, doubts } = request;
  for (const { isBackground, sender, params, handler, thisObj } of askersOf(request)) {
    const take = () => handler?.call(thisObj, reply as never, params as never);
    within({ isBackground, sender, answered: params, doubts }, () => guard(`reply ${command}`, take));
  }
}
/** `isUnanswered`: the connection holds, but no reply has come. */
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
/** No reply has come, though the connection holds. */
export function giveUp(request: Request, text: string): void {
  complain({ command: request.command, isBackground: !isPlayers(request) }, text);
  fail(request, text, true);
}
/** Tells the player why a request has failed, unless it was made in the background. */
export function complain({ command, isBackground }: Pick<Request, 'command' | 'isBackground'>, text: string): void {
  if (isBackground) console.debug('failed', command, text);
  else hooks.toast(text, true);
}

const isSilent = ({ isBackground }: Asker): boolean => isBackground;
export const isPlayers = (request: Request): boolean => !askersOf(request).every(isSilent);
const isAnswered = ({ command }: Request): boolean => !notNeedCallBackCMD.has(command);
const isAwaited = (request: Request): boolean => isPlayers(request) && isAnswered(request);
/** Whether a request lets all others go first. */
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
 * Sends one request at a time. Those of the player, and those that change something on the server, leave in the order
 * in which they were made. What is only read in the background comes after them.
 */
export class Requests {
  #sendMsg: Written[] = [];
  #inFlight: Written | undefined;
  #waited = 0;
  /** Requests that were given up because no reply came, and when. It may still come. */
  #late: { request: Written; since: number }[] = [];
  readonly #write: (request: Request) => Uint8Array<ArrayBuffer>;
  readonly #transmit: (request: Written) => void;

  constructor(write: (request: Request) => Uint8Array<ArrayBuffer>, transmit: (request: Written) => void) {
    this.#write = write;
    this.#transmit = transmit;
  }

  /** Lets a request wait for its turn. If the same one waits already, both get its answer. */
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
    // A request with `latest` may never leave.
    if (!waiting.latest !== !asked.latest) return false;
    // Made twice, the player's request might be paid for twice.
    if (isPlayers(waiting) && !asked.isBackground) return true;
    // A reply to what was asked before a midnight tells of the day before.
    if (waiting.isRead || asked.isRead) return waiting !== this.#inFlight || waiting.doubts === asked.doubts;
    return waiting.handler === asked.handler;
  }
  /** Lets one answer serve two requests. A handler that both have is called only once. */
  #join(waiting: Written, asked: Written): void {
    if (!asked.isBackground) {
      waiting.asked = asked.asked;
      // The wait begins anew with this tap. Until it ends, a further tap at the same place doesn't count.
      endBusy(waiting);
      showBusy(waiting);
    }
    const playerAsker = askersOf(waiting).find((it) => !it.isBackground && !it.isChoice === !asked.isChoice);
    if (playerAsker && !asked.isBackground) {
      const { params, handler, errorHandler } = asked;
      if (asked.isChoice) Object.assign(playerAsker, { params, handler, errorHandler });
      return;
    }
    const same = askersOf(waiting).find((it) => it.handler === asked.handler);
    if (same && asked.isBackground) return;
    // From now on the player's request calls the handler. The one in the background keeps its error handler.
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

  /** Whether a request of this command was given up that the server may still carry out, and answer. */
  mayStillCome(command: number): boolean {
    return this.#late.some(({ request }) => request.command === command);
  }
  /** The request to which a reply belongs. Servers answer in order, so an overdue request comes first. */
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
   * Removes and returns all requests that wait, the first in front. The last report of a fight that was given up is
   * among them, unless a later one is being reported: the next login shows whether it has counted.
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
      // The reply before may change what `latest` gives, and has yet to be handled.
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
