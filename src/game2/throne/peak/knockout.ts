/** How the knockout of the throne peak is laid out on pages. */
import type { SeatHolder, Seats } from '../../../game/common/bracket.ts';

/** How many groups each stage has, how many players meet in a bracket, and how many brackets a page shows. */
const stages = [
  { groups: 16, entrants: 4, onPage: 2 },
  { groups: 4, entrants: 4, onPage: 2 },
  { groups: 2, entrants: 2, onPage: 4 },
  { groups: 1, entrants: 4, onPage: 1 },
] as const;
export const STAGES = [1, 2, 3, 4] as const;

const stageOf = (stage: number) => stages[stage - 1] ?? stages[0];

/** The group itself if the stage has it, or else the nearest one that it has. Groups count from 0. */
export const nearestGroup = (stage: number, group: number): number =>
  Math.min(Math.max(group, 0), stageOf(stage).groups - 1);

/** The keys of the brackets that a page shows, from top to bottom. */
export function keysOf(stage: number, group: number): string[] {
  const { onPage } = stageOf(stage);
  return Array.from({ length: onPage }, (_, i) => String(onPage * nearestGroup(stage, group) + i + 1));
}

/** The number of a group in requests, from 1. Of the last two stages, one request fetches all groups. */
export const askedGroup = (stage: number, group: number): number => (stage >= 3 ? 1 : nearestGroup(stage, group) + 1);

export interface Player extends SeatHolder {
  id: number;
  serverId: number;
  sexId: number;
  fashion: number;
}

/** "user:server:name:frame:sex:fashion". A seat without anybody is "" or "0". */
export function readSeat(text: string | undefined): Player | undefined {
  if (!text || text === '0') return undefined;
  const [id, serverId, name = '', frameId, sexId, fashion] = text.split(':');
  return {
    id: Number(id || 0),
    serverId: Number(serverId || 1),
    name,
    frameId: Number(frameId || 0),
    sexId: Number(sexId || 0),
    fashion: Number(fashion || 1),
  };
}

/** The seats of a bracket as replies and pushes carry them, by their numbers from 1. */
export type Slots = Readonly<Record<string, string>>;

export function seatsOf(stage: number, slots: Slots = {}): Seats<Player> {
  const { entrants } = stageOf(stage);
  return Array.from({ length: 2 * entrants - 1 }, (_, i) => readSeat(slots[i + 1]));
}
