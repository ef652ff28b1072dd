/**
 * What the client talks to, in small: resources, login service, game servers and log service in one process.
 * node --import tsx standin/main.ts [--port 8080] [--host 0.0.0.0] [--client dist] [--saves FILE] [--lag 200] [--tests]
 * AT="wed 21:31" lets its clock begin at such a time, with players that are new and aren't kept.
 */
import { createServer, type IncomingMessage, type ServerResponse } from 'node:http';
import type { AddressInfo } from 'node:net';
import { join } from 'node:path';
import { setTimeout as sleep } from 'node:timers/promises';
import { fileURLToPath } from 'node:url';
import { parseArgs } from 'node:util';
import { type WebSocket, WebSocketServer } from 'ws';
import { services } from './server/areas.ts';
import { type Books, booksOf } from './server/books.ts';
import { nextTime } from './server/clock.ts';
import { Connection, MAX_REQUEST } from './server/connection.ts';
import { root } from './server/files.ts';
import { loadAreas } from './server/load.ts';
import type { Player } from './server/players.ts';
import { report } from './server/report.ts';
import { type SetUp, setUp } from './server/setUp.ts';
import { answerTo } from './server/site.ts';
import { readQuery, text, writeReply } from './server/web.ts';
import { World } from './server/world.ts';
import { serverOf } from './servers.ts';
import { loadClient, prepareClient } from './twin/index.ts';

export interface Options {
  /** Without one, the system gives a free port. */
  port?: number | undefined;
  /** Only this machine reaches the stand-in unless another address is named. */
  host?: string | undefined;
  /** The project's folder with the built client, if it is to be served too. */
  client?: string | undefined;
  /** The file in which the players are kept. Without one, they are new and live in memory. */
  saves?: string | undefined;
  /** Lets a page ask for trouble and read the log. */
  tests?: boolean | undefined;
  /** What the stand-in's clock shows at the start, in ms; by default the machine's time. */
  time?: number | undefined;
  /** Who plays; by default the veteran. */
  player?: SetUp | undefined;
  /** After so many ms answers arrive, as from a server that is far away. Files come at once, as from a cache. */
  lag?: number | undefined;
}

export interface Standin extends Pick<World, 'players' | 'log' | 'misbehave' | 'clock' | 'faults'> {
  /** The player on the server that the login service proposes at first. */
  readonly player: Player;
  /** Forgets all players and puts a new one in the place of `player`. The client has to log in anew. */
  replacePlayer(who: SetUp): void;
  /** What the player holds, for the comparison with the client. */
  books(): Books;
  /** Such as "127.0.0.1:8080"; every path stands below it. */
  address: string;
  stop(): Promise<void>;
}

const SECOND_CLIENT = 'The second client';
/**
 * Ms until the second client is prepared, which keeps the stand-in busy for a while. By then `npm start` has found the
 * stand-in and starts the page's own server, so nobody waits for an answer.
 */
const PREPARE_AFTER = 1000;

/** Bytes of an HTTP request before its body, address included; as with the servers that players meet. */
const LONGEST_HEAD = 8192;

function connect(socket: WebSocket, player: Player, lag: number): void {
  // Timers of the same length keep their order.
  const arrive = (act: () => void) => void (lag ? setTimeout(act, lag) : act());
  const line = {
    write: (bytes: Uint8Array) => arrive(() => socket.readyState === socket.OPEN && socket.send(bytes)),
    close: (code?: number) => arrive(() => socket.close(code)),
    drop: () => socket.terminate(),
  };
  const connection = new Connection(line, player, player.world);
  socket.on('message', (data: Buffer) => connection.receive(data));
  socket.on('close', () => connection.leave());
  socket.on('error', (error) => console.warn(`A client's socket failed: ${error.message}`));
}

export async function startStandin(options: Options = {}): Promise<Standin> {
  const { port = 0, host = '127.0.0.1', client, saves, lag = 0, tests = false } = options;
  const world = new World(saves, options.time);
  const respond = async (request: IncomingMessage, response: ServerResponse): Promise<void> => {
    try {
      const query = await readQuery(request);
      const reply = world.troubles.answer(query.path, await answerTo(query, world, { client, tests }));
      if (lag && services.has(query.path)) await sleep(lag);
      if (reply) writeReply(request, response, reply);
    } catch (error) {
      report(`${request.url?.split('?')[0]}`, error);
      if (response.headersSent) response.destroy();
      else writeReply(request, response, text(500, 'This went wrong; the log says why.'));
    }
  };
  const http = createServer({ maxHeaderSize: LONGEST_HEAD }, respond);
  const sockets = new WebSocketServer({ noServer: true, maxPayload: MAX_REQUEST });
  http.on('upgrade', (request, socket, head) => {
    const server = serverOf(Number(/^\/game\/(\d+)$/.exec(request.url ?? '')?.[1]));
    if (!server) return void socket.destroy();
    sockets.handleUpgrade(request, socket, head, (open) => connect(open, world.players.on(server.id), lag));
  });
  await Promise.all([loadAreas(), world.players.load()]);
  if (client) world.attempt(SECOND_CLIENT, loadClient);
  let player = options.player ? setUp(world, options.player) : world.players.on(world.proposedServer);
  await new Promise<void>((resolve, reject) => http.once('error', reject).listen(port, host, resolve));
  return {
    address: `${host}:${(http.address() as AddressInfo).port}`,
    players: world.players,
    get player() {
      return player;
    },
    replacePlayer(who) {
      world.players.forgetAll();
      player = setUp(world, who);
    },
    books: () => booksOf(player),
    clock: world.clock,
    faults: world.faults,
    log: world.log,
    misbehave: (trouble) => world.misbehave(trouble),
    async stop() {
      world.misbehave('drop now');
      http.close();
      http.closeAllConnections();
      await world.players.save();
    },
  };
}

async function main(): Promise<void> {
  const { values } = parseArgs({
    options: {
      port: { type: 'string' },
      host: { type: 'string' },
      client: { type: 'string' },
      lag: { type: 'string' },
      tests: { type: 'boolean' },
      saves: { type: 'string' },
    },
  });
  const port = Number(values.port ?? 0);
  const time = process.env.AT ? nextTime(process.env.AT, Date.now()) : undefined;
  // Stand-ins that run side by side have different ports, and so players of their own.
  const saves = values.saves ?? (port && !time ? join(root, `.cache/players/${port}.json`) : undefined);
  const standin = await startStandin({ ...values, port, saves, time, lag: Number(values.lag ?? 0) });
  console.log(`The stand-in is ready at http://${standin.address}`);
  // This fails if a source file is half written just now. Then the second client is built when it is first needed.
  setTimeout(() => prepareClient().catch((error) => report(SECOND_CLIENT, error)), PREPARE_AFTER);
  for (const signal of ['SIGINT', 'SIGTERM'] as const)
    process.once(signal, () => void standin.stop().finally(() => process.exit()));
}

if (process.argv[1] === fileURLToPath(import.meta.url)) await main();
