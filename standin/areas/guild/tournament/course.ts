/** What has happened in a tournament by a time, worked out from its seed. */
import {
  foughtBy,
  GROUP_STAGES,
  phaseAt,
  stageEnds,
  stageOf,
} from '../../../../src/game2/guild/tournament/schedule.ts';
import { DAY, HOUR, type Player, part, Random } from '../../../area.ts';
import { knockout, type Match, type Powers, placesOf, shuffled } from '../../common/knockout.ts';
import { personOf } from '../../social/people.ts';
import { guildState } from '../guilds.ts';
import { fightersFor, pairsBetween, type Sect, sectsIn, ZONES } from './guilds.ts';

const WEEK = 7 * DAY;
const LENGTH = 3 * DAY;
/** How many matches the player's guild wins. */
const VICTORIES = 4;
const GROUP = 8;

export const tournament = part('sectTournament', (player) => ({
  /**
   * When the first tournament began: just so long ago that a new player comes to its first bets. In whole seconds, as
   * its luck hangs on it, and a login may take some frames more or less.
   */
  start: player.now - (player.now % 1000) - 23 * HOUR,
  /** How many guilds take part. A test may choose fewer in its `prepare`. */
  guilds: 64,
}));

/** When the tournament that runs, or the last that did, has begun. There is one each week. */
export function startAt(player: Player, time: number): number {
  const { start } = tournament(player);
  return start + Math.max(0, Math.floor((time - start) / WEEK)) * WEEK;
}
export const endOf = (start: number): number => start + LENGTH;

export const phaseOf = (player: Player, time: number) => {
  const startTime = startAt(player, time);
  return phaseAt({ startTime, endTime: endOf(startTime), guilds: tournament(player).guilds }, time).state;
};
/** How many stages are over. */
export const stagesBy = (player: Player, time: number): number =>
  tournament(player).guilds < GROUP ? 0 : foughtBy(phaseOf(player, time));

type Rounds = readonly Match<number>[][];
const drawn = new Map<string, Rounds>();

/** The matches of the six stages, by the guilds' ids. */
export function roundsOf(player: Player, zone: number, start: number): Rounds {
  const sects = sectsIn(player, zone);
  const own = guildState(player).id;
  const seed = `sects ${zone} ${start}`;
  const key = `${seed} ${own} ${sects.map(({ id }) => id).join()}`;
  const known = drawn.get(key);
  if (known) return known;
  const fightersOf = (id: number) => fightersFor(id).map(({ userId }) => userId);
  const powersOf = (one: number, other: number): Powers =>
    pairsBetween(one, other, fightersOf).map(([left, right]) => [personOf(left).power, personOf(right).power]);
  const ids = shuffled(
    sects.map(({ id }) => id),
    seed,
  );
  const rounds = knockout(ids, { seed, powersOf, ...(own && { kept: { id: own, wins: VICTORIES } }) });
  drawn.set(key, rounds);
  return rounds;
}

/** The seats of a bracket of eight: its entrants, then the winners of the stages from `first` on that are over. */
function seatsOf(rounds: Rounds, group: number, first: number, fought: number): number[] {
  const entrants = rounds[first]!.slice(4 * group, 4 * group + 4).flatMap(({ one, other }) => [one, other]);
  const winners = [4, 2, 1].flatMap((count, i) =>
    first + i < fought ? rounds[first + i]!.slice(count * group, count * (group + 1)).map(({ winner }) => winner) : [],
  );
  return [...entrants, ...winners];
}

const textOf = ({ id, name, mark, server, colour }: Sect): string => [id, name, mark, server, colour].join(':');

/** The brackets of the eight groups, or of the last eight guilds, as replies carry them. `from` is the first seat. */
export function bracketAt(player: Player, { zone, isFinal, time, from = 0 }: Asked) {
  const fought = stagesBy(player, time);
  if (tournament(player).guilds < GROUP || (isFinal && fought < GROUP_STAGES)) return [];
  const rounds = roundsOf(player, zone, startAt(player, time));
  const sects = new Map(sectsIn(player, zone).map((sect) => [sect.id, sect]));
  const groups = isFinal ? [0] : Array.from({ length: GROUP }, (_, i) => i);
  return groups.map((group) => ({
    key: String(group + 1),
    value: seatsOf(rounds, group, isFinal ? GROUP_STAGES : 0, fought)
      .map((id, i) => ({ key: String(i + 1), value: textOf(sects.get(id)!) }))
      .slice(from),
  }));
}
interface Asked {
  zone: number;
  isFinal: boolean;
  time: number;
  from?: number;
}

/** The places of the last tournament that was decided, the winner first. */
export function standingsAt(player: Player, zone: number, time: number): Sect[] {
  const start = startAt(player, time);
  const rounds = roundsOf(player, zone, stagesBy(player, time) < 2 * GROUP_STAGES ? start - WEEK : start);
  const sects = sectsIn(player, zone);
  return placesOf(rounds).flatMap((id) => sects.find((it) => it.id === id) ?? []);
}
export const rankMapAt = (player: Player, zone: number, time: number) =>
  standingsAt(player, zone, time)
    .slice(0, GROUP)
    .map(({ name, mark, server, colour }, i) => ({
      key: String(i + 1),
      value: [name, mark, server, colour].join(':'),
    }));

/** The match of a stage on which everybody may bet. */
export function offeredIn(player: Player, start: number, stage: number): Match<number> {
  return new Random(`offer ${start} ${stage}`).pick(roundsOf(player, ZONES[0], start)[stage - 1]!);
}
/** The stage whose match is offered for bets. Between the stages, the last one still shows; 0: there was none yet. */
export function offeredStage(player: Player, time: number): number {
  const isShort = tournament(player).guilds < GROUP;
  return isShort ? 0 : stageOf(phaseOf(player, time)) || stagesBy(player, time);
}

/** Of two guilds that meet in a stage that has been drawn: their match, whether it is over, and when it ends. */
export function matchBetween(player: Player, one: number, other: number, time: number) {
  const fought = stagesBy(player, time);
  for (const zone of ZONES) {
    const start = startAt(player, time);
    const stages = roundsOf(player, zone, start).slice(0, fought + 1);
    const stage = stages.findIndex((matches) => matches.some((it) => isBetween(it, one, other)));
    const match = stages[stage]?.find((it) => isBetween(it, one, other));
    if (match) return { match, isOver: stage < fought, end: start + stageEnds[stage]! };
  }
  return undefined;
}
const isBetween = (match: Match<number>, one: number, other: number): boolean =>
  (match.one === one && match.other === other) || (match.one === other && match.other === one);
