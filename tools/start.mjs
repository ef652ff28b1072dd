// npm start: the game in development, with the stand-in beside it. PORT and HOST choose the address, and AT the time: see standin/README.md.
import { spawn, spawnSync } from 'node:child_process';
import { join } from 'node:path';
import { ending, installPackages, root } from './prepare.mjs';

const port = Number(process.env.PORT ?? 8100);
const host = process.env.HOST ?? '127.0.0.1';
const standinPort = port + 1;

ending(() => {
  installPackages();
  // A broken source is told and left out.
  spawnSync(process.execPath, ['--import', 'tsx', 'tools/generate.ts'], { cwd: root, stdio: 'inherit' });
  const env = { ...process.env, STANDIN: `http://127.0.0.1:${standinPort}` };
  const start = (args) => spawn(process.execPath, args, { cwd: root, stdio: 'inherit', env });
  const parts = [
    start(['--import', 'tsx', 'tools/watch.ts']),
    start(['--import', 'tsx', 'standin/main.ts', '--port', String(standinPort)]),
    start([join('node_modules', 'vite', 'bin', 'vite.js'), '--port', String(port), '--strictPort', '--host', host]),
  ];
  const end = () => {
    for (const part of parts) part.kill();
  };
  // Whatever ends first takes the others with it.
  for (const part of parts) {
    part.on('exit', (code) => {
      process.exitCode ??= code ?? 0;
      end();
    });
  }
  for (const signal of ['SIGINT', 'SIGTERM']) process.once(signal, end);
});
