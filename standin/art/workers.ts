/** A few threads that draw and compose, so that a screen full of new pictures never holds up the process. */
import { availableParallelism } from 'node:os';
import { Worker } from 'node:worker_threads';
import type { Drawing } from './kinds.ts';

/**
 * Spreads tasks over worker threads and gives a promise for each file. `inThread` numbers the task
 * and picks a thread, which keeps the promise's callbacks under that number until the answer with
 * the same number arrives. A thread that fails rejects what it still owes and leaves the set, so a
 * later task can start a new one.
 */
export type Task = { picture: Drawing; scale: number } | { sound: string };
export type Job = { id: number; task: Task };
export type Answer = { id: number; file: Uint8Array } | { id: number; error: string };
type Waiting = { resolve: (file: Buffer) => void; reject: (error: Error) => void };

/**
 * Leaves a core to the main thread where it can: 8 cores give 4 threads, 3 give 2, and a single
 * core still gives 1.
 */
const MOST_THREADS = Math.max(1, Math.min(4, availableParallelism() - 1));

class Thread {
  private readonly worker = new Worker(new URL('./thread.mjs', import.meta.url), { execArgv: [] });
  private readonly waiting = new Map<number, Waiting>();
  private readonly onEnd: (thread: Thread) => void;

  constructor(onEnd: (thread: Thread) => void) {
    this.onEnd = onEnd;
    this.worker.unref();
    this.worker.on('message', (answer: Answer) => this.settle(answer));
    this.worker.on('error', (error) => this.fail(error));
    this.worker.on('exit', () => this.fail(new Error('A drawing thread ended')));
  }

  get load(): number {
    return this.waiting.size;
  }

  /** The thread keeps the process alive only while it works. */
  do(job: Job): Promise<Buffer> {
    return new Promise((resolve, reject) => {
      this.waiting.set(job.id, { resolve, reject });
      this.worker.ref();
      this.worker.postMessage(job);
    });
  }

  private settle(answer: Answer): void {
    const job = this.waiting.get(answer.id);
    this.waiting.delete(answer.id);
    // `ref` and `unref` don't count their calls, so this has to wait for the last open job.
    if (this.waiting.size === 0) this.worker.unref();
    if ('error' in answer) job?.reject(new Error(answer.error));
    else job?.resolve(Buffer.from(answer.file.buffer, answer.file.byteOffset, answer.file.byteLength));
  }

  /**
   * May run twice, as `exit` follows `error`. The second run finds nothing left to reject.
   */
  private fail(error: Error): void {
    this.onEnd(this);
    for (const job of this.waiting.values()) job.reject(error);
    this.waiting.clear();
  }
}

const threads = new Set<Thread>();
let jobs = 0;

/**
 * Prefers an idle thread, then a new one, and queues on the least loaded only at the limit.
 */
function freestThread(): Thread {
  let best: Thread | undefined;
  for (const thread of threads) if (!best || thread.load < best.load) best = thread;
  if (best && (best.load === 0 || threads.size === MOST_THREADS)) return best;
  const thread = new Thread((ended) => threads.delete(ended));
  threads.add(thread);
  return thread;
}

export function inThread(task: Task): Promise<Buffer> {
  return freestThread().do({ id: ++jobs, task });
}
