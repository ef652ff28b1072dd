/** A few threads that draw, so that a screen full of new pictures never holds up the process. */
import { availableParallelism } from 'node:os';
import { Worker } from 'node:worker_threads';
import type { Drawing } from './kinds.ts';

export interface Job {
  id: number;
  drawing: Drawing;
  scale: number;
}
export type Answer = { id: number; png: Uint8Array } | { id: number; error: string };
type Waiting = { resolve: (png: Buffer) => void; reject: (error: Error) => void };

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

  draw(job: Job): Promise<Buffer> {
    return new Promise((resolve, reject) => {
      this.waiting.set(job.id, { resolve, reject });
      this.worker.ref();
      this.worker.postMessage(job);
    });
  }

  private settle(answer: Answer): void {
    const job = this.waiting.get(answer.id);
    this.waiting.delete(answer.id);
    if (this.waiting.size === 0) this.worker.unref();
    if ('png' in answer) job?.resolve(Buffer.from(answer.png.buffer, answer.png.byteOffset, answer.png.byteLength));
    else job?.reject(new Error(answer.error));
  }

  private fail(error: Error): void {
    this.onEnd(this);
    for (const job of this.waiting.values()) job.reject(error);
    this.waiting.clear();
  }
}

const threads = new Set<Thread>();
let jobs = 0;

function freestThread(): Thread {
  let best: Thread | undefined;
  for (const thread of threads) if (!best || thread.load < best.load) best = thread;
  if (best && (best.load === 0 || threads.size === MOST_THREADS)) return best;
  const thread = new Thread((ended) => threads.delete(ended));
  threads.add(thread);
  return thread;
}

export function drawInThread(drawing: Drawing, scale: number): Promise<Buffer> {
  return freestThread().draw({ id: ++jobs, drawing, scale });
}
