import { loader } from '../engine/Loader.ts';
import { reloadPage } from '../engine/platform.ts';
import { timeLimit } from '../engine/timeLimit.ts';

/** Ms after which a file is given up. */
const PATIENCE = 30_000;

/** Downloads anew all files that the page has used, as the browser's copies may be broken, and reloads the page. */
export async function repairFiles(): Promise<void> {
  const hosts = [location.href, new URL(loader.base, location.href)].map((it) => new URL(it).origin);
  const ours = performance.getEntriesByType('resource').filter(({ name }) => hosts.includes(new URL(name).origin));
  // Addresses without a file ending belong to requests to a web service.
  const files = new Set(ours.map(({ name }) => name.split('?')[0]!).filter((it) => /\.\w+$/.test(it)));
  const load = (file: string) => fetch(file, { cache: 'reload', signal: timeLimit(PATIENCE) });
  await Promise.allSettled([...files].map((file) => load(file).then((it) => it.arrayBuffer())));
  reloadPage();
}
