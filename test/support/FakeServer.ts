import type { FieldsOf } from '../../src/core/connection/types.ts';
import { encodeFrame, type Frame, FrameReader, LOGIN, LOGIN_DONE, PING } from '../../src/core/frame.ts';
import { loadSchema } from '../../src/core/ProtoUtil.ts';
import { type Connection, SocketControl } from '../../src/core/SocketControl.ts';
import type { Replies, Requests } from '../../src/schema/types.ts';
import { type Draft, readRequest, writeRecord } from '../../tools/schema/server.ts';

/** What the server replies to each command. A text is a refusal. */
type Answers = { [Command in keyof Replies]?: (fields: FieldsOf<Command>) => Draft<Replies[Command]> | string };

/** For tests: the server's end of a connection. */
export class FakeServer {
  /** What the client has sent, but for pings. */
  readonly asked: { command: number; fields: object }[] = [];
  /** The client's clock in each ping. */
  readonly pings: number[] = [];
  answers: Answers = {};
  readonly #connection: Connection;
  readonly #reader = new FrameReader();
  #page: Partial<WebSocket> = {};

  constructor(connection: Connection) {
    this.#connection = connection;
    connection.socket.dial = () => {
      this.#page = { readyState: 1, close() {}, send: (data) => this.#hear(data as Uint8Array) };
      return this.#page as WebSocket;
    };
  }

  open(): void {
    this.#page.onopen?.call(this.#page as WebSocket, {} as Event);
  }
  cut(): void {
    this.#page.onclose?.call(this.#page as WebSocket, {} as CloseEvent);
  }
  /** Logs the client in, and forgets what it has sent for that. */
  enter(): this {
    this.#connection.connect('ws://game');
    this.#connection.send(LOGIN);
    this.open();
    this.push(LOGIN, { userModel: {} });
    this.push(LOGIN_DONE, {});
    this.asked.length = 0;
    return this;
  }

  /** Sends frames in one message. */
  send(...frames: Uint8Array[]): void {
    const data = Uint8Array.from(frames.flatMap((frame) => [...frame])).buffer;
    this.#page.onmessage?.call(this.#page as WebSocket, { data } as MessageEvent);
  }
  reply<Command extends keyof Replies>(command: Command, record: Draft<Replies[Command]> = {} as never): void {
    this.send(encodeFrame(command, 'reply', writeRecord(`S${command}`, record)));
  }
  refuse(command: number, errormsg: string): void {
    this.send(encodeFrame(command, 'error', writeRecord('ErrorInfo', { errormsg })));
  }
  push<Command extends keyof Replies>(command: Command, record: Draft<Replies[Command]>): void {
    this.send(encodeFrame(command, 'push', writeRecord(`S${command}`, record)));
  }

  #hear(data: Uint8Array): void {
    for (const received of this.#reader.read(data)) if (received.outcome === 'frame') this.#take(received);
  }
  #take({ command, body }: Frame): void {
    const fields = body.length ? readRequest(command as keyof Requests, body) : {};
    if (command === PING) this.pings.push((fields as Requests[typeof PING]).clientTime);
    else this.asked.push({ command, fields });
    const answer = this.answers[command as keyof Replies] as ((fields: object) => object | string) | undefined;
    if (answer) queueMicrotask(() => this.#answer(command as keyof Replies, answer(fields)));
  }
  #answer(command: keyof Replies, reply: object | string): void {
    if (typeof reply === 'string') this.refuse(command, reply);
    else this.reply(command, reply);
  }
}

/**
 * For tests of services: plays the game server behind `SocketControl`. A reply comes when the test awaits something.
 *
 *     const server = await playServer({ 20102: ({ heroId }) => ({ cost: `1:1:${heroId}` }) });
 */
export async function playServer(answers: Answers): Promise<FakeServer> {
  await loadSchema();
  if (!SocketControl.isClose) SocketControl.clean();
  const server = new FakeServer(SocketControl).enter();
  server.answers = answers;
  return server;
}
