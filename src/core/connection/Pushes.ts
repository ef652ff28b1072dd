import { inBackground } from '../../engine/background.ts';
import { guard } from '../../engine/report.ts';
import { timer } from '../../engine/timer.ts';
import { TimeUtil } from '../TimeUtil.ts';

export interface Listener {
  handler: (push: never, params: never) => void;
  thisObj: object;
  params: unknown;
}

/** Hands a push to a listener. */
type Give = (listener: Listener) => void;

/** Milliseconds between two pushes that had to wait for their listener. */
const PACE = 120;

const deliver = ({ handler, thisObj, params }: Listener, push: object, command: number): void =>
  guard(`push ${command}`, () => handler.call(thisObj, push as never, params as never));

/** Hands each push to the one listener of its command, and keeps those that come before their listener. */
export class Pushes {
  readonly addListenerInfo = new Map<number, Listener>();
  readonly #untreatedMsg = new Map<number, Give[]>();
  /** How many pushes of a command are still on their slow way to a listener. */
  readonly #underway = new Map<number, number>();

  listen(command: number, listener: Listener): void {
    this.addListenerInfo.set(command, listener);
    const held = this.#untreatedMsg.get(command) ?? [];
    this.#untreatedMsg.delete(command);
    for (const give of held) this.#later(command, () => give(listener));
  }

  /** If the push has to wait, its listener still sees the time at which it came. */
  receive(command: number, push: object): void {
    const give = TimeUtil.asOfNow((listener: Listener) => deliver(listener, push, command));
    // The state that an earlier push carries must not arrive after the newer one.
    if (this.#underway.get(command)) this.#later(command, () => this.#hand(command, give));
    else this.#hand(command, give);
  }

  /** Forgets what has not been delivered yet. */
  forget(): void {
    timer.clearAll(this);
    this.#untreatedMsg.clear();
    this.#underway.clear();
  }

  #hand(command: number, give: Give): void {
    const listener = this.addListenerInfo.get(command);
    const held = this.#untreatedMsg.get(command);
    if (listener) give(listener);
    else if (held) held.push(give);
    else this.#untreatedMsg.set(command, [give]);
  }

  #later(command: number, call: () => void): void {
    const place = (this.#underway.get(command) ?? 0) + 1;
    this.#underway.set(command, place);
    timer.once(PACE * place, this, () => {
      this.#underway.set(command, (this.#underway.get(command) ?? 1) - 1);
      inBackground(call);
    });
  }
}
