import { Emitter } from './Emitter.ts';

export interface HttpEvents {
  /** The text of the answer. */
  complete: string;
  /** What went wrong, in words for the player. */
  error: string;
}

export interface HttpOptions {
  method?: 'GET' | 'POST';
  headers?: Record<string, string>;
  body?: URLSearchParams;
}

/** Asks for one text at a time and is used again for the next. Sends no cookies. */
export class HttpRequest extends Emitter<HttpEvents> {
  /** Milliseconds in which the whole answer has to arrive. */
  timeout = 10_000;
  #running: AbortController | undefined;

  /** Drops a request that is still running, without an event for it. */
  send(address: string, options: HttpOptions = {}): void {
    this.#running?.abort();
    this.#running = new AbortController();
    void this.#run(address, options, this.#running);
  }

  async #run(address: string, options: HttpOptions, running: AbortController): Promise<void> {
    let late = false;
    const clock = setTimeout(() => {
      late = true;
      running.abort();
    }, this.timeout);
    let event: [keyof HttpEvents, string];
    try {
      const response = await fetch(address, { ...options, credentials: 'omit', signal: running.signal });
      event = response.ok ? ['complete', await response.text()] : ['error', `服务器错误：${response.status}`];
    } catch {
      event = ['error', late ? '网络请求超时' : '网络连接失败'];
    }
    clearTimeout(clock);
    if (running !== this.#running) return;
    this.#running = undefined;
    this.emit(...event);
  }
}
