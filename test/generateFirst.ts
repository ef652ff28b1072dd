import { spawnSync } from 'node:child_process';

/** Makes the generated files anew, before any test or tour runs. */
export function setup(): void {
  const stdio = ['ignore', 'ignore', 'inherit'] as const;
  const { status } = spawnSync(process.execPath, ['--import', 'tsx', 'tools/generate.ts'], { stdio: [...stdio] });
  if (status !== 0) throw new Error('A source of the generated files is broken: see above');
}
