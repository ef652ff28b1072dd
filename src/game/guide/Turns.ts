import { getStorage, setStorage } from '../../core/edition.ts';
import { ParseData } from '../../core/parse.ts';
import { getInstance } from '../../core/registry.ts';
import type { State } from './lessons.ts';

export const isSame = (one: State, other: State): boolean => one.every((value, i) => value === other[i]);

/**
 * Events whose stories and guides wait for their turn. The server keeps only the current one, so this device keeps the
 * others.
 */
export class Turns {
  #states: State[] | undefined;

  get #key(): string {
    return `guideTurns${getInstance('UserDataModel').user_id}`;
  }
  get #waiting(): readonly State[] {
    this.#states ??= ParseData(getStorage(this.#key)).map(([type = 0, param = 0, step = 0]) => [type, param, step]);
    return this.#states;
  }
  set #waiting(states: State[]) {
    this.#states = states;
    setStorage(this.#key, states.map((state) => state.join(':')).join('#'));
  }

  add(state: State, isNext = false): void {
    const others = this.#waiting.filter((it) => !isSame(it, state));
    this.#waiting = isNext ? [state, ...others] : [...others, state];
  }
  /** Takes out the first event whose story or guide can start now. */
  take(canStart: (state: State) => boolean): State | undefined {
    const next = this.#waiting.find(canStart);
    if (next) this.#waiting = this.#waiting.filter((it) => it !== next);
    return next;
  }
}
