/** One client on the socket of a game server. */
import { encodeFrame, type Frame, FrameReader, HEARTBEAT, LOGIN, LOGIN_DONE } from '../../src/core/frame.ts';
import type { Requests } from '../../src/schema/types.ts';
import { readRequest, writeRecord } from '../../tools/schema/server.ts';
import { answers, orderedPushes, Refusal, refuse, watchers } from './areas.ts';
import type { Player } from './players.ts';
import { duePushes } from './schedule.ts';
import type { World } from './world.ts';

/** In bytes: all of the client's requests are small. */
export const MAX_REQUEST = 1 << 16;

/** Ms between two looks for pushes whose time has come. */
const TICK = 1000;

const SEVERSIDERUSHPOWER = 30123;
const CHANGESPEED = 33080;
/** The client waits for no reply to these commands, and would take one for a push. */
export const WITHOUT_REPLY = new Set([HEARTBEAT, SEVERSIDERUSHPOWER, CHANGESPEED]);

/** Messages without fields aren't in the schema, and need no body. */
export const write = (name: string, record: object): Uint8Array | undefined =>
  Object.keys(record).length > 0 ? writeRecord(name, record) : undefined;

/** A body without bytes has no fields; every other one has all of them. */
export function read(command: number, body: Uint8Array): never {
  try {
    return (body.length > 0 ? readRequest(command as keyof Requests, body) : {}) as never;
  } catch {
    return refuse('请求有误');
  }
}

/** The way to the client. Whoever makes it calls the connection's `receive` and `leave`. */
interface Line {
  write(bytes: Uint8Array): void;
  close(code?: number): void;
  drop(): void;
}

export class Connection {
  private readonly line: Line;
  private readonly player: Player;
  private readonly world: World;
  private readonly reader = new FrameReader(MAX_REQUEST);
  private held: Uint8Array[] | undefined;
  private ticking: NodeJS.Timeout | undefined;

  constructor(line: Line, player: Player, world: World) {
    this.line = line;
    this.player = player;
    this.world = world;
    world.connections.add(this);
  }

  push(command: number, record: object): void {
    this.send(command, 'push', write(`S${command}`, record));
  }

  /** Ends the connection when all that was written has left. */
  close(): void {
    this.line.close();
  }

  /** Ends the connection at once, as a lost network does. */
  drop(): void {
    this.line.drop();
  }

  write(bytes: Uint8Array): void {
    if (this.held) this.held.push(bytes);
    else this.line.write(bytes);
  }

  /** Keeps back what is written within the next `ms`. With `joined`, all of it then leaves in one message. */
  hold(ms: number, joined = false): void {
    if (this.held) return;
    const held: Uint8Array[] = [];
    this.held = held;
    setTimeout(() => {
      this.held = undefined;
      for (const message of joined ? [Buffer.concat(held)] : held) this.write(message);
    }, ms);
  }

  /** Sends a heartbeat at once, also while `hold` keeps everything else back. */
  beat(): void {
    this.line.write(encodeFrame(HEARTBEAT, 'push'));
  }

  leave(): void {
    clearInterval(this.ticking);
    this.world.connections.delete(this);
    this.player.connections.delete(this);
  }

  private send(command: number, kind: Frame['kind'], body?: Uint8Array): void {
    this.world.troubles.send(this, command, encodeFrame(command, kind, body));
  }

  receive(data: Uint8Array): void {
    for (const received of this.reader.read(data)) {
      if (received.outcome === 'badLength') this.line.close(1002);
      else if (received.outcome === 'frame' && received.kind === 'request') this.serve(received);
      else console.warn(`Command ${received.command} came as ${received.kind} and was dropped`);
    }
  }

  private serve({ command, body }: Frame): void {
    try {
      if (command === LOGIN) this.login(read(command, body));
      else this.reply(command, body);
      this.world.players.changed();
    } catch (error) {
      if (!(error instanceof Refusal)) this.world.fault(`Command ${command}`, error);
      const errormsg = error instanceof Refusal ? error.message : '服务器繁忙，请稍后再试';
      if (!WITHOUT_REPLY.has(command)) this.send(command, 'error', writeRecord('ErrorInfo', { errormsg }));
      if (command === LOGIN) this.line.close(1008);
    }
  }

  private reply(command: number, body: Uint8Array): void {
    if (!this.player.connections.has(this)) refuse('请先登录');
    if (!this.world.troubles.request(this, command)) return;
    const answer = answers.get(command);
    if (!answer && !WITHOUT_REPLY.has(command)) this.world.fault(`Command ${command}`, 'no area answers it');
    const request = (answer ? read(command, body) : {}) as never;
    const answered = watchers.get(command)?.(request, this.player);
    const reply = answer?.(request, this.player) ?? {};
    answered?.(reply as never);
    if (!WITHOUT_REPLY.has(command)) this.send(command, 'reply', write(`S${command}`, reply));
  }

  private login({ loginToken }: Requests[typeof LOGIN]): void {
    if (!this.world.tickets.isGood(loginToken, `server ${this.player.server}`)) refuse('登录已失效，请重新登录');
    // What is due by now goes to the player's other devices. This one hears of it through its login.
    if (this.player.connections.size) this.tick();
    else this.player.toldUntil = this.player.now;
    this.player.begin();
    this.player.connections.add(this);
    this.push(LOGIN, answers.get(LOGIN)!({} as never, this.player));
    for (const [command, { push }] of orderedPushes())
      this.world.attempt(`Push ${command}`, () => this.push(command, push(this.player)));
    // In a microtask, to come after what the pushes above have sent with `pushAfter`.
    queueMicrotask(() => this.send(LOGIN_DONE, 'push'));
    this.ticking = setInterval(() => this.tick(), TICK);
  }

  /** Makes each push once for all of the player's devices, since making it may change his state. */
  private tick(): void {
    const { now, toldUntil, connections } = this.player;
    for (const { command, record } of duePushes(this.player, toldUntil, now)) {
      this.world.attempt(`Push ${command}`, () => {
        const push = record();
        if (push) for (const it of connections) it.push(command, push);
      });
    }
    this.player.toldUntil = now;
  }
}
