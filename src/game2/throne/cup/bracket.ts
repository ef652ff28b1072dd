/** The pages of the team cup's bracket, as plain data. */
import type { Seats } from '../../../game/common/bracket.ts';
import type { MapMapInfo } from '../../../schema/types.ts';

/** The numbers of the groups in requests. */
export const group = { king: 1, star: 2 } as const;
export type Group = (typeof group)[keyof typeof group];

/** The fields by which requests name each page. The king group has only one page. */
export const page = {
  starA: { group: group.star, stage: 2, session: 1 },
  starB: { group: group.star, stage: 2, session: 2 },
  starFinal: { group: group.star, stage: 1, session: 1 },
  king: { group: group.king, stage: 1, session: 1 },
} as const;
export type Page = (typeof page)[keyof typeof page];

export interface SlotTeam {
  id: string;
  name: string;
}
/** Eight teams, then the winners of each match: the seats of a bracket, counted from 0. */
export type Slots = readonly (SlotTeam | undefined)[];

const SLOTS = 16;
export const emptySlots = (): Slots => Array<undefined>(SLOTS).fill(undefined);

/** Slots that the results don't name keep their teams. A value is "team:name". */
export function withResults(slots: Slots, results: MapMapInfo | undefined): Slots {
  const filled = [...slots];
  for (const { key, value } of results?.value ?? []) {
    const [id, name] = value.split(':');
    if (id && name && Number(key) in filled) filled[Number(key)] = { id, name };
  }
  return filled;
}

/** All rounds between eight teams, up to the champion. */
export const wholeBracket = (slots: Slots): Seats<SlotTeam> => slots.slice(0, 15);
/** The four matches that lead into the last eight. */
export const pairsIn = (slots: Slots): Seats<SlotTeam>[] =>
  [0, 1, 2, 3].map((i) => [slots[2 * i], slots[2 * i + 1], slots[8 + i]]);
