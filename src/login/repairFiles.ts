import { reloadPage } from '../engine/platform.ts';

/** Loads every file that the page has used past the browser's copy, which may be broken, and starts anew. */
export async function repairFiles(): Promise<void> {
  const own = performance.getEntriesByType('resource').filter(({ name }) => new URL(name).origin === location.origin);
  const files = [...new Set(own.map(({ name }) => name.split('?')[0]!))];
  await Promise.allSettled(files.map((file) => fetch(file, { cache: 'reload' }).then((it) => it.arrayBuffer())));
  reloadPage();
}
