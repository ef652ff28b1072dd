import { warnOnce } from './report.ts';

/** What the browser did not take, because it forbids storage or has no room left. Lasts as long as the page. */
const unsaved = new Map<string, string>();

/** The text kept on this device under the key; an empty one when there is none. */
export function readStored(key: string): string {
  try {
    return unsaved.get(key) ?? localStorage.getItem(key) ?? '';
  } catch {
    return '';
  }
}

/** False: it lasts only as long as the page. */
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
