import { errorSink, guard } from '../../engine/report.ts';
import { hooks } from '../hooks.ts';

export interface Request {
  command: number;
  /** Goes back to the handlers, with whatever it holds besides what the server gets. */
  params: object;
  handler: ((reply: never, params: never) => void) | null | undefined;
  thisObj: object | undefined;
  errorHandler: ((text: string, params: never) => void) | null | undefined;
}

/** The login, the story guide's progress, the recount of the player's power. */
const notNeedCallBackCMD = new Set([10002, 33080, 30123]);
/** Seconds. */
const LONGEST_WAIT = 10;

export function succeed({ command, handler, thisObj, params }: Request, reply: object): void {
  guard(`reply ${command}`, () => handler?.call(thisObj, reply as never, params as never));
}
export function fail({ command, errorHandler, thisObj, params }: Request, text: string): void {
  guard(`error ${command}`, () => errorHandler?.call(thisObj, text, params as never));
}
/** Without an error handler, the player reads the server's words. */
export function refuse(request: Request, text: string): void {
  if (request.errorHandler) fail(request, text);
  else hooks.toast(text, true);
}

const isSameQuestion = (one: Request, other: Request): boolean =>
  one.thisObj === other.thisObj && JSON.stringify(one.params) === JSON.stringify(other.params);

/** Whether a request that waits has other fields than these. What they leave out was filled in when it was sent. */
export const asksOther = ({ params }: Request, fields: object): boolean =>
  JSON.stringify({ ...params, ...fields }) !== JSON.stringify(params);

/** Sends one request at a time, in the order asked. */
export class Requests {
  #sendMsg: Request[] = [];
  #inFlight: Request | undefined;
  #waited = 0;
  /** Those who were told that no reply came, and since when. It may still come. */
  #late: { request: Request; since: number }[] = [];
  /** Of each command, the latest choice that was made while another one waited. */
  readonly #choices = new Map<number, Request>();
  readonly #transmit: (request: Request) => void;

  constructor(transmit: (request: Request) => void) {
    this.#transmit = transmit;
  }

  /** Nothing happens when the command waits already. */
  add(request: Request): void {
    if (this.waitingOf(request.command)) return;
    this.#sendMsg.push(request);
    this.#startNext();
  }
  /** While the command waits for something else, the latest choice follows it. */
  addChoice(request: Request): void {
    const waiting = this.waitingOf(request.command);
    if (!waiting) this.add(request);
    else if (isSameQuestion(waiting, request)) this.#choices.delete(request.command);
    else this.#choices.set(request.command, request);
  }
  waitingOf(command: number): Request | undefined {
    return [this.#inFlight, ...this.#sendMsg].find((it) => it?.command === command);
  }
  get isIdle(): boolean {
    return !this.#inFlight;
  }

  /** Nobody waits for it any more, but the server may still do what was asked, and answer. */
  mayStillCome(command: number): boolean {
    return this.#late.some(({ request }) => request.command === command);
  }
  /** Whom a reply is for. Servers answer in order, so an overdue one comes first. */
  takeFor(command: number): Request | undefined {
    const late = this.#late.findIndex(({ request }) => request.command === command);
    return late < 0 ? this.#finish(command) : this.#late.splice(late, 1)[0]?.request;
  }

  /** Called once a second. The command whose reply should have come by now. */
  overdue(): number | undefined {
    return this.#inFlight && ++this.#waited >= LONGEST_WAIT ? this.#inFlight.command : undefined;
  }
  giveUp(command: number, since: number): Request | undefined {
    const request = this.#finish(command);
    if (request) this.#late.push({ request: { ...request, errorHandler: undefined }, since });
    return request;
  }
  /** The server has answered what was sent at that time, so no older reply comes any more. */
  forgetLate(time: number): void {
    this.#late = this.#late.filter(({ since }) => since > time);
  }

  /** Everybody who waits, the first in front. Nobody does afterwards. */
  takeAll(): Request[] {
    const waiting = [...this.#sendMsg, ...this.#choices.values()];
    this.#sendMsg = [];
    this.#choices.clear();
    this.#late = [];
    const inFlight = this.#inFlight && this.#finish(this.#inFlight.command);
    return inFlight ? [inFlight, ...waiting] : waiting;
  }

  #finish(command: number): Request | undefined {
    const request = this.#inFlight;
    if (request?.command !== command) return undefined;
    this.#inFlight = undefined;
    hooks.busy.remove(command);
    const choice = this.#choices.get(command);
    this.#choices.delete(command);
    if (choice) this.#sendMsg.push(choice);
    this.#startNext();
    return request;
  }

  #startNext(): void {
    while (!this.#inFlight) {
      const next = this.#sendMsg.shift();
      if (!next) return;
      const isAnswered = !notNeedCallBackCMD.has(next.command);
      this.#inFlight = next;
      this.#waited = 0;
      if (isAnswered) hooks.busy.add(next.command);
      try {
        this.#transmit(next);
        if (!isAnswered) this.#inFlight = undefined;
      } catch (error) {
        errorSink.report(`request ${next.command}`, error);
        this.#finish(next.command);
        fail(next, '请求有误');
      }
    }
  }
}
