/** One run of a test, up to the request of one command. That request meets the mishaps, and the test ends there. */
import { vi } from 'vitest';
import { hooks } from '../../src/core/hooks.ts';
import { getInstance } from '../../src/core/registry.ts';
import { SocketControl } from '../../src/core/SocketControl.ts';
import { isInBackground } from '../../src/engine/background.ts';
import type { Requests } from '../../src/schema/types.ts';
import { LoadingUi } from '../../src/ui/LoadingUi.ts';
import { LoadUi, LoadUtil } from '../../src/ui/LoadUtil.ts';
import { TipsControl } from '../../src/ui/TipsControl.ts';
import { answers } from '../../standin/server/areas.ts';
import { booksOf } from '../../standin/server/books.ts';
import type { Player } from '../../standin/server/players.ts';
import { type Mishap, TOO_LATE } from '../../standin/server/trouble.ts';
import { differences } from '../support/books.ts';
import { shownNodes, shownTexts, topPopUp } from '../support/finder.ts';
import { frames, type Game } from '../support/Game.ts';
import { type Call, Deeds, runningCall, type Step, traceParts } from './Deeds.ts';

export interface Outcome {
  command: number;
  mishap: Mishap;
  faults: string[];
  /** The request left again: by the player's action, or by itself. */
  isRepeated: boolean;
}

/** Times are the game's, in ms. */
const LONG_FRAME = 500;
const AFTERMATH = 3000;
/** How long all requests may take after a mishap: those of a login may wait behind one that is never answered. */
const LAST_QUESTION = 60_000;
const LONGEST_FIGHT = 120_000;
/** The most steps that lead from a window to its request: the button, a choice, a question. */
const MOST_STEPS = 4;

/** Commands that the client silently doesn't send while nothing is chosen: feeding a relic. */
const NEEDS_CHOICE = new Set([31207]);

/** Commands that can't be repeated: their test turns to another activity (31936), or the time for bets runs out. */
const NOT_REPEATABLE = new Set([31936, 33808]);

/**
 * Calls that rightly don't repeat their request. A fight is reported once. A trial's buff is chosen once, and a refusal
 * ends the trial's run. The assistant goes on with its next affair.
 */
const ONCE = /^(FightService\.|BuffStep\.getSelectBuff$|LittleMaidService\.transRun$)/;

const isServed = (mishap: Mishap): boolean => mishap === 'lateReply' || mishap === 'cutAfter';
const isCut = (mishap: Mishap): boolean => mishap === 'cutBefore' || mishap === 'cutAfter';

/** How the request came about. */
interface Cause {
  steps: Step[];
  time: number;
  /** The call of a service that led to the request, if a tap or the test made it, and not a timer or a reply. */
  call: Call | undefined;
  isOfAssistant: boolean;
}

export class Trial {
  readonly outcomes: Outcome[] = [];
  readonly #game: Game;
  readonly #errors: string[];
  readonly #command: number;
  readonly #mishaps: readonly Mishap[];
  readonly #playsServer: boolean;
  readonly #deeds: Deeds;
  #cause: Cause | undefined;
  #toasts: string[] = [];
  #sent = 0;
  /** The requests since the last planned mishap that have changed what the player holds on the server. */
  #paid: { fields: string; time: number }[] = [];
  #isInFrame = false;

  /** `playsServer`: the test tells the client what no server has told it, so the books aren't compared. */
  constructor(game: Game, errors: string[], command: number, mishaps: readonly Mishap[], playsServer: boolean) {
    this.#game = game;
    this.#playsServer = playsServer;
    this.#errors = errors;
    this.#command = command;
    this.#mishaps = mishaps;
    this.#deeds = new Deeds(game);
    // A reply that the test itself loses would come in place of the mishap.
    vi.spyOn(game, 'loseNext').mockReturnValue();
    this.#listen();
    this.#countPayments();
    frames.around = (frame) => this.#breakIn(frame);
  }

  #listen(): void {
    const { send } = SocketControl;
    vi.spyOn(SocketControl, 'send').mockImplementation((...request) => {
      this.#noteRequest(request[0]);
      Reflect.apply(send, SocketControl, request);
    });
    const wait = hooks.busy.add;
    vi.spyOn(hooks.busy, 'add').mockImplementation((command) => {
      if (command === this.#command) this.#sent++;
      wait(command);
    });
    const { addSelf } = TipsControl.prototype;
    const heard = (text: string) => this.#toasts.push(text);
    vi.spyOn(TipsControl.prototype, 'addSelf').mockImplementation(function (this: TipsControl, tip) {
      heard(shownTexts(tip.sp).join());
      addSelf.call(this, tip);
    });
  }

  #countPayments(): void {
    const answerOf = answers.get.bind(answers);
    const counted = (request: never, player: Player): object => {
      const before = this.#holdings();
      const reply = answerOf(this.#command)?.(request, player) ?? {};
      if (this.#holdings() !== before) this.#paid.push({ fields: JSON.stringify(request), time: Date.now() });
      return reply;
    };
    vi.spyOn(answers, 'get').mockImplementation((command) => (command === this.#command ? counted : answerOf(command)));
  }

  #noteRequest(command: number): void {
    if (this.#cause) return;
    const call = this.#isInFrame || isInBackground() ? undefined : runningCall();
    if (call && !this.#deeds.isActing) this.#deeds.addCall(call);
    if (command !== this.#command) return;
    const isOnce = (call && ONCE.test(call.name)) || NOT_REPEATABLE.has(command);
    this.#cause = {
      steps: this.#deeds.steps.slice(-MOST_STEPS),
      time: Date.now(),
      call: isOnce ? undefined : call,
      isOfAssistant: getInstance('PublicGame2Fun').isMaidRun(),
    };
    this.#toasts = [];
    this.#plan(this.#mishaps[0]);
  }

  /** Plans a mishap for the command, in place of all trouble that the test has planned. */
  #plan(mishap: Mishap | undefined): void {
    const { world } = this.#game.player;
    world.troubles.clear();
    this.#paid = [];
    if (mishap) world.misbehave({ command: this.#command, mishap });
  }

  async #breakIn(frame: () => Promise<void>): Promise<void> {
    this.#isInFrame = true;
    await frame();
    this.#isInFrame = false;
    traceParts();
    if (!this.#cause || !this.#sent) return;
    frames.around = (next) => next();
    await this.#tryAll(this.#cause);
    throw new Error('The test is left here');
  }

  /** Lets the request meet the first mishap, repeats it to meet the next one, and so on. */
  async #tryAll(cause: Cause): Promise<void> {
    for (const [at, mishap] of this.#mishaps.entries()) {
      const outcome: Outcome = { command: this.#command, mishap, faults: [], isRepeated: false };
      this.outcomes.push(outcome);
      const troubled = this.#requests().length - 1;
      outcome.faults.push(...(await this.#recover(mishap)));
      if (isServed(mishap)) return;
      const [request, ...later] = this.#requests().slice(troubled);
      const next = this.#mishaps[at + 1];
      this.#plan(next);
      outcome.isRepeated = await this.#repeat(cause, isCut(mishap));
      if (!outcome.isRepeated) {
        // If the client has repeated the request by itself, it needn't be repeated any more.
        outcome.isRepeated = later.some((it) => it === request);
        if (outcome.isRepeated) return;
        // A cut closes the window, and with it goes the player's choice. Then the service rightly asks for a new one.
        const isChoiceGone =
          isCut(mishap) &&
          (NEEDS_CHOICE.has(this.#command) || topPopUp() || this.#toasts.some((text) => !text.includes('过快')));
        if (cause.call && !isChoiceGone) outcome.faults.push(`locked: ${cause.call.name} doesn't send it again`);
        return;
      }
      if (!next) outcome.faults.push(...(await this.#recover()));
    }
  }

  /** Waits, and logs in again after a cut, as a player would. Returns what is wrong then. */
  async #recover(mishap?: Mishap): Promise<string[]> {
    const faults: string[] = [];
    if (mishap === 'silence' || mishap === 'lateReply') await this.#wait(TOO_LATE);
    await this.#calmDown();
    const toasts = this.#toasts.splice(0);
    if (mishap && isCut(mishap)) {
      const comeBack = () => this.#game.logInAgain();
      // A request that has waited for the login meets the mishap only then, and needs a second login.
      await comeBack()
        .catch(comeBack)
        .catch((error) => faults.push(`no way back: ${error.message}`));
      await this.#calmDown();
    }
    const books = this.#playsServer ? [] : await differences(booksOf(this.#game.player));
    // If the server has given something twice, two messages about it are right.
    const twice = mishap && this.#paid.length < 2 ? toasts.filter((text, at) => toasts.indexOf(text) < at) : [];
    const isResent = mishap && this.#isPaidTwice(mishap);
    return [
      ...faults,
      ...(isResent ? ['paid or granted twice: the client sent it again by itself'] : []),
      ...[...new Set(twice)].map((text) => `told twice: ${text}`),
      ...(isCovered() ? ['still waits: a spinner or the loading screen stays'] : []),
      ...this.#errors.splice(0).map((text) => `error: ${text.slice(0, 500)}`),
      ...books.map(({ text }) => `books: ${text.slice(0, 500)}`),
    ];
  }

  async #calmDown(): Promise<void> {
    await this.#wait(LAST_QUESTION, () => SocketControl.isIdle);
    await this.#wait(AFTERMATH);
  }

  /** Whether two equal requests were paid. The assistant may send the second one after the late reply to the first. */
  #isPaidTwice(mishap: Mishap): boolean {
    const [first, ...later] = this.#paid;
    if (!first || !isServed(mishap)) return false;
    const confirmed = mishap === 'lateReply' && this.#cause?.isOfAssistant ? first.time + TOO_LATE : Infinity;
    return later.some(({ fields, time }) => fields === first.fields && time < confirmed);
  }

  /** The fields of each request of the command so far. */
  #requests(): string[] {
    return this.#game.asked(this.#command as keyof Requests).map((fields) => JSON.stringify(fields));
  }

  #holdings(): string {
    return JSON.stringify(booksOf(this.#game.player).items);
  }

  /** Whether the request leaves again: by the last steps, or, where their window has closed, by the service. */
  async #repeat({ steps, time, call }: Cause, areWindowsClosed: boolean): Promise<boolean> {
    const sent = this.#sent;
    const hasLeft = () => this.#sent > sent;
    const callAgain = async () => {
      this.#toasts = [];
      call?.repeat();
      await this.#wait(AFTERMATH, hasLeft);
    };
    // Before the steps, because those that open the window again may undo a choice that the service has kept.
    if (areWindowsClosed) await callAgain();
    let wasTapped = false;
    for (let count = 1; count <= steps.length && !hasLeft(); count++) {
      const last = steps.slice(-count);
      if (!last[0]!.isPossible() || !(await this.#retrace(last, hasLeft))) continue;
      wasTapped = true;
      await this.#wait(Math.min(time - last.at(-1)!.time + AFTERMATH, LONGEST_FIGHT), hasLeft);
    }
    if (!hasLeft() && (areWindowsClosed || !wasTapped)) await callAgain();
    return hasLeft();
  }

  async #retrace(steps: readonly Step[], hasLeft: () => boolean): Promise<boolean> {
    for (const step of steps) {
      this.#toasts = [];
      if (!(await step.repeat())) return false;
      if (hasLeft()) break;
    }
    return true;
  }

  async #wait(ms: number, isOver = () => false): Promise<void> {
    for (let waited = 0; waited < ms && !isOver(); waited += LONG_FRAME) await this.#game.passFrame(LONG_FRAME);
  }
}

const isCovered = (): boolean =>
  LoadUtil.isWaiting || shownNodes().some((node) => node instanceof LoadUi || node instanceof LoadingUi);
