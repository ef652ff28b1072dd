/** Where a guild may attack: in places next to those that it holds, and in those where every guild begins. */
import { isGiven, ParseData1 } from '../../../core/parse.ts';
import { Table } from '../../../core/Table.ts';
import type { CityRow, StateRow } from './records.ts';

const OPEN = 1;
export const isOpenState = (state: StateRow | null | undefined): boolean => state?.openingTime === OPEN;

const idsOf = (list: string): number[] => (isGiven(list) ? ParseData1(list) : []);
export const citiesOf = (stateId: number): readonly CityRow[] =>
  Table.findArrByObj('cityConfig', { stateBelongs: stateId });

/** The ids of the rows with the lowest level, where a guild begins that holds nothing yet. */
function lowest<Place extends { readonly id: number; readonly lv: number }>(rows: readonly Place[]): number[] {
  const least = Math.min(...rows.map(({ lv }) => lv));
  return rows.filter(({ lv }) => lv === least).map(({ id }) => id);
}
/** The starting states: the open ones of the lowest level. */
export const getStarZhou = (): number[] => lowest(Table.getAll('stateConfig').filter(isOpenState));
/** The starting cities of a state: those of its lowest level. */
export const getStarCity = (stateId: number): number[] => lowest(citiesOf(stateId));

/** The starting states and those in which the guild has a city. */
export function getHaveCityState(heldCities: readonly number[]): number[] {
  const held = Table.getAll('cityConfig').filter(({ id }) => heldCities.includes(id));
  return [...new Set([...getStarZhou(), ...held.map(({ stateBelongs }) => stateBelongs)])];
}

/**
 * Adds the held places and their neighbours. A held place that is listed already adds only the places that name it as
 * their neighbour, and not those that it names itself.
 */
function withNeighbours<Place extends { readonly id: number }>(
  from: readonly number[],
  held: readonly number[],
  places: readonly Place[],
  neighbours: (place: Place) => number[],
): number[] {
  const reached = new Set(from);
  for (const id of held) {
    const own = places.find((it) => it.id === id);
    if (!reached.has(id)) for (const it of [id, ...(own ? neighbours(own) : [])]) reached.add(it);
    for (const place of places) if (neighbours(place).includes(id)) reached.add(place.id);
  }
  return [...reached];
}

/** The states in which a guild may attack. */
export const getAtkZhou1 = (heldCities: readonly number[], heldStates: readonly number[]): number[] =>
  withNeighbours(getHaveCityState(heldCities), heldStates, Table.getAll('stateConfig'), ({ lastStateId }) =>
    idsOf(lastStateId),
  );

/** The cities of a state that a guild may attack. `mayAttackState` counts only for those where every guild begins. */
export const getAttCity1 = (stateId: number, heldCities: readonly number[], mayAttackState: boolean): number[] =>
  withNeighbours(mayAttackState ? getStarCity(stateId) : [], heldCities, citiesOf(stateId), ({ lastId }) =>
    idsOf(lastId),
  );
