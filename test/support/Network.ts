/** Joins the game and a stand-in in one process, without ports and waiting, so that a busy machine changes nothing. */
import { zipSync } from 'fflate';
import { type Frame, FrameReader } from '../../src/core/frame.ts';
import { Connection } from '../../standin/server/connection.ts';
import { answerTo } from '../../standin/server/site.ts';
import { servedTables } from '../../standin/server/tables.ts';
import type { World } from '../../standin/server/world.ts';
import { writeTables } from '../../tools/schema/server.ts';

export const HOST = 'standin';

/** The design tables, with and without the guide. They aren't packed: another thread would unpack them in real time. */
const archives = new Map<boolean, ArrayBuffer>();

/** Returns the same bytes for every page, so that a test reads the tables only once. */
function archiveFor(hasGuide: boolean): ArrayBuffer {
  const archive =
    archives.get(hasGuide) ??
    zipSync({ protoConfig: writeTables(servedTables(hasGuide)) }, { level: 0 }).slice().buffer;
  archives.set(hasGuide, archive);
  return archive;
}

export class Network {
  /** All that the game has sent to its server. */
  readonly requests: Frame[] = [];
  /** The next request of these commands gets lost. */
  readonly losing = new Set<number>();
  /** How many ms of the game's time a frame from the server takes. */
  lag = 0;
  /** Nothing arrives on either side, and neither hears of it, as in a tunnel. */
  isSilent = false;
  readonly #world: World;

  constructor(world: World) {
    this.#world = world;
  }

  /** Answers HTTP requests. Of all resources, only the design tables are there, because nobody looks or listens. */
  readonly fetch = async (address: string, { body }: RequestInit = {}): Promise<Response> => {
    const { pathname: path, searchParams } = new URL(address, `http://${HOST}`);
    if (path.endsWith('.zipp'))
      return Object.assign(new Response(), { arrayBuffer: async () => archiveFor(this.#world.hasGuide) });
    if (path.startsWith('/res/')) return new Response(null, { status: 404 });
    const fields = Object.fromEntries([...searchParams, ...(body instanceof URLSearchParams ? body : [])]);
    const answered = await answerTo({ path, fields, host: HOST }, this.#world, { client: undefined, tests: false });
    if (answered.status === 404) this.#world.fault(path, 'no area answers it');
    const reply = this.#world.troubles.answer(path, answered);
    if (!reply || reply.broken) throw new Error('The connection has ended');
    return new Response(Buffer.from(reply.body), { status: reply.status ?? 200 });
  };

  readonly dial = (address: string): WebSocket => {
    const reader = new FrameReader();
    const socket = new PageSocket((bytes) => {
      if (this.isSilent) return;
      const frames = [...reader.read(bytes)].filter((it) => it.outcome === 'frame');
      this.requests.push(...frames);
      if (!frames.some(({ command }) => this.losing.delete(command))) connection.receive(bytes);
    });
    const player = this.#world.players.on(Number(address.split('/').at(-1)));
    const line = {
      write: (bytes: Uint8Array) => {
        if (this.isSilent) return;
        if (this.lag) setTimeout(() => socket.hear(bytes), this.lag);
        else socket.hear(bytes);
      },
      close: () => socket.close(),
      drop: () => socket.close(),
    };
    const connection = new Connection(line, player, this.#world);
    socket.onEnd = () => connection.leave();
    return socket as unknown as WebSocket;
  };
}

/** What the game uses of a browser's socket. Nothing arrives before the sender has finished its step. */
class PageSocket {
  readyState = 1;
  onopen?: () => void;
  onmessage?: (event: { data: ArrayBuffer }) => void;
  onclose?: () => void;
  onEnd?: () => void;
  readonly #deliver: (bytes: Uint8Array) => void;

  constructor(deliver: (bytes: Uint8Array) => void) {
    this.#deliver = deliver;
    queueMicrotask(() => this.onopen?.());
  }

  send(bytes: Uint8Array): void {
    const copy = bytes.slice();
    queueMicrotask(() => this.#deliver(copy));
  }

  hear(bytes: Uint8Array): void {
    const data = Uint8Array.from(bytes).buffer;
    if (this.readyState === 1) queueMicrotask(() => this.onmessage?.({ data }));
  }

  close(): void {
    if (this.readyState !== 1) return;
    this.readyState = 3;
    this.onEnd?.();
    queueMicrotask(() => this.onclose?.());
  }
}
