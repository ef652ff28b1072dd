/** A week of the team cup, worked out from its seed: four rounds of the star group, then three of the king group. */
import { startOfWeek } from '../../../src/game/common/phases.ts';
import { DAY, HOUR, MINUTE, type Player } from '../../area.ts';
import { faceOf, type Trio, trioOf, trios } from '../common/faces.ts';
import { knockout, type Match, type Powers, placesOf, remembered, shuffled } from '../common/knockout.ts';
import { HELPER, MATE, pointsOf, seasonOf } from '../teamarena/team.ts';
import { dailyRounds } from './dailyRounds.ts';

export const MATCH_OVER = 21 * HOUR + 5 * MINUTE;
export const OWN = 'own';
const SEEDED = 7;
const STARS = 16;
const STAR_ROUNDS = 4;
/** The veteran's team reaches the final, so that it has a match on every day. */
const VICTORIES = { star: STAR_ROUNDS, king: 2 };

const seedOf = (time: number): string => `team cup ${startOfWeek(time)}`;

/** The veteran is the captain of a full team. */
export const ownMembers = (player: Player): number[] => [player.userId, MATE.userId, HELPER.userId];
const idsOf = ({ members }: Trio): number[] => members.map(({ userId }) => userId);
export const membersOf = (player: Player, id: string): number[] =>
  id === OWN ? ownMembers(player) : idsOf(trioOf(id) ?? trios[0]!);
/** The points of a team in the arena. */
export const integralOf = (player: Player, id: string): number => {
  const trio = trioOf(id);
  return trio ? pointsOf(trio) : (seasonOf(player).team?.points ?? 0);
};

/** The best teams are in the king group, and the next in the star group, whose champion rises. */
const kings = trios.slice(0, SEEDED).map(({ id }) => id);
const starsOf = (player: Player): string[] => {
  const others = trios.slice(SEEDED, SEEDED + STARS).map(({ id }) => id);
  return player.isVeteran ? [...others.slice(0, -1), OWN] : others;
};

export const powersOf = (player: Player, members: readonly number[]): number[] =>
  members.map((userId) => faceOf(player, userId).power);

interface Week {
  /** The rounds of both groups, one for each day. */
  rounds: Match<string>[][];
  star: Match<string>[][];
  king: Match<string>[][];
}
const courseFrom = remembered((player, monday): Week => {
  const seed = seedOf(monday);
  const powersIn = (one: string, other: string): Powers => {
    const theirs = powersOf(player, membersOf(player, other));
    return powersOf(player, membersOf(player, one)).map((power, i) => [power, theirs[i]!]);
  };
  const draw = { seed, powersOf: powersIn, kept: { id: OWN, wins: VICTORIES.star } };
  const star = knockout(shuffled(starsOf(player), seed), draw);
  const champion = star.at(-1)![0]!.winner;
  // The best kings and the champion of the stars can meet only in the final.
  const entrants = [...shuffled(kings.slice(0, 4), `${seed} kings`), ...shuffled([...kings.slice(4), champion], seed)];
  const king = knockout(entrants, { ...draw, seed: `${seed} kings`, kept: { id: OWN, wins: VICTORIES.king } });
  return { star, king, rounds: [...star, ...king] };
});
export const weekOf = (player: Player, time: number): Week => courseFrom(player, startOfWeek(time));

export const { foughtBy, ownMatch, offeredMatch, matchBetween } = dailyRounds<string>({
  seedOf,
  roundsOf: (player, time) => weekOf(player, time).rounds,
  ownId: () => OWN,
  over: MATCH_OVER,
});

/** 1: the king group, 2: the star group, whose champion rises. */
export const groupOf = (player: Player, time: number, id: string): number => {
  const hasRisen = foughtBy(time) >= STAR_ROUNDS && weekOf(player, time).star.at(-1)![0]!.winner === id;
  return hasRisen || kings.includes(id) ? 1 : 2;
};

/** The teams of a group, the best first. Those who have come equally far stand in the order of their points. */
export function standingsAt(player: Player, time: number, group: number): string[] {
  const byPoints = (one: string, next: string) => integralOf(player, next) - integralOf(player, one);
  const { star, king } = weekOf(player, time);
  const fought = foughtBy(time);
  if (group === 1 && fought < STAR_ROUNDS) return kings;
  const [all, done] = group === 1 ? [king, fought - STAR_ROUNDS] : [star, Math.min(fought, STAR_ROUNDS)];
  const rounds = all.slice(0, done);
  const stages = rounds.length
    ? [rounds.at(-1)!.map(({ winner }) => winner), ...rounds.toReversed().map((matches) => matches.map(loserOf))]
    : [all[0]!.flatMap(({ one, other }) => [one, other])];
  return stages.flatMap((teams) => teams.toSorted(byPoints));
}
const loserOf = ({ one, other, winner }: Match<string>): string => (winner === one ? other : one);

/** The best of a group in the last season. */
export function honoursOf(player: Player, time: number, group: number): string[] {
  const { star, king } = weekOf(player, startOfWeek(time) - DAY);
  return placesOf(group === 1 ? king : star).slice(0, 8);
}

type Slots = Record<number, string | undefined>;

/** The slots of a bracket: its eight teams, and then the winners of each match in the `known` rounds. */
function slotsOf(rounds: readonly Match<string>[][], known: number): Slots {
  const entrants = rounds[0]!.flatMap(({ one, other }) => [one, other]);
  const winners = rounds.flatMap((matches, round) => matches.map(({ winner }) => (round < known ? winner : undefined)));
  return { ...[...entrants, ...winners] };
}

/** A page of the bracket. Slots that aren't decided yet are empty. */
export function pageAt(player: Player, time: number, page: { group: number; stage: number; session: number }): Slots {
  const { star, king } = weekOf(player, time);
  const fought = foughtBy(time);
  if (page.group === 1) {
    const slots = Object.entries(slotsOf(king, fought - STAR_ROUNDS));
    // Until the star group has ended, its champion isn't known.
    return Object.fromEntries(slots.filter(([, id]) => id && (fought >= STAR_ROUNDS || kings.includes(id))));
  }
  if (page.stage === 1) return fought ? slotsOf(star.slice(1), fought - 1) : {};
  return slotsOf([star[0]!.slice(4 * (page.session - 1), 4 * page.session)], fought);
}
