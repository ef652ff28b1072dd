import { inBackground, isInBackground } from './background.ts';
import { guard } from './report.ts';

type Call = () => void;

interface Job {
  owner: object;
  call: Call;
  /** Clock time in ms, or the frame number, at which it is due. */
  due: number;
  /** Distance to the next run; a job without one runs once. */
  every: number | undefined;
  unit: 'ms' | 'frames';
  /** Nobody waits for what it does. */
  isBackground: boolean;
}

/** When something happened: the time in ms of the frame that draws it, and Infinity until there is one. */
export interface Moment {
  readonly ms: number;
}

/** Calls that make each other within one frame: beyond this the rest waits for the next frame. */
const LONGEST_CHAIN = 1000;

/**
 * Delayed and repeated calls. Each belongs to an owner, which becomes its `this`.
 * Asking again for the same owner and function replaces the pending call; closures are always new ones.
 * What a tap puts off still counts as the player's. What `every` calls is the game's own, and in the background.
 */
export class Timer {
  now = 0;
  frame = 0;
  #jobs = new Map<object, Map<Call, Job>>();
  #later: Job[] = [];
  #steps = new Set<Call>();
  #moment = { ms: Infinity };

  once<T extends object>(ms: number, owner: T, call: (this: T) => void): void {
    this.#plan({ owner, call, due: this.now + ms, every: undefined, unit: 'ms' });
  }
  every<T extends object>(ms: number, owner: T, call: (this: T) => void): void {
    this.#plan({ owner, call, due: this.now + ms, every: ms, unit: 'ms' });
  }
  onceAfterFrames<T extends object>(frames: number, owner: T, call: (this: T) => void): void {
    this.#plan({ owner, call, due: this.frame + frames, every: undefined, unit: 'frames' });
  }
  everyFrames<T extends object>(frames: number, owner: T, call: (this: T) => void): void {
    this.#plan({ owner, call, due: this.frame + frames, every: frames, unit: 'frames' });
  }

  /** Later in the same frame; several requests give one call. */
  callLater<T extends object>(owner: T, call: (this: T) => void): void {
    const isBackground = isInBackground();
    const same = this.#later.find((it) => it.owner === owner && it.call === call);
    if (same) same.isBackground &&= isBackground;
    else this.#later.push({ owner, call: call as Call, due: 0, every: undefined, unit: 'frames', isBackground });
  }

  clear<T extends object>(owner: T, call: (this: T) => void): void {
    this.#forget(owner, call as Call);
    this.#later = this.#later.filter((it) => it.owner !== owner || it.call !== call);
  }
  clearAll(owner: object): void {
    this.#jobs.delete(owner);
    this.#later = this.#later.filter((it) => it.owner !== owner);
  }

  /** Called on every frame, after the timers. */
  onStep(call: Call): void {
    this.#steps.add(call);
  }
  offStep(call: Call): void {
    this.#steps.delete(call);
  }

  get moment(): Moment {
    return this.#moment;
  }
  /** What changed at that moment has been on the screen for so many ms. */
  hasShown({ ms }: Moment, least: number): boolean {
    return this.now - ms >= least;
  }

  get pending(): number {
    let count = this.#later.length;
    for (const jobs of this.#jobs.values()) count += jobs.size;
    return count;
  }

  step(now: number): void {
    this.now = now;
    this.frame++;
    this.#moment.ms = now;
    this.#moment = { ms: Infinity };
    for (const job of this.#takeDue()) this.#run(job);
    for (const call of [...this.#steps]) if (this.#steps.has(call)) guard('frame', call);
    this.flush();
  }

  /** Runs what was put off to the end of the frame, and what that puts off in turn. */
  flush(): void {
    for (let round = 0; this.#later.length && round < LONGEST_CHAIN; round++) {
      const job = this.#later.shift();
      if (job) run(job);
    }
  }

  #plan(job: Omit<Job, 'call' | 'isBackground'> & { call: (this: never) => void }): void {
    const jobs = this.#jobs.get(job.owner) ?? new Map<Call, Job>();
    const isClock = job.unit === 'ms' && job.every !== undefined;
    const call = job.call as Call;
    this.#jobs.set(job.owner, jobs.set(call, { ...job, call, isBackground: isClock || isInBackground() }));
  }

  #forget(owner: object, call: Call): void {
    const jobs = this.#jobs.get(owner);
    jobs?.delete(call);
    if (!jobs?.size) this.#jobs.delete(owner);
  }

  #takeDue(): Job[] {
    const due: Job[] = [];
    for (const jobs of this.#jobs.values()) {
      for (const job of jobs.values()) if (job.due <= this.#clock(job)) due.push(job);
    }
    return due.sort((a, b) => (a.unit === b.unit ? a.due - b.due : 0));
  }

  #run(job: Job): void {
    const jobs = this.#jobs.get(job.owner);
    if (jobs?.get(job.call) !== job) return;
    if (job.every === undefined) this.#forget(job.owner, job.call);
    else job.due = Math.max(job.due + job.every, this.#clock(job));
    run(job);
  }

  #clock(job: Job): number {
    return job.unit === 'ms' ? this.now : this.frame;
  }
}

function run({ owner, call, isBackground }: Job): void {
  const act = () => guard(`timer of ${owner.constructor.name}`, () => call.call(owner));
  if (isBackground) inBackground(act);
  else act();
}

export const timer = new Timer();

/** For tests: lets time pass, one frame of a sixtieth of a second after the other. */
export function passTime(ms: number): void {
  const end = timer.now + ms;
  while (timer.now < end) timer.step(Math.min(end, timer.now + 1000 / 60));
}
