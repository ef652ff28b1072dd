import { getInstance } from '../../src/core/registry.ts';
import type { HeroInfo } from '../../src/game/hero/HeroInfo.ts';
import type { Requests } from '../../src/schema/types.ts';
import type { Beginner } from './Beginner.ts';

/** Something that the beginner does whenever he is in the game, by taps or by the calls that the buttons make. */
export interface Habit {
  /** The feature that the habit needs, a row of `systemOpenConfig`; without one, he has the habit from the start. */
  feature?: number;
  /** The request that shows whether he has really done it. */
  command: keyof Requests;
  /** He does it once and never again. */
  isOnce?: boolean;
  does(he: Beginner): Promise<void>;
}
export type Habits = Record<string, Habit>;

export const thing = {
  ingot: '1:1',
  copper: '2:1',
  pill: '1:5',
  stone: '2:5',
  iron: '101:5',
  gift: '2721:5',
} as const;

export const TEAM = 5;

const byQuality = (): HeroInfo[] =>
  getInstance('HeroService')
    .getAllHeroData()
    .toSorted((one, other) => other.getQuality() - one.getQuality() || other.getLv() - one.getLv());

/** The heroes in whom he invests, and all the others. */
export const favourites = (): HeroInfo[] => byQuality().slice(0, TEAM);
export const benched = (): HeroInfo[] => byQuality().slice(TEAM);
