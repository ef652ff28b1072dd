import { VETERAN_SERVER } from '../servers.ts';
import { Clock } from './clock.ts';
import type { Connection } from './connection.ts';
import { Players } from './players.ts';
import { report } from './report.ts';
import { Tickets } from './tickets.ts';
import { type Trouble, Troubles } from './trouble.ts';

const MOST_LINES = 500;
const LONGEST_LINE = 10_000;

/** What one running stand-in knows. */
export class World {
  readonly clock: Clock;
  readonly players: Players;
  readonly tickets = new Tickets();
  readonly troubles = new Troubles();
  readonly connections = new Set<Connection>();
  /** What clients reported: the last lines. */
  readonly log: string[] = [];
  /** What went wrong on this side: answers that threw, and commands that no area answers. */
  readonly faults: string[] = [];
  /** Where a player is sent who has been on no server yet. */
  proposedServer = VETERAN_SERVER;
  /** Without it, the design tables have no steps for the guide, and a beginner is free from his first tap. */
  hasGuide = true;
  /** No pop-up comes by itself. */
  isQuiet = false;
  /** How many rows a page of every ranking has, where a test sets it; else each ranking has its own number. */
  rankPage: number | undefined;

  constructor(saves?: string, time?: number) {
    this.clock = new Clock(time);
    this.players = new Players(this, saves);
  }

  fault(where: string, error: unknown): void {
    if (this.faults.length < MOST_LINES) this.faults.push(`${where}: ${error instanceof Error ? error.stack : error}`);
    report(where, error);
  }

  /** Runs an area's share of a login or the like. If it fails, that is reported, and the player still gets the rest. */
  attempt<T>(what: string, work: () => T): T | undefined {
    try {
      return work();
    } catch (error) {
      this.fault(what, error);
      return undefined;
    }
  }

  note(kind: string, line: string): void {
    this.log.push(`${kind}: ${line.slice(0, LONGEST_LINE)}`);
    if (this.log.length > MOST_LINES) this.log.shift();
  }

  misbehave(trouble: Trouble | 'drop now'): void {
    if (trouble !== 'drop now') this.troubles.add(trouble);
    else for (const connection of this.connections) connection.drop();
  }
}
