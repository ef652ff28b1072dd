/** Makes the generated files anew when a source of theirs changes; the page reloads by itself. */
import { spawn } from 'node:child_process';
import { watch } from 'node:fs';

const FOLDERS = ['layouts', 'src', 'standin'];
const SOURCE = /\.(ts|proto)$/;

let waiting: NodeJS.Timeout | undefined;

function generate(): void {
  spawn(process.execPath, ['--import', 'tsx', 'tools/generate.ts'], { stdio: ['ignore', 'ignore', 'inherit'] });
}

for (const folder of FOLDERS) {
  watch(folder, { recursive: true }, (_, file) => {
    if (!SOURCE.test(String(file))) return;
    clearTimeout(waiting);
    waiting = setTimeout(generate, 200);
  });
}
