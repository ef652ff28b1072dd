import { rmSync } from 'node:fs';
import { build } from 'vite';
import { setup as generateFirst } from '../generateFirst.ts';

/** Where the page finds the probe. */
export const PROBE = '/probe.js';

/**
 * Builds the game as it is shipped, into a folder that belongs to this run alone, and returns the folder. The probe is
 * one more entry, so it shares the game's modules while the game knows nothing of it.
 */
export async function buildGame(probe = 'test/browser/probe.ts'): Promise<string> {
  generateFirst();
  const outDir = `.cache/builds/${process.pid}`;
  process.once('exit', () => rmSync(outDir, { recursive: true, force: true }));
  const entryFileNames = ({ name }: { name: string }) =>
    name === 'probe' ? PROBE.slice(1) : 'assets/[name]-[hash].js';
  const rolldownOptions = { input: [probe], output: { entryFileNames } };
  await build({
    logLevel: 'error',
    build: { outDir, rolldownOptions, reportCompressedSize: false },
  });
  return outDir;
}
