// npm start: the game in development, with the stand-in beside it. PORT and HOST choose the address, and AT the time:
// see standin/README.md.
// npm start -- --lag 200: the game server's answers take so many ms, as a player's do.
import { spawn } from 'node:child_process';
import { setTimeout as wait } from 'node:timers/promises';
import { parseArgs } from 'node:util';
import { ending, installPackages, root, runTypeScript, scriptOf } from './prepare.mjs';

const port = Number(process.env.PORT ?? 8100);
const host = process.env.HOST ?? '127.0.0.1';
const standinPort = port + 1;

const isThere = (somePort) =>
  fetch(`http://127.0.0.1:${somePort}`).then(
    () => true,
    () => false,
  );

ending(async () => {
  const { lag = '0' } = parseArgs({ options: { lag: { type: 'string' } } }).values;
  for (const taken of [port, standinPort]) {
    if (await isThere(taken)) throw new Error(`Port ${taken} is taken. With another: PORT=${port + 100} npm start`);
  }
  installPackages();
  runTypeScript('tools/generate.ts');
  const env = { ...process.env, STANDIN: `http://127.0.0.1:${standinPort}` };
  const parts = [];
  const end = () => {
    for (const part of parts) part.kill();
  };
  const start = (args, output = 'inherit') => {
    const part = spawn(process.execPath, args, { cwd: root, stdio: ['inherit', output, 'inherit'], env });
    parts.push(part);
    // Whatever ends first takes the others with it.
    part.on('exit', (code) => {
      process.exitCode ??= code ?? 0;
      end();
    });
  };
  for (const signal of ['SIGINT', 'SIGTERM']) process.once(signal, end);

  start(['--import', 'tsx', 'tools/watch.ts']);
  // Without the stand-in's output, and before the page: the one address on the console is one that can be opened.
  start(['--import', 'tsx', 'standin/main.ts', '--port', String(standinPort), '--lag', lag], 'ignore');
  while (!(await isThere(standinPort))) {
    if (process.exitCode !== undefined) return;
    await wait(100);
  }
  // Several may run in one folder, each with its own port.
  start([scriptOf('vite'), '--port', String(port), '--strictPort', '--host', host, '--bypass-lock']);
});
