import { inBackground } from '../../engine/background.ts';
import { guard } from '../../engine/report.ts';
import { timer } from '../../engine/timer.ts';

export interface Listener {
  handler: (push: never, params: never) => void;
  thisObj: object;
  params: unknown;
}

/** Milliseconds between two pushes that had to wait for their listener. */
const PACE = 120;

const deliver = ({ handler, thisObj, params }: Listener, push: object, command: number): void =>
  guard(`push ${command}`, () => handler.call(thisObj, push as never, params as never));

/** Hands each push to the one listener of its command, and keeps those that come before their listener. */
export class Pushes {
  readonly addListenerInfo = new Map<number, Listener>();
  readonly #untreatedMsg = new Map<number, object[]>();
  /** How many pushes of a command are still on their slow way to a listener. */
  readonly #underway = new Map<number, number>();

  listen(command: number, listener: Listener): void {
    this.addListenerInfo.set(command, listener);
    const held = this.#untreatedMsg.get(command) ?? [];
    this.#untreatedMsg.delete(command);
    for (const push of held) this.#later(command, () => deliver(listener, push, command));
  }

  receive(command: number, push: object): void {
    // The state that an earlier push carries must not arrive after the newer one.
    if (this.#underway.get(command)) this.#later(command, () => this.#hand(command, push));
    else this.#hand(command, push);
  }

  /** Forgets what has not been delivered yet. */
  forget(): void {
    timer.clearAll(this);
    this.#untreatedMsg.clear();
    this.#underway.clear();
  }

  #hand(command: number, push: object): void {
    const listener = this.addListenerInfo.get(command);
    const held = this.#untreatedMsg.get(command);
    if (listener) deliver(listener, push, command);
    else if (held) held.push(push);
    else this.#untreatedMsg.set(command, [push]);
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
