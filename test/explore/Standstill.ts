import type { Target } from './sight.ts';

/** Ms after which the explorer is stuck, if nothing new has come into sight and everything was tried. */
export const PATIENCE = 30_000;

/** Notices when the same things stay in sight whatever is tapped. */
export class Standstill {
  readonly #lastSeen = new Map<string, number>();
  /** When something last came into sight that had not been there lately. */
  #since = Date.now();
  #tried = new Set<string>();

  see(targets: readonly Target[]): void {
    if (!targets.every((it) => this.#isRecent(it.kind))) [this.#since, this.#tried] = [Date.now(), new Set()];
    for (const { kind } of targets) this.#lastSeen.set(kind, Date.now());
  }
  try({ kind }: Target): void {
    this.#tried.add(kind);
  }
  isUntried(kind: string): boolean {
    return this.#isRecent(kind) && !this.#tried.has(kind);
  }

  /** The explorer may be stuck: it is time to try everything once. */
  get isSuspected(): boolean {
    return Date.now() - this.#since > PATIENCE / 3;
  }
  get isCertain(): boolean {
    return Date.now() - this.#since > PATIENCE && ![...this.#lastSeen.keys()].some((kind) => this.isUntried(kind));
  }

  #isRecent(kind: string): boolean {
    return Date.now() - (this.#lastSeen.get(kind) ?? 0) < PATIENCE / 2;
  }
}
