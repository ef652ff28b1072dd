/** The talisman skills of a line-up, as every mode stores them: "position:talisman:skill" joined by "#". */
import { ParseData } from '../../../core/parse.ts';

export const POSITIONS = [1, 2, 3] as const;

export interface Worn {
  pos: number;
  talisId: number;
  skillId: number;
}
/** A slot of a talisman set. In an empty one, the numbers of `Worn` are 0. */
export interface Slot extends Worn {
  id: number;
  /** The player's level that opens the slot. */
  unlock: number;
}

/** The worn talismans by position. Incomplete entries are left out. Of two in one position, the later counts. */
export function readSet(set: string): Map<number, Worn> {
  const entries = ParseData(set).flatMap(([pos, talisId, skillId]) =>
    pos && talisId && skillId ? [[pos, { pos, talisId, skillId }] as const] : [],
  );
  return new Map(entries);
}

const inOrder = (worn: ReadonlyMap<number, Worn>): Worn[] => POSITIONS.flatMap((pos) => worn.get(pos) ?? []);

const write = (entries: readonly Worn[]): string =>
  entries.map(({ pos, talisId, skillId }) => `${pos}:${talisId}:${skillId}`).join('#');

export const talismansIn = (set: string): number[] => inOrder(readSet(set)).map(({ talisId }) => talisId);

export const skillsIn = (set: string): number[] => inOrder(readSet(set)).map(({ skillId }) => skillId);

export function slotsOf(set: string, unlockOf: (position: number) => number): Slot[] {
  const worn = readSet(set);
  return POSITIONS.map((id) => ({ id, unlock: unlockOf(id), pos: 0, talisId: 0, skillId: 0, ...worn.get(id) }));
}

/** Puts a talisman into the first slot that is empty and open. Undefined if there is none. */
export function putOn(
  set: string,
  talisId: number,
  skillId: number,
  isOpen: (position: number) => boolean,
): string | undefined {
  const worn = readSet(set);
  const pos = POSITIONS.find((it) => !worn.has(it) && isOpen(it));
  return pos && write(inOrder(worn.set(pos, { pos, talisId, skillId })));
}

/** Takes a talisman off. The others keep their positions. */
export const takeOff = (set: string, talisId: number): string =>
  write(inOrder(readSet(set)).filter((it) => it.talisId !== talisId));

/** Updates the skills in a set, which change with a talisman's stars. Those of talismans that aren't owned stay. */
export const withSkills = (set: string, skillOf: (talisId: number) => number | undefined): string =>
  ParseData(set)
    .filter((entry) => entry.length >= 3)
    .map(([pos, talisId = 0, skillId]) => `${pos}:${talisId}:${skillOf(talisId) ?? skillId}`)
    .join('#');
