import { TimeUtil } from '../../core/TimeUtil.ts';
import { activityTime } from '../../core/timeFormats.ts';
import { Component } from '../../engine/Component.ts';
import type { Label } from '../../engine/Label.ts';

/** A moment on the server's clock, or a function that tells the milliseconds that are left. */
type End = number | (() => number);

interface CountdownOptions {
  /** The text for the milliseconds that are left; "3天4小时" when left out. */
  format?: (left: number) => string;
  /** The text when no time is left. */
  ended?: string;
  /** Runs when the time runs out before the player's eyes, not when it was over from the start. */
  onEnd?: () => void;
}

class Countdown extends Component {
  declare owner: Label | undefined;
  readonly #end: End;
  readonly #options: CountdownOptions;
  #isRunning = false;

  constructor(end: End, options: CountdownOptions) {
    super();
    this.#end = end;
    this.#options = options;
  }

  upDate(): void {
    if (!this.owner) return;
    const { format = activityTime, ended, onEnd } = this.#options;
    const left = typeof this.#end === 'number' ? this.#end - TimeUtil.now() : this.#end();
    const wasRunning = this.#isRunning;
    this.#isRunning = left > 0;
    // Whole seconds, rounded up: it never shows 0 while time is left.
    this.owner.text = this.#isRunning ? format(Math.ceil(left / 1000) * 1000) : (ended ?? format(0));
    if (wasRunning && !this.#isRunning) onEnd?.();
  }

  override detach(): void {
    TimeUtil.removeTimer(this);
    super.detach();
  }
  /** Only labels on the stage are entered with the clock, because they are removed when they leave the stage. */
  protected override listen(label: Label): void {
    this.on('arrive', this.#run);
    this.on('leave', this.detach);
    this.on('destroyed', this.detach);
    if (label.stage) this.#run();
    else this.upDate();
  }
  #run(): void {
    TimeUtil.addTimer(this);
    this.upDate();
  }
}

/**
 * Keeps the time that is left on a label, until the label leaves the stage or gets another countdown.
 *
 *     countdown(this.x_time, endMs, { format, ended, onEnd });
 */
export function countdown(label: Label, end: End, options: CountdownOptions = {}): void {
  stopCountdown(label);
  label.addComponent(new Countdown(end, options));
}

export const stopCountdown = (label: Label): void => label.getComponent(Countdown)?.detach();
