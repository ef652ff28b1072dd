import type { Node } from '../../engine/Node.ts';
import type { TextInput } from '../../engine/TextInput.ts';
import { totalChanged } from '../../ui/tapRule.ts';
import { whileHeld } from '../../ui/tools/hold.ts';

export interface PickerNodes {
  least?: Node;
  less: Node;
  input: TextInput;
  more: Node;
  most?: Node;
}

/**
 * Calls `take` with each digit that the player types, so that he sees what his number costs before he taps. When he
 * leaves the field, it shows what was made of his number: `taken()`.
 */
export function followTyping(input: TextInput, take: (typed: number) => void, taken: () => number): void {
  input.on('typed', () => {
    totalChanged();
    take(Number(input.text));
  });
  input.on('blur', () => {
    input.text = taken();
  });
}

/**
 * Keeps the number of a `countPicker` or `countRow` between 1 and the most.
 *
 *     countRow() // in the scene
 *     readonly #picker = new CountPicker(this.picker, (count) => showCost(this.price, price, { times: count }));
 *     this.#picker.reset(most);
 */
export class CountPicker {
  readonly #input: TextInput;
  readonly #onChange: ((count: number) => void) | undefined;
  #count = 1;
  #most = 1;

  constructor({ least, less, input, more, most }: PickerNodes, onChange?: (count: number) => void) {
    this.#input = input;
    this.#onChange = onChange;
    input.text = this.#count;
    whileHeld(less, () => this.#choose(this.#count - 1));
    whileHeld(more, () => this.#choose(this.#count + 1));
    least?.on('tap', () => this.#choose(1));
    most?.on('tap', () => this.#choose(this.#most));
    // The number that counts while the field is empty.
    input.prompt = '1';
    followTyping(
      input,
      (typed) => this.#take(typed),
      () => this.#count,
    );
  }

  get count(): number {
    return this.#count;
  }

  /** Begins the choice anew with `count`, and calls `onChange` as every change does. */
  reset(most: number, count = 1): void {
    this.#most = most;
    this.#choose(count);
  }
  /** Changes only the most: a count that is still possible stays, and so does what the player is typing. */
  limit(most: number): void {
    this.#most = Math.max(1, most);
    if (this.#count > this.#most) this.#choose(this.#most);
    else this.#onChange?.(this.#count);
  }

  #choose(count: number): void {
    this.#take(count);
    this.#input.text = this.#count;
  }
  #take(count: number): void {
    this.#count = Math.max(1, Math.min(count, this.#most));
    this.#onChange?.(this.#count);
  }
}
