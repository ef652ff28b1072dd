/**
 * Only the client works out how strong a player's heroes are, and it doesn't report that. So the stand-in asks a second
 * client, without a page. It is told what a login would tell the player's own client at this moment.
 */
import { mkdirSync, readdirSync, renameSync, statSync, utimesSync } from 'node:fs';
import { createRequire } from 'node:module';
import { dirname, join } from 'node:path';
import { threadId } from 'node:worker_threads';
import type { BuildOptions } from 'esbuild';
import { LOGIN } from '../../src/core/frame.ts';
import { writeTables } from '../../tools/schema/server.ts';
import { answers, orderedPushes, refuse } from '../server/areas.ts';
import { HOUR } from '../server/clock.ts';
import { read, write } from '../server/connection.ts';
import { root } from '../server/files.ts';
import { Player } from '../server/players.ts';
import { servedTables } from '../server/tables.ts';

type Client = typeof import('./client.ts');

const require = createRequire(import.meta.url);
const esbuild = () => require('esbuild') as typeof import('esbuild');
const BUNDLE = join(root, '.cache/twin/client.cjs');
const IS_MODULE = /^src.game2?\b.*(?<!\.test|\bsamples)\.ts$/;

/** Files and folders: a folder's time changes when a file in it is deleted. */
const filesIn = (folder: string): string[] =>
  readdirSync(join(root, folder), { recursive: true, encoding: 'utf8' }).map((file) => join(folder, file));
const changedAt = (file: string): number => statSync(join(root, file), { throwIfNoEntry: false })?.mtimeMs ?? 0;

let builds = 0;

/** The build that puts all modules of the client into one file; undefined while that file is up to date. */
function dueBuild(): { options: BuildOptions; finish(): void } | undefined {
  const sources = filesIn('src');
  const files = [...sources, ...filesIn('standin/twin'), ...filesIn('generated/schema')];
  // The bundle bears the time of its latest source, and not of its making: in tests the clock shows another day.
  const latest = Math.ceil(Math.max(...files.map(changedAt)));
  const made = statSync(BUNDLE, { throwIfNoEntry: false })?.mtimeMs ?? 0;
  if (Math.round(made) === latest) return undefined;
  const modules = sources.filter((file) => IS_MODULE.test(file)).sort();
  const imports = modules.map((file) => `import ${JSON.stringify(`./${file}`)};`);
  // A file of its own for each build, because other processes may make the same bundle just now.
  const outfile = `${BUNDLE}.${process.pid}.${threadId}.${++builds}`;
  mkdirSync(dirname(BUNDLE), { recursive: true });
  const options: BuildOptions = {
    stdin: { contents: [...imports, "export * from './standin/twin/client.ts';"].join('\n'), resolveDir: root },
    inject: [join(root, 'standin/twin/page.ts')],
    outfile,
    bundle: true,
    platform: 'node',
    format: 'cjs',
    logLevel: 'error',
  };
  function finish(): void {
    utimesSync(outfile, latest / 1000, latest / 1000);
    renameSync(outfile, BUNDLE);
  }
  return { options, finish };
}

let client: Client | undefined;

/** Takes some seconds the first time, unless `prepareClient` has done the work. */
export function loadClient(): Client {
  if (client) return client;
  const build = dueBuild();
  if (build) {
    esbuild().buildSync(build.options);
    build.finish();
  }
  client = require(BUNDLE) as Client;
  client.setTables(writeTables(servedTables(false)));
  return client;
}
/** Like `loadClient`, but ahead of time. During the build, which takes longest, the stand-in goes on answering. */
export async function prepareClient(): Promise<void> {
  const build = client ? undefined : dueBuild();
  if (build) {
    await esbuild().build(build.options);
    build.finish();
    await esbuild().stop();
  }
  loadClient();
}

/** The player who is logged into the second client, and his state at that login. */
let loggedIn: { player: Player; state: string } | undefined;
/** While a player logs into the second client, what it is told can't depend on what it knows. */
let isEntering = false;

/** A body for the second client; nothing if an area refuses or fails. The player's own login has reported that. */
function bodyOf(command: number, answer: () => object | undefined): Uint8Array | undefined {
  try {
    return write(`S${command}`, answer() ?? {}) ?? new Uint8Array();
  } catch {
    return undefined;
  }
}

/** Logs a copy of the player into the second client, because a login changes his state. */
function enter({ world, server, parts, now }: Player): void {
  const copy = new Player(world, server, structuredClone(parts));
  const answer = (command: number, request: Uint8Array) =>
    bodyOf(command, () => answers.get(command)?.(read(command, request), copy));
  copy.at(now, () => {
    const login = [LOGIN, answer(LOGIN, new Uint8Array())] as const;
    const pushes = orderedPushes().map(([command, { push }]) => [command, bodyOf(command, () => push(copy))] as const);
    loadClient().enter([login, ...pushes], answer, now);
  });
}

/** The second client, with this player logged in as he is now. */
export function clientOf(player: Player): Client {
  if (isEntering) refuse('尚未登录');
  const client = loadClient();
  // With the hour, because some of what he has ends at a certain time.
  const state = `${Math.floor(player.now / HOUR)} ${JSON.stringify(player.parts)}`;
  if (loggedIn?.player === player && loggedIn.state === state) return client;
  loggedIn = undefined;
  isEntering = true;
  try {
    enter(player);
  } finally {
    isEntering = false;
  }
  loggedIn = { player, state };
  return client;
}
