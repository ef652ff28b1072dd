/** The line-up record, which the server keeps, and the formation string inside it: "1:101#4:202". */
import { ParseData } from '../../core/parse.ts';
import type { DeployInfo } from '../../schema/types.ts';

export type LineupRecord = Readonly<Partial<DeployInfo>>;
/** A slot and the hero in it. */
export type Seat = readonly [position: number, heroId: number];

/** Slots 1 to 9 are the grid, three to a row from the front to the back. */
export const GRID_SLOTS = [1, 2, 3, 4, 5, 6, 7, 8, 9] as const;
export const SUPPORT_SLOT = 10;
export const DEFAULT_FORMATION = 1;
/** As `saveTalisman`: the main line-up's talismans apply. An empty text is an empty set of the line-up's own. */
export const MAIN_TALISMANS = '0';
/** As `dressAppliance`: the main line-up's machine applies. 0 is none. */
export const MAIN_MACHINE = -1;

/** A line-up that was never saved. */
export const UNSAVED: Readonly<DeployInfo> = {
  formationId: 0,
  formationMsg: '',
  heroRaceEffect: '',
  heroSupportId: 0,
  saveTalisman: MAIN_TALISMANS,
  dressAppliance: MAIN_MACHINE,
};

/** 0 is the front row, 2 the back row. */
export const rowOf = (slot: number): number => Math.floor((slot - 1) / 3);

/** Pairs without a slot or without a hero are left out. */
export const readSeats = (text: string | undefined): Seat[] =>
  ParseData(text).flatMap(([position, heroId]) => (position && heroId ? [[position, heroId] as const] : []));

export const writeSeats = (seats: readonly Seat[]): string =>
  [...seats]
    .sort((a, b) => a[0] - b[0])
    .map((seat) => seat.join(':'))
    .join('#');

/** Some requests and all NPC teams name the hero first: "101:1#202:4". */
export const swichPastFormation = (text: string | undefined): string =>
  readSeats(text)
    .map(([position, heroId]) => `${heroId}:${position}`)
    .join('#');

/** Everybody in a record. Replies carry the support hero beside the string; here he comes last. */
export function seatsOf({ formationMsg, heroSupportId }: LineupRecord): Seat[] {
  const seats = readSeats(formationMsg);
  const hasSupport = seats.some(([position]) => position === SUPPORT_SLOT);
  return heroSupportId && !hasSupport ? [...seats, [SUPPORT_SLOT, heroSupportId]] : seats;
}

/** The formation string with the support hero as "10:id", as requests and the owned heroes take it. */
export const lineupString = (record: LineupRecord): string => writeSeats(seatsOf(record));

/** Whether the player has ever saved this line-up. A support hero alone doesn't count. */
export const isStored = (record: LineupRecord | undefined): record is LineupRecord =>
  Boolean(record?.formationId || record?.formationMsg || record?.heroRaceEffect);

/** A line-up's own talismans; undefined if those of the main line-up apply. */
export const ownTalismans = (record: LineupRecord | undefined): string | undefined =>
  record?.saveTalisman === MAIN_TALISMANS ? undefined : record?.saveTalisman;

/** For modes in which an empty text, as well as "0", stands for the main line-up's talismans. */
export const orMainTalismans = <Saved extends LineupRecord>(record: Saved): Saved & { saveTalisman: string } => ({
  ...record,
  saveTalisman: record.saveTalisman || MAIN_TALISMANS,
});

/** For the ranked league, where only an empty text stands for the main line-up's talismans, and "0" is an empty set. */
export const leagueTalismans = <Saved extends LineupRecord>(record: Saved): Saved & { saveTalisman: string } =>
  record.saveTalisman === MAIN_TALISMANS ? { ...record, saveTalisman: '' } : orMainTalismans(record);

/** A line-up's own machine; undefined if that of the main line-up applies. */
export function ownMachine(record: LineupRecord | undefined): number | undefined {
  const machine = record?.dressAppliance ?? MAIN_MACHINE;
  return machine < 0 ? undefined : machine;
}
