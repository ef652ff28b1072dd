import { weekday } from '../../../src/core/calendar.ts';
import { type Player, Random, startOfDay } from '../../area.ts';
import type { Match } from '../common/knockout.ts';

interface DailyContest<Id extends number | string> {
  /** A seed for the week in which a time lies. */
  seedOf(time: number): string;
  roundsOf(player: Player, time: number): readonly (readonly Match<Id>[])[];
  /** The id of the player, or of his team. */
  ownId(player: Player): Id;
  /** The time of day at which a match is over, in ms. */
  over: number;
}

/** Functions for a contest that fights one round on each day of a week. */
export function dailyRounds<Id extends number | string>({ seedOf, roundsOf, ownId, over }: DailyContest<Id>) {
  const has =
    (id: Id) =>
    ({ one, other }: Match<Id>): boolean =>
      one === id || other === id;
  const matchesOn = (player: Player, time: number) => roundsOf(player, time)[weekday(time) - 1]!;
  const isOver = (time: number): boolean => time - startOfDay(time) >= over;
  return {
    /** How many rounds have been fought by then. */
    foughtBy: (time: number): number => weekday(time) - (isOver(time) ? 0 : 1),
    /** The player's match of the day; none when he is out. */
    ownMatch: (player: Player, time: number): Match<Id> | undefined => matchesOn(player, time).find(has(ownId(player))),
    /** The day's match on which everybody may bet: one without the player, as long as there is any. */
    offeredMatch(player: Player, time: number): Match<Id> {
      const matches = matchesOn(player, time);
      const others = matches.filter((it) => !has(ownId(player))(it));
      return new Random(`${seedOf(time)} offer ${weekday(time)}`).pick(others.length ? others : matches);
    },
    /** Any match of the week between these two, with its day from 1. */
    matchBetween: (player: Player, time: number, one: Id, other: Id) =>
      roundsOf(player, time)
        .flatMap((matches, round) => matches.map((match) => ({ match, day: round + 1 })))
        .find(({ match }) => has(one)(match) && has(other)(match)),
  };
}
