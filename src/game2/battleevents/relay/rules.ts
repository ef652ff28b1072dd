/** How a match of the draft relay goes from fight to fight: the side that has lost sends its second team. */
import type { Camp } from '../../../game/battle/core/vocabulary.ts';
import type { FightMark } from '../../../game/common/FightSeries.ts';
import { readSeats, type Seat } from '../../../game/lineup/record.ts';

/** Which team of each side fights: its first or its second. */
export type Pairing = readonly [own: 1 | 2, enemy: 1 | 2];

export const nextPairing = ([own, enemy]: Pairing, isWon: boolean): Pairing => (isWon ? [own, 2] : [2, enemy]);

const WINS = 2;
export const isDecided = (marks: readonly FightMark[]): boolean =>
  (['won', 'lost'] as const).some((mark) => marks.filter((it) => it === mark).length >= WINS);

/** A hero of the team that has won the last fight. */
export interface Survivor {
  id: number;
  camp: Camp;
  hp: number;
}

/** The heroes of a team who stand in the next fight: its survivors, or all of them if the team hasn't fought yet. */
export function standing(team: string, camp: Camp, survivors: readonly Survivor[]): readonly Seat[] {
  const seats = readSeats(team);
  const left = seats.filter(([, id]) => survivors.some((it) => it.id === id && it.camp === camp && it.hp > 0));
  return left.length ? left : seats;
}
