/**
 * Who meets whom in a contest, and who wins. The results are the same whenever they are worked out, so none are kept: a
 * reply shows as many rounds as are over at `player.now`. A replay is made up when somebody wants to see it, with
 * `stagedBetween` of `battle/fights.ts`.
 */
import { type Player, Random } from '../../area.ts';

/** The id of a player, a team or a guild. */
type Id = number | string;

export interface Match<Entrant extends Id> {
  one: Entrant;
  other: Entrant;
  winner: Entrant;
}

/** The combat power of both sides in each fight of a match, which has an odd number of fights. */
export type Powers = readonly (readonly [one: number, other: number])[];

export interface Draw<Entrant extends Id> {
  /** A text that names the contest and its day or season. Chance follows from it. */
  seed: string;
  powersOf(one: Entrant, other: Entrant): Powers;
  /** This entrant wins so many matches and loses the next, however strong he is. */
  kept?: { id: Entrant; wins: number };
}

/** The entrants in the order in which they stand in the bracket, from top to bottom. */
export const shuffled = <Entrant>(entrants: readonly Entrant[], seed: string): Entrant[] =>
  new Random(`${seed} draw`).some(entrants, entrants.length);

/** `powersOf` for a contest whose matches are a single fight. */
export const inOneFight =
  <Entrant extends Id>(powerOf: (entrant: Entrant) => number) =>
  (one: Entrant, other: Entrant): Powers => [[powerOf(one), powerOf(other)]];

/** By how much the first side is ahead in each fight; below 0 where it is behind. */
const leadsIn = (powers: Powers): number[] => powers.map(([one, other]) => Math.log((one + 1) / (other + 1)));
/** The median lead: the side that is ahead in this fight is ahead in most. */
const middleOf = (leads: readonly number[]): number => leads.toSorted((a, b) => a - b)[leads.length >> 1] ?? 0;

/** If the median lead is smaller than this, chance may decide the match. */
const CLOSE = 0.1;

/** The stronger side, or by chance the other if both are close. It doesn't matter which of them is named first. */
export function winnerOf<Entrant extends Id>(one: Entrant, other: Entrant, powers: Powers, seed: string): Entrant {
  const luck = CLOSE * (2 * new Random(`${seed} ${[one, other].sort().join(' ')}`).next() - 1);
  return middleOf(leadsIn(powers)) + (one < other ? luck : -luck) > 0 ? one : other;
}

function fought<Entrant extends Id>(one: Entrant, other: Entrant, round: number, draw: Draw<Entrant>): Match<Entrant> {
  const { seed, powersOf, kept } = draw;
  const isKept = kept && (one === kept.id || other === kept.id);
  if (isKept) {
    const rival = one === kept.id ? other : one;
    return { one, other, winner: round < kept.wins ? kept.id : rival };
  }
  return { one, other, winner: winnerOf(one, other, powersOf(one, other), `${seed} ${round}`) };
}

/** The winner of each fight of a match: the stronger side, except that the match's winner has to win most of them. */
export function fightWinners<Entrant extends Id>({ one, other, winner }: Match<Entrant>, powers: Powers): Entrant[] {
  const leads = leadsIn(powers).map((lead) => (winner === one ? lead : -lead));
  const needed = Math.min(middleOf(leads), 0);
  return leads.map((lead) => (lead >= needed ? winner : winner === one ? other : one));
}

const pairs = <Entrant extends Id>(entrants: readonly Entrant[], round: number, draw: Draw<Entrant>) =>
  entrants.flatMap((one, i) => {
    const other = entrants[i + 1];
    return i % 2 || other === undefined ? [] : fought(one, other, round, draw);
  });

/**
 * The matches of each round. Neighbours meet, and match n of a round brings together the winners of the matches 2n and
 * 2n + 1 before it. The number of entrants has to be a power of two.
 */
export function knockout<Entrant extends Id>(
  entrants: readonly Entrant[],
  draw: Draw<Entrant>,
  firstRound = 0,
): Match<Entrant>[][] {
  const rounds: Match<Entrant>[][] = [];
  for (let left = entrants; left.length > 1; left = rounds.at(-1)!.map(({ winner }) => winner))
    rounds.push(pairs(left, firstRound + rounds.length, draw));
  return rounds;
}

/** Everybody plays every round, against somebody with as many victories. At the end the best stand first. */
export function byVictories<Entrant extends Id>(entrants: readonly Entrant[], rounds: number, draw: Draw<Entrant>) {
  const victories = new Map(entrants.map((it) => [it, 0]));
  const ranked = () => [...victories].sort(([, one], [, other]) => other - one).map(([it]) => it);
  const played = Array.from({ length: rounds }, (_, round) => {
    const matches = pairs(ranked(), round, draw);
    for (const { winner } of matches) victories.set(winner, victories.get(winner)! + 1);
    return matches;
  });
  return { rounds: played, ranked: ranked() };
}

/** How many courses are remembered. Each serves for days, but a test may pass through years. */
const MOST_KNOWN = 100;

/** Remembers the course of a contest for each player and `start`, because a single login needs it a dozen times. */
export function remembered<Course extends object>(
  make: (player: Player, start: number) => Course,
): (player: Player, start: number) => Course {
  const known = new Map<string, Course>();
  return (player, start) => {
    const key = `${player.userId} ${start}`;
    const course = known.get(key) ?? make(player, start);
    if (known.size === MOST_KNOWN) known.clear();
    known.set(key, course);
    return course;
  };
}

/** The entrants by how far they got: the winner of the last match first, then the losers from the last round back. */
export const placesOf = <Entrant extends Id>(rounds: readonly Match<Entrant>[][]): Entrant[] => {
  const losers = rounds
    .toReversed()
    .flatMap((matches) => matches.map((it) => (it.winner === it.one ? it.other : it.one)));
  return [...(rounds.at(-1)?.map(({ winner }) => winner) ?? []), ...losers];
};
