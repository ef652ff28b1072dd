/** What all steps of `npm run generate` share. Tests, servers and other generators run beside them. */
import { mkdir, readFile, rename, writeFile } from 'node:fs/promises';
import { dirname } from 'node:path';

/** Nobody reads a half-written file, and one that stays the same wakes no watcher. */
export async function writeGenerated(path: string, text: string): Promise<void> {
  if ((await readFile(path, 'utf8').catch(() => undefined)) === text) return;
  const draft = `${path}.${process.pid}.draft`;
  await mkdir(dirname(path), { recursive: true });
  await writeFile(draft, text);
  await rename(draft, path);
}

/** The step goes on without that source, so that all problems are told at once. The process fails in the end. */
export function reportProblem(source: string, problem: unknown): void {
  console.error(`${source}: ${problem instanceof Error ? problem.message : problem}`);
  process.exitCode = 1;
}
