import { guard, warnOnce } from './report.ts';
import { timer } from './timer.ts';

export type FileKind = 'text' | 'json' | 'bytes' | 'picture';

type Priority = number | (() => number);

export interface LoadOptions {
  /** Share of the files that have arrived, 0 to 1. */
  progress?: (share: number) => void;
  /** Called once, when every file has arrived or failed. */
  done?: (complete: boolean) => void;
  /** While it says true, what is lost on its way is asked for again; `done` waits for that. */
  isWanted?: () => boolean;
  /** 0 comes first; background loads take a higher number. A function is asked anew in each frame. */
  priority?: Priority;
  /** For files whose ending doesn't tell their kind. */
  kind?: FileKind;
  /** How much the browser's own copy counts; by default as much as the server has said. */
  cache?: RequestCache;
}

interface Wait {
  path: string;
  kind: FileKind;
  /** The priorities of all who wait for the file; the lowest number counts. */
  priorities: Set<Priority>;
  cache: RequestCache;
  ends: ((content: unknown) => void)[];
  running: boolean;
}

/** Gets a file as the browser delivers it. Rejects when there is none. */
export type Fetch = (url: string, options: RequestInit) => Promise<Response>;
export type Decode = (response: Response) => Promise<unknown>;

/** How many files load at once. Browsers open no more connections, and to wait for one would use up `PATIENCE`. */
const AT_ONCE = 6;
/** Ms in which a server has to answer, and then to send the file. What hangs would hold its place for ever. */
const PATIENCE = { answer: 30_000, file: 180_000 } as const;
/** Ms until what was lost on its way is asked for again, at first and at last. */
const PAUSE = { first: 1000, last: 60_000 } as const;
const ENDINGS: Record<string, FileKind> = { png: 'picture', jpg: 'picture', json: 'json', sk: 'json', txt: 'text' };

const priorityOf = ({ priorities }: Wait): number =>
  Math.min(...[...priorities].map((it) => (typeof it === 'function' ? it() : it)));

/** The whole file has come, and is no picture or no JSON. */
const isBroken = (error: unknown): boolean =>
  error instanceof Error && ['InvalidStateError', 'SyntaxError'].includes(error.name);

export const kindOf = (path: string): FileKind => ENDINGS[path.slice(path.lastIndexOf('.') + 1)] ?? 'bytes';

/** Loads resource files in order of priority, each once, and keeps what they held until it is released. */
export class Loader {
  /** Put before every path. */
  base = 'res/';
  /** Full addresses of files that the page has loaded itself, from its own host. */
  readonly ofPage = new Map<string, string>();
  fetch: Fetch = (url, options) => fetch(url, options);
  readonly decode: Record<FileKind, Decode> = {
    text: (response) => response.text(),
    json: (response) => response.json(),
    bytes: (response) => response.arrayBuffer(),
    picture: (response) => response.blob(),
  };

  #contents = new Map<string, unknown>();
  #waits = new Map<string, Wait>();
  #running = 0;
  /** The files that have yet to be asked for, the most urgent last. */
  #line: Wait[] = [];
  #lineFrame = 0;
  /** What was lost on its way, each file with the ms until it is asked for again. */
  #lost = new Map<string, number>();
  /** The callbacks that `askLater` was given, each with the clock that will call it. */
  #lacking = new Map<() => void, ReturnType<typeof setTimeout>>();

  /** No load is running or waiting. */
  get idle(): boolean {
    return this.#waits.size === 0;
  }

  isLoaded(path: string): boolean {
    return this.#contents.has(path);
  }
  get<T>(path: string): T | undefined {
    return this.#contents.get(path) as T | undefined;
  }
  release(path: string): void {
    this.#contents.delete(path);
  }

  /** Whether a file was lost on its way, so that another try may get it. Not so if the server doesn't have it. */
  isLost(path: string): boolean {
    return this.#lost.has(path);
  }
  /**
   * Calls `again` when a lost file is worth another try: soon at first, then less and less often, and at once when the
   * connection is back.
   */
  askLater(path: string, again: () => void): void {
    clearTimeout(this.#lacking.get(again));
    this.#lacking.set(
      again,
      setTimeout(() => this.#ask(again), this.#lost.get(path)),
    );
  }
  /** Call it when the connection may be back. It may still need a moment, so the pauses begin anew. */
  readonly askNow = (): void => {
    for (const path of this.#lost.keys()) this.#lost.set(path, 0);
    for (const again of [...this.#lacking.keys()]) this.#ask(again);
  };
  #ask(again: () => void): void {
    clearTimeout(this.#lacking.get(again));
    this.#lacking.delete(again);
    guard('load again', again);
  }

  load(paths: string | readonly string[], options: LoadOptions = {}): void {
    const all = [...new Set(typeof paths === 'string' ? [paths] : paths)];
    let arrived = 0;
    let complete = true;
    const end = (content: unknown) => {
      arrived++;
      if (content === undefined) complete = false;
      if (options.progress) guard('load progress', () => options.progress?.(arrived / all.length));
      if (arrived < all.length) return;
      const { isWanted } = options;
      const lost = isWanted && all.find((it) => this.isLost(it));
      if (lost) this.askLater(lost, () => isWanted() && this.load(paths, options));
      else guard('load', () => options.done?.(complete));
    };
    if (!all.length) guard('load', () => options.done?.(true));
    for (const path of all) this.#want(path, options, end);
    this.#startNext();
  }

  #want(path: string, options: LoadOptions, end: (content: unknown) => void): void {
    const { kind = kindOf(path), priority = 1, cache = 'default' } = options;
    const there = this.#contents.get(path);
    if (there !== undefined) {
      end(there);
      return;
    }
    const wait = this.#waits.get(path) ?? { path, kind, priorities: new Set(), cache, ends: [], running: false };
    wait.ends.push(end);
    if (wait.priorities.has(priority)) return;
    wait.priorities.add(priority);
    this.#waits.set(path, wait);
    this.#line = [];
  }

  #startNext(): void {
    while (this.#running < AT_ONCE) {
      // The line is sorted anew once in a frame, not for each file that has come: priorities change with the screen.
      if (!this.#line.length || this.#lineFrame !== timer.frame) this.#formLine();
      const next = this.#line.pop();
      if (!next) return;
      next.running = true;
      this.#running++;
      void this.#run(next);
    }
  }
  #formLine(): void {
    const waits = [...this.#waits.values()].filter((it) => !it.running);
    const line = waits.map((wait) => ({ wait, priority: priorityOf(wait) }));
    // Of equally urgent files, the one that has waited longest stands last.
    this.#line = line
      .sort((a, b) => a.priority - b.priority)
      .reverse()
      .map(({ wait }) => wait);
    this.#lineFrame = timer.frame;
  }

  async #run(wait: Wait): Promise<void> {
    let content: unknown;
    let isLost = true;
    const running = new AbortController();
    const { signal } = running;
    const limit = (ms: number) => setTimeout(() => running.abort(new Error('timed out')), ms);
    let clock = limit(PATIENCE.answer);
    try {
      const response = await this.fetch(this.ofPage.get(wait.path) ?? this.base + wait.path, {
        cache: wait.cache,
        signal,
      });
      clearTimeout(clock);
      clock = limit(PATIENCE.file);
      // The server may only be overloaded or starting anew.
      isLost = response.ok || response.status >= 500;
      if (!response.ok) throw new Error(`status ${response.status}`);
      content = await this.decode[wait.kind](response);
      isLost = false;
    } catch (error) {
      if (isBroken(error)) isLost = false;
      warnOnce(`Not loaded: ${wait.path} (${error instanceof Error ? error.message : error})`);
    }
    clearTimeout(clock);
    this.#finish(wait, content, isLost);
    this.#startNext();
  }

  #finish(wait: Wait, content: unknown, isLost: boolean): void {
    this.#waits.delete(wait.path);
    this.#running--;
    if (isLost) this.#lost.set(wait.path, Math.min(2 * (this.#lost.get(wait.path) ?? 0) || PAUSE.first, PAUSE.last));
    else this.#lost.delete(wait.path);
    if (content !== undefined) this.#contents.set(wait.path, content);
    for (const end of wait.ends) end(content);
  }
}

export const loader = new Loader();
