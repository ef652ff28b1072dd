/** One team while it is edited: plain data, and every rule of who stands where. */
import { openSlots } from '../formations.ts';
import {
  DEFAULT_FORMATION,
  GRID_SLOTS,
  type LineupRecord,
  MAIN_MACHINE,
  MAIN_TALISMANS,
  SUPPORT_SLOT,
  seatsOf,
  writeSeats,
} from '../record.ts';

/** What a line-up needs of a hero, be he owned, lent or drafted. */
export interface LineupHero {
  readonly heroId: number;
  /** His owner. A friend's hero may have the same `heroId` as one of the player's. */
  readonly userId: number;
  getRace(): number;
  getClasses(): number;
  getPower(): number;
  getQuality(): number;
  getLv(): number;
  getName(): string;
  getIcon(isDeft: boolean): string;
  /** The skeleton of his figure. */
  getAction(): string;
  /** The font of his level, where it isn't the usual one. */
  getCaoLvFnt?(): string;
}

export interface Team<H extends LineupHero = LineupHero> {
  formationId: number;
  /** The heroes by slot, the support hero among them. */
  readonly slots: Map<number, H>;
  /** As in the record: `MAIN_TALISMANS` or a set of its own. */
  talismans: string;
  /** As in the record: `MAIN_MACHINE`, 0 for none, or an id. */
  machine: number;
  /** The most heroes on the grid. */
  readonly size: number;
  /** A hero has left his slot, so the free ones are filled from the front, no longer in the formation's order. */
  isFromFront?: boolean;
}

export const TEAM_SIZE = 5;

export const isSameHero = (a: LineupHero, b: LineupHero): boolean => a.heroId === b.heroId && a.userId === b.userId;

/** The team of a record. A hero whom `find` doesn't know leaves his slot free. */
export function readTeam<H extends LineupHero>(
  record: LineupRecord | undefined,
  find: (heroId: number, slot: number) => H | undefined,
  size = TEAM_SIZE,
): Team<H> {
  const slots = new Map<number, H>();
  for (const [slot, heroId] of seatsOf(record ?? {})) {
    const hero = find(heroId, slot);
    if (hero) slots.set(slot, hero);
  }
  return {
    formationId: record?.formationId || DEFAULT_FORMATION,
    slots,
    talismans: record?.saveTalisman ?? MAIN_TALISMANS,
    machine: record?.dressAppliance ?? MAIN_MACHINE,
    size,
  };
}

/** What a request says of a team. The support hero travels inside the string. */
export interface TeamFields {
  formationId: number;
  formationMsg: string;
}
export const writeTeam = ({ formationId, slots }: Team): TeamFields => ({
  formationId,
  formationMsg: writeSeats([...slots].map(([slot, hero]) => [slot, hero.heroId])),
});

export function isSameTeam(a: Team, b: Team): boolean {
  const standsInB = ([slot, hero]: [number, LineupHero]) => slotOf(b, hero) === slot;
  return (
    a.formationId === b.formationId &&
    a.talismans === b.talismans &&
    a.slots.size === b.slots.size &&
    [...a.slots].every(standsInB)
  );
}

export const slotOf = (team: Team, hero: LineupHero): number | undefined =>
  [...team.slots].find(([, it]) => isSameHero(it, hero))?.[0];

/** From the front to the back, without the support hero. */
export const gridHeroes = <H extends LineupHero>(team: Team<H>): H[] =>
  GRID_SLOTS.flatMap((slot) => team.slots.get(slot) ?? []);

export const allHeroes = <H extends LineupHero>(team: Team<H>): H[] => [...team.slots.values()];

/** The open slots without a hero, in the order in which they are filled. */
export function freeSlots({ formationId, slots, isFromFront }: Team): number[] {
  const free = openSlots(formationId).filter((slot) => !slots.has(slot));
  return isFromFront ? free.sort((a, b) => a - b) : free;
}

/** Where the next hero goes: the support slot is filled last. Undefined when the team is full. */
export function nextSlot(team: Team, hasSupport: boolean): number | undefined {
  const onGrid = gridHeroes(team).length < team.size ? freeSlots(team)[0] : undefined;
  return onGrid ?? (hasSupport && !team.slots.has(SUPPORT_SLOT) ? SUPPORT_SLOT : undefined);
}

export function remove(team: Team, hero: LineupHero): void {
  const slot = slotOf(team, hero);
  if (!slot) return;
  team.slots.delete(slot);
  team.isFromFront ||= slot !== SUPPORT_SLOT;
}

/** Moves a hero to another open slot. If somebody stands there, they change places. */
export function move<H extends LineupHero>(team: Team<H>, from: number, to: number): void {
  const { formationId, slots } = team;
  const [moved, other] = [slots.get(from), slots.get(to)];
  if (!moved || !openSlots(formationId).includes(to)) return;
  if (other) slots.set(from, other);
  else {
    slots.delete(from);
    team.isFromFront = true;
  }
  slots.set(to, moved);
}

/** The heroes keep their order from front to back, not their slots. Those without a slot leave the team. */
export function reseat<H extends LineupHero>(team: Team<H>, formationId: number): void {
  const heroes = gridHeroes(team);
  for (const slot of GRID_SLOTS) team.slots.delete(slot);
  Object.assign(team, { formationId, isFromFront: false });
  for (const [i, slot] of openSlots(formationId).entries()) {
    const hero = heroes[i];
    if (hero) team.slots.set(slot, hero);
  }
}

export const sumOfPower = (heroes: readonly LineupHero[]): number =>
  heroes.reduce((sum, hero) => sum + hero.getPower(), 0);
