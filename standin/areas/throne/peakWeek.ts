/** A week of the throne peak, worked out from its seed: who meets whom on which day, and who wins. */
import { startOfWeek } from '../../../src/game/common/phases.ts';
import { DAY, entrants, HOUR, type Player } from '../../area.ts';
import { faceOf } from '../common/faces.ts';
import { inOneFight, knockout, type Match, placesOf, remembered, shuffled } from '../common/knockout.ts';
import { dailyRounds } from './dailyRounds.ts';

export const FIGHTS_OVER = 21 * HOUR + 6 * 60_000;
/** The veteran reaches the final, so that he has a duel on every day. */
const VICTORIES = 6;
const HALF = entrants.length / 2;

const powersIn = (player: Player) => inOneFight((userId: number) => faceOf(player, userId).power);
const seedOf = (time: number): string => `throne peak ${startOfWeek(time)}`;

const courseFrom = remembered((player, monday): readonly Match<number>[][] => {
  const seed = seedOf(monday);
  const ids = entrants.map(({ userId }) => userId);
  if (player.isVeteran) ids.splice(-1, 1, player.userId);
  // The best stand in the other half of the bracket, so that the veteran is stronger than all whom he beats.
  const halves = [ids.slice(0, HALF), ids.slice(HALF)];
  return knockout(
    halves.flatMap((half) => shuffled(half, seed)),
    { seed, powersOf: powersIn(player), kept: { id: player.userId, wins: VICTORIES } },
  );
});
/** All rounds of the week in which a time lies; one is fought each day. */
export const roundsOf = (player: Player, time: number) => courseFrom(player, startOfWeek(time));

export const { foughtBy, ownMatch, offeredMatch, matchBetween } = dailyRounds<number>({
  seedOf,
  roundsOf,
  ownId: ({ userId }) => userId,
  over: FIGHTS_OVER,
});

/** Everybody's places so far, the best first. Those who are still in come by their power. */
export function standingsAt(player: Player, time: number): number[] {
  const rounds = roundsOf(player, time).slice(0, foughtBy(time));
  if (rounds.length === 7) return placesOf(rounds);
  const byPower = (ids: readonly number[]) => ids.toSorted((a, b) => faceOf(player, b).power - faceOf(player, a).power);
  const left =
    rounds.at(-1)?.map(({ winner }) => winner) ?? roundsOf(player, time)[0]!.flatMap(({ one, other }) => [one, other]);
  const out = rounds.toReversed().flatMap((matches) => byPower(matches.map(loserOf)));
  return [...byPower(left), ...out];
}
const loserOf = ({ one, other, winner }: Match<number>): number => (winner === one ? other : one);

/** Everybody's places in the last season. */
export const lastPlaces = (player: Player, time: number): number[] =>
  placesOf(roundsOf(player, startOfWeek(time) - DAY));

type Slots = Record<number, number | undefined>;

/** The brackets of a stage by their keys, each with the user of every slot. Slots that aren't decided yet are empty. */
export function bracketsAt(player: Player, time: number, stage: number): Slots[] {
  const rounds = roundsOf(player, time);
  const fought = foughtBy(time);
  const winner = (round: number, match: number) => (fought > round ? rounds[round]![match]!.winner : undefined);
  const four = (first: number) =>
    Array.from({ length: rounds[first]!.length / 2 }, (_, i): Slots => {
      const [upper, lower] = [rounds[first]![2 * i]!, rounds[first]![2 * i + 1]!];
      const isKnown = fought >= first;
      return {
        ...(isKnown && { 1: upper.one, 2: upper.other, 3: lower.one, 4: lower.other }),
        5: winner(first, 2 * i),
        6: winner(first, 2 * i + 1),
        7: winner(first + 1, i),
      };
    });
  if (stage === 1) return four(0);
  if (stage === 2) return four(2);
  if (stage === 4) return four(5);
  return boxes(player, time);
}

/** The matches of the last eight, and those of the eight who have just missed that, for the places behind. */
function boxes(player: Player, time: number): Slots[] {
  const rounds = roundsOf(player, time);
  const fought = foughtBy(time);
  if (fought < 4) return Array.from({ length: 8 }, () => ({}));
  const [behind] = knockout(rounds[3]!.map(loserOf), {
    seed: `${seedOf(time)} places`,
    powersOf: powersIn(player),
  });
  return [...rounds[4]!, ...behind!].map(({ one, other, winner }) => ({
    1: one,
    2: other,
    3: fought > 4 ? winner : undefined,
  }));
}
