/**
 * How the talisman set of each kind of line-up is saved. A mode enters its own in its `start.ts`:
 *
 *     offerTalismanSave(2, { command: 20715, saved: (record) => getInstance('ArenaService').setDefenseMsg(record) });
 *
 * The main set and the attack line-ups that `FightDmblService` keeps need no entry.
 */
import type { DeployInfo, Replies, Requests } from '../../../schema/types.ts';

export const lineupKind = { main: 1, arenaDefence: 2, defence: 3 } as const;

type SaveCommand = {
  [Command in keyof Requests & keyof Replies]: Requests[Command] extends { saveTalisman: string }
    ? 'deployModel' extends keyof Replies[Command]
      ? Command
      : never
    : never;
}[keyof Requests & keyof Replies];

export interface TalismanSave {
  command: SaveCommand;
  /** The fields of the request beside the set. */
  fields?(): { activityNum?: number; type?: number };
  /** What the server gets for an empty set; "" if this is left out. */
  emptySet?: string;
  /** Keeps the line-up's new record. The player has been told that the set is saved. */
  saved?(record: DeployInfo): void;
}

const saves = new Map<number, TalismanSave>();

export function offerTalismanSave(kind: number, save: TalismanSave): void {
  if (saves.has(kind)) throw new Error(`Line-up kind ${kind} has its talisman save already`);
  saves.set(kind, save);
}
export const talismanSaveOf = (kind: number): TalismanSave | undefined => saves.get(kind);
