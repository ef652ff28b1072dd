import { loader } from '../engine/Loader.ts';
import { reloadPage } from '../engine/platform.ts';
import { timeLimit } from '../engine/timeLimit.ts';

/** Ms that the player waits for a file at most. */
const PATIENCE = 30_000;

/** Loads every file that the game has used past the browser's copy, which may be broken, and starts anew. */
export async function repairFiles(): Promise<void> {
  const hosts = [location.href, new URL(loader.base, location.href)].map((it) => new URL(it).origin);
  const ours = performance.getEntriesByType('resource').filter(({ name }) => hosts.includes(new URL(name).origin));
  // What has no ending was asked of a service.
  const files = new Set(ours.map(({ name }) => name.split('?')[0]!).filter((it) => /\.\w+$/.test(it)));
  const load = (file: string) => fetch(file, { cache: 'reload', signal: timeLimit(PATIENCE) });
  await Promise.allSettled([...files].map((file) => load(file).then((it) => it.arrayBuffer())));
  reloadPage();
}
