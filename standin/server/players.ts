/** One player's state for each game server, kept in one small file. */
import { mkdir, readFile, rename, writeFile } from 'node:fs/promises';
import { dirname } from 'node:path';
import { dayNumber, weekday } from '../../src/core/calendar.ts';
import type { Replies } from '../../src/schema/types.ts';
import type { Draft } from '../../tools/schema/server.ts';
import { openTimeOf, serverOf } from '../servers.ts';
import { beginnings } from './areas.ts';
import { type Clock, midnightAfter, startOfDay } from './clock.ts';
import type { Connection } from './connection.ts';
import { Random } from './random.ts';
import type { World } from './world.ts';

type Parts = Record<string, object>;

/** On servers that are so many days old, the player is the veteran. */
const VETERAN_DAYS = 7;

export class Player {
  readonly world: World;
  readonly random: Random;
  readonly server: number;
  readonly connections = new Set<Connection>();
  /** His clients have got all pushes of `onTime` up to this time. */
  toldUntil = 0;
  /** All of his state, by area. Areas reach their own through `part`. */
  readonly parts: Parts;
  private readonly opened = new Set<string>();
  private moment: number | undefined;

  constructor(world: World, server: number, parts: Parts) {
    this.world = world;
    this.server = server;
    this.parts = parts;
    this.random = new Random(`${server} ${world.clock.start}`);
  }

  get userId(): number {
    return 100_000 + this.server;
  }
  /** For the veteran everything is open, with something to do on every screen. The beginner starts from nothing. */
  get isVeteran(): boolean {
    return (serverOf(this.server)?.daysOpen ?? 0) >= VETERAN_DAYS;
  }
  /** On his first day the veteran has done a part of what begins anew by day, week or season; later, nothing of it. */
  get isMidway(): boolean {
    const { begun } = this.parts as { begun?: { day?: number } };
    return this.isVeteran && begun?.day === startOfDay(this.now);
  }
  get clock(): Clock {
    return this.world.clock;
  }
  /** In ms. Areas ask this and never the machine's clock: tests move it. */
  get now(): number {
    return this.moment ?? this.clock.now;
  }
  /** Calls `look` while `now` is that time. State that has begun anew since then stays as it is. */
  at<Seen>(time: number, look: () => Seen): Seen {
    const before = this.moment;
    this.moment = time;
    try {
      return look();
    } finally {
      this.moment = before;
    }
  }
  /** It is kept from the player's first day on, so that a restart on another day makes the server no younger. */
  get serverOpenTime(): number {
    const { begun } = this.parts as { begun?: { serverOpenTime?: number } };
    return begun?.serverOpenTime ?? openTimeOf(this.server, this.clock);
  }
  /** 1 on the day on which the server opened. */
  get serverDay(): number {
    return dayNumber(this.serverOpenTime, this.now);
  }

  /** Gives him what he starts with, unless he has got it. */
  begin(): void {
    if (this.has('begun')) return;
    this.parts.begun = { day: startOfDay(this.now), serverOpenTime: this.serverOpenTime };
    for (const begin of beginnings) this.world.attempt('What a player starts with', () => begin(this));
  }

  has(name: string): boolean {
    return name in this.parts;
  }

  /**
   * Fields that a newer version adds to a part get their first values also in an old state. They are copied, since a
   * fresh part may hold lists that all players begin with.
   */
  part<Part extends object>(name: string, fresh: (player: Player) => Part): Part {
    if (!this.opened.has(name)) {
      this.parts[name] = { ...structuredClone(fresh(this)), ...this.parts[name] };
      this.opened.add(name);
    }
    return this.parts[name] as Part;
  }

  push<Command extends keyof Replies>(command: Command, record: Draft<Replies[Command]>): void {
    for (const connection of this.connections) connection.push(command, record);
  }

  /** A push that follows the reply which is being made. */
  pushAfter<Command extends keyof Replies>(command: Command, record: Draft<Replies[Command]>): void {
    queueMicrotask(() => this.push(command, record));
  }
}

/** An area's share of the state: `const bag = part('bag', () => ({ size: 40 }))`, and then `bag(player).size`. */
export function part<Part extends object>(name: string, fresh: (player: Player) => Part): (player: Player) => Part {
  return (player) => player.part(name, fresh);
}

/** A part that begins anew whenever `periodOf` gives another number. */
const renewed =
  (periodOf: (time: number) => number): typeof part =>
  (name, fresh) =>
  (player) => {
    const period = periodOf(player.now);
    const kept = player.part(name, () => ({ period, state: fresh(player) }));
    if (kept.period < period) Object.assign(kept, { period, state: structuredClone(fresh(player)) });
    return kept.state;
  };

/** A part that is fresh after every midnight. */
export const daily = renewed(startOfDay);
/** A part that is fresh every Monday. */
export const weekly = renewed((time) => midnightAfter(time, 1 - weekday(time)));
/** A part that is fresh on the first of every month. */
export const monthly = renewed((time) => midnightAfter(time, 1 - new Date(time).getDate()));

/** Ms from a change to its saving, so that a burst of requests is saved once. */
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
  private readonly world: World;
  private readonly file: string | undefined;
  private readonly players = new Map<number, Player>();
  private states: Record<string, Parts> = {};
  private timer: NodeJS.Timeout | undefined;
  private saving = Promise.resolve();
  private saved = '{}';

  /** Without a file, the players live in memory only. */
  constructor(world: World, file?: string) {
    this.world = world;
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

  /** Knows only players whose server was in use since the stand-in was started. */
  withId(userId: number): Player | undefined {
    return [...this.players.values()].find((player) => player.userId === userId);
  }

  on(server: number): Player {
    let player = this.players.get(server);
    if (!player) {
      this.states[server] ??= {};
      player = new Player(this.world, server, this.states[server]);
      this.players.set(server, player);
    }
    return player;
  }

  /** Whoever logs in next is a new player, on every server. */
  forgetAll(): void {
    this.players.clear();
    this.states = {};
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

  /** Writes a new file and puts it in place of the old one only when it is complete. */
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
