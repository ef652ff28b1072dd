/** A client for tests: `const client = await enter(standin); await client.ask(20102, { heroId: 7 })`. */
import { WebSocket } from 'ws';
import { encodeFrame, type Frame, FrameReader, LOGIN, LOGIN_DONE } from '../../src/core/frame.ts';
import { SelfProto } from '../../src/schema/SelfProto.ts';
import type { Replies, Requests } from '../../src/schema/types.ts';
import type { Standin } from '../../standin/main.ts';

type Fields = Record<string, string>;
type FieldsOf<Command> = Command extends keyof Requests ? Partial<Requests[Command]> : object;

/** Asks an HTTP service. */
export async function askHttp<Answer = Record<string, unknown>>(
  { address }: Standin,
  path: string,
  fields: Fields = {},
): Promise<Answer> {
  const reply = await fetch(`http://${address}${path}?${new URLSearchParams(fields)}`);
  return (await reply.json()) as Answer;
}

export async function signIn(standin: Standin): Promise<{ jsessionId: string; newUser: number; serverModel: object }> {
  const { token } = await askHttp<{ token: string }>(standin, '/channel/sign-in');
  const [openid = '', , ticket = ''] = token.split('#');
  return askHttp(standin, '/login/user/login', { openid, token: ticket });
}

export class BareClient {
  /** Frames in the order in which they came. */
  readonly frames: Frame[] = [];
  readonly socket: WebSocket;
  /** Settles when the connection ends. */
  readonly closed: Promise<unknown>;
  private readonly reader = new FrameReader();
  private taken = 0;

  constructor(address: string) {
    this.socket = new WebSocket(`ws://${address}`);
    this.closed = this.event('close');
    this.socket.on('error', () => {});
    this.socket.on('message', (data: Buffer) => {
      for (const one of this.reader.read(data)) {
        if (one.outcome === 'frame') this.frames.push(one);
        if (one.outcome === 'badLength') this.socket.close();
      }
    });
  }

  /** Commands that the schema doesn't know have no fields. */
  send<Command extends number>(command: Command, fields?: FieldsOf<Command>): void {
    const body = `C${command}` in SelfProto ? SelfProto.encode(command as keyof Requests, fields ?? {}) : undefined;
    this.socket.send(encodeFrame(command, 'request', body));
  }

  /** The next frame of the command that nobody has taken yet. */
  async next(command: number): Promise<Frame> {
    for (;;) {
      while (this.taken < this.frames.length) {
        const frame = this.frames[this.taken++]!;
        if (frame.command === command) return frame;
      }
      if (this.socket.readyState === this.socket.CLOSED) throw new Error('The connection has ended');
      await Promise.race([this.event('message'), this.closed]);
    }
  }

  event(name: string): Promise<unknown> {
    return new Promise((resolve) => this.socket.once(name, resolve));
  }

  /** The reply; a refusal is thrown with its text. */
  async ask<Command extends keyof Replies>(command: Command, fields?: FieldsOf<Command>): Promise<Replies[Command]> {
    this.send(command, fields);
    const { kind, body } = await this.next(command);
    if (kind === 'error') throw new Error(SelfProto.decode(body, 'ErrorInfo').errormsg);
    return SelfProto.decode<`S${Command}`>(body, `S${command}`) as unknown as Replies[Command];
  }
}

/** Signs in and waits until all pushes of the login have come. */
export async function enter(standin: Standin, server = 1): Promise<BareClient> {
  const { jsessionId } = await signIn(standin);
  const way = { serverId: String(server), jsessionId };
  const { loginToken, server_adress } = await askHttp<Fields>(standin, '/login/server/enter', way);
  const client = new BareClient(server_adress!);
  await client.event('open');
  client.send(LOGIN, { loginToken: loginToken!, serverid: server });
  await client.next(LOGIN_DONE);
  return client;
}
