import { warnOnce } from './report.ts';
import { timer } from './timer.ts';

/** What the browser did not take, because it forbids storage or has no room left. Lasts as long as the page. */
const unsaved = new Map<string, string>();

/** What is to be written within a second, by its key. */
const waiting = new Map<string, () => void>();
const LATEST = 1000;

/** The text kept on this device under the key; an empty one when there is none. */
export function readStored(key: string): string {
  write(key);
  try {
    return unsaved.get(key) ?? localStorage.getItem(key) ?? '';
  } catch {
    return '';
  }
}

/** Whether the browser has taken the text under the key. If not, it lasts only as long as the page. */
export const isKept = (key: string): boolean => !unsaved.has(key);

export function store(key: string, text: string): void {
  try {
    localStorage.setItem(key, text);
    unsaved.delete(key);
  } catch (error) {
    unsaved.set(key, text);
    warnOnce(`Kept only until the page closes: ${error}`);
  }
}

/** For what changes many times a second: `store` runs once a second at most, and before the page can go. */
export function storeSoon(key: string, store: () => void): void {
  if (!waiting.size) timer.once(LATEST, waiting, storeNow);
  waiting.set(key, store);
  // A page in the background has no frames, and can be killed without a word.
  if (globalThis.document?.hidden) storeNow();
}
export function storeNow(): void {
  for (const key of waiting.keys()) write(key);
}
function write(key: string): void {
  const store = waiting.get(key);
  waiting.delete(key);
  store?.();
}
