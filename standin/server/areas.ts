/**
 * What the areas of the game add to the stand-in. Every file beside `main.ts` is an area: it calls these while it is
 * loaded, and nobody keeps a list of them.
 */
import { readdir } from 'node:fs/promises';
import type { Replies, Requests } from '../../src/schema/types.ts';
import type { Draft } from '../../tools/schema/server.ts';
import type { Player } from './players.ts';
import type { World } from './world.ts';

type Request<Command> = Command extends keyof Requests ? Requests[Command] : object;
type Reply<Command> = Command extends keyof Replies ? Draft<Replies[Command]> : object;
/** Without this, a misspelt field of a reply would compile. */
type Only<Shape, Given> = Given & { [Name in Exclude<keyof Given, keyof Shape>]: never };

/** `host` is the address under which the browser reached us. */
type Service = (fields: Readonly<Record<string, string>>, world: World, host: string) => object;

export const answers = new Map<number, (request: never, player: Player) => object>();
export const loginPushes = new Map<number, (player: Player) => object>();
export const services = new Map<string, Service>();

function enter<Key, Value>(table: Map<Key, Value>, key: Key, value: Value): void {
  if (table.has(key)) throw new Error(`Two areas of the stand-in answer ${key}`);
  table.set(key, value);
}

/** The reply to a command of the game server. What it leaves out arrives as 0, "" or an empty list. */
export function answer<Command extends number, Given extends Reply<Command>>(
  command: Command,
  reply: (request: Request<Command>, player: Player) => Only<Reply<Command>, Given>,
): void {
  enter(answers, command, reply);
}

/** A push with a share of the player's state; goes out after every login. */
export function atLogin<Command extends number, Given extends Reply<Command>>(
  command: Command,
  push: (player: Player) => Only<Reply<Command>, Given>,
): void {
  enter(loginPushes, command, push);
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

const NO_AREA = /^(main|paths|servers|shell)\.ts$|\.test\.ts$/;

/** One after the other, so that the pushes of a login always come in the same order. */
export async function loadAreas(): Promise<void> {
  const files = await readdir(new URL('..', import.meta.url));
  const areas = files.filter((file) => file.endsWith('.ts') && !NO_AREA.test(file)).sort();
  for (const area of areas) await import(`../${area.slice(0, -3)}.ts`);
}
