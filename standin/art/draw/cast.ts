/** What people who are known by name must have, because their stories tell of it. The rest follows from their numbers. */
import type { Look } from './look.ts';

const bearded = { face: 'square', top: 'none', eyes: 'keen', mouth: 'firm', blush: false } as const;

export const cast: Readonly<Record<number, Partial<Look>>> = {
  /** Shot down nine suns. */
  105: { ...bearded, back: 'short', fringe: 'risen', wear: 'band', beard: 'chin', mark: 'none', weapon: 'bow' },
  /** A small ghost who lights the way. */
  203: { weapon: 'lantern' },
  /** A ferryman with his pole. */
  206: { weapon: 'staff' },
  /** A physician who tastes herbs. */
  305: { weapon: 'gourd' },
  306: { weapon: 'sword' },
  /** Dances with swords. */
  403: { weapon: 'sword' },
  /** A hunter. */
  404: { ...bearded, back: 'short', fringe: 'swept', wear: 'cap', beard: 'full', mark: 'none', weapon: 'bow' },
  /** A giant who ran after the sun. */
  505: { ...bearded, body: 'wild', back: 'mane', fringe: 'spiky', wear: 'band', beard: 'full', weapon: 'staff' },
  506: { weapon: 'axe' },
};
