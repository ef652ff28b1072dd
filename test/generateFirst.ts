import { spawnSync } from 'node:child_process';

/** Before any test runs. A broken source is told and left out; `npm test` has failed on it earlier. */
export function setup(): void {
  spawnSync(process.execPath, ['--import', 'tsx', 'tools/generate.ts'], { stdio: ['ignore', 'ignore', 'inherit'] });
}
