/** One player's state for each game server, kept in one small file. */
import { mkdir, readFile, rename, writeFile } from 'node:fs/promises';
import { dirname } from 'node:path';
import type { Replies } from '../../src/schema/types.ts';
import type { Draft } from '../../tools/schema/server.ts';
import type { Connection } from './connection.ts';

type Parts = Record<string, object>;

export class Player {
  readonly server: number;
  readonly connections = new Set<Connection>();
  private readonly parts: Parts;
  private readonly opened = new Set<string>();

  constructor(server: number, parts: Parts) {
    this.server = server;
    this.parts = parts;
  }

  has(name: string): boolean {
    return name in this.parts;
  }

  /** Fields that a newer version adds to a part get their first values also in an old state. */
  part<Part extends object>(name: string, fresh: (player: Player) => Part): Part {
    if (!this.opened.has(name)) {
      this.parts[name] = { ...fresh(this), ...this.parts[name] };
      this.opened.add(name);
    }
    return this.parts[name] as Part;
  }

  push<Command extends keyof Replies>(command: Command, record: Draft<Replies[Command]>): void {
    for (const connection of this.connections) connection.push(command, record);
  }
}

/** An area's share of the state: `const bag = part('bag', () => ({ size: 40 }))`, and then `bag(player).size`. */
export function part<Part extends object>(name: string, fresh: (player: Player) => Part): (player: Player) => Part {
  return (player) => player.part(name, fresh);
}

/** A burst of requests is saved once. */
const SAVE_DELAY = 200;

const isRecord = (value: unknown): value is object =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

function readStates(text: string): Record<string, Parts> {
  const states: unknown = JSON.parse(text);
  const isSound =
    isRecord(states) && Object.values(states).every((parts) => isRecord(parts) && Object.values(parts).every(isRecord));
  if (!isSound) throw new Error('it holds no players');
  return states as Record<string, Parts>;
}

export class Players {
  private readonly file: string | undefined;
  private readonly players = new Map<number, Player>();
  private states: Record<string, Parts> = {};
  private timer: NodeJS.Timeout | undefined;
  private saving = Promise.resolve();
  private saved = '{}';

  /** Without a file, the players live in memory only. */
  constructor(file?: string) {
    this.file = file;
  }

  async load(): Promise<void> {
    const text = this.file && (await readFile(this.file, 'utf8').catch(() => undefined));
    if (!this.file || !text) return;
    try {
      this.states = readStates(text);
    } catch (error) {
      console.warn(`The saved players can't be read (${error}). They stay in ${this.file}.broken, and new ones begin.`);
      await rename(this.file, `${this.file}.broken`);
    }
  }

  on(server: number): Player {
    let player = this.players.get(server);
    if (!player) {
      this.states[server] ??= {};
      player = new Player(server, this.states[server]);
      this.players.set(server, player);
    }
    return player;
  }

  changed(): void {
    if (this.file) this.timer ??= setTimeout(() => this.save(), SAVE_DELAY);
  }

  save(): Promise<void> {
    clearTimeout(this.timer);
    this.timer = undefined;
    this.saving = this.saving
      .then(() => this.write())
      .catch((error) => console.error('The players are not saved:', error));
    return this.saving;
  }

  /** The old file stays whole until the new one is. */
  private async write(): Promise<void> {
    const text = JSON.stringify(this.states);
    if (!this.file || text === this.saved) return;
    const next = `${this.file}.${process.pid}`;
    await mkdir(dirname(this.file), { recursive: true });
    await writeFile(next, text, { flush: true });
    await rename(next, this.file);
    this.saved = text;
  }
}
