/** The functions by which areas enter their answers and pushes. Their files call them while they are loaded. */
import type { LOGIN } from '../../src/core/frame.ts';
import type { Replies, Requests } from '../../src/schema/types.ts';
import type { Draft } from '../../tools/schema/server.ts';
import type { Player } from './players.ts';
import type { World } from './world.ts';

type Request<Command> = Command extends keyof Requests ? Requests[Command] : object;
type Reply<Command> = Command extends keyof Replies ? Draft<Replies[Command]> : object;
/** Without this, a misspelt field of a reply would compile. */
type Only<Shape, Given> = Given & { [Name in Exclude<keyof Given, keyof Shape>]: never };

/** `host` is the address under which the browser reached the stand-in. */
type Service = (fields: Readonly<Record<string, string>>, world: World, host: string) => object;

export const answers = new Map<number, (request: never, player: Player) => object>();
export const loginPushes = new Map<number, { push: (player: Player) => object; isEarly: boolean }>();
export const services = new Map<string, Service>();

export function enter<Key, Value>(table: Map<Key, Value>, key: Key, value: Value): void {
  if (table.has(key)) throw new Error(`Two areas of the stand-in enter ${key}`);
  table.set(key, value);
}

/** The reply to a command of the game server. What it leaves out arrives as 0, "" or an empty list. */
export function answer<Command extends number, Given extends Reply<Command>>(
  command: Command,
  reply: (request: Request<Command>, player: Player) => Only<Reply<Command>, Given>,
): void {
  enter(answers, command, reply);
}

type Watcher = (request: never, player: Player) => (reply: never) => void;
export const watchers = new Map<number, Watcher>();

/**
 * Sees what another area answers. `watcher` is called before the answer, and the function that it returns afterwards,
 * unless the player was refused.
 */
export function watch<Command extends number>(
  command: Command,
  watcher: (request: Request<Command>, player: Player) => (reply: Reply<Command>) => void,
): void {
  enter(watchers, command, watcher as Watcher);
}

/** A push with a share of the player's state; goes out after every login. Those that others build on go `early`. */
export function atLogin<Command extends number, Given extends Reply<Command>>(
  command: Command,
  push: (player: Player) => Only<Reply<Command>, Given>,
  when?: 'early',
): void {
  enter(loginPushes, command, { push, isEarly: when === 'early' });
}

/** The pushes of a login, in the order in which it sends them. */
export const orderedPushes = () =>
  [...loginPushes].sort(([, one], [, other]) => Number(other.isEarly) - Number(one.isEarly));

interface TimedPush {
  command: number;
  timesOf(day: number, player: Player): readonly number[];
  push(player: Player, time: number): object | undefined;
}
export const timedPushes: TimedPush[] = [];

/**
 * A push that goes out by itself to every connected client. `timesOf` gives its times on a day, which is named by its
 * midnight. The record always shows the state at that time: a page that has slept for days hears of all it has missed.
 */
export function onTime<Command extends number, Given extends Reply<Command>>(
  command: Command,
  timesOf: TimedPush['timesOf'],
  push: (player: Player, time: number) => Only<Reply<Command>, Given>,
): void {
  timedPushes.push({ command, timesOf, push });
}
/** Like `onTime`, but if `push` returns nothing, no push goes out. */
export function maybeOnTime<Command extends number>(
  command: Command,
  timesOf: TimedPush['timesOf'],
  push: (player: Player, time: number) => Reply<Command> | undefined,
): void {
  timedPushes.push({ command, timesOf, push });
}

type LoginShare = Reply<typeof LOGIN>;
const shares: ((player: Player) => LoginShare)[] = [];

/** An area's fields in the reply to the login, and in the `userModel` there. */
export function inLogin<Given extends LoginShare>(share: (player: Player) => Only<LoginShare, Given>): void {
  shares.push(share);
}

export function loginShares(player: Player): LoginShare {
  const all = shares.flatMap((share) => player.world.attempt('A share of the login', () => share(player)) ?? []);
  return Object.assign({}, ...all, { userModel: Object.assign({}, ...all.map(({ userModel }) => userModel)) });
}

export const beginnings: ((player: Player) => void)[] = [];

/** Runs once for each player, before his first login: the place to `grant` what he starts with of other areas. */
export function atFirst(begin: (player: Player) => void): void {
  beginnings.push(begin);
}

/** The answer to an HTTP request, by its path. */
export function service(path: string, reply: Service): void {
  enter(services, path, reply);
}

/** A failure that the player may read. */
export class Refusal extends Error {
  readonly code: number;

  constructor(text: string, code: number) {
    super(text);
    this.code = code;
  }
}

export function refuse(text: string, code = 1): never {
  throw new Refusal(text, code);
}
