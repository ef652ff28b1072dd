import type { Connection } from './connection.ts';
import { Players } from './players.ts';
import { Tickets } from './tickets.ts';
import { type Trouble, Troubles } from './trouble.ts';

const MOST_LINES = 500;
const LONGEST_LINE = 10_000;

/** What one running stand-in knows. */
export class World {
  readonly players: Players;
  readonly tickets = new Tickets();
  readonly troubles = new Troubles();
  readonly connections = new Set<Connection>();
  /** What clients reported: the last lines. */
  readonly log: string[] = [];

  constructor(saves?: string) {
    this.players = new Players(saves);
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
