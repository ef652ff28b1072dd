/** The evenings of the championship, worked out from their seeds: who meets whom in each stage, and who wins. */
import {
  endOn,
  GROUP_STAGE,
  STAGES,
  type StageLengths,
  stageLength,
  startOn,
} from '../../../src/game2/teamarena/championship/schedule.ts';
import { DAY, entrants, type Player, Random, setting, startOfDay } from '../../area.ts';
import { faceOf } from '../common/faces.ts';
import {
  byVictories,
  type Draw,
  inOneFight,
  knockout,
  type Match,
  placesOf,
  remembered,
  shuffled,
} from '../common/knockout.ts';

/** Wednesdays and Saturdays. */
const WEEKDAYS = [3, 6];
/** How many players go on from the first stages to the knockout. */
const BEST = 32;
const GROUP_SIZE = 8;
/** How many matches the veteran wins. He is out in the ninth stage. */
const VICTORIES = 8;

export const lengths = (): StageLengths => ({
  prepare: Number(setting('zhengba_setout_time')) * 1000,
  bets: Number(setting('zhengba_stake_time')) * 1000,
  fights: Number(setting('zhengba_combat_time')) * 1000,
});

export const isDay = (time: number): boolean => WEEKDAYS.includes(new Date(time).getDay());
const midnight = (day: number, days: number): number => startOfDay(day + days * DAY + DAY / 2);

/** The midnight of the championship that runs or comes next. */
export function nextDay(time: number): number {
  let day = startOfDay(time);
  while (!isDay(day) || time >= endOn(day, lengths())) day = midnight(day, 1);
  return day;
}
/** The midnight of the last championship that has begun. */
export function shownDay(time: number): number {
  let day = startOfDay(time);
  while (!isDay(day) || time < startOn(day)) day = midnight(day, -1);
  return day;
}
/** The midnight of the last championship that is over. */
export function lastDay(time: number): number {
  const day = shownDay(time);
  return time >= endOn(day, lengths()) ? day : shownDay(day);
}

export const opensAt = (day: number, stage: number): number => startOn(day) + (stage - 1) * stageLength(lengths());
/** How many stages of that day are over. */
export const foughtBy = (day: number, time: number): number =>
  Math.min(Math.max(Math.floor((time - startOn(day)) / stageLength(lengths())), 0), STAGES);

const seedOf = (day: number): string => `championship ${startOfDay(day)}`;

export const entrantsOf = (player: Player): number[] => {
  const others = entrants.map(({ userId }) => userId);
  return player.isVeteran ? [...others.slice(0, -1), player.userId] : others;
};

/** The matches of a day's stages. In the first six everybody plays on. Then the best play a knockout in four groups. */
export const stagesOf = remembered((player, day): readonly Match<number>[][] => {
  const seed = seedOf(day);
  const powers = new Map<number, number>();
  const draw: Draw<number> = {
    seed,
    powersOf: inOneFight((userId) => {
      if (!powers.has(userId)) powers.set(userId, faceOf(player, userId).power);
      return powers.get(userId)!;
    }),
    kept: { id: player.userId, wins: VICTORIES },
  };
  const { rounds, ranked } = byVictories(shuffled(entrantsOf(player), seed), GROUP_STAGE - 1, draw);
  return [...rounds, ...knockout(shuffled(ranked.slice(0, BEST), `${seed} groups`), draw, GROUP_STAGE - 1)];
});
/** The members of the four groups. */
export function groupsOf(stages: readonly Match<number>[][]): number[][] {
  const members = stages[GROUP_STAGE - 1]!.flatMap(({ one, other }) => [one, other]);
  return [0, 1, 2, 3].map((group) => members.slice(group * GROUP_SIZE, (group + 1) * GROUP_SIZE));
}
/** All who have played the knockout, the best first. */
export const rankingOf = (player: Player, day: number): number[] =>
  placesOf(stagesOf(player, day).slice(GROUP_STAGE - 1));

/** The match of a stage on which everybody may bet: one without the player, as long as there is any. */
export function offeredMatch(player: Player, day: number, stage: number): Match<number> {
  const matches = stagesOf(player, day)[stage - 1]!;
  const others = matches.filter(({ one, other }) => one !== player.userId && other !== player.userId);
  return new Random(`${seedOf(day)} offer ${stage}`).pick(others.length ? others : matches);
}
