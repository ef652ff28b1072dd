import type { Label } from '../../../engine/Label.ts';
import { Contents } from '../../../ui/Contents.ts';

const WIDTH = 720;
const HEIGHT = 400;
const STEP = 3;
/** How far a line runs beyond the left edge before it starts again from the right, in pixels. */
const BEYOND = 300;
const QUALITIES = 7;

/** Lines that run across a screen from the right, again and again. */
export class Bullets {
  readonly #labels: readonly Label[];
  #next = 0;

  constructor(labels: readonly Label[]) {
    this.#labels = labels;
    for (const label of labels) this.#place(label);
  }

  /** Shows the latest lines, as many as there is room for. Lines that are on their way stay where they are. */
  show(lines: readonly string[]): void {
    const count = this.#labels.length;
    for (const [i, label] of this.#labels.entries()) {
      const rounds = Math.floor((lines.length - 1 - i) / count);
      label.text = lines[i + rounds * count] ?? '';
    }
    this.#next = lines.length % count;
  }
  /** Shows a new line at once. If there is no room, it replaces the oldest one. */
  add(line: string): void {
    const label = this.#labels[this.#next];
    if (!label) return;
    this.#next = (this.#next + 1) % this.#labels.length;
    this.#place(label);
    label.text = line;
    label.x = WIDTH;
  }

  /** Called on every frame. */
  move(): void {
    for (const label of this.#labels) {
      if (!label.text) continue;
      label.x -= STEP;
      if (label.x <= -label.width - BEYOND) this.#place(label);
    }
  }
  #place(label: Label): void {
    label.pos(WIDTH + Math.floor(Math.random() * WIDTH), Math.floor(Math.random() * HEIGHT));
    label.color = Contents.nameColour(1 + Math.floor(Math.random() * QUALITIES), 1);
  }
}
