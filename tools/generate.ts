/** Writes everything that is made from other sources of the project into `generated/`. */
import { createHash } from 'node:crypto';
import { existsSync, mkdirSync, readdirSync, readFileSync, rmSync, statSync, writeFileSync } from 'node:fs';
import { dirname, join } from 'node:path';
import { setTimeout as wait } from 'node:timers/promises';
import { areaFiles, generateAreas } from './areas.ts';
import { generateClasses, sourceFiles } from './classes.ts';
import { reportProblem, writeGenerated } from './generated.ts';

interface Step {
  /** The step is skipped while none of these files has changed. */
  sources: string[];
  run(): Promise<void>;
}

const LOCK = 'generated/lock';
/** Age in ms at which a lock must be left over from a run that was killed. */
const STALE_LOCK = 60_000;

const filesIn = (...folders: string[]): string[] =>
  folders.flatMap((folder) => readdirSync(folder, { recursive: true }).map((file) => `${folder}/${file}`));

const IMPORT = /^(?:import|export) (?!type)[^;]*? from '(\..+)';/gm;
/** The files and all that they import, directly or not. */
function withImports(files: readonly string[]): string[] {
  const found = new Set(files);
  for (const file of found) {
    const text = existsSync(file) ? readFileSync(file, 'utf8') : '';
    for (const [, path = ''] of text.matchAll(IMPORT)) found.add(join(dirname(file), path));
  }
  return [...found];
}
/** Without `kit/` and `shared/`, which hold other things, too: what scenes use of them is found by its imports. */
const scenes = (): string[] =>
  filesIn('layouts').filter((file) => file.endsWith('.ts') && !/^layouts.(kit|shared)\b|\.test\.ts$/.test(file));

const steps = (): Record<string, Step> => ({
  schema: {
    sources: filesIn('src/schema', 'tools/schema'),
    run: async () => (await import('./schema/main.ts')).generateSchema(),
  },
  scenes: {
    sources: withImports([...scenes(), 'tools/scenes.ts', 'tools/cells.ts']),
    async run() {
      await (await import('./scenes.ts')).generateScenes();
      await (await import('./cells.ts')).generateCells();
    },
  },
  areas: { sources: [...areaFiles('events'), ...areaFiles('texts'), 'tools/areas.ts'], run: generateAreas },
  classes: { sources: [...sourceFiles(), 'tools/classes.ts'], run: generateClasses },
});

const changedAt = (path: string): number => statSync(path, { throwIfNoEntry: false })?.mtimeMs ?? 0;
const stampOf = (files: string[]): string =>
  createHash('sha1')
    .update(files.map((file) => `${file} ${changedAt(file)}`).join('\n'))
    .digest('hex');

/** False when the step has had problems. It then runs again next time, and tells them again. */
async function runStep(name: string, { sources, run }: Step): Promise<boolean> {
  const stampFile = `generated/${name}/stamp`;
  const stamp = stampOf(sources);
  if (existsSync(stampFile) && readFileSync(stampFile, 'utf8') === stamp) return true;
  const start = performance.now();
  process.exitCode = 0;
  await run().catch((error) => reportProblem(name, error));
  const isSound = !process.exitCode;
  await writeGenerated(stampFile, isSound ? stamp : '');
  console.log(`${name}: ${Math.round(performance.now() - start)} ms`);
  return isSound;
}

function tryLock(): boolean {
  const lockedAt = changedAt(LOCK);
  if (lockedAt && Date.now() - lockedAt > STALE_LOCK) rmSync(LOCK, { force: true });
  try {
    writeFileSync(LOCK, '', { flag: 'wx' });
    return true;
  } catch (error) {
    if ((error as NodeJS.ErrnoException).code !== 'EEXIST') throw error;
    return false;
  }
}

// One run at a time: else a slow one could write over what a later one has made of newer sources.
mkdirSync('generated', { recursive: true });
while (!tryLock()) await wait(50);
process.on('exit', () => rmSync(LOCK, { force: true }));
for (const signal of ['SIGINT', 'SIGTERM']) process.once(signal, () => process.exit(1));

const results: boolean[] = [];
for (const [name, step] of Object.entries(steps())) results.push(await runStep(name, step));
process.exitCode = results.every(Boolean) ? 0 : 1;
